namespace Vornhale.Game;

/// <summary>Something to achieve: a challenge or a medal, which can be worth stars, or a starting mount.</summary>
public interface IObjective
{
    string IconName { get; }

    string Description { get; }

    int Score { get; }

    LeaderboardUnits ScoreUnits { get; }

    int RewardStars { get; }

    Reward? Reward { get; }

    bool IsComplete { get; }

    /// <summary>Whether its stars have been counted on screen, and so added to the player's total. For a starting mount, whether it can be chosen.</summary>
    bool IsFinalised { get; set; }

    string UniqueId { get; }
}
