namespace Vornhale.Game;

/// <summary>The world stands on its head.</summary>
public sealed class Powerup_Flip : Powerup
{
    public float duration = 5;
    public Sound? soundOnEnable, soundOnDisable;
}
