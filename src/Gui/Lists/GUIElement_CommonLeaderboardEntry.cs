namespace Vornhale.Gui;

/// <summary>A row of a list of scores.</summary>
public sealed class GUIElement_CommonLeaderboardEntry : GUIElement_Base
{
    public const float WidestName = 510;
    const float NameGap = 20;

    public Label? rankLabel;
    public Sprite? iconSprite, medalSprite;
    public Label? playerNameLabel, scoreLabel;
    public GUILabelTheme? normalPlayerNameTheme, medalPlayerNameTheme, medalCompletePlayerNameTheme, dummyPlayerNameTheme;

    /// <summary>The sign for a medal's reward, shown until the player has received it.</summary>
    public Sprite? rewardSprite;
    public string customRewardSpriteName = "", customCompleteRewardSpriteName = "", starRewardSpriteName = "", starCompleteRewardSpriteName = "";

    /// <summary>The sign for runs on Hard.</summary>
    public Sprite? difficultySprite;

    /// <summary>Marks the player's own row.</summary>
    public Sprite? highlightSprite;
    public int highlightIconSize = 128;
    public Colour signColour = Colour.White;

    public void Setup(int rank, ILeaderboardEntry entry, LeaderboardUnits units, string playerName, bool highlight)
    {
        if (rankLabel is not null) rankLabel.text = rank + ".";
        if (playerNameLabel is not null)
        {
            playerNameLabel.colourMarks = false;
            playerNameLabel.text = playerName;
            playerNameLabel.ApplyTheme(GetPlayerNameTheme(entry));
        }
        var medal = entry.Category == LeaderboardEntryCategory.Medal ? entry.Medal : null;
        ShowReward(medal);
        GUIUtils.SetSprite(medalSprite, entry.IconName, medal is not null);
        GUIUtils.SetSprite(iconSprite, entry.IconName, medal is null);

        if (iconSprite is not null) iconSprite.colour = ColourOf(entry.IconName);
        if (scoreLabel is not null) scoreLabel.text = units.FormatScore(entry.Score);
        if (difficultySprite is not null) difficultySprite.Enabled = entry.Difficulty == Difficulty.Hard;
        PutBefore(scoreLabel, difficultySprite, playerNameLabel);
        if (highlightSprite is not null) highlightSprite.Enabled = highlight;
        if (highlight && iconSprite is not null) iconSprite.width = iconSprite.height = highlightIconSize;
    }

    /// <summary>Puts a sign just to the left of a score, however many digits the score has, and keeps the name clear of both.</summary>
    public static void PutBefore(Label? score, Sprite? sign, Label? name)
    {
        if (score is null || sign is null) return;
        var edge = score.Object.LocalPosition.X - score.PrintedSize.X;
        sign.Object.LocalPosition = sign.Object.LocalPosition with { X = edge - 0.65f * sign.width };
        if (sign.Enabled) edge -= 1.15f * sign.width;
        if (name is not null) name.width = MathF.Min(WidestName, edge - name.Object.LocalPosition.X - NameGap);
    }

    void ShowReward(MissionMedal? medal)
    {
        if (rewardSprite is null) return;
        rewardSprite.Enabled = medal is { IsFinalised: false } && (medal.Reward is not null || medal.RewardStars > 0);
        if (!rewardSprite.Enabled) return;
        rewardSprite.spriteName = medal!.Reward is not null
            ? medal.IsComplete ? customCompleteRewardSpriteName : customRewardSpriteName
            : medal.IsComplete ? starCompleteRewardSpriteName : starRewardSpriteName;
        rewardSprite.colour = ColourOf(rewardSprite.spriteName);
    }

    /// <summary>The colour for a sprite. Signs are white, and are given their colour here; faces and stars have colours of their own.</summary>
    Colour ColourOf(string sprite) => sprite.StartsWith("icon ", StringComparison.Ordinal) ? signColour : Colour.White;

    public GUILabelTheme? GetPlayerNameTheme(ILeaderboardEntry entry) => entry.Category switch
    {
        LeaderboardEntryCategory.Dummy => dummyPlayerNameTheme,
        LeaderboardEntryCategory.Medal when entry.Medal is { IsFinalised: false } medal =>
            medal.IsComplete ? medalCompletePlayerNameTheme : medalPlayerNameTheme,
        LeaderboardEntryCategory.Medal => dummyPlayerNameTheme,
        _ => normalPlayerNameTheme,
    };
}
