namespace Vornhale.Game;

/// <summary>The record of one player in a match. The host keeps the original, and sends copies to all players.</summary>
public sealed class BlackboardPlayer(int uid)
{
    public enum State { NotReady = 1, Ready = 2, Loading = 3, Loaded = 4, InGame = 5 }

    public enum ConnectionState { None = 0, New = 1, Connected = 2, Lost = 3, ManualQuit = 4 }

    public enum PingState { Low = 0, Medium = 1, High = 2 }

    public enum ChallengeStatus { None = 0, Successful = 1, Failed = 2 }

    /// <summary>A UID that no player has.</summary>
    public const int INVALID_UID = 0;

    public string displayName = "", onlinePlayerId = "";

    /// <summary>Name of an item in the set "avatar".</summary>
    public string avatar = "";
    public State state = State.NotReady;
    public ConnectionState connectionState = ConnectionState.New;
    public PingState pingState;
    public string votedMissionName = "";

    /// <summary>The player's rank in the dare and in the match, counted from 1; 0 if there is none yet.</summary>
    public int challengePlacement, gamePlacement;
    public int challengePoints, gamePoints;
    public ChallengeStatus challengeStatus;

    /// <summary>Name of the powerup that the player holds; empty if there is none.</summary>
    public string powerupName = "";
    public bool isDead, isWinner;
    public readonly List<BlackboardMessage> messages = [];

    /// <summary>Known only to the host: how many seconds the last answered ping took there and back, and when it was sent.</summary>
    public float ping, lastPingResponse;

    /// <summary>Known only to the host: when this player last used a powerup.</summary>
    internal float lastPowerupTime = float.NegativeInfinity;

    /// <summary>Known only to the host: when this player's connection broke. Negative infinity if the player's seat need not be kept any longer.</summary>
    internal float lostTime;
    public readonly int uid = uid;

    internal bool isReferenced;

    public bool IsConnected => connectionState == ConnectionState.Connected;

    /// <summary>Whether the player is still riding: connected, and not caught yet.</summary>
    public bool IsRiding => IsConnected && !isDead;

    /// <summary>Whether the player has joined the match, even if they have left since.</summary>
    public bool IsNegotiationComplete => connectionState > ConnectionState.New;

    public BlackboardMessage? FindMessage(int id)
    {
        foreach (var message in messages)
            if (message.Id == id) return message;
        return null;
    }

    public void Serialise(NetWriter writer)
    {
        writer.Write(displayName);
        writer.Write(onlinePlayerId);
        writer.Write(avatar);
        writer.Write((byte)state);
        writer.Write((byte)connectionState);
        writer.Write(votedMissionName);
        writer.Write(challengePlacement);
        writer.Write(challengePoints);
        writer.Write((byte)challengeStatus);
        writer.Write(gamePoints);
        writer.Write(gamePlacement);
        writer.Write(powerupName);
        writer.Write(isDead);
        writer.Write(isWinner);
        writer.Write((byte)pingState);
        writer.Write(messages.Count);
        foreach (var message in messages)
        {
            writer.Write(message.Id);
            message.Serialise(writer);
        }
    }

    public void Deserialise(NetReader reader)
    {
        displayName = reader.ReadString();
        onlinePlayerId = reader.ReadString();
        avatar = reader.ReadString();
        state = (State)reader.ReadByte();
        connectionState = (ConnectionState)reader.ReadByte();
        votedMissionName = reader.ReadString();
        challengePlacement = reader.ReadInt();
        challengePoints = reader.ReadInt();
        challengeStatus = (ChallengeStatus)reader.ReadByte();
        gamePoints = reader.ReadInt();
        gamePlacement = reader.ReadInt();
        powerupName = reader.ReadString();
        isDead = reader.ReadBool();
        isWinner = reader.ReadBool();
        pingState = (PingState)reader.ReadByte();
        ReadMessages(reader);
    }

    /// <summary>
    /// Reads the messages that the host has for this player. Messages that are known already stay the same objects, and remember whether they were read.
    /// </summary>
    void ReadMessages(NetReader reader)
    {
        foreach (var message in messages) message.isReferenced = false;
        for (var left = reader.ReadInt(); left > 0; left--)
        {
            var id = reader.ReadInt();
            var message = FindMessage(id);
            if (message is null) messages.Add(message = new BlackboardMessage(id));
            message.Deserialise(reader);
            message.isReferenced = true;
        }
        messages.RemoveAll(message => !message.isReferenced);
    }

    public void PrepareForNewGame(Mission_Multiplayer? mission)
    {
        ForgetChallenge();
        gamePoints = mission.OrNull()?.startingPoints ?? 0;
        isDead = isWinner = false;
        votedMissionName = "";
    }

    /// <summary>Prepares the record for a player who is coming back. The points in the match stay.</summary>
    public void PrepareForReconnection()
    {
        ForgetChallenge();
        pingState = PingState.Low;
        ping = lastPingResponse = 0;
    }

    void ForgetChallenge()
    {
        challengePlacement = challengePoints = gamePlacement = 0;
        challengeStatus = ChallengeStatus.None;
        powerupName = "";
        messages.Clear();
    }

    public string GetAvatarIconName() => GameTools.GetAvatarIconName(avatar);
}
