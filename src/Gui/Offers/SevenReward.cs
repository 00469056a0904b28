namespace Vornhale.Gui;

/// <summary>A day of the calendar of seven.</summary>
public sealed class SevenReward : LoginReward
{
    public Sprite? spriteReward, spriteSuccess;
    public Label? countLabel;

    public void init() { }

    public void finish() { }
}
