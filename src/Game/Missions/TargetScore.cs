namespace Vornhale.Game;

public enum TargetScoreSource { Medal = 0, Local = 1, Friend = 2, Global = 3 }

/// <summary>A score to beat during a run.</summary>
public sealed class TargetScore
{
    public TargetScoreSource Source { get; set; }

    public int Score { get; set; }

    public string DisplayName { get; set; } = "";

    /// <summary>The friend's id, or an empty text.</summary>
    public string PlayerId { get; set; } = "";

    public string IconName { get; set; } = "";

    public bool IsBeaten { get; set; }

    public int RewardStars { get; set; }

    public Reward? Reward { get; set; }
}
