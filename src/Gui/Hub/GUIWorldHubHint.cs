namespace Vornhale.Gui;

/// <summary>The sign that invites the player into the cabin.</summary>
public sealed class GUIWorldHubHint : Component
{
    public GUITransition? transition;

    protected override void OnFrame() => transition.OrNull()?.SetVisible(GUIScreen.Get<GUIScreen_Title>() is { ShouldShowHubHint: true }, snap: false);
}
