namespace Vornhale.Game;

/// <summary>Something stands in the way.</summary>
public sealed class Powerup_Obelisk : Powerup
{
    public SpawnParams? spawnParams;
}
