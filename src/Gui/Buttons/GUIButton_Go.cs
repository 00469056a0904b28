namespace Vornhale.Gui;

/// <summary>Starts the current mission.</summary>
public sealed class GUIButton_Go : GUIButton
{
    protected override void DoClick() => Mission.Instance?.Begin();
}
