/*
 * Works out from the mission's leaderboard, on each read, whether the medal's score is beaten, but
 * keeps the finalised mark in the save game, under the mission's and medal's names.
 */
namespace Vornhale.Game;

/// <summary>A medal of a mission, for beating a certain score.</summary>
public sealed class MissionMedal : Component, IObjective
{
    public Mission? mission;
    public int score;
    public string iconName = "";
    public string description = "";
    public int rewardStars = 1;
    public Reward? reward;

    public string IconName => iconName;

    public string Description => description;

    public int Score => score;

    public LeaderboardUnits ScoreUnits => mission?.Units ?? LeaderboardUnits.Point;

    public int RewardStars => rewardStars;

    public Reward? Reward => reward;

    /// <summary>
    /// Entry 0 is read only once the board is known to have one; with no mission, board or entry,
    /// the medal is incomplete.
    /// </summary>
    public bool IsComplete =>
        mission is not null && SaveGameManager.GetLeaderboard(mission.Name) is { EntryCount: > 0 } board
        && LeaderboardUtils.IsScoreBetter(board.Sorting, board.GetEntry(0).Score, score);

    /// <summary>
    /// Without a mission this reads false, and setting it does nothing.
    /// </summary>
    public bool IsFinalised
    {
        get => mission is not null && SaveGameManager.GetMedalIsFinalised(mission.Name, Name);
        set { if (mission is not null) SaveGameManager.SetMedalIsFinalised(mission.Name, Name, value); }
    }

    public string UniqueId => mission?.Name + "-" + Name;
}
