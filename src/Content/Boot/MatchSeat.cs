namespace Vornhale.Content;

/// <summary>
/// Plays a match between several windows on this computer. The first window hosts, and the others find it. The player rides in the window that has the focus.
/// In the others, simulated players ride, and use the powerups that they find. If nobody sits at the computer, the first window also starts the matches. F9
/// pulls this window's cable.
/// </summary>
public sealed class MatchSeat : Component
{
    /// <summary>Seconds for which a simulated player looks at a screen before pressing anything.</summary>
    const float Patience = 4;

    static readonly (string Name, string Avatar)[] s_players = [("Ida", "avatar_yeti"), ("Mo", "avatar_hen"), ("Karl", "avatar_penguin"),
        ("Lea", "avatar_goat")];

    /// <summary>Number of this window, from 1. The first one hosts.</summary>
    public int number = 1;

    /// <summary>Whether nobody sits at the computer, so that simulated players ride in all windows.</summary>
    public bool isAlone;

    readonly Sight m_sight = new();
    Hand m_hand = new CarefulHand { Delay = 0.2f, Misses = 0.2f };
    bool m_isSeated, m_hasChosen;
    int m_matches;
    float m_since;
    GUIScreen? m_screen;

    bool IsPlayed => !isAlone && Runtime.IsFocused;

    protected override void OnStarted()
    {
        m_hand = new CarefulHand { Delay = 0.15f * number, Misses = 0.1f * number, ShowsOff = number % 2 == 0 };
        Location.OriginChanged += m_sight.Shift;
    }

    protected override void OnDestroyed() => Location.OriginChanged -= m_sight.Shift;

    void SitDown()
    {
        m_isSeated = true;
        var (name, avatar) = s_players[(number - 1) % s_players.Length];
        (SaveGameManager.LocalPlayerName, SaveGameManager.LocalPlayerAvatarName) = (name, avatar);
        foreach (var mission in MissionManager.Instance!.mainMissions)
            if (!mission.Unlocked) mission.OnPurchase("");
        var lobby = GUIScreen.Get<GUIScreen_HubVersus>()!;
        lobby.SetInitialMode(number == 1 ? GUIScreen_HubVersus.DiscoverMode.Host : GUIScreen_HubVersus.DiscoverMode.AutoJoin);
        Screens.Insist(this, () => GUIScreen_HubScreenTransition.TransitionTo(lobby, "versus"));
    }

    protected override void OnAfterFrame()
    {
        Mixer.MasterVolume = IsPlayed ? 1 : 0;
        if (Input.WasPressed(Key.F9)) NetClient.Instance?.DebugLoseConnection();
        var screen = GUIScreenManager.CurrentScreen;
        if (screen != m_screen) (m_screen, m_since) = (screen, Time.RealNow);
        if (!m_isSeated && screen is GUIScreen_Title { IsTransitioning: false } && !GUIScreenManager.IsBlocked) SitDown();
        if (IsPlayed || GUIScreenManager.IsBlocked) return;
        if (screen is GUIScreen_Game && Player.Instance is { } rider) Ride(rider);
        else if (Time.RealNow - m_since > Patience) Press(screen);
    }

    void Ride(Player rider)
    {
        m_sight.Look(rider, Time.Now);
        rider.LiftInput = m_hand.Holds(rider, m_sight, Time.Now) ? 1 : 0;
        if (m_hand.Trick(rider, Time.Now) is not null) rider.StartTrick(Player.TrickDirection.Left);
        if (Time.FrameCount % 240 == 60 * number) GUIPiece.Get<GUIPiece_GamePowerup>()?.UsePowerup();
    }

    void Press(GUIScreen? screen)
    {
        m_since = Time.RealNow;
        switch (screen)
        {
            // The host waits until everybody is ready.
            case GUIScreen_HubVersus { CurrentState: GUIScreen_HubVersus.State.Lobby } lobby when number == 1 && isAlone
                && GUIScreen_HubVersus.AreAllMultiplayerPlayersReady() && lobby.Countdown < 0:
                // Each match is somewhere else.
                if (!m_hasChosen && MissionManager.Instance is { multiplayerMissions: { Count: > 0 } places })
                    NetClient.Instance?.ClientBlackboard.SetMission(places[m_matches++ % places.Count].Name);
                else Click(lobby.goButton);
                m_hasChosen = !m_hasChosen;
                break;
            case GUIScreen_GameNetPodium podium: Click(podium.homeButton); break;
            case GUIScreen_GameNetReconnect lost: Click(lost.retryButton); break;
            case GUIScreen_GameNetDisconnected over:
                // Sits down again at the title: the first window then hosts a new match, and the others look for one.
                m_isSeated = false;
                Click(over.okayButton);
                break;
        }
    }

    static void Click(GUIButton? button)
    {
        button?.OnPress(true);
        button?.OnPress(false);
    }
}
