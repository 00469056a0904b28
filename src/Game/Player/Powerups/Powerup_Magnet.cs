namespace Vornhale.Game;

/// <summary>Everything that can be collected comes by itself.</summary>
public sealed class Powerup_Magnet : Powerup
{
    public float duration = 5;
    public MagnetBackpack? magnetBackpackPrefab;
}
