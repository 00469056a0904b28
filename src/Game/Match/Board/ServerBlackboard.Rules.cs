namespace Vornhale.Game;

// Decides who gains and who loses: dares, points, powerups and ranks.
public sealed partial class ServerBlackboard
{
    // ---- dares ----

    public void SetChallenge(string challengeName, float duration, bool challengeFailOnComplete, bool challengeIsFinal)
    {
        if (m_challengeName == challengeName) return;
        m_challengeName = challengeName;
        m_challengeEndTime = GetCurrentGameTime() + duration;
        (m_challengeFailOnComplete, m_challengeIsFinal, m_challengeIsResolved) = (challengeFailOnComplete, challengeIsFinal, false);
        foreach (var player in m_players) player.challengePlacement = 0;
        SetDirty(0);
    }

    static bool HasCompleted(BlackboardPlayer player) => player.challengeStatus != BlackboardPlayer.ChallengeStatus.None;

    /// <summary>Whether a player counts for the dare. Players who have left still count if they had finished it.</summary>
    static bool IsValid(BlackboardPlayer player) => player.IsConnected || HasCompleted(player);

    int LastPlacement()
    {
        var last = 0;
        foreach (var player in m_players) last = Math.Max(last, player.challengePlacement);
        return last;
    }

    public void SetPlayerChallengeComplete(int playerUID, string challengeName)
    {
        if (!HasChallenge || challengeName != m_challengeName || FindPlayerByUID(playerUID) is not { } player || HasCompleted(player)) return;
        var placement = LastPlacement() + 1;

        // The first player to finish the dare says so to everybody. With only two players, both know it anyway.
        if (placement == 1 && !m_challengeFailOnComplete && ListUtils.Count(m_players, static one => one.IsConnected) > 2)
            Say(playerUID, BlackboardPlayer.INVALID_UID, ChallengeManager.Instance?.speechOnFirstToComplete);
        player.challengePlacement = placement;
        player.challengeStatus = m_challengeFailOnComplete ? BlackboardPlayer.ChallengeStatus.Failed : BlackboardPlayer.ChallengeStatus.Successful;
        SetDirty(0);
    }

    /// <summary>Lets a player say a line from the bag. Does nothing if there is no bag, or if the bag gives no line this time.</summary>
    void Say(int fromPlayerUID, int toPlayerUID, SpeechBag? bag)
    {
        if (bag?.ServerGetSpeechLine() is { Length: > 0 } line) HandleSpeech(fromPlayerUID, toPlayerUID, line, "");
    }

    /// <summary>
    /// Whether the dare is over. A dare to do something ends once somebody has done it, and at most one player has not. A dare to hold out ends once everybody
    /// has failed. Both end at the latest when the time is up.
    /// </summary>
    public override bool IsChallengeResolved()
    {
        if (!HasChallenge) return false;
        if (GetCurrentGameTime() >= m_challengeEndTime) return true;
        int completed = 0, valid = 0;
        foreach (var player in m_players)
        {
            if (HasCompleted(player)) completed++;
            if (IsValid(player)) valid++;
        }
        return m_challengeFailOnComplete ? completed == valid : completed >= Math.Max(1, valid - 1);
    }

    /// <summary>
    /// In a dare to do something, the first one to do it gains a point, and a player who is the only one not to do it loses one. In a dare to hold out,
    /// everybody who did gains a point.
    /// </summary>
    public void CalculateChallengeResults()
    {
        m_challengeIsResolved = true;
        SetDirty(0);
        int unranked = 0, lastPlacement = 0;
        foreach (var player in m_players)
        {
            player.challengePoints = 0;
            if (!IsValid(player)) continue;
            if (!HasCompleted(player)) unranked++;
            else lastPlacement = Math.Max(lastPlacement, player.challengePlacement);
        }
        foreach (var player in m_players)
        {
            if (!IsValid(player)) continue;
            if (HasCompleted(player))
            {
                if (!m_challengeFailOnComplete && player is { challengeStatus: BlackboardPlayer.ChallengeStatus.Successful, challengePlacement: 1 })
                    player.challengePoints = 1;
            }
            else if (m_challengeFailOnComplete)
            {
                (player.challengePoints, player.challengeStatus) = (1, BlackboardPlayer.ChallengeStatus.Successful);
            }
            else
            {
                (player.challengePoints, player.challengeStatus, player.challengePlacement) =
                    (unranked == 1 ? -1 : 0, BlackboardPlayer.ChallengeStatus.Failed, lastPlacement + 1);
            }
        }
    }

