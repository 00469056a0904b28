namespace Vornhale.Gui;

// The big button, and the countdown that it starts.
public sealed partial class GUIScreen_HubVersus
{
    const int NoCountdown = -1;

    /// <summary>
    /// Real seconds for which the button is ignored after a countdown has begun or was stopped: players who click twice, or in the same second as a friend, do
    /// not mean to undo it.
    /// </summary>
    const float AgreementTime = 0.6f;

    public GUIButton? goButton;
    public GUITransition? goButtonMessageTransition, countdownTransition;
    public Label? goButtonMessageLabel, countdownLabel;
    public int maxGoButtonMessageLabelWidth = 1000;
    public string goButtonMessageMissionLockedText = "MP_MISSION_IS_LOCKED", goButtonMessageNeedPlayersText = "MP_NOT_ENOUGH_PLAYERS",
        goButtonMessagePlayersNotReadyText = "MP_NOT_ALL_READY";
    public float countdownDuration = 3;
    public Sound? countdownBeepSound, countdownCancelSound;

    int m_lastCountdown = NoCountdown;
    bool m_countdownActive, m_startingGame, m_isRefusalShown;
    float m_countdownStartTime, m_decisionTime;

    /// <summary>Seconds left of the countdown; less than 0 if there is none.</summary>
    public int Countdown => m_stateMachine.State == State.Lobby ? m_lastCountdown : NoCountdown;

    void ForgetCountdown()
    {
        m_countdownActive = m_startingGame = false;
        m_lastCountdown = NoCountdown;
        if (goButton is not null) goButton.IsSelected = false;
        goButtonMessageTransition?.Hide();
    }

    /// <summary>Whether somebody in the match owns the place: one owner takes all others along.</summary>
    public static bool IsMissionUnlocked() => Match is { } match && Client!.UnlockedMissions.Contains(match.MissionName);

    public static bool HasEnoughMultiplayerPlayers() => Match is { HasEnoughPlayers: true };

    public static bool AreAllMultiplayerPlayersReady()
    {
        if (Match is not { } match) return false;
        foreach (var player in match.Players)
            if (player.connectionState != BlackboardPlayer.ConnectionState.Lost && player.state != BlackboardPlayer.State.Ready) return false;
        return true;
    }

    void OnGoButtonClicked(GUIButton button)
    {
        if (m_stateMachine.State != State.Lobby || Match is not { } match) return;
        if (Time.RealNow < m_decisionTime + AgreementTime)
        {
            HoldGoButton();
        }
        else if (match.ScreenState == BlackboardScreenState.Countdown)
        {
            if (match.MayStopCountdown) match.CancelStartGame();
        }
        else if (match.ScreenState != BlackboardScreenState.Lobby)
        {
            return;
        }
        else if (!IsMissionUnlocked())
        {
            // Names the place that the mission needs. If the mission needs none, it is the mission itself that is missing.
            var needed = m_currentMission?.requirements.item ?? m_currentMission;
            Refuse(GUIUtils.GetTermTranslation(goButtonMessageMissionLockedText, GUIUtils.GetTermTranslation(needed?.DisplayName)));
        }
        else if (!HasEnoughMultiplayerPlayers())
        {
            Refuse(GUIUtils.GetTermTranslation(goButtonMessageNeedPlayersText));
        }
        else if (!AreAllMultiplayerPlayersReady())
        {
            Refuse(GUIUtils.GetTermTranslation(goButtonMessagePlayersNotReadyText));
        }
        else
        {
            button.IsSelected = true;
            match.RequestStartGame();
        }
    }

    /// <summary>Says why the match cannot begin yet.</summary>
    void Refuse(string reason)
    {
        ShowGoButtonMessage(reason);
        m_isRefusalShown = true;
    }

    void Describe(Mission_Multiplayer mission)
    {
        ShowGoButtonMessage(mission.Description.Replace("\n", ","));
        m_isRefusalShown = false;
    }

