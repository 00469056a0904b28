namespace Vornhale.Game;

/// <summary>The host's side of the match.</summary>
public sealed class ServerBlackboard : Blackboard
{
    public List<string> UnlockedMissions { get; } = [];
}
