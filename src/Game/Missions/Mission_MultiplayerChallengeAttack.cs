namespace Vornhale.Game;

/// <summary>One dare after another, the same for everybody. The last one brings the place's hunter.</summary>
public sealed class Mission_MultiplayerChallengeAttack : Mission_Multiplayer
{
    /// <summary>Seconds until the next dare: "Never" while nobody is riding yet, "Later" when none of the dares is due.</summary>
    const float Never = 1000, Later = 10;

    /// <summary>The last dare, if nobody has won the match earlier. It must be in the list of challenges, too.</summary>
    public Challenge? finalChallenge;
    public float finalChallengeThreatOffset = -100;

    /// <summary>After this many seconds, the next dare is the last.</summary>
    public float gameDuration = 120;
    public float initialChallengeDelay = 5;

    /// <summary>Raised with the dare that now counts on this device, or with null if none does.</summary>
    public static event Action<Challenge?>? ActiveChallengeChanged;

    readonly List<Challenge> m_challengeQueue = [];
    Challenge? m_activeChallenge;
    float m_activeEndTime, m_newChallengeTimer;
    bool m_synchroniseChallenge;

    /// <summary>This device's copy of the dare that counts now.</summary>
    public Challenge? ActiveChallenge => m_activeChallenge.OrNull();

    protected override void OnStartMission()
    {
        base.OnStartMission();
        m_newChallengeTimer = Never;
    }

    public override void InvokeSpawnPlayer()
    {
        base.InvokeSpawnPlayer();
        m_newChallengeTimer = initialChallengeDelay;
    }

    protected override void OnGameLoaded()
    {
        base.OnGameLoaded();
        m_synchroniseChallenge = true;
    }

    protected override void OnStopMission(StopMissionResult result)
    {
        SetActiveChallenge(null);
        m_challengeQueue.Clear();
        base.OnStopMission(result);
    }

    protected override void OnUpdateMission()
    {
        if (m_synchroniseChallenge && CanFollow && Match is { } match) m_synchroniseChallenge = !SynchroniseChallenge(match);
        base.OnUpdateMission();
    }

    protected override void OnClientBlackboardUpdated(ClientBlackboard match)
    {
        base.OnClientBlackboardUpdated(match);
        m_synchroniseChallenge = true;
    }

    protected override bool SynchroniseScreen(ClientBlackboard match) => match.ScreenState switch
    {
        BlackboardScreenState.Challenge => Show(Station.Dared),
        BlackboardScreenState.Points => Show(Station.Scored),
        _ => base.SynchroniseScreen(match),
    };

    // ---- on the host ----

    protected override void OnUpdateServer(ServerBlackboard host)
    {
        base.OnUpdateServer(host);
        switch (host.ScreenState)
        {
            case BlackboardScreenState.Game when !EndMatch(host):
                UpdateChallenge(host);
                break;
            case BlackboardScreenState.Challenge when host.ScreenStateRealTime > Screens.Current.ChallengeIntroDuration:
                GoOnRiding(host);
                break;
            case BlackboardScreenState.Points when host.ScreenStateRealTime > Screens.Current.ChallengeResultDuration:
                host.AddChallengePointsAndReset();
                if (!host.IsPaused && ChooseNextChallenge(host)) host.SetScreenState(BlackboardScreenState.Challenge);
                else GoOnRiding(host);
                break;
        }
    }

    void UpdateChallenge(ServerBlackboard host)
    {
        m_newChallengeTimer = MathF.Max(0, m_newChallengeTimer - Time.Delta);
        if (host.HasChallenge)
        {
            if (!host.IsChallengeResolved()) return;
            host.CalculateChallengeResults();
            host.SetScreenState(BlackboardScreenState.Points);
        }
        else if (m_newChallengeTimer <= 0 && ChooseNextChallenge(host))
        {
            host.SetScreenState(BlackboardScreenState.Challenge);
        }
    }

    bool ChooseNextChallenge(ServerBlackboard host)
    {
        if (host.IsAnyPlayerWinner()) return false;
        var elapsed = host.GetElapsedMissionTime();
        if (elapsed >= gameDuration && finalChallenge is not null) return Dare(finalChallenge);
        for (var left = challenges.Count; left > 0; left--)
        {
            if (m_challengeQueue.Count == 0)
            {
                m_challengeQueue.AddRange(challenges);
                ListUtils.Shuffle(m_challengeQueue);
            }
            var next = m_challengeQueue[0];
            m_challengeQueue.RemoveAt(0);

            // A dare that is not due yet is left out until the others have had their turn.
            if (next != finalChallenge && elapsed >= next.multiplayerRequirements.startTime) return Dare(next);
        }
        m_newChallengeTimer = Later;
        return false;

        bool Dare(Challenge challenge)
        {
            host.SetChallenge(challenge.Name, challenge.multiplayerRequirements.activeDuration, challenge.multiplayerRequirements.failOnComplete,
                challenge == finalChallenge);
            return true;
        }
    }

    // ---- on each device ----

    bool SynchroniseChallenge(ClientBlackboard match)
    {
        if (!match.HasChallenge)
        {
            if (ActiveChallenge is not null || match.IsAnyPlayerWinner()) SetActiveChallenge(null);
            return true;
        }
        if (ListUtils.FindByName(challenges, match.ChallengeName) is not { } template) return false;

        // The same dare may be drawn twice in a row. A new end time shows that it has begun again.
        if (ActiveChallenge?.Name != match.ChallengeName || m_activeEndTime != match.ChallengeEndTime)
        {
            m_activeEndTime = match.ChallengeEndTime;
            SetActiveChallenge(template);
        }
        if (template != finalChallenge || Threat.Instance is not null) return true;

        // A player who has only just joined the match has no rider yet.
        if (Player.Instance is not { } player) return false;
        Location.Instance?.SpawnThreat(player.Object.Position.X + finalChallengeThreatOffset);
        return true;
    }

    void SetActiveChallenge(Challenge? template)
    {
        // Ends what the old dare has changed about the course. If that happened later, it could undo the same change made by the next dare.
        ActiveChallenge?.Object.SetActive(false);
        DestroyChallenge(m_activeChallenge);
        m_activeChallenge = template is null ? null : InstantiateChallenge(template, useSaveGameState: false);
        ActiveChallengeChanged?.Invoke(m_activeChallenge);
    }

    protected override void OnChallengeComplete(Challenge challenge)
    {
        base.OnChallengeComplete(challenge);
        if (challenge == m_activeChallenge) Match?.SetChallengeComplete(challenge.Name);
    }
}
