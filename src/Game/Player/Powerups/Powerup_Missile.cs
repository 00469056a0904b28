/*
 * Spawns a pooled missile on the victim's device and signs it with the sender's id, then destroys
 * this copy of the powerup.
 */
namespace Vornhale.Game;

/// <summary>Sends a missile at the rider.</summary>
public sealed class Powerup_Missile : Powerup
{
    public SceneObject? prefab;

    public override void AddWishes(List<Pool.Preallocation> wishes)
    {
        Wish(wishes, prefab, 2);
        Wish(wishes, prefab?.Get<Hazard>()?.hitEffect, 2);
    }

    public override void OnPowerupApplied(int ownerPlayerUID)
    {
        base.OnPowerupApplied(ownerPlayerUID);
        // Without a rider nothing is spawned, but the copy is still destroyed below.
        if (Player.Instance is not null && TransformUtils.Instantiate(prefab, Object.Root, linkParent: false, pooled: true)?.Get<PowerupOwner>() is { } owner)
            owner.OwnerPlayerUID = ownerPlayerUID;
        Object.Destroy();
    }
}
