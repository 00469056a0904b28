/*
 * Hands its spawn parameters to the spawn manager of the game layer, which places the object, and
 * has the sender's id written on it through a callback.
 */
namespace Vornhale.Game;

/// <summary>Puts something in the rider's way, at the next place that has room for it.</summary>
public sealed class Powerup_Obelisk : Powerup
{
    public SpawnParams? spawnParams;

    public override void AddWishes(List<Pool.Preallocation> wishes)
    {
        foreach (var prefab in spawnParams?.prefabs ?? [])
        {
            Wish(wishes, prefab, 2);
            Wish(wishes, prefab.Get<Hazard>()?.hitEffect, 2);
        }
    }

    public override void OnPowerupApplied(int ownerPlayerUID)
    {
        base.OnPowerupApplied(ownerPlayerUID);
        if (spawnParams is not null) SpawnManager.GetInstance(SpawnLayer.Game)?.QueueSpawn(spawnParams, SpawnManager.SpawnFlags.IgnoreSpawnLimit, 0, Sign);
        // The copy need not outlive the queue: Sign uses just the captured id, nothing of this
        // component.
        Object.Destroy();

        void Sign(SceneObject spawned)
        {
            if (spawned.Get<PowerupOwner>() is { } owner) owner.OwnerPlayerUID = ownerPlayerUID;
        }
    }
}