    public void AddChallengePointsAndReset()
    {
        var hadWinner = IsAnyPlayerWinner();
        foreach (var player in m_players)
        {
            player.gamePoints = Math.Clamp(player.gamePoints + player.challengePoints, 0, MaxPoints);
            (player.challengePlacement, player.challengePoints, player.challengeStatus) = (0, 0, BlackboardPlayer.ChallengeStatus.None);
            if (!hadWinner && player.gamePoints >= MaxPoints && player.IsConnected) player.isWinner = true;
        }
        if (m_challengeIsFinal && !IsAnyPlayerWinner()) CrownTheBest();
        m_challengeName = "";
        SetDirty(0);
    }

    /// <summary>Makes the players with the most points win. Called when the last dare is over and nobody has reached the points needed.</summary>
    void CrownTheBest()
    {
        var most = 0;
        foreach (var player in m_players)
            if (player.IsConnected) most = Math.Max(most, player.gamePoints);
        foreach (var player in m_players)
            if (player.IsConnected && player.gamePoints == most) player.isWinner = true;
    }

    // ---- points and places ----

    int MaxPoints => m_mission.OrNull()?.maxPoints ?? 0;

    /// <summary>Whether players find points on the course, and report them. Otherwise, only dares bring points.</summary>
    public bool HasPointsOnTheWay => m_mission.OrNull() is Mission_MultiplayerPointRush;

    public void AddPoints(int playerUID, int points)
    {
        // Before the first game, the limit is 0, and somebody without any points would win.
        if (MaxPoints == 0 || IsAnyPlayerWinner() || FindPlayerByUID(playerUID) is not { } player) return;

        // The sum must not overflow, whatever number somebody sends.
        player.gamePoints = (int)Math.Clamp((long)player.gamePoints + points, 0, MaxPoints);
        player.isWinner = player.gamePoints >= MaxPoints;
        SetDirty(player.isWinner ? 0 : LAZY_SEND_DELAY_ADDPOINTS);
    }

    public void SetPlayerDead(int playerUID) => Change(playerUID, static player => (player.isDead, player.powerupName) = (true, ""));

    public bool AreAllPlayersDead()
    {
        foreach (var player in m_players)
            if (!player.isDead && player.IsConnected) return false;
        return true;
    }

    /// <summary>
    /// Ranks the players. Those with equal points share a rank, and the next rank is left out. Players who have left push nobody down, as they are not on the
    /// podium.
    /// </summary>
    public void CalculateGamePlacements()
    {
        foreach (var player in m_players)
        {
            if (player.gamePlacement == 0)
                player.gamePlacement = 1 + ListUtils.Count(m_players, other => other.IsConnected && other.gamePoints > player.gamePoints);
        }
        SetDirty(0);
    }

    // ---- powerups ----

    /// <summary>
    /// Shortest time between two powerups that the same player uses, in real seconds. Spinning the slot for the next one takes longer anyway.
    /// </summary>
    const float PowerupPause = 1;

    public void GivePowerupToPlayer(int playerUID, string powerupName) => Change(playerUID, player => player.powerupName = powerupName);

    public void ApplyPlayerPowerup(int playerUID, int targetPlayerUID)
    {
        if (FindPlayerByUID(playerUID) is not { isDead: false } player) return;
        if (Time.RealNow >= player.lastPowerupTime + PowerupPause && PowerupManager.Instance?.FindPowerup(player.powerupName) is { } powerup)
        {
            player.lastPowerupTime = Time.RealNow;
            Apply(powerup, playerUID, targetPlayerUID);
        }
        player.powerupName = "";
        SetDirty(0);
    }

    void Apply(Powerup powerup, int playerUID, int targetPlayerUID)
    {
        var msg = new BlackboardMessage { type = BlackboardMessageType.ApplyPowerup, dataString = powerup.Name, dataInt = playerUID };
        var toPlayerUID = BlackboardPlayer.INVALID_UID;
        switch (powerup.target)
        {
            case PowerupTarget.Myself:
                SendPlayerMessage(playerUID, msg);
                break;
            case PowerupTarget.AllOthers:
                foreach (var other in m_players)
                    if (other.uid != playerUID) Queue(other, msg);
                break;
            case PowerupTarget.SingleOther:
                toPlayerUID = targetPlayerUID != BlackboardPlayer.INVALID_UID && FindPlayerByUID(targetPlayerUID) is not null ? targetPlayerUID
                    : GetRandomPlayerUID(playerUID);
                if (toPlayerUID == BlackboardPlayer.INVALID_UID) return;
                SendPlayerMessage(toPlayerUID, msg);
                break;
            case PowerupTarget.Leader:
                // The leader may have changed since the powerup was thrown.
                toPlayerUID = GetLeaderUID(playerUID);
                if (toPlayerUID == BlackboardPlayer.INVALID_UID) return;
                SendPlayerMessage(toPlayerUID, msg);
                break;
            case PowerupTarget.All:
                BroadcastPlayerMessage(msg);
                break;
            default: return;
        }
        Say(playerUID, toPlayerUID, powerup.speechOnApply);
    }
}
