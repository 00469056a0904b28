namespace Vornhale.Gui;

/// <summary>The podium at the end of a match, with the players in the order of their places.</summary>
public sealed class GUIScreen_GameNetPodium : GUIScreen
{
    public Widget? background;
    public int backgroundPadding = 90;
    public GUIElementList? playerPlacementList;
    public GUIButton? homeButton;

    public event Action? FinishedShowingPodium;

    bool m_isLeaving;

    public override void OnOpening()
    {
        base.OnOpening();
        m_isLeaving = false;
        GUIUtils.Listen(homeButton, OnHomeClicked);
        ShowPlayers();
    }

    void ShowPlayers()
    {
        if (playerPlacementList is not { } list) return;
        list.ClearElements();
        foreach (var player in NetClient.Instance?.ClientBlackboard.Players ?? [])
            if (player.IsConnected) list.AddElement<GUIElement_GameNetPodiumPlacement>()?.Setup(player);

        // Players without a place come last: they joined only after the places had been given.
        list.SortElements<GUIElement_GameNetPodiumPlacement>(static (a, b) => (a.Placement == 0, a.Placement).CompareTo((b.Placement == 0, b.Placement)));
        list.UpdateElementPositions();
        if (background is not null) background.height = MathF.Round(backgroundPadding + list.ElementCount * list.spacing);
    }

    public override void OnClosing()
    {
        base.OnClosing();
        if (homeButton is not null) homeButton.Clicked -= OnHomeClicked;
    }

    void OnHomeClicked(GUIButton button) => GoOn();

    public override bool OnBack()
    {
        GoOn();
        return true;
    }

    /// <summary>Covers the screen before going on, so that nobody sees the empty slope again.</summary>
    void GoOn()
    {
        if (m_isLeaving) return;
        m_isLeaving = true;
        Screens.Current.Cover(() => FinishedShowingPodium?.Invoke(), Mission.Instance?.transitionName ?? "");
    }
}
