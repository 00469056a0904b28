namespace Vornhale.Game;

/// <summary>Something to achieve that is worth stars.</summary>
public interface IObjective
{
    string IconName { get; }

    string Description { get; }

    int Score { get; }

    LeaderboardUnits ScoreUnits { get; }

    int RewardStars { get; }

    Reward? Reward { get; }

    bool IsComplete { get; }

    /// <summary>Its stars have been counted before the player's eyes.</summary>
    bool IsFinalised { get; set; }

    string UniqueId { get; }
}
