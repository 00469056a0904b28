namespace Vornhale.Game;

/// <summary>The whole state of a match. The host has the one that counts, and each player has a copy.</summary>
public abstract class Blackboard : Component
{
    public const int MAX_PLAYERS = 4;

    protected string m_serverName = "", m_missionName = "", m_challengeName = "";

    /// <summary>Times by the host's clock, which starts with the match.</summary>
    protected float m_lastUpdateTime, m_missionStartTime, m_challengeEndTime;
    protected BlackboardScreenState m_screenState;
    protected int m_countdown, m_countdownCancelPlayerUID, m_pausePlayerUID;
    protected bool m_challengeFailOnComplete, m_challengeIsFinal, m_challengeIsResolved, m_enablePowerups;
    protected readonly List<BlackboardPlayer> m_players = [];
    protected NetPauseReason m_pauseReason = NetPauseReason.None;

    public string ServerName => m_serverName;

    /// <summary>The screen that all devices show.</summary>
    public BlackboardScreenState ScreenState => m_screenState;

    public int Countdown => m_countdown;

    public int CountdownCancelPlayerUID => m_countdownCancelPlayerUID;

    public string MissionName => m_missionName;

    public string ChallengeName => m_challengeName;

    public float ChallengeEndTime => m_challengeEndTime;

    /// <summary>Whether players lose the dare by doing what it names.</summary>
    public bool ChallengeFailOnComplete => m_challengeFailOnComplete;

    public bool ChallengeIsFinal => m_challengeIsFinal;

    public bool EnablePowerups => m_enablePowerups;

    public List<BlackboardPlayer> Players => m_players;

    public bool IsInGame => m_screenState is >= BlackboardScreenState.Loading and <= BlackboardScreenState.Points;

    public bool HasChallenge => m_challengeName.Length > 0;

    public bool IsPaused => m_pausePlayerUID != BlackboardPlayer.INVALID_UID;

    /// <summary>Whether at least two players are connected. Players who have left do not count, though their seats may still be kept for them.</summary>
    public bool HasEnoughPlayers => ListUtils.Count(m_players, static player => player.IsConnected) > 1;

    /// <summary>Seconds since the match began.</summary>
    public abstract float GetCurrentGameTime();

    public abstract bool IsChallengeResolved();

    public float GetElapsedMissionTime() => GetCurrentGameTime() - m_missionStartTime;

    /// <summary>When the devices began to load the ride, by the match's clock. The same on all devices.</summary>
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

    /// <summary>
    /// UID of another connected player, picked at random; 0 if there is none. As long as others are riding, one of them is picked: a powerup would be wasted on
    /// a player who has been caught.
    /// </summary>
    public int GetRandomPlayerUID(int excludeUID)
    {
        var isAnyRiding = IsAnyRiding(excludeUID);
        return Choose(player => player.uid != excludeUID && player.IsConnected && (player.IsRiding || !isAnyRiding));
    }

    /// <summary>
    /// UID of the other player with the most points. Only those who are still riding count. If there are none, all others do, even those who have left.
    /// </summary>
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
