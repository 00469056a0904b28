namespace Vornhale.Gui;

/// <summary>Leads from the title into the cabin.</summary>
public sealed class GUIButton_WorldHub : GUIButton
{
    protected override void DoClick() => GUIScreen.Get<GUIScreen_Hub>()?.TransitionFromTitle(null, "");
}
