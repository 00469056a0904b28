namespace Vornhale.Gui;

/// <summary>The way into a match: host one, or find one and join. The room in which its players meet is the other part.</summary>
public sealed partial class GUIScreen_HubVersus : GUIScreen
{
    public enum DiscoverMode { Host = 0, AutoJoin = 1, Choose = 2 }

    public enum State { Discovering = 0, EnteringGameCode = 1, Connecting = 2, LoadingLobby = 3, Lobby = 4, Playing = 5, ShowingHelp = 6, Error = 7 }

    DiscoverMode m_discoverMode = DiscoverMode.Choose;

    /// <summary>Before it opens.</summary>
    public void SetInitialMode(DiscoverMode mode) => m_discoverMode = mode;

    public override string ToString() => $"{base.ToString()}, {m_discoverMode}";
}
