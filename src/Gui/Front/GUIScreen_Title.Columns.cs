/*
 * Treats IsSelected on the settings, profile and challenge buttons as the record of which column
 * is open, and SetExpandedButton keeps the three in step with their columns. Clicks arrive in
 * OnHubButtonClicked, which unfolds a column, shows the accounts or leaves for another screen.
 * Keys move along m_row, which ListenToColumns has to fill first. m_autoSelectButton holds the
 * button to return to, and CheckAutoSelectButton uses it up when the menu is back. The badges are
 * counted again whenever a column opens or closes, and when news or events arrive.
 */
namespace Vornhale.Gui;

// The round buttons at the bottom of the screen, and the columns that three of them unfold.
public sealed partial class GUIScreen_Title
{
    /// <summary>The button that opens the calendar of presents, and its badge.</summary>
    public sealed class Novice
    {
        public GUIButton? noviceButton;
        public GUINotificationIndicator? notificationIndicator;
    }

    public sealed class News
    {
        public GUIButton? button;
        public GUINotificationIndicator? notificationIndicator;
    }

    public GUIButton? settingsButton, challengeButton, profileButton, locationButton, shopButton, itemShopButton, accountsButton;
    public GUITransition[] settingsExpandedTransitions = [], challengeExpandedTransitions = [], profileExpandedTransitions = [];
    public GUINotificationIndicator? settingsNotificationIndicator, challengeNotificationIndicator, accountsNotificationIndicator;
    public News news = new();
    public Novice novice = new();

    /// <summary>Progress towards the next rank: as text, and as a ring with one picture for each step.</summary>
    public Label? comboMaxLabel;
    /// <summary>
    /// The pictures stand for the steps in order, and UpdateReWardCombo enables one of them at a
    /// time.
    /// </summary>
    public Widget?[] comboFillRenderers = [];

    /// <summary>The player's own face.</summary>
    public Sprite? profileSprite;

    // The round buttons, from left to right.
    GUIButton?[] m_row = [];

    void ListenToColumns()
    {
        // GoAlong steps through this array by index, so its order must match the order on screen.
        m_row = [settingsButton, challengeButton, profileButton, locationButton, shopButton];
        foreach (var button in m_row) GUIUtils.Listen(button, OnHubButtonClicked, OnHubButtonNavigate);
        GUIUtils.Listen(itemShopButton, OnHubButtonClicked, OnHubButtonNavigate);
        GUIUtils.Listen(accountsButton, OnHubButtonClicked, OnHubButtonNavigate);
    }

    public override void OnStart()
    {
        base.OnStart();
        // Buttons switched off here are also passed over by the keys, as GoAlong stops only at
        // active ones.
        foreach (var panel in m_panels) Keep(panel.button, panel.transition is not null);
        Keep(news.button, Find("GUIScreen_HubNews") is not null);
        Keep(photosButton, Get<GUIScreen_HubPhotos>() is not null);
        // Versus needs both its panel here and the screen it leads to.
        Keep(versus.button, versus.transition is not null && Get<GUIScreen_HubVersus>() is not null);
        Keep(novice.noviceButton, GUIPiece.Find("GUIPiece_NoviceAward") is not null);

        // Hides buttons that lead nowhere yet.
        static void Keep(GUIButton? button, bool isWanted) => button?.Object.SetActive(isWanted);
    }

    void ShowFace()
    {
        // Without an avatar the picture stays as it is.
        if (SaveGameManager.LocalPlayerAvatar is { } face) GUIUtils.SetSprite(profileSprite, face.IconName);
    }

    // ---- unfolding ----

