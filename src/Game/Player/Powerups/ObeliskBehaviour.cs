namespace Vornhale.Game;

/// <summary>Bursts out of the snow before the rider, and tells its sender how that went.</summary>
public sealed class ObeliskBehaviour : Component
{
    public string iconName = "gui_powerup_obelisk", powerupPrefabName = "Powerup_Obelisk";
    public float clearedDistance = 8;
}
