namespace Vornhale.Game;

/// <summary>Reverses the controls. It only sets a flag, which the code that handles input checks.</summary>
public sealed class Powerup_ReverseControls : Powerup_Switch
{
    static int s_count;

    protected override ref int Count => ref s_count;

    protected override void Switch(bool on) => Player.ReverseControls = on;
}