    /// <summary>Unfolds the column of a button; null folds all of them.</summary>
    public void SetExpandedButton(GUIButton? button)
    {
        // All three columns are set on each call, so at most one stays open. A button that heads
        // no column folds them all, just as null does.
        Expand(settingsButton, settingsExpandedTransitions);
        Expand(profileButton, profileExpandedTransitions);
        Expand(challengeButton, challengeExpandedTransitions);
        // Has to come after the columns, as the badge on the settings button depends on whether
        // its column is open.
        CountNews();

        void Expand(GUIButton? head, GUITransition[] column)
        {
            // A missing head must not be compared: with null as the argument it would count as a
            // match and open its column.
            if (head is null) return;
            head.IsSelected = head == button;
            GUITransitionUtils.SetVisibleAll(column, head.IsSelected);
        }
    }

    GUIButton? ExpandedButton => settingsButton is { IsSelected: true } ? settingsButton : profileButton is { IsSelected: true } ? profileButton
        : challengeButton is { IsSelected: true } ? challengeButton : null;

    /// <summary>Folds the open column. Returns false if there is none. With keys, the button that unfolded it is then selected.</summary>
    bool FoldColumns()
    {
        // The head is looked up before folding, because SetExpandedButton(null) clears the
        // selection that identifies it.
        if (ExpandedButton is not { } head) return false;
        SetExpandedButton(null);
        m_autoSelectButton = null;
        ShowOtherButton();
        if (UiInput.Scheme == ControlScheme.Controller) UiInput.Selected = head.Object;
        return true;
    }

    void OnHubButtonClicked(GUIButton button)
    {
        if (!IsMainMenuShown) return;
        ResetIdleTime();
        if (button == settingsButton || button == profileButton || button == challengeButton) Unfold(button);
        else if (button == accountsButton) ShowAccounts();
        else Leave(button);
    }

    // Opens the column of a button, or closes it if the click has just switched the button off.
    void Unfold(GUIButton button)
    {
        if (!button.IsSelected)
        {
            SetExpandedButton(null);
            m_autoSelectButton = null;
            ShowOtherButton();
            return;
        }
        SetExpandedButton(button);
        // If the player goes on to another panel and returns, this unfolds the same column again.
        m_autoSelectButton = button;
        HideOtherButton();
        if (button == settingsButton) Tell("CLICK_TITLE_SETTING", "CLICK_HOME_SETTING");
        else if (button == profileButton) Tell("CLICK_TITLE_PROFILE");
        else Tell("CLICK_TITLE_PROFILE", "CLICK_HOME_CHALLENGE");
    }

    void Leave(GUIButton button)
    {
        // Unlike FoldColumns, SetExpandedButton leaves this value alone, so the button is still
        // remembered after the column folds. Its HeadOf is null, so no column opens on return.
        m_autoSelectButton = button;
        SetExpandedButton(null);
        if (button == locationButton)
        {
            GUIScreen_HubScreenTransition.TransitionTo(Get<GUIScreen_HubMainMissions>(), "map");
            Tell("CLICK_TITLE_MAP", "CLICK_HOME_MAP");
            return;
        }
        var isItemShop = button == itemShopButton;
        // What is left here is one of the two shop buttons. Both lead to the same screen, and the
        // tabs are chosen before the transition starts.
        Get<GUIScreen_HubShop>()?.SetPruductTabs(isItemShop);
        GUIScreen_HubScreenTransition.TransitionTo(Get<GUIScreen_HubShop>(), "shop");
        if (isItemShop) Tell("CLICK_TITLE_SHOP_ITEM", "CLICK_HOME_ITEMSHOP");
        else Tell("CLICK_TITLE_SHOP", "CLICK_HOME_SHOP");
    }

    /// <summary>
    /// The first name goes to one service for statistics, the second to another and only where a
    /// caller gives it.
    /// </summary>
    static void Tell(string shortName, string? name = null)
    {
        OrvikSDKManager.EventWithJson(shortName, "");
        if (name is not null) OrvikDataAnalytics.TrackCustomEvent(name);
    }

    // ---- by keys ----

