namespace Vornhale.Game;

/// <summary>The whole state of a match. The host has the one that counts, each player a copy.</summary>
public abstract class Blackboard : Component
{
    public const int MAX_PLAYERS = 4;

    protected string m_serverName = "", m_missionName = "", m_challengeName = "";

    /// <summary>By the host's clock, which counts from the beginning of the match.</summary>
    protected float m_lastUpdateTime, m_missionStartTime, m_challengeEndTime;
    protected BlackboardScreenState m_screenState;
    protected int m_countdown, m_countdownCancelPlayerUID, m_pausePlayerUID;
    protected bool m_challengeFailOnComplete, m_challengeIsFinal, m_challengeIsResolved, m_enablePowerups;
    protected readonly List<BlackboardPlayer> m_players = [];
    protected NetPauseReason m_pauseReason = NetPauseReason.None;

    public string ServerName => m_serverName;

    /// <summary>What all devices show.</summary>
    public BlackboardScreenState ScreenState => m_screenState;

    public int Countdown => m_countdown;

    public int CountdownCancelPlayerUID => m_countdownCancelPlayerUID;

    public string MissionName => m_missionName;

    public string ChallengeName => m_challengeName;

    public float ChallengeEndTime => m_challengeEndTime;

    /// <summary>Whoever does it has lost.</summary>
    public bool ChallengeFailOnComplete => m_challengeFailOnComplete;

    public bool ChallengeIsFinal => m_challengeIsFinal;

    public bool EnablePowerups => m_enablePowerups;

    public List<BlackboardPlayer> Players => m_players;

    public bool IsInGame => m_screenState is >= BlackboardScreenState.Loading and <= BlackboardScreenState.Points;

    public bool HasChallenge => m_challengeName.Length > 0;

    public bool IsPaused => m_pausePlayerUID != BlackboardPlayer.INVALID_UID;

    /// <summary>Whoever has left does not ride along, though his seat may still be kept.</summary>
    public bool HasEnoughPlayers => ListUtils.Count(m_players, static player => player.IsConnected) > 1;

    /// <summary>Seconds of the match.</summary>
    public abstract float GetCurrentGameTime();

    public abstract bool IsChallengeResolved();

    public float GetElapsedMissionTime() => GetCurrentGameTime() - m_missionStartTime;

    /// <summary>By the match's clock, the same on all devices.</summary>
    public float MissionStartTime => m_missionStartTime;

    public bool IsAnyPlayerWinner()
    {
        foreach (var player in m_players)
            if (player.isWinner) return true;
        return false;
    }

    public BlackboardPlayer? FindPlayerByUID(int uid)
    {
        foreach (var player in m_players)
            if (player.uid == uid) return player;
        return null;
    }

    /// <summary>Somebody who is there; 0 when nobody else is. What is thrown at whoever has been caught is wasted: as long as others ride, it is one of
    /// them.</summary>
    public int GetRandomPlayerUID(int excludeUID)
    {
        var isAnyRiding = IsAnyRiding(excludeUID);
        return Choose(player => player.uid != excludeUID && player.IsConnected && (player.IsRiding || !isAnyRiding));
    }

    /// <summary>Whoever has the most points of those who ride; once nobody else does, of all, even if he has left.</summary>
    public int GetLeaderUID(int excludeUID)
    {
        var isAnyRiding = IsAnyRiding(excludeUID);
        var highest = -1;
        foreach (var player in m_players)
            if (player.uid != excludeUID && (player.IsRiding || !isAnyRiding)) highest = Math.Max(highest, player.gamePoints);
        return Choose(player => player.uid != excludeUID && player.gamePoints == highest && (player.IsRiding || !isAnyRiding));
    }

    bool IsAnyRiding(int excludeUID) => m_players.Exists(player => player.uid != excludeUID && player.IsRiding);

    int Choose(Predicate<BlackboardPlayer> isCandidate)
    {
        var candidates = m_players.FindAll(isCandidate);
        return candidates.Count == 0 ? BlackboardPlayer.INVALID_UID : candidates[Rng.Range(0, candidates.Count)].uid;
    }

    public virtual void Reset()
    {
        m_serverName = m_missionName = m_challengeName = "";
        m_lastUpdateTime = m_missionStartTime = m_challengeEndTime = 0;
        m_screenState = BlackboardScreenState.Lobby;
        m_countdown = m_pausePlayerUID = 0;
        m_challengeFailOnComplete = m_challengeIsFinal = m_challengeIsResolved = m_enablePowerups = false;
        m_players.Clear();
    }
}
