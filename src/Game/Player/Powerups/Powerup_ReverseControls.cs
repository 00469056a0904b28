namespace Vornhale.Game;

/// <summary>Reverses the controls. Whoever turns keys into riding asks whether it is at work.</summary>
public sealed class Powerup_ReverseControls : Powerup_Switch
{
    static int s_count;

    protected override ref int Count => ref s_count;

    protected override void Switch(bool on) => Player.ReverseControls = on;
}
