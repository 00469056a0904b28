namespace Vornhale.Game;

// From the lobby onto the slope, and back, or to the next match.
public abstract partial class Mission_Multiplayer
{
    const int FirstThingDistance = 60;

    /// <summary>Gives everybody the same course: its seed is the moment at which the match began.</summary>
    static void SeedCourse()
    {
        if (Match is { } match) RandomUtils.InitialSeed = BitConverter.SingleToInt32Bits(match.MissionStartTime);
    }

    public override void OnInstantiated()
    {
        SeedCourse();
        base.OnInstantiated();
    }

    protected override void OnStartMission()
    {
        // The host may have left while this course was being built. That was reported before this mission could listen, so it is checked here.
        m_isDisconnected = NetClient.Instance is { IsConnected: false };
        DisconnectReason = m_isDisconnected ? NetClient.Instance!.LastDisconnectReason : NetDisconnectReason.UserInitiated;
        IsOutOfTokens = false;
        if (!m_isDisconnected) SaveGameManager.RemoveTokens(1);
        OrvikDataAnalytics.TrackItemPurchase("USE_FOR_PVP", 1, 1, OrvikDataAnalytics.CurrencyType.TOKEN);
        OrvikSDKManager.EventWithSwitchScreenAndType("PVP_START", OrvikSDKManager.EventKind.NONE, "");
        OrvikDataAnalytics.TrackCustomEvent("PVP_START");
        AnalyticsManager.SendEvent("multiplayer_started", "id", MissionId, "is_host", Host is not null, "player_count", Match?.Players.Count ?? 0, "comm_type",
            NetClient.Instance?.CommType);

        if (NetClient.Instance is { } client)
        {
            client.Disconnected += OnClientDisconnected;
            client.BlackboardUpdated += OnClientBlackboardUpdated;
        }
        Match?.SetPlayerState(BlackboardPlayer.State.InGame);
        m_isLocalLoadComplete = m_hasInvokedSpawnPlayer = m_hasAskedForPause = m_wasPausedHere = IsPausedAlone = false;
        TimeUntilPodium = showWinnerDuration;
        if (firstThing is not null)
            SpawnManager.GetInstance(SpawnLayer.Game)?.QueueSpawn(firstThing, SpawnManager.SpawnFlags.IgnoreSpawnLimit, FirstThingDistance);
    }

    /// <summary>Reports that the course is ready on this device. The rider then waits for the others.</summary>
    protected override void OnGameLoaded()
    {
        m_synchroniseScreen = m_isLocalLoadComplete = true;
        Match?.SetPlayerState(BlackboardPlayer.State.Loaded);
        LocalLoadCompleted?.Invoke();
    }

    void OnClientDisconnected(NetDisconnectReason reason)
    {
        AnalyticsManager.SendEvent("multiplayer_disconnect", "reason", reason, "is_host", Host is not null, "comm_type", NetClient.Instance?.CommType);
        DisconnectReason = reason;
        m_isDisconnected = true;
    }

    void StopListening()
    {
        if (NetClient.Instance is not { } client) return;
        client.Disconnected -= OnClientDisconnected;
        client.BlackboardUpdated -= OnClientBlackboardUpdated;
    }

    protected override void OnDestroyed()
    {
        StopListening();
        base.OnDestroyed();
    }

    protected override void OnStopMission(StopMissionResult result)
    {
        OrvikSDKManager.EventWithJson("PVP_PLAYER_NUMBER", (Match?.Players.Count ?? 0).ToString());
        OrvikSDKManager.EventWithSwitchScreenAndType("PVP_END", OrvikSDKManager.EventKind.NONE, "");
        OrvikDataAnalytics.TrackCustomEvent("PVP_END");
        StopListening();

        // Whoever cannot pay for the next match does not keep a seat in it.
        IsOutOfTokens = result == StopMissionResult.Finish && IsConnected && SaveGameManager.Tokens < 1;
        if ((result == StopMissionResult.Abort && DisconnectReason != NetDisconnectReason.ConnectionLost) || SaveGameManager.Tokens < 1)
        {
            NetClient.Instance?.Disconnect();
            NetServer.Instance?.Shutdown();
        }
        GoTo(IsOutOfTokens ? Station.Disconnected
            : IsConnected || DisconnectReason == NetDisconnectReason.UserInitiated ? Station.Clearing
            : DisconnectReason == NetDisconnectReason.ConnectionLost ? Station.Reconnecting : Station.Disconnected);
    }

    protected override void OnReadyToRestart()
    {
        PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
        if (MissionManager.Instance is not { } missions) return;
        if (IsConnected && Match is { IsInGame: true } match && missions.multiplayerMissions.Exists(mission => mission.Name == match.MissionName))
        {
            PrepareToRestartMission();
            SeedCourse();
            Location.Instance?.Reload();
            missions.StartMultiplayerMission(match.MissionName);
            return;
        }
        if (IsConnected) Match?.SetPlayerState(BlackboardPlayer.State.NotReady);

        // This mission ends here, so the mission manager has to ask for the next screen.
        missions.Load();
        var next = IsConnected ? Station.Lobby : Station.Front;
        Screens.Insist(missions, () => Screens.Current.GoTo(next));
    }
}
