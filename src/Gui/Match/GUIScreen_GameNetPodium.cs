namespace Vornhale.Gui;

/// <summary>The end of a match: everybody in his place.</summary>
public sealed class GUIScreen_GameNetPodium : GUIScreen
{
    public Widget? background;
    public int backgroundPadding = 90;
    public GUIElementList? playerPlacementList;
    public GUIButton? homeButton;

    public event Action? FinishedShowingPodium;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(homeButton, _ => FinishedShowingPodium?.Invoke());
    }
}
