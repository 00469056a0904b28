namespace Vornhale.Gui;

/// <summary>A row of a list of scores.</summary>
public sealed class GUIElement_CommonLeaderboardEntry : GUIElement_Base
{
    public Label? rankLabel;
    public Sprite? iconSprite, medalSprite;
    public Label? playerNameLabel, scoreLabel;
    public GUILabelTheme? normalPlayerNameTheme, medalPlayerNameTheme, medalCompletePlayerNameTheme, dummyPlayerNameTheme;
    public Sprite? rewardSprite;
    public string customRewardSpriteName = "", customCompleteRewardSpriteName = "", starRewardSpriteName = "", starCompleteRewardSpriteName = "";
    public Sprite? highlightSprite;
    public int highlightIconSize = 128;

    public void Setup(int rank, ILeaderboardEntry entry, LeaderboardUnits units, string playerName, bool highlight) { }

    public GUILabelTheme? GetPlayerNameTheme(ILeaderboardEntry entry) => normalPlayerNameTheme;
}
