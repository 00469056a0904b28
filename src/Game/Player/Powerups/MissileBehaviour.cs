namespace Vornhale.Game;

/// <summary>Waits at the edge of the view, then flies at the rider.</summary>
public sealed class MissileBehaviour : Component
{
    public string iconName = "gui_powerup_snowball", powerupPrefabName = "Powerup_Snowball";
}
