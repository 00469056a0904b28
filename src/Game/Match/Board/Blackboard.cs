namespace Vornhale.Game;

/// <summary>What all devices of a match know of it.</summary>
public class Blackboard
{
    public BlackboardScreenState ScreenState { get; protected set; }

    public bool IsPaused { get; protected set; }

    public bool IsInGame => ScreenState is >= BlackboardScreenState.Loading and <= BlackboardScreenState.Points;

    public string MissionName { get; protected set; } = "";

    public string ChallengeName { get; protected set; } = "";

    public bool HasChallenge => ChallengeName.Length > 0;

    public bool EnablePowerups { get; protected set; }

    public List<BlackboardPlayer> Players { get; } = [];

    public float GetElapsedMissionTime() => 0;

    public bool IsAnyPlayerWinner() => false;

    public BlackboardPlayer? FindPlayerByUID(int uid)
    {
        foreach (var player in Players)
            if (player.uid == uid) return player;
        return null;
    }

    public int GetRandomPlayerUID(int excludeUID) => 0;

    public int GetLeaderUID(int excludeUID) => 0;
}
