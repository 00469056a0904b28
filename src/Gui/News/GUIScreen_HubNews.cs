namespace Vornhale.Gui;

/// <summary>The newspaper. It shows the server's news, or that of the game's own almanac if no server answers.</summary>
public sealed class GUIScreen_HubNews : GUIScreen
{
    /// <summary>Key under which the save game keeps the id of the item that was on top when the player last looked.</summary>
    public const string LastNewsItemIdKey = "last_news_item";

    /// <summary>
    /// The same for the newspaper that comes with the game, which players read while no server answers. With a single key, all of the server's news would look
    /// new again afterwards.
    /// </summary>
    const string LastOwnItemIdKey = "last_own_news_item";

    public string titleText = "News", errorLabelText = "ERROR_CODE";
    public GUITransition? newsTransition, loadingTransition, errorTransition, noNewsTransition;
    public GUIElementList? newsItemList;
    public ScrollView? scrollView;
    public Label? errorReasonLabel;

    readonly SecondTry m_secondTry = new();
    OnlineClient.Result? m_failure;

    static List<OnlineNewsItem> Items => OnlineManager.Instance?.NewsItems ?? [];

    static string LastItemIdKey => OnlineManager.Instance is { IsOwnPaper: true } ? LastOwnItemIdKey : LastNewsItemIdKey;

    public static bool HasNewNews => false;

    /// <summary>How many items have arrived since the player last looked.</summary>
    public static int NewNewsCount
    {
        get
        {
            var items = Items;
            if (items.Count == 0) return 0;
            var last = SaveGameManager.GetString(LastItemIdKey, SaveGameManager.GetString(LastNewsItemIdKey));
            for (var i = 0; i < items.Count; i++)
                if (items[i].Id == last) return i;
            return items.Count;
        }
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget) =>
        Get<GUIScreen_HubSettings>()?.UpdateCameraTarget(deltaTime, elapsedTime, initialTarget, currentTarget) ?? false;

    // ---- coming and going ----

    public override void OnOpening()
    {
        base.OnOpening();
        GUIPiece.Get<GUIPiece_HubScreenTitle>()?.SetTitleText(titleText);
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.HideCurrentScreenOverlay(GUIScreen_HubSupport.StageFadeTime);
    }

    public override void OnOpened()
    {
        base.OnOpened();
        AnalyticsManager.SendEvent("open_news");
        loadingTransition?.Show();
        m_secondTry.Reset();
        m_failure = null;
        if (OnlineManager.Instance is not { } online) return;
        if (online.NewsItems.Count > 0) MarkSeen();
        online.NewsItemsLoaded += OnNewsItemsLoaded;
        online.LoadNews(false);
    }

    public override void OnClosing()
    {
        base.OnClosing();
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.ShowCurrentScreenOverlay(GUIScreen_HubSupport.StageFadeTime);
        if (OnlineManager.Instance is { } online) online.NewsItemsLoaded -= OnNewsItemsLoaded;
    }

    public override bool OnBack() => GUIScreenManager.PopScreen();

    static void MarkSeen() => SaveGameManager.SetString(LastItemIdKey, Items[0].Id);

    // ---- what comes in ----

    void OnNewsItemsLoaded(OnlineClient.Result result)
    {
        if (!Object.IsActive) return;
        m_failure = result == OnlineClient.Result.OK ? null : result;
        if (m_failure is null) ShowNews(result);
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (m_failure is not { } failure || m_secondTry.IsPending(ref failure, AskAgain)) return;
        m_failure = null;

        // The login could not reach a server. If the next request for news cannot either, it falls back on the newspaper that comes with the game.
        if (failure is OnlineClient.Result.DNSError or OnlineClient.Result.CouldNotConnect) AskAgain();
        else ShowNews(failure);
    }

    void AskAgain()
    {
        m_failure = null;
        OnlineManager.Instance?.LoadNews(false);
    }

    void ShowNews(OnlineClient.Result result)
    {
        UpdateNewsItems(result);
        if (newsTransition is { IsShowing: true } && scrollView is { IsActiveAndEnabled: true }) scrollView.RestrictWithinBounds(instant: true);
    }

    void UpdateNewsItems(OnlineClient.Result result)
    {
        loadingTransition?.SnapHide();
        if (result != OnlineClient.Result.OK)
        {
            newsTransition?.SnapHide();
            noNewsTransition?.SnapHide();
            errorTransition?.Show();
            GUIUtils.SetTerm(errorReasonLabel, errorLabelText, GUIUtils.GetTermTranslation(OnlineClient.GetDisplayErrorMessage(result)));
            return;
        }
        errorTransition?.Hide();
        var items = Items;
        foreach (var item in items)
        {
            if (!item.IsValid || newsItemList is null) continue;
            var row = newsItemList.FindElement<GUIElement_HubNewsItem>(known => known.NewsItem?.Id == item.Id);
            if (row is null)
            {
                row = newsItemList.AddElement<GUIElement_HubNewsItem>();
                if (row is null) continue;
                row.Resized = LayOut;
                row.Scrolled = OnScrolled;
                row.Focused += isFocused => OnFocused(row, isFocused);
            }
            row.Setup(item);
        }
        newsItemList?.RemoveAllElements<GUIElement_HubNewsItem>(row => !items.Exists(item => item.IsValid && item.Id == row?.NewsItem?.Id));
        newsItemList?.SortElements<GUIElement_HubNewsItem>((a, b) => PlaceOf(a).CompareTo(PlaceOf(b)));
        LayOut();
        if (items.Count == 0)
        {
            noNewsTransition?.Show();
            newsTransition?.SnapHide();
            return;
        }
        var wasShowing = newsTransition is { IsShowing: true };
        MarkSeen();
        newsTransition?.Show();
        noNewsTransition?.SnapHide();
        if (wasShowing) return;
        scrollView?.ResetPosition();
        if (UiInput.Scheme != ControlScheme.Mouse) UiInput.Selected = Row(0)?.Button?.Object;

        int PlaceOf(GUIElement_HubNewsItem row) => items.FindIndex(item => item.Id == row.NewsItem?.Id);
    }

    void LayOut()
    {
        newsItemList?.UpdateElementPositions();

        // The first item is selected first, for players with keys or a game pad.
        for (var i = 0; Row(i) is { } row; i++) row.IsFirst = i == 0;
    }

    GUIElement_HubNewsItem? Row(int index) =>
        newsItemList is { } list && (uint)index < (uint)list.ElementCount ? list.GetElementAt<GUIElement_HubNewsItem>(index) : null;

    /// <summary>Moves the selection to the next item up or down, for players with keys or a game pad.</summary>
    void OnScrolled(GUIElement_HubNewsItem row, float direction)
    {
        var index = newsItemList?.FindElementIndex<GUIElement_HubNewsItem>(other => other == row) ?? -1;
        if (Row(index - (int)direction)?.Button is { } next) UiInput.Selected = next.Object;
    }

    void OnFocused(GUIElement_HubNewsItem row, bool isFocused)
    {
        if (isFocused && UiInput.Scheme != ControlScheme.Mouse) scrollView?.Reveal(row.Object);
    }
}
