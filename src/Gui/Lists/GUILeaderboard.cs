using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The scores of one mission: the player's own, his friends' or everybody's.</summary>
public sealed class GUILeaderboard : Component
{
    public GUIElementList? entryList;
    public SceneObject? noEntriesObject;
    public GUITransition? loadingTransition;
    public SceneObject? errorObject, noFriendsObject;
    public Label? errorLabel;
    public string errorLabelText = "ERROR_CODE";
    public ScrollView? scrollPanel;
    public GUIAutoScroll? autoScroll;
    public TouchArea? scrollCollider;
    public float scrollPanelFadeInDuration = 0.5f;
    public EaseKind scrollPanelFadeEaseType = EaseKind.QuadOut;
    public GUIButton? localScopeButton, friendsScopeButton, globalScopeButton;
    public GUITransition? onlineAccountTransition;
    public GUIButton? onlineAccountButton;
    public Sprite? onlineAccountSprite;

    public SceneObject? myScoreRoot;
    public Vector3 myScoreRootOffset = new(0, 58, 0);
    public Label? myScoreLabel, myRankLabel, myNameLabel;
    public Sprite? myDifficultySprite;
    public string hardDifficultySpriteName = "gui_icon_hard";
    public Sprite? myIconSprite;

    public LeaderboardGroup? LeaderboardGroup { get; private set; }

    public LeaderboardScope LeaderboardScope { get; private set; }

    /// <param name="group">The scores of one mission.</param>
    /// <param name="scope">Whose scores show first.</param>
    /// <param name="recentEntry">This run, which shows even when it missed the list.</param>
    public void Setup(LeaderboardGroup group, LeaderboardScope scope, ILeaderboardEntry? recentEntry)
    {
        LeaderboardGroup = group;
        SetScope(scope);
    }

    public void SetScope(LeaderboardScope scope) => LeaderboardScope = scope;

    public void UpdateEntries(ILeaderboard? board, OnlineClient.Result loadResult) { }

    public void ShowMyScore(int myScore, int myRank, int myDifficulty) { }
}
