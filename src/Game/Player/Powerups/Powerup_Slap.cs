namespace Vornhale.Game;

/// <summary>Knocks the rider over, or off his mount, even if he is in flames, unless they are the hottest ones.</summary>
public sealed class Powerup_Slap : Powerup
{
    public SceneObject? effect;

    public override void OnPowerupApplied(int ownerPlayerUID)
    {
        base.OnPowerupApplied(ownerPlayerUID);
        if (Player.Instance is { } player)
        {
            TransformUtils.Instantiate(effect, player.Object, linkParent: false);
            player.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);
        }
        Object.Destroy();
    }
}
