namespace Vornhale.Game;

/// <summary>A goal that is reached while riding.</summary>
public abstract class Challenge : Component, IObjective
{
    public string description = "";
    public string iconName = "";
    public int rewardStars = 1;

    public Action<Challenge>? OnChallengeComplete;
    public Action<Challenge>? OnChallengeIncrement;

    public virtual string IconName => iconName;

    public virtual string Description => GUIUtils.GetTermTranslation(description);

    public virtual int Score => 0;

    public virtual LeaderboardUnits ScoreUnits => LeaderboardUnits.Point;

    public virtual int RewardStars => rewardStars;

    public virtual Reward? Reward => null;

    public abstract bool IsComplete { get; }

    /// <summary>A challenge without stars has nothing to count.</summary>
    public virtual bool IsFinalised
    {
        get => rewardStars < 1 || SaveGameManager.GetChallengeIsFinalised(Name);
        set { if (rewardStars > 0) SaveGameManager.SetChallengeIsFinalised(Name, value); }
    }

    public virtual string UniqueId => Name;
}
