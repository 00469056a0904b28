/*
 * Runs the cabin screen: the flight in from the title, the buttons, and whatever is waiting for
 * the player. TransitionFromTitle records the flight and an optional page, then OnUpdate watches
 * the animation and either opens that page or ends the flight. After that, each unblocked frame
 * offers the lessons reward and opens waiting screens. OnClosing clears the flight, the page and
 * the delayed calls, so the next opening starts fresh.
 */
namespace Vornhale.Gui;

/// <summary>The cabin. The things in it lead to the pages of the hub.</summary>
public sealed partial class GUIScreen_Hub : GUIScreen
{
    public const string HasEnteredHubKey = "gui_entered_hub";

    public Sound?[] cameraTransitionSounds = [];
    public float goButtonTransitionDelay = 2;
    public GUITouchInteraction? touchInteraction;
    public GUITransition? backButtonTransition;

    bool m_isTransitioningFromTitle;
    GUIScreen? m_subScreenToShow;
    string m_subScreenBackgroundName = "";
    /// <summary>
    /// What was selected when the screen closed, kept so that OnOpened can select it again for
    /// controller users.
    /// </summary>
    SceneObject? m_lastThing;

    /// <summary>Whether a page is to open towards the end of the flight from the title.</summary>
    public bool IsTransitioningFromTitleToScreen => m_subScreenToShow is not null;

    /// <summary>Flies in from the title, and on to a page if one is given.</summary>
    public void TransitionFromTitle(GUIScreen? subScreen, string backgroundName)
    {
        // When blocked, nothing is recorded and no flight starts. Otherwise the fields are set
        // before SetScreens, since OnOpening reads them to decide about the buttons.
        if (GUIScreenManager.IsBlocked) return;
        (m_isTransitioningFromTitle, m_subScreenToShow, m_subScreenBackgroundName, m_lastThing) = (true, subScreen, backgroundName, null);
        GUIScreenManager.SetScreens(this, Get<GUIScreen_Title>());
        if (cameraTransitionAnim is not null) MainCamera.Instance?.transitionHelper?.Play(cameraTransitionAnim, cameraTransitionAnimSpeed);
        ResetDrift();
        SoundManager.Instance?.PlayRandomSound(cameraTransitionSounds, SoundGroup.UI);
    }

    public override void OnOpening()
    {
        base.OnOpening();
        // Once the camera has been updated since the last closing, the drag values are already
        // part of the view, and resetting them would make it jump.
        if (!m_hasUpdatedCameraSinceClosing) touchInteraction?.Reset();
        Preferences.SetInt(HasEnteredHubKey, 1);
        Title.Hide();
        // With a page waiting, the buttons stay away, as the cabin is only passed through. After a
        // plain flight they come after the delay, otherwise without one.
        if (!IsTransitioningFromTitleToScreen) CallLater(ShowButtons, m_isTransitioningFromTitle ? goButtonTransitionDelay : 0);
    }

    void ShowButtons()
    {
        GUIPiece.Get<GUIPiece_CommonGoButton>()?.Show();
        backButtonTransition?.Show();
        GUIPiece_GiftBagButton.ShowFor(this);
    }

    public override void OnOpened()
    {
        base.OnOpened();
        CommunityManager.ShowCommunityAd();
        SaveGameManager.Synchronise(false);

        // With keys, the thing whose page was open is selected again.
        if (UiInput.Scheme == ControlScheme.Controller && m_lastThing is { IsActive: true } thing) UiInput.Selected = thing;
    }

    public override void OnClosing()
    {
        m_lastThing = UiInput.Selected;
        base.OnClosing();
        m_subScreenToShow = null;
        // Stops a delayed ShowButtons from bringing the buttons up after the screen has closed.
        CancelCalls();
        GUIPiece.Get<GUIPiece_CommonGoButton>()?.Hide();
        GUIPiece.Get<GUIPiece_GiftBagButton>()?.Hide();
        m_hasUpdatedCameraSinceClosing = m_isTransitioningFromTitle = false;
    }

    public override bool OnBack()
    {
        // Going back is refused while a page is pending, and the title returns only if the screen
        // was really popped.
        if (IsTransitioningFromTitleToScreen || !GUIScreenManager.PopScreen()) return false;
        Title.Show(false);
        return true;
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        // Without a transition helper the ratio counts as 1, so with the default 0.8 the flight is
        // over at once.
        if (m_isTransitioningFromTitle && (MainCamera.Instance?.transitionHelper?.AnimationRatio ?? 1) >= cameraTransitionFinishedRatio)
        {
            if (m_subScreenToShow is { } page)
            {
                // The page is asked for again in each frame until it is accepted.
                if (m_subScreenBackgroundName.Length == 0) GUIScreenManager.PushScreen(page);
                else GUIScreen_HubScreenTransition.TransitionTo(page, m_subScreenBackgroundName);
                return;
            }
            m_isTransitioningFromTitle = false;
        }
        GUIWorldHub.Instance?.KeepLabelsVisible();
        if (GUIScreenManager.IsBlocked) return;
        RewardLessons();
        OpenWhatWaits();
    }

    static void OpenWhatWaits()
    {
        // The order is the priority, and at most one branch is taken in a call: conflicts, deep
        // links, advert rewards, then other gifts.
        if (Conflicts.OpenScreen()) return;
        if (NotificationManager.CanOpenDeepLink()) NotificationManager.OpenNextDeepLink();
        else if (Get<GUIScreen_HubGift>() is not { } gifts) return;
        else if (AdManager.HasPendingRewards()) gifts.ShowPendingAdRewards(false);
        else if (GUIScreen_HubGift.HasPendingRewards()) gifts.ShowPendingRewards();
    }

    public override void OnClosingUpdate()
    {
        base.OnClosingUpdate();
        GUIWorldHub.Instance?.KeepLabelsVisible();
    }
}
