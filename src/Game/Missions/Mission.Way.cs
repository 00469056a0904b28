namespace Vornhale.Game;

// How a run gets from one station to the next.
public abstract partial class Mission
{
    /// <summary>The picture that the screen's cover may show while the course changes.</summary>
    public string transitionName = "gui_transition_avalanche";

    Routine? m_request;
    Station? m_passedStation;

    /// <summary>Whether the run starts by itself as soon as <see cref="Station.Front"/> has done its part.</summary>
    public bool StartAutomatically { get; set; }

    /// <summary>Whether this mission is only visited: when the player leaves it, the chosen main mission comes back.</summary>
    public bool IsTemporary { get; set; }

    /// <summary>Asks the screens to go to a station, again in each frame until they accept. A later call replaces the request.</summary>
    protected void GoTo(Station station)
    {
        StopRoutine(m_request);
        m_request = Screens.Insist(this, () => Screens.Current.GoTo(station));
    }

    /// <summary>Skips a station that has no screen: the run goes on from there by itself.</summary>
    internal void PassBy(Station station) => m_passedStation = station;

    /// <summary>Goes on with the run once a station has done its part.</summary>
    public void GoOnFrom(Station station)
    {
        switch (station)
        {
            case Station.Front when StartAutomatically: Begin(); break;
            case Station.Loading: OnGameLoaded(); break;
            case Station.Stars: GoThroughRestartScreen(false); break;
            case Station.Clearing: OnReadyToRestart(); break;
            case Station.Podium: Finish(); break;
            case Station.Reconnecting or Station.Disconnected: GoThroughRestartScreen(false); break;
        }
    }

    void UpdateWay()
    {
        if (m_passedStation is not { } passed) return;
        m_passedStation = null;
        GoOnFrom(passed);
    }

    void GoThroughRestartScreen(bool startAutomatically)
    {
        if (startAutomatically) StartAutomatically = true;
        GoTo(Station.Clearing);
    }

    protected void PrepareToRestartMission() => m_stateMachine.SetState(MissionState.None, false);

    protected virtual void OnReadyToRestart()
    {
        if (!IsStopped) return;
        PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
        if ((!StartAutomatically && IsTemporary) || ResetToFirstMainMission()) MissionManager.Instance?.Load();
        else Location.Instance?.Reload();
        GoTo(Station.Front);
        PrepareToRestartMission();
    }

    bool ResetToFirstMainMission()
    {
        if (Unlocked) return false;
        MissionManager.Instance?.ResetMainMission();
        return true;
    }
}
