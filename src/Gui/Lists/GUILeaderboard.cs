using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The scores of one mission: those on this computer, those of friends, or everybody's.</summary>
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

    /// <summary>Catches drags that no row takes, so that they scroll the list as well.</summary>
    public TouchArea? scrollCollider;
    public float scrollPanelFadeInDuration = 0.5f;
    public EaseKind scrollPanelFadeEaseType = EaseKind.QuadOut;
    public GUIButton? localScopeButton, friendsScopeButton, globalScopeButton;

    /// <summary>Meant for scores in a linked account. The game does not use these three.</summary>
    public GUITransition? onlineAccountTransition;
    public GUIButton? onlineAccountButton;
    public Sprite? onlineAccountSprite;

    /// <summary>Empty lines, from the first place on, for places without a score.</summary>
    public SceneObject[] emptyLines = [];

    /// <summary>Shows the latest run below the last row if it did not make the list.</summary>
    public SceneObject? myScoreRoot;
    public Vector3 myScoreRootOffset = new(0, 58, 0);
    public Label? myScoreLabel, myRankLabel, myNameLabel;
    public Sprite? myDifficultySprite;
    public string hardDifficultySpriteName = "gui_icon_hard";
    public Sprite? myIconSprite;

    ILeaderboardEntry? m_recentEntry;
    LeaderboardGroup? m_heardGroup;

    public LeaderboardGroup? LeaderboardGroup { get; private set; }

    public LeaderboardScope LeaderboardScope { get; private set; }

    Vector2 Step => entryList is { } list ? new Vector2(list.elementOffset.X, list.elementOffset.Y) : Vector2.Zero;

    protected override void OnCreated()
    {
        foreach (var button in new[] { localScopeButton, friendsScopeButton, globalScopeButton })
        {
            button?.Object.SetActive(false);
            GUIUtils.Listen(button, OnScopeButtonClicked);
        }
        if (myRankLabel is not null) myRankLabel.text = "";
    }

    protected override void OnEnabled() => Hear(LeaderboardGroup);

    protected override void OnDisabled() => Hear(null);

    void Hear(LeaderboardGroup? group)
    {
        if (ReferenceEquals(m_heardGroup, group)) return;
        if (m_heardGroup is { } old)
        {
            old.LocalLeaderboardLoaded -= OnLocalLeaderboardLoaded;
            old.FriendsLeaderboardLoaded -= OnFriendsLeaderboardLoaded;
            old.GlobalLeaderboardLoaded -= OnGlobalLeaderboardLoaded;
        }
        m_heardGroup = group;
        if (group is null) return;
        group.LocalLeaderboardLoaded += OnLocalLeaderboardLoaded;
        group.FriendsLeaderboardLoaded += OnFriendsLeaderboardLoaded;
        group.GlobalLeaderboardLoaded += OnGlobalLeaderboardLoaded;
    }

    /// <param name="group">The scores of one mission. Null for a mission that keeps none.</param>
    /// <param name="scope">Whose scores are shown at first.</param>
    /// <param name="recentEntry">The latest run. Among the scores on this computer, it is shown even if it did not make the list.</param>
    public void Setup(LeaderboardGroup? group, LeaderboardScope scope, ILeaderboardEntry? recentEntry)
    {
        (LeaderboardGroup, m_recentEntry) = (group, recentEntry);
        onlineAccountTransition?.Object.SetActive(false);
        var canChoose = group is not null && OnlineClient.Instance is { HasServer: true };
        foreach (var button in new[] { localScopeButton, friendsScopeButton, globalScopeButton }) button?.Object.SetActive(canChoose);
        Hear(group);
        SetScope(scope);
    }

    public void SetScope(LeaderboardScope scope)
    {
        LeaderboardScope = scope;
        if (localScopeButton is not null) localScopeButton.IsSelected = scope == LeaderboardScope.Local;
        if (friendsScopeButton is not null) friendsScopeButton.IsSelected = scope == LeaderboardScope.Friends;
        if (globalScopeButton is not null) globalScopeButton.IsSelected = scope == LeaderboardScope.Global;
        if (scrollPanel?.Panel is { } panel)
        {
            Tween.StopAll(panel);
            panel.alpha = 0;
        }
        HideNotices();
        entryList?.ClearElements();
        loadingTransition?.Show();
        if (LeaderboardGroup is not { } group)
        {
            UpdateEntries(null, OnlineClient.Result.OK);
            return;
        }
        if (scope == LeaderboardScope.Friends) group.FetchFriends();
        group.LoadLeaderboard(scope);
    }

    void HideNotices()
    {
        foreach (var o in new[] { errorObject, noEntriesObject, noFriendsObject, myScoreRoot }) o?.SetActive(false);
    }

    void OnScopeButtonClicked(GUIButton button)
    {
        var scope = button == localScopeButton ? LeaderboardScope.Local : button == friendsScopeButton ? LeaderboardScope.Friends : LeaderboardScope.Global;
        if (scope != LeaderboardScope) SetScope(scope);
    }

    // ---- answers; one for a scope that is no longer shown is ignored ----

    void OnLocalLeaderboardLoaded(ILeaderboard? board)
    {
        if (LeaderboardScope != LeaderboardScope.Local) return;
        UpdateEntries(board, OnlineClient.Result.OK);
        if (m_recentEntry is { } recent && FindRecent(board) < 0) ShowMyScore(recent.Score, (board?.EntryCount ?? 0) + 1, (int)recent.Difficulty);
    }

    void OnFriendsLeaderboardLoaded(ILeaderboard? board, ILeaderboardEntry? personalBest, OnlineClient.Result result)
    {
        // Scores that are already known are shown at once. If there are none, the list waits for the server.
        var isWaiting = result == OnlineClient.Result.OK && board is OnlineLeaderboard { IsLoaded: false, EntryCount: 0 };
        if (LeaderboardScope == LeaderboardScope.Friends && !isWaiting) ShowOthers(board, result);
    }

    void OnGlobalLeaderboardLoaded(ILeaderboard? board, ILeaderboardEntry? personalBest, int predictedRank, OnlineClient.Result result)
    {
        if (LeaderboardScope == LeaderboardScope.Global) ShowOthers(board, result);
    }

    /// <summary>Shows the scores of others. If the request has failed, those that the server sent earlier are shown.</summary>
    void ShowOthers(ILeaderboard? board, OnlineClient.Result result) => UpdateEntries(board, board is { EntryCount: > 0 } ? OnlineClient.Result.OK : result);

    // ---- rows ----

    public void UpdateEntries(ILeaderboard? board, OnlineClient.Result loadResult)
    {
        loadingTransition?.SnapHide();

        // Hides the notices of the last answer, as the server can answer more than once.
        HideNotices();
        if (scrollCollider is not null) scrollCollider.Enabled = false;
        scrollPanel?.ResetPosition();
        entryList?.ClearElements();
        if (loadResult != OnlineClient.Result.OK)
        {
            errorObject?.SetActive(true);
            GUIUtils.SetTerm(errorLabel, errorLabelText, GUIUtils.GetTermTranslation(OnlineClient.GetDisplayErrorMessage(loadResult)));
            return;
        }
        if (LeaderboardScope == LeaderboardScope.Friends && OnlineManager.Instance is not { FriendPlayers.Count: > 0 })
        {
            noFriendsObject?.SetActive(true);
            return;
        }
        if (board is not { EntryCount: > 0 })
        {
            noEntriesObject?.SetActive(true);
            return;
        }

        var own = FindOwn(board);
        for (var i = 0; i < board.EntryCount; i++)
        {
            var entry = board.GetEntry(i);
            var name = i == own && LeaderboardScope != LeaderboardScope.Local ? OwnName : NameOf(entry);
            entryList?.AddElement<GUIElement_CommonLeaderboardEntry>()?.Setup(i + 1, entry, board.Units, name, i == own);
        }
        entryList?.UpdateElementPositions();
        for (var i = 0; i < emptyLines.Length; i++) emptyLines[i].SetActive(i >= board.EntryCount);
        if (scrollCollider is not null) scrollCollider.Enabled = true;
        autoScroll?.ResetDelay();

        // The list does not scroll by itself after a run: players look for their own row then, and must not lose it again.
        if (autoScroll is not null) autoScroll.Enabled = m_recentEntry is null;
        ScrollTo(own - 0.5f);
        if (scrollPanel?.Panel is { } panel) Tween.Alpha(panel, 1, scrollPanelFadeInDuration).Ease(scrollPanelFadeEaseType);
    }

    void ScrollTo(float row)
    {
        if (scrollPanel is not { } view) return;
        view.ResetPosition();
        if (row > 0) view.MoveBy(-Step * row);
        view.RestrictWithinBounds(instant: true);
    }

    int FindOwn(ILeaderboard board)
    {
        if (LeaderboardScope == LeaderboardScope.Local && m_recentEntry is not null)
            return m_recentEntry.Category == LeaderboardEntryCategory.SaveGame ? FindRecent(board) : -1;
        for (var i = 0; i < board.EntryCount; i++)
        {
            var entry = board.GetEntry(i);
            if (LeaderboardScope == LeaderboardScope.Local ? entry.Category == LeaderboardEntryCategory.SaveGame : entry.PlayerId.Length > 0
                && entry.PlayerId == OnlineManager.Instance?.LastPlayerId) return i;
        }
        return -1;
    }

    // Index of the latest run in the list, or -1. Searched from the end, as the older of two equal runs is on top.
    int FindRecent(ILeaderboard? board)
    {
        for (var i = (board?.EntryCount ?? 0) - 1; i >= 0; i--)
            if (board!.GetEntry(i) is { } entry && entry.Score == m_recentEntry!.Score && entry.PlayerName == m_recentEntry.PlayerName) return i;
        return -1;
    }

    static string OwnName => GUIPlayerName.Shown(OnlineManager.Instance?.PlayerName is { Length: > 0 } name ? name : SaveGameManager.LocalPlayerName);

    /// <summary>
    /// The name to show in a row. A score on this computer that has no name gets the name of the costume with the same icon, or else of the default costume.
    /// </summary>
    static string NameOf(ILeaderboardEntry entry)
    {
        if (entry.Category == LeaderboardEntryCategory.Online) return OnlinePlayer.Shown(entry.PlayerName);
        if (entry.PlayerName.Length > 0) return GUIPlayerName.Shown(entry.PlayerName);
        var costumes = ItemManager.Instance?.GetItemSet("costume");
        return GUIUtils.GetTermTranslation((costumes?.itemsList.Find(costume => costume.IconName == entry.IconName) ?? costumes?.DefaultItem)?.DisplayName);
    }

    public void ShowMyScore(int myScore, int myRank, int myDifficulty)
    {
        if (myScoreRoot is null || entryList is null) return;
        var rows = entryList.ElementCount;
        myScoreRoot.LocalPosition = new Vector3(0, Step.Y * rows + entryList.Object.LocalPosition.Y, 0) + myScoreRootOffset;
        GUIUtils.SetSprite(myIconSprite, GameTools.GetAvatarIconName());
        if (myRankLabel is not null) myRankLabel.text = myRank + ".";
        if (myScoreLabel is not null) myScoreLabel.text = (LeaderboardGroup?.Units ?? LeaderboardUnits.Point).FormatScore(myScore);
        if (myNameLabel is not null) myNameLabel.text = OwnName;
        myScoreRoot.SetActive(true);
        GUIUtils.SetSprite(myDifficultySprite, hardDifficultySpriteName, myDifficulty == (int)Difficulty.Hard);
        GUIElement_CommonLeaderboardEntry.PutBefore(myScoreLabel, myDifficultySprite, myNameLabel);
        ScrollTo(rows);
    }
}
