using System.Numerics;

namespace Vornhale.Gui;

// The pages that explain something new: pictures that hang on a line, one after the other.
public sealed partial class GUIScreen_Tutorials
{
    /// <summary>
    /// Before a player's first ride, each page they move on to sends an analytics event of its own, up to the page with this index in its set.
    /// </summary>
    const int LastCountedPage = 4;

    /// <summary>Seconds after which a page appears even without its picture.</summary>
    const float LongestDrawing = 1;

    /// <summary>How far a press may move and still be a tap, as a fraction of the window's height.</summary>
    const float LongestTap = 0.02f;

    public SceneObject? pagePivot, pageEnterNode, pageShowNode, pageExitNode;
    public GUITouchInteraction? pageTouchInteraction;
    public TextureResourceLoader? pageTextureLoader;
    public SceneObject? pageDescriptionObject;
    public Label? pageDescriptionLabel, pageButtonLabel;
    public Hover? pageHover;
    public float firstPageShowDelay = 1, pageCommentaryDelay = 1;
    public float pageEnterScale = 0.8f, pageEnterDuration = 0.35f, pageExitScale = 0.1f, pageExitDuration = 0.35f;
    public EaseKind pageEnterEaseType = EaseKind.QuintOut, pageExitEaseType = EaseKind.QuintIn, pageSwipeExitEaseType = EaseKind.QuintOut;

    /// <summary>How far, in units, or how fast, in units a second, a page has to be dragged to turn it.</summary>
    public float pageChangeDistance = 600, pageChangeSpeed = 2000;
    public Sound? pageShowSound, pageHideSound;
    public GUITransition? nextButtonTransition, prevButtonTransition, continueButtonTransition;
    public GUITransition[] pageButtonTransitions = [];
    public GUIButton? nextButton, prevButton, continueButton, pageButton;

    readonly List<TutorialManager.PageSet> m_pageSets = [];
    int m_pageSetIndex, m_pageIndex, m_loadFrameCount;
    TutorialManager.Page? m_currentPage;
    bool m_hasShownPageCommentary, m_wasShowingButtonLink;

    bool HasMorePages => m_pageSetIndex < m_pageSets.Count - 1
        || (m_pageSetIndex < m_pageSets.Count && m_pageIndex < m_pageSets[m_pageSetIndex].pages.Length - 1);

    bool IsFirstPage => m_pageIndex <= 0 && m_pageSetIndex <= 0;

    /// <summary>Whether the pages have opened by themselves, on the way to the title. Any other news is then shown after them.</summary>
    static bool IsOnWayHome => GUIScreenManager.GetScreen(1) is GUIScreen_TitleLoad;

    void ListenToPages()
    {
        GUIUtils.Listen(nextButton, _ => GoOn());
        GUIUtils.Listen(continueButton, _ => GoOn());
        GUIUtils.Listen(prevButton, _ =>
        {
            if (CurrentState == State.ShowingPage) HideAndShowPreviousPage(pageExitEaseType);
        });
        GUIUtils.Listen(pageButton, OnPageButtonClicked);
        if (pageTouchInteraction is { } touch)
            touch.Pressed += isPressed =>
            {
                // A tap on the page leads to the next one. What a drag does depends on how far and how fast it went.
                if (!isPressed && UiInput.TotalDrag.Length() < LongestTap * Runtime.Platform.Window.Height) GoOn();
            };
    }

    public override void OnPress(bool isPressed)
    {
        base.OnPress(isPressed);
        if (!isPressed) GoOn();
    }

    /// <summary>Skips the remaining pages. Players who ask for the pages later find all of them here again.</summary>
    public override bool OnBack()
    {
        if (CurrentState != State.ShowingPage || !HasShownIntro) return false;
        m_pageSetIndex = m_pageSets.Count;
        HideAndShowNextPage(pageExitEaseType);
        return true;
    }

    void GoOn()
    {
        // A click on the link of a page leaves this screen, and must not turn the page as well.
        if (IsOpen && CurrentState == State.ShowingPage) HideAndShowNextPage(pageExitEaseType);
    }

    // Chooses the pages that are due or, if there are none and the player has asked for pages, all that were read before. If the player comes back from a link
    // on a page, the choice stays as it was, and the next page follows.
    void ChoosePages()
    {
        if (m_wasShowingButtonLink) return;
        var pages = TutorialManager.Instance;
        m_pageSets.Clear();
        m_pageSets.AddRange(pages?.GetPageSetsToShow() is { Count: > 0 } due ? due
            : IsOnWayHome ? [] : pages?.GetViewedPageSets() ?? []);
        (m_pageSetIndex, m_pageIndex) = (0, -1);
    }

