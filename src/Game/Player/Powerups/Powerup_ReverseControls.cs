namespace Vornhale.Game;

/// <summary>Wires are crossed.</summary>
public sealed class Powerup_ReverseControls : Powerup
{
    public float duration = 5;
    public Sound? soundOnEnable, soundOnDisable;
}