    void ShowGoButtonMessage(string message)
    {
        if (goButtonMessageLabel is { } label && label.text != message)
        {
            goButtonMessageTransition?.SnapHide();
            (label.overflow, label.width) = (LabelOverflow.Grow, 0);
            label.text = message;
            if (label.PrintedSize.X > maxGoButtonMessageLabelWidth)
                (label.overflow, label.width, label.height) = (LabelOverflow.Shrink, maxGoButtonMessageLabelWidth, label.size * 2.4f);
        }
        goButtonMessageTransition?.Show();
    }

    bool OnGoButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        if (m_stateMachine.State != State.Lobby) return true;
        if (direction != GUINavigationDir.Up || m_lastSelectedMissionButton is null) return false;
        Select(m_lastSelectedMissionButton);
        return true;
    }

    // ---- the host counts ----

    void UpdateHostCountdown()
    {
        if (m_startingGame || Server?.ServerBlackboard is not { } match) return;

        // Stops the countdown if the other players have left: nobody should pay for a ride alone.
        if (match is { ScreenState: BlackboardScreenState.Countdown, HasEnoughPlayers: false })
        {
            match.SetCountdownCancelPlayer(BlackboardPlayer.INVALID_UID);
            match.SetScreenState(BlackboardScreenState.Lobby);
        }
        if (match.ScreenState == BlackboardScreenState.Countdown && !m_countdownActive)
        {
            m_countdownActive = true;
            m_countdownStartTime = Time.Now;
        }
        else if (match.ScreenState != BlackboardScreenState.Countdown && m_countdownActive)
        {
            m_countdownActive = false;
            match.SetCountdown(0);
            match.SetScreenState(BlackboardScreenState.Lobby);
        }
        if (!m_countdownActive) return;
        var left = Math.Max(0, (int)MathF.Ceiling(countdownDuration - (Time.Now - m_countdownStartTime)));
        match.SetCountdown(left);
        if (left == 0) StartGame(match);
    }

    void StartGame(ServerBlackboard match)
    {
        if (VersusMissions.FirstOrDefault(mission => mission.MissionId == match.MissionName) is Mission_Multiplayer chosen) match.PrepareForNewGame(chosen);
        match.SetScreenState(BlackboardScreenState.Loading);
        match.SetAllPlayerStates(BlackboardPlayer.State.Loading);
        match.RemoveDisconnectedPlayers();
        m_startingGame = true;
    }

    // ---- everybody sees it ----

    void UpdateCountdown(int countdown)
    {
        if (countdown == m_lastCountdown) return;
        if (countdown < 0)
        {
            m_decisionTime = Time.RealNow;
            var wasMe = Match?.CountdownCancelPlayerUID == NetManager.LocalPlayerUID;
            (wasMe ? speechOnCancelCountdown : speechOnCountdownStopped).OrNull()?.Speak(0);
            speechOnBored.OrNull()?.Speak(0);
            SoundManager.Instance?.PlaySound(countdownCancelSound, SoundGroup.UI);
            countdownTransition?.Hide();
        }
        else
        {
            if (m_lastCountdown == NoCountdown)
            {
                m_decisionTime = Time.RealNow;
                speechOnStartCountdown.OrNull()?.Speak(0);
                speechOnBored.OrNull()?.CancelSpeak();
                speechOnCountdownStopped.OrNull()?.CancelSpeak();
            }

            // Does not show a 0 at the start: the host announces the countdown a moment before its first number.
            if (m_lastCountdown != NoCountdown || countdown > 0)
            {
                SoundManager.Instance?.PlaySound(countdownBeepSound, SoundGroup.UI);
                if (countdownLabel is not null) countdownLabel.text = countdown.ToString();
                countdownTransition?.Show();
            }
            goButtonMessageTransition?.Hide();
            GUIPiece.Get<GUIPiece_Commentator>()?.Hide();
        }
        m_lastCountdown = countdown;
        HoldGoButton();
    }

    /// <summary>
    /// Keeps the button down during the countdown, except for players who may not stop the countdown. For them the button has to look disabled, which it would
    /// not do while it is down.
    /// </summary>
    void HoldGoButton()
    {
        if (goButton is not null) goButton.IsSelected = m_lastCountdown >= 0 && Match is not { MayStopCountdown: false };
    }
}