    void ShowNextPage()
    {
        m_currentPage = null;
        m_pageIndex++;
        if (m_pageSetIndex < m_pageSets.Count)
        {
            if (m_pageIndex >= m_pageSets[m_pageSetIndex].pages.Length) (m_pageSetIndex, m_pageIndex) = (m_pageSetIndex + 1, 0);
            if (m_pageSetIndex < m_pageSets.Count && m_pageIndex < m_pageSets[m_pageSetIndex].pages.Length)
                m_currentPage = m_pageSets[m_pageSetIndex].pages[m_pageIndex];
        }
        if (m_currentPage is not null)
        {
            LoadPage(pageEnterNode, pageEnterScale, skipPageCommentary: false);
            if (SaveGameManager.PlayGameCount <= 0 && m_pageIndex <= LastCountedPage)
                OrvikSDKManager.EventWithSwitchScreenAndType("CLICK_GUIDE_PIC_" + m_pageIndex, OrvikSDKManager.EventKind.NONE, "");
            return;
        }
        MarkViewed();
        if (HasShownIntro) m_stateMachine.SetState(State.ReturningToTitle, false);
        else BeginChoices();
    }

    void MarkViewed()
    {
        foreach (var pageSet in m_pageSets) TutorialManager.Instance?.MarkPageSetViewed(pageSet);
    }

    /// <summary>Begins to draw the picture of the next page early: while the player looks at the current page, or waits for the first one.</summary>
    void PrepareNextPage()
    {
        var (pageSet, index) = (m_pageSetIndex, m_pageIndex + 1);
        if (pageSet >= m_pageSets.Count) return;
        if (index >= m_pageSets[pageSet].pages.Length) (pageSet, index) = (pageSet + 1, 0);
        if (pageSet < m_pageSets.Count && index < m_pageSets[pageSet].pages.Length) IsDrawn(m_pageSets[pageSet].pages[index]);
    }

    /// <summary>Whether the picture of a page can be shown. Calling this begins to draw the picture.</summary>
    static bool IsDrawn(TutorialManager.Page page) => AssetStore.Load<Texture>("Common/Textures/" + page.textureName) is not { IsReady: false };

    void ShowPreviousPage()
    {
        if (IsFirstPage) return;
        if (m_pageSetIndex >= m_pageSets.Count) (m_pageSetIndex, m_pageIndex) = (m_pageSetIndex - 1, m_pageSets[m_pageSetIndex - 1].pages.Length);
        if (--m_pageIndex < 0) m_pageIndex = m_pageSets[--m_pageSetIndex].pages.Length - 1;
        m_currentPage = m_pageSets[m_pageSetIndex].pages[m_pageIndex];
        LoadPage(pageExitNode, pageExitScale, skipPageCommentary: true);
    }

    void LoadPage(SceneObject? from, float scale, bool skipPageCommentary)
    {
        var page = m_currentPage!;
        if (pageTextureLoader is not null) pageTextureLoader.TextureName = page.textureName;
        pageDescriptionObject?.SetActive(page.description.Length > 0);
        if (page.description.Length > 0) GUIUtils.SetTerm(pageDescriptionLabel, page.description);
        GUITransitionUtils.SetVisibleAll(pageButtonTransitions, page.buttonAction != TutorialButtonAction.NoButton);
        if (page.buttonAction != TutorialButtonAction.NoButton) GUIUtils.SetTerm(pageButtonLabel, page.buttonText);
        if (pagePivot is not null && from is not null)
        {
            pagePivot.SetActive(true);
            pagePivot.Position = from.Position;
            pagePivot.LocalScale = new Vector3(scale);
        }
        m_hasShownPageCommentary = skipPageCommentary;
        m_loadFrameCount = 0;
        m_stateMachine.SetState(State.LoadingPage, false);
        OrvikDataAnalytics.TrackCustomEvent("SHOW_TUTORIAL_PAGE", new Dictionary<string, int> { [page.textureName] = 1 });
    }

    // Moves a page into view as soon as its picture is ready, or after LongestDrawing even without it, but not before the second frame.
    void LetPageIn()
    {
        if (++m_loadFrameCount < 2 || (m_stateMachine.StateRealTime < LongestDrawing && m_currentPage is { } page && !IsDrawn(page))) return;
        MovePage(pageShowNode, 1, pageEnterDuration, pageEnterEaseType, () => pageTouchInteraction?.Reset());
        SoundManager.Instance?.PlaySound(pageShowSound, SoundGroup.World);
        var next = HasMorePages ? (nextButtonTransition, nextButton) : (continueButtonTransition, continueButton);
        next.Item1?.Show();
        if (UiInput.Scheme == ControlScheme.Controller) UiInput.Selected = next.Item2?.Object;
        if (!IsFirstPage && HasShownIntro) prevButtonTransition?.Show();
        m_stateMachine.SetState(State.ShowingPage, false);
    }

