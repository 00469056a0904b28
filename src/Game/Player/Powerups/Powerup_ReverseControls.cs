namespace Vornhale.Game;

/// <summary>Wires are crossed: whoever turns keys into riding asks for it.</summary>
public sealed class Powerup_ReverseControls : Powerup_Switch
{
    static int s_count;

    protected override ref int Count => ref s_count;

    protected override void Switch(bool on) => Player.ReverseControls = on;
}
