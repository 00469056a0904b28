namespace Vornhale.Gui;

/// <summary>A day of the calendar of thirty.</summary>
public sealed class ThirtyReward : LoginReward
{
    public string ability = "", describe = "";

    public void OnReward() { }
}
