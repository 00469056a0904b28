/*
 * Takes the player from the loading frames through the lobby to the start of the match. LoadRoom
 * fills the mission list and UpdateLoading waits a few frames; EnterRoom then resets what an
 * earlier visit left behind and applies the current state of the match. After that,
 * OnClientBlackboardUpdated brings missions, players and countdown up to date, while UpdateRoom
 * runs the host's countdown and starts the mission once the match is in game. A click on a mission
 * only sends a request: the list changes when the match reports the new mission.
 */
namespace Vornhale.Gui;

// The room in which the players meet. It shows this device's copy of the match, and sends the player's choices to the host.
public sealed partial class GUIScreen_HubVersus
{
    const string MultiplayerGamesPlayedPrefsKey = "mp_games_played";

    /// <summary>Frames before the lobby is shown, in which its rows find their places.</summary>
    const int LoadingFrames = 4;

    /// <summary>Most players to remember as friends until the game is closed. Nobody really meets more.</summary>
    const int MostNewFriends = 40;

    public string titleText = "Versus Games";
    public GUITransition[] lobbyTransitions = [];
    public GUIElementList? playerList, missionList;
    public GUITransition? missionTransition;

    public GUIButton? musicButton;
    public Sprite? commTypeSprite;
    public Label? gameCodeLabel;

    readonly List<int> m_remembered = [];
    /// <summary>
    /// Set by PrepareMatch when the room is entered, and not asked again while the player is in it.
    /// </summary>
    bool m_isHost;
    int m_lobbyMissionFrameWait;
    /// <summary>
    /// The mission that the list shows as chosen. It is null after entering, until the match names
    /// a mission that this game knows.
    /// </summary>
    Mission_Multiplayer? m_currentMission;
    /// <summary>
    /// Follows the focus, not the choice: going up from the go button or the music button leads
    /// back here.
    /// </summary>
    GUIButton? m_lastSelectedMissionButton;

    static ClientBlackboard? Match => Client?.ClientBlackboard;

    static IReadOnlyList<Mission> VersusMissions => MissionManager.Instance?.multiplayerMissions ?? [];

    void ListenToRoom()
    {
        GUIUtils.Listen(goButton, OnGoButtonClicked, OnGoButtonNavigate);
        GUIUtils.Listen(musicButton, OnMusicButtonClicked, OnMusicButtonNavigate);
        if (goButtonMessageLabel is not null) goButtonMessageLabel.text = "";
    }

    void LoadRoom()
    {
        m_lobbyMissionFrameWait = 0;
        m_lastSelectedMissionButton = null;
        // Fills the list only if it is empty. Later visits reuse the entries, so their handlers
        // are not attached twice.
        if (missionList is { ElementCount: 0 })
        {
            foreach (var mission in VersusMissions)
            {
                if (missionList.AddElement<GUIElement_HubNetLobbyMission>() is not { } added) continue;
                added.Mission = mission;
                if (added.button is not { } button) continue;
                GUIUtils.Listen(button, OnMissionClicked);
                button.Focused += OnMissionFocused;
                button.navigation.down = goButton?.Object;
            }
            missionList.UpdateElementPositions();
        }
        // Clears the mark of an earlier visit. EnterRoom sets m_currentMission to null, so
        // UpdateMission could not find the old entry to unmark it.
        missionList?.ForEachElement<GUIElement_HubNetLobbyMission>(entry =>
        {
            if (entry is null) return;
            entry.IsLocked = false;
            entry.UpdateName();
            Mark(entry, false);
        });
        GUITransitionUtils.SetActiveAll(lobbyTransitions, true);
    }

    static void Mark(GUIElement_HubNetLobbyMission? entry, bool isChosen)
    {
        if (entry?.button is not { } button) return;
        button.IsSelected = isChosen;
        button.toggleMode = isChosen ? GUIButton.ToggleMode.StickyToggle : GUIButton.ToggleMode.None;
    }

    /// <summary>
    /// Counts before it compares: with LoadingFrames at 4, the first three calls return and the
    /// fourth decides. If the client is missing, or its last reason is UserInitiated, the player is
    /// told that the connection was lost.
    /// </summary>
    void UpdateLoading()
    {
        if (++m_lobbyMissionFrameWait < LoadingFrames) return;

        // Without a host, the player would sit in an empty room for ever.
        if (Client is { IsConnected: true }) Go(State.Lobby);
        else TellWhy(Client is { LastDisconnectReason: not NetDisconnectReason.UserInitiated and var reason } ? reason : NetDisconnectReason.ConnectionLost);
    }