    void MovePage(SceneObject? to, float scale, float duration, EaseKind ease, Action? then)
    {
        if (pagePivot is null || to is null) return;
        Tween.StopAll(pagePivot);
        Tween.Scale(pagePivot, new Vector3(scale), duration).Ease(ease);
        var move = Tween.LocalPosition(pagePivot, to.LocalPosition, duration).Ease(ease);
        if (then is not null) move.Then(then);
    }

    void UpdatePage(float stateTime)
    {
        PrepareNextPage();
        if (!m_hasShownPageCommentary && stateTime >= pageCommentaryDelay && m_currentPage is { } page)
        {
            m_hasShownPageCommentary = true;
            if (page.commentMessages.Length > 0) CommentManager.Instance?.ShowMessages(page.commentMessages, true);
        }
        if (stateTime < pageEnterDuration || pageTouchInteraction is not { DragX: { } across, DragY: { } upwards } touch || pagePivot is null
            || pageShowNode is null) return;
        if (pageHover is not null) pageHover.Enabled = !touch.IsPressed;
        pagePivot.LocalPosition = pageShowNode.LocalPosition + new Vector3(across.FilteredValue, upwards.FilteredValue, 0);
        pagePivot.LocalScale = pageShowNode.LocalScale * touch.zoom;
        if (across < -pageChangeDistance || (!touch.IsPressed && across.Speed < -pageChangeSpeed)) HideAndShowNextPage(pageSwipeExitEaseType);
        else if (!IsFirstPage && (across > pageChangeDistance || (!touch.IsPressed && across.Speed > pageChangeSpeed)))
            HideAndShowPreviousPage(pageSwipeExitEaseType);
    }

    void HideAndShowNextPage(EaseKind ease)
    {
        OrvikSDKManager.EventWithJson("TUTORIAL_PAGE", m_currentPage?.textureName ?? "");
        HidePage(pageExitNode, pageExitScale, ease, ShowNextPage);
    }

    void HideAndShowPreviousPage(EaseKind ease) => HidePage(pageEnterNode, pageEnterScale, ease, ShowPreviousPage);

    void HidePage(SceneObject? to, float scale, EaseKind ease, Action then)
    {
        continueButtonTransition?.Hide();
        nextButtonTransition?.Hide();
        prevButtonTransition?.Hide();
        GUITransitionUtils.HideAll(pageButtonTransitions);
        SoundManager.Instance?.PlaySound(pageHideSound, SoundGroup.World);
        m_stateMachine.SetState(State.HidingPage, false);
        MovePage(to, scale, pageExitDuration, ease, () =>
        {
            CommentManager.Instance?.Hide();
            pagePivot?.SetActive(false);
            then();
        });
    }

    // ---- where a page leads ----

    void OnPageButtonClicked(GUIButton button)
    {
        if (CurrentState != State.ShowingPage || m_currentPage is not { } page) return;
        var hasMore = HasMorePages;
        var (screen, backdrop) = TargetOf(page.buttonAction);
        var comesBack = hasMore || (IsOnWayHome && !GUIScreen_Rank.CanSkipScreen());

        // The page stays if the link cannot be followed now. Players who leave from the last page have seen them all.
        if (!GUIScreen_HubScreenTransition.TransitionTo(screen, backdrop, preserveScreenStack: comesBack)) return;
        if (!hasMore) MarkViewed();
        m_wasShowingButtonLink = hasMore;
        MovePage(pageExitNode, pageExitScale, pageExitDuration, pageExitEaseType, null);
        SoundManager.Instance?.PlaySound(pageHideSound, SoundGroup.World);
    }

    static (GUIScreen? Screen, string Backdrop) TargetOf(TutorialButtonAction action)
    {
        switch (action)
        {
            case TutorialButtonAction.ShowWorldMap:
                var map = Get<GUIScreen_HubMainMissions>();
                if (MissionManager.Instance?.mainMissions.Find(mission => !mission.Unlocked && mission.CoinCost <= SaveGameManager.Coins) is { } place)
                    map?.SelectMission(place);
                return (map, "map");
            case TutorialButtonAction.ShowShopBoosters:
                var shop = Get<GUIScreen_HubShop>();
                shop?.SelectItemSet("booster");
                return (shop, "shop");
            case TutorialButtonAction.ShowPhotos:
                return (Get<GUIScreen_HubPhotos>(), "photos");
            case TutorialButtonAction.ShowProfile:
                // The tab that lists the goals and counts all stars.
                var profile = Get<GUIScreen_HubProfile>();
                profile?.SetCurrentTab(profile.challengesTab);
                return (profile, "profile");
            default:
                return (null, "");
        }
    }
}