    bool OnHubButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        // Reports the key as handled, so that it moves nothing while the menu is hidden.
        if (!IsMainMenuShown) return true;
        ResetIdleTime();
        return GoAlong(button, direction);
    }

    /// <summary>In a narrow window, parcels may be above the big button. Up then selects one of them, as it is nearer than the cabin.</summary>
    bool OnGoButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        if (direction != GUINavigationDir.Up || GUIPiece.Get<GUIPiece_GiftBagButton>() is not { IsShowing: true } row) return false;
        var middle = GUIButton.GetCenter(button.Object);
        // Takes the first parcel whose centre is above the top edge of the button. Half the height
        // is converted to the unit of the centres: at a height of 120 and 2 units per pixel, the
        // parcel must be more than 30 higher.
        foreach (var parcel in row.ButtonList.Values)
            if (parcel.IsActiveAndEnabled && GUIButton.GetCenter(parcel.Object).Y > middle.Y + button.sprite!.height / 2 / Canvas.UnitsPerPixel)
                return Select(parcel);
        return false;
    }

    /// <summary>From an open column, left and right lead to the neighbours of the button that unfolded it.</summary>
    bool NavigateColumn(GUIButton? head, GUINavigationDir direction)
    {
        // Reports the key as handled while the column is closed, so that it leads nowhere.
        if (head is not { IsSelected: true }) return true;
        ResetIdleTime();
        // Left counts as handled even if there is no neighbour on that side, as with the settings
        // button at the left end. Right without a neighbour, up and down return false.
        return direction is GUINavigationDir.Left or GUINavigationDir.Right && (GoAlong(head, direction) || direction == GUINavigationDir.Left);
    }

    bool GoAlong(GUIButton button, GUINavigationDir direction)
    {
        if (direction is not (GUINavigationDir.Left or GUINavigationDir.Right)) return false;
        var step = direction == GUINavigationDir.Left ? -1 : 1;
        // Passes over missing and inactive buttons: right from the challenge button at 1, with the
        // profile button at 2 hidden, ends at the location button at 3. For a button outside the
        // row IndexOf gives -1, so right starts at the leftmost button and left finds none.
        for (var i = Array.IndexOf(m_row, button) + step; i >= 0 && i < m_row.Length; i += step)
        {
            if (m_row[i] is not { IsActiveAndEnabled: true } next) continue;
            if (FoldColumns()) ResetIdleTime();
            // Comes after folding, because FoldColumns selects the head of the column when a
            // controller is in use and would override this choice.
            UiInput.Selected = next.Object;
            return true;
        }
        return false;
    }

    bool OnBackButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        ResetIdleTime();
        // The open panel decides where the keys lead. For languages, leaderboard and challenges
        // all directions count as handled, even those that select nothing.
        if (languages.transition is { IsShowing: true })
        {
            if (direction == GUINavigationDir.Right) UiInput.Selected = CurrentLanguageButton;
            return true;
        }
        // Here, unlike in the other panels, directions other than right return false.
        if (generalSettings.transition is { IsShowing: true }) return direction == GUINavigationDir.Right && Select(generalSettings.difficultyButton);
        if (leaderboard.transition is { IsShowing: true })
        {
            if (direction is GUINavigationDir.Right or GUINavigationDir.Up) Select(leaderboard.missionButton);
            return true;
        }
        if (challenges.transition is not { IsShowing: true }) return false;
        if (direction == GUINavigationDir.Right) Select(FirstChallengesButton);
        return true;
    }

    static bool Select(GUIButton? button)
    {
        // The result tells navigation handlers whether anything was selected, so a missing button
        // does not count as a handled key.
        if (button is null) return false;
        UiInput.Selected = button.Object;
        return true;
    }

    // ---- the button to come back to ----

    public void ClearAutoSelectButton() => m_autoSelectButton = null;

    void CheckAutoSelectButton()
    {
        if (m_autoSelectButton is not { } button)
        {
            ShowOtherButton();
            return;
        }
        // Cleared at once, so that the return happens a single time.
        m_autoSelectButton = null;
        // The column is unfolded before the button in it is selected. For a button without a
        // column HeadOf gives null, which folds them all.
        SetExpandedButton(HeadOf(button));
        UiInput.Selected = button.Object;
        button.IsFocused = true;
        // Keeps the gifts in line with the result: hidden beside an open column, shown otherwise.
        if (ExpandedButton is null) ShowOtherButton();
        else HideOtherButton();
    }

    /// <summary>
    /// Maps a button inside a column, or the head itself, to the head. A new button in a column has
    /// to be added here, or the column will stay closed when players come back to it.
    /// </summary>
    GUIButton? HeadOf(GUIButton button)
    {
        if (button == settingsButton || button == info.button || button == news.button || button == languages.button || button == generalSettings.button
            || button == ExitButton || button == accountsButton) return settingsButton;
        if (button == profileButton || button == progress.button || button == friends.button || button == leaderboard.button || button == versus.button
            || button == photosButton) return profileButton;
        return button == challengeButton || button == challenges.button ? challengeButton : null;
    }

    // ---- beside the row ----

    public void ShowOtherButton() => ShowGifts(true);

    public void HideOtherButton() => ShowGifts(false);

    // ---- badges ----

    void ListenForNews(bool isListening)
    {
        // Handlers are removed first in either case, so that repeated calls with true leave one
        // subscription each and not several.
        if (MissionManager.Instance is { } missions) missions.EventsLoaded -= OnEventsLoaded;
        if (OnlineManager.Instance is { } online) online.NewsItemsLoaded -= OnNewsItemsChanged;
        if (!isListening) return;
        if (MissionManager.Instance is { } missionsNow) missionsNow.EventsLoaded += OnEventsLoaded;
        if (OnlineManager.Instance is not { } onlineNow) return;
        onlineNow.NewsItemsLoaded += OnNewsItemsChanged;
        // Comes after subscribing, so that the answer to this request is not missed.
        onlineNow.LoadNews(false);
    }

    void OnEventsLoaded(List<OnlineEvent> events, OnlineClient.Result result) => UpdateNotifications();

    void OnNewsItemsChanged(OnlineClient.Result result) => UpdateNotifications();

    public void UpdateNotifications()
    {
        CountNews();
        if (accountsNotificationIndicator is not null) accountsNotificationIndicator.Count = CountAccounts();
    }

    void CountNews()
    {
        var unread = NewNewsCount;
        var present = SaveGameManager.CanAppendingReward ? 1 : 0;
        Count(news.notificationIndicator, unread);
        // While the column is open, the news button in it shows the number itself. With 3 unread
        // items the settings badge shows 3 when folded and 0 when unfolded.
        Count(settingsNotificationIndicator, settingsButton is { IsSelected: true } ? 0 : unread);
        // One waiting present marks both the challenge button and the calendar button in its
        // column, so it can be seen with the column folded too.
        Count(challengeNotificationIndicator, present);
        Count(novice.notificationIndicator, present);

        static void Count(GUINotificationIndicator? badge, int count)
        {
            if (badge is not null) badge.Count = count;
        }
    }

    /// <summary>Fills the ring around the star with the progress towards the next rank.</summary>
    public void UpdateReWardCombo()
    {
        if (RankManager.Instance is not { } ranks || ranks.CurrentRankDescriptor is not { } rank) return;
        var (stars, needed) = (ranks.StarsForCurrentRank, rank.starsToComplete);
        if (comboMaxLabel is not null) comboMaxLabel.text = $"{stars}/{needed}";
        // Scales the stars to the number of pictures, rounding down. With 10 pictures and 20 stars
        // needed, 1 star gives picture 0, 7 stars give 3, and 20 stars would give 10, which is
        // capped at 9. No stars, or a rank that needs none, give -1, which matches no picture.
        var last = stars <= 0 || needed <= 0 ? -1 : Math.Min(stars * comboFillRenderers.Length / needed, comboFillRenderers.Length - 1);
        for (var i = 0; i < comboFillRenderers.Length; i++)
            if (comboFillRenderers[i] is { } step) step.Enabled = i == last;
    }
}