    void EnterRoom()
    {
        if (musicButton is not null) musicButton.IsSelected = SoundManager.Instance is { MusicEnabled: true };
        GUITransitionUtils.ShowAll(lobbyTransitions);
        missionTransition?.Show();
        if (GUIPiece.Get<GUIPiece_HubScreenTitle>() is { } title)
        {
            title.Show();
            title.SetTitleText(titleText);
        }
        playerList?.ClearElements();
        ForgetPokes();
        ForgetCountdown();
        PrepareMatch();
        if (gameCodeLabel is not null) gameCodeLabel.text = Client?.GameCode ?? "";
        m_currentMission = null;
        if (Match is { } match)
        {
            // Shows the match at once instead of waiting for its next change. This has to follow
            // the resets above, and it does nothing unless the state is already Lobby.
            OnClientBlackboardUpdated(match);
            match.SetPlayerState(BlackboardPlayer.State.Ready);
            if (match.Players.Count > 1) speechOnJoin.OrNull()?.Speak(0);
        }
        speechOnBored.OrNull()?.Speak(0);
        NetDiscovery.Instance?.Shutdown();
    }

    void PrepareMatch()
    {
        m_isHost = Server is { IsHosting: true };
        if (m_isHost)
        {
            var match = Server!.ServerBlackboard;
            match.SetScreenState(BlackboardScreenState.Lobby);
            match.RemoveDisconnectedPlayers();
            match.SetEnablePowerups(true);
        }
        // Without a client the type is null. Everything except Multipeer, null included, gets the
        // Wi-Fi sprite.
        var commType = m_isHost ? Server!.FirstCommType : Client?.CommType;
        GUIUtils.SetSprite(commTypeSprite, commType == NetCommType.Multipeer ? multiPeerSpriteName : wifiSpriteName);
    }

    void LeaveRoom()
    {
        GUITransitionUtils.HideAll(lobbyTransitions);
        missionTransition?.Hide();
        countdownTransition?.Hide();
        GUIPiece.Get<GUIPiece_HubScreenTitle>()?.Hide();
    }

    void UpdateRoom()
    {
        if (m_isHost) UpdateHostCountdown();
        if (!IsTransitioning && Match is { IsInGame: true } match && MissionManager.Instance is { IsLoadingMission: false } missions)
        {
            // If this game does not know the mission, it would not help to try again in the next frame, so the player is told at once.
            if (missions.StartMultiplayerMission(match.MissionName))
            {
                // Counts only matches whose mission has really started.
                Preferences.SetInt(MultiplayerGamesPlayedPrefsKey, Preferences.GetInt(MultiplayerGamesPlayedPrefsKey) + 1);
                Go(State.Playing);
            }
            else
            {
                TellWhy(NetDisconnectReason.ServerVersionMismatch);
            }
            return;
        }
        // Without a match all three checks are false, so the button is disabled. During a
        // countdown it stays enabled only for players who may stop it.
        if (goButton is not null)
            goButton.IsDisabled = !(IsMissionUnlocked() && HasEnoughMultiplayerPlayers() && AreAllMultiplayerPlayersReady())
                || Match is { ScreenState: BlackboardScreenState.Countdown, MayStopCountdown: false };
        // Once the match could begin, an old refusal would be misleading, so the mission's
        // description takes its place.
        if (m_isRefusalShown && goButton is { IsDisabled: false } && m_lastCountdown == NoCountdown && m_currentMission is { } mission) Describe(mission);
        UpdatePokes();
    }

    // ---- the match has changed ----

    void OnClientBlackboardUpdated(ClientBlackboard clientBlackboard)
    {
        if (m_stateMachine.State != State.Lobby) return;
        UpdateMission(clientBlackboard);
        if (clientBlackboard.IsInGame)
        {
            // In game the screen state need not be Countdown any more. Passing NoCountdown would
            // then play the sound and speech of a stopped countdown, so this passes the final 0.
            UpdateCountdown(0);
            return;
        }
        UpdatePlayers(clientBlackboard);
        UpdateCountdown(clientBlackboard.ScreenState == BlackboardScreenState.Countdown ? clientBlackboard.Countdown : NoCountdown);
    }

    void UpdateMission(ClientBlackboard match)
    {
        // If the match names no mission known here, the host proposes the first unlocked one, or
        // the very first if none is unlocked. Other players leave their list as it is.
        if (VersusMissions.FirstOrDefault(mission => mission.MissionId == match.MissionName) is not Mission_Multiplayer chosen)
        {
            if (m_isHost && (VersusMissions.FirstOrDefault(mission => Client!.UnlockedMissions.Contains(mission.MissionId))
                ?? VersusMissions.FirstOrDefault()) is { } first) match.SetMission(first.MissionId);
            return;
        }
        // Updates also arrive for other reasons. Going on would move the selection and overwrite a
        // refusal with the description.
        if (chosen == m_currentMission) return;
        var hadAnother = m_currentMission is not null;
        Mark(EntryOf(m_currentMission), false);
        m_currentMission = chosen;
        var entry = EntryOf(chosen);
        Mark(entry, true);
        // The first mission after entering is only marked; the selection moves only when one
        // mission replaces another.
        if (hadAnother) Select(entry?.button);
        Describe(chosen);
    }

    GUIElement_HubNetLobbyMission? EntryOf(Mission? mission) =>
        mission is null ? null : missionList?.FindElement<GUIElement_HubNetLobbyMission>(entry => entry.Mission == mission);

    void OnMissionClicked(GUIButton button)
    {
        if (missionList?.FindElement<GUIElement_HubNetLobbyMission>(entry => entry.button == button)?.Mission is { } mission)
            Match?.SetMission(mission.MissionId);
    }

    void OnMissionFocused(GUIButton button, bool isFocused)
    {
        // Ignores the loss of focus, so the button is still known after the player has moved down.
        if (isFocused) m_lastSelectedMissionButton = button;
    }

    void UpdatePlayers(ClientBlackboard match)
    {
        if (playerList is not { } list) return;
        foreach (var player in match.Players)
        {
            // A new player gets no row until the negotiation is complete; a later update adds it.
            if (!player.IsNegotiationComplete) continue;
            var slot = list.FindElement<GUIElement_HubNetLobbyPlayer>(one => one.PlayerUID == player.uid);
            if (slot is null)
            {
                if ((slot = list.AddElement<GUIElement_HubNetLobbyPlayer>()) is null) return;
                slot.PlayerUID = player.uid;
                GUIUtils.Listen(slot.button, OnPlayerClicked);
            }
            GUIUtils.SetSprite(slot.avatarSprite, player.GetAvatarIconName());
            slot.PlayerName = player.displayName;
            slot.UpdateColours(player);
            // A player who has lost the connection does not count as waiting.
            slot.IsWaiting = player is { IsConnected: true, state: not BlackboardPlayer.State.Ready };
            slot.UpdatePingState(player);
            Remember(player);
        }
        list.RemoveAllElements<GUIElement_HubNetLobbyPlayer>(slot => slot is { PlayerUID: not 0 } && match.FindPlayerByUID(slot.PlayerUID) is null);
        // Free seats go last, so the trimming below takes them first. With four seats, two players
        // and two free seats, a third player makes five rows; cutting the last leaves three
        // players and one free seat.
        list.SortElements<GUIElement_HubNetLobbyPlayer>(Compare);
        while (list.ElementCount > Blackboard.MAX_PLAYERS) list.RemoveElementAt(list.ElementCount - 1);
        while (list.ElementCount < Blackboard.MAX_PLAYERS && list.AddElement<GUIElement_HubNetLobbyPlayer>() is { } free)
        {
            (free.PlayerUID, free.IsWaiting) = (0, false);
            free.UpdateColours(null);
            free.UpdatePingState(null);
        }
        list.UpdateElementPositions();
    }

    /// <summary>Remembers a player as a friend, but only once. Otherwise, anyone could push all others off the list by giving one id after another.</summary>
    void Remember(BlackboardPlayer player)
    {
        // Players without an online id are not noted in m_remembered, so they can still be added
        // once a later update brings the id.
        if (player.onlinePlayerId.Length is 0 or > ForeignText.LongestLine || m_remembered.Count >= MostNewFriends || m_remembered.Contains(player.uid)) return;
        m_remembered.Add(player.uid);
        SaveGameManager.AddFriend(player.onlinePlayerId, MatchNames.Cut(player.displayName));
    }

    /// <summary>Order of the seats: the local player, then the other players, then the free seats.</summary>
    static int Compare(GUIElement_HubNetLobbyPlayer a, GUIElement_HubNetLobbyPlayer b)
    {
        // False sorts before true: if a is free and b is taken, the result is 1 and a comes later.
        // Two free seats are equal.
        if (a.PlayerUID == 0 || b.PlayerUID == 0) return (a.PlayerUID == 0).CompareTo(b.PlayerUID == 0);
        return MatchNames.Compare(a.IsLocalPlayer, a.PlayerName, a.PlayerUID, b.IsLocalPlayer, b.PlayerName, b.PlayerUID);
    }

    // ---- music ----

    void OnMusicButtonClicked(GUIButton button)
    {
        if (SoundManager.Instance is { } sounds) sounds.MusicEnabled = button.IsSelected;
    }

    bool OnMusicButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        if (direction != GUINavigationDir.Up) return false;
        if (m_stateMachine.State == State.Lobby) Select(m_lastSelectedMissionButton);
        // Up counts as handled even outside the lobby, where nothing is selected.
        return true;
    }
}
