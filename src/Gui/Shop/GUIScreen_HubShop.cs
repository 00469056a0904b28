namespace Vornhale.Gui;

/// <summary>The shop: tabs, the list of their items, and the stage on which one of them stands.</summary>
public sealed partial class GUIScreen_HubShop : GUIScreen
{
    public enum State { Closed = 0, ShowingTab = 1, TabVisible = 2, GetCoins = 11, NeedRank = 12, NeedItem = 13, HidingTab = 15, Closing = 16 }

    public sealed class Tab
    {
        public string iconName = "";
        public string[] itemSetNames = [];

        /// <summary>Has no effect: what a tab shows follows from its sets.</summary>
        public bool hasProducts, showOffers;
        public Item? defaultItem;

        /// <summary>The item last shown on this tab, which is shown again when the tab is next chosen.</summary>
        public Item? LastItem { get; set; }
    }

    public string titleText = "Shop";
    public GUITransition? pedestalTransition;
    public GUIElementList? tabList;
    public GUITransition? tabListTransition, itemListTransition;
    public GUIElementList? itemSetList;
    public ScrollView? itemListScrollView;
    public float scrollToSelectedItemOffset = 800;
    public GUIShopItemPedestal? itemPedestal;
    public Tab[] tabs = [], tabs_item = [], tabs_product = [];

    /// <summary>How many seconds a tab takes to appear, and to disappear as well: the second value has no effect.</summary>
    public float tabShowDuration = 0.5f, tabHideDuration = 0.5f;

    public GUITransition? overlayTransition;
    public GUIButton? earnCoinsButton;
    public GUITransition? rankRequirementTransition;
    public Sound?[] rankRequirementSounds = [];
    public Label? rankRequirementRankLabel;
    public GUIButton? rankRequirementBackButton;
    public GUITransition? itemRequirementTransition;
    public Sound?[] itemRequirementSounds = [];
    public Label? itemRequirementLabel;
    public string itemRequirementTerm = "ITEM_REQUIRES_ITEM";
    public GUIButton? itemRequirementItemButton, itemRequirementCollectionButton;
    public Sprite? itemRequirementItemIconSrite, itemRequirementCollectionItemIconSrite;
    public Label? itemRequirementItemNameLabel, itemRequirementCollectionItemNameLabel;

    public float noInteractionCommentTime = 15, generalCommentTime = 45;
    public CommentMessageBag? commentBag;
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.SineInOut;
    public float cameraEaseDuration = 0.5f;

    /// <summary>Called when the shop begins to open, and when it has closed.</summary>
    public Action? PauseYanhuaAudio, ResetYanhuaAudio;

    /// <summary>The item sets that <see cref="GoToItem"/> searches, in this order.</summary>
    public string[] GotoState = ["avatar", "booster", "costume", "scarf", "equipment", "vehicle", "product", "gift", "collection"];

    public static event Action<Item>? ItemPurchased;

    const float StageFadeTime = 0.4f, SuitTipDelay = 1.6f;

    readonly SimpleStateMachine<State> m_stateMachine = new();
    Tab[]? tabs_current;
    int m_selectedTabIndex = -1;

    /// <summary>The item to show when the shop opens next, and the set whose tab it opens on.</summary>
    Item? m_aim;
    string m_aimSet = "";

    GUIElement_ShopItem? m_currentItemElement;
    GUIButton? m_lastFocusedTabButton, m_lastFocusedItemButton;
    float m_lastInteractTime, m_lastCommentTime;
    Item? m_itemRequirementItem;
    Item_Collection? m_itemRequirementCollection;

    public State CurrentState => m_stateMachine.State;

    public override bool ShouldLookAtUICamera => true;

    Tab[] Tabs => tabs_current ??= tabs_item;

    Tab? SelectedTab => (uint)m_selectedTabIndex < (uint)Tabs.Length ? Tabs[m_selectedTabIndex] : null;

    // ---- life ----

    protected override void OnCreated()
    {
        base.OnCreated();
        m_stateMachine.StateEntered += OnStateEntered;
        m_stateMachine.StateUpdated += OnStateUpdated;
        if (itemPedestal is { } stage)
        {
            stage.ItemPurchased += OnItemPurchased;
            stage.ItemEquipped += OnItemEquipped;
            stage.NeedMoreCoins += OnNeedMoreCoins;
            stage.NeedRank += OnNeedRank;
            stage.NeedItem += OnNeedItem;
            stage.UserInteracted += OnUserInteracted;
            stage.NavigateLeft += OnPedestalNavigateLeft;
        }
        GUIUtils.Listen(itemRequirementItemButton, OnItemRequirementButtonClicked);
        GUIUtils.Listen(itemRequirementCollectionButton, OnItemRequirementButtonClicked);
        GUIUtils.Listen(earnCoinsButton, static _ => GUIScreen.Get<GUIScreen_HubOffer>()?.ShowForZone("offer_shop"));
    }

    public override void OnOpening()
    {
        base.OnOpening();
        m_stateMachine.SetState(State.Closed, false);
        GUIPiece.Get<GUIPiece_HubScreenTitle>()?.SetTitleText(titleText);
        if (GUIPiece.Get<GUIPiece_HubGetCoins>() is { } prompt) prompt.Hiding += OnGetCoinsHiding;
        if (MainCamera.Instance is { } camera) camera.EnableModelLookAt = true;
        LinkStars();
        InitTablist();
        AnalyticsManager.SendEvent("open_shop");
        m_selectedTabIndex = -1;
        SelectTab(TakeAim());
        m_lastInteractTime = m_lastCommentTime = TimeSinceOpen;
        itemPedestal?.OnShopOpened();
        GUIPiece_GiftBagButton.ShowAdvideoButton(new(-200, 150, 0), new(600, 150, 0), this);
        ShowTab();

        // The stage is drawn behind the backdrop, whose overlay would cover it.
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.HideCurrentScreenOverlay(StageFadeTime);
        PauseYanhuaAudio?.Invoke();
    }

    /// <summary>Links the stars that the shop sells to the goals that are open now, one each. Buying a star completes its goal.</summary>
    static void LinkStars()
    {
        if (ItemManager.Instance?.GetItemSet("challenge_star") is not { } stars) return;
        var goals = Mission.Instance?.GenerateChallengeList() ?? [];
        for (var i = 0; i < stars.itemsList.Count; i++)
            if (stars.itemsList[i] is Item_ChallengeStar star) star.Challenge = i < goals.Count && goals[i].HasBasicRequirements ? goals[i] : null;
    }

    public override void OnClosing()
    {
        base.OnClosing();
        tabs_current = null;
        if (MainCamera.Instance is { } camera) camera.EnableModelLookAt = false;
        m_stateMachine.SetState(State.Closing, false);
        if (GUIPiece.Get<GUIPiece_HubGetCoins>() is { } prompt) prompt.Hiding -= OnGetCoinsHiding;
        itemPedestal?.OnShopClosing();
        GUIPiece_GiftBagButton.HideAdvideoButton(new(-200, 300, 0), new(600, 300, 0));
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.ShowCurrentScreenOverlay(StageFadeTime);

        // Saved now, so that after a restart the rider still wears what he has put on.
        SaveGameManager.Save();
    }

    public override void OnClosed()
    {
        base.OnClosed();
        ResetYanhuaAudio?.Invoke();
        FrostPeaksEnvironmentModifier.Instance?.FitPlayer();
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        m_stateMachine.UpdateState();

        // Nobody talks over a player who is reading.
        if (itemPedestal is { IsInfoOpen: true }) m_lastInteractTime = m_lastCommentTime = TimeSinceOpen;
        if (TimeSinceOpen - m_lastInteractTime <= noInteractionCommentTime && TimeSinceOpen - m_lastCommentTime <= generalCommentTime) return;
        if (overlayTransition is not { IsShowing: true }) commentBag?.Speak(false);
        m_lastInteractTime = m_lastCommentTime = TimeSinceOpen;
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        if (!GUIScreenManager.IsScreenInStack(Get<GUIScreen_Hub>()) || Mission.Instance is null) return false;
        currentTarget.GlideToStart(initialTarget, GUIScreen_Hub.Fit(cameraTargetSettings), cameraEaseType, elapsedTime, cameraEaseDuration);
        return true;
    }

    // ---- showing a given item ----

    /// <summary>Chooses which tabs the shop has when it opens next.</summary>
    public void SetPruductTabs(bool useProductTabs) => tabs_current = useProductTabs ? tabs_product : tabs_item;

    /// <summary>Makes the shop show an item. If the shop is closed, the caller has to open it.</summary>
    public void SelectItem(Item? item)
    {
        if (item is null || itemPedestal is { LockUserInput: true } || ItemManager.Instance?.GetItemSet(item) is not { } set) return;
        Aim(item, set.name);
    }

    /// <summary>Makes the shop show the equipped item of a set. If the shop is closed, the caller has to open it.</summary>
    public void SelectItemSet(string itemSetName) => Aim(ItemManager.Instance?.GetItemSet(itemSetName)?.EquippedItem, itemSetName);

    /// <summary>Shows an item in the shop, and opens the shop if need be.</summary>
    public static void GoToItem(string name)
    {
        if (Get<GUIScreen_HubShop>() is not { } shop || shop.FindItem(name) is not { } item) return;
        shop.SelectItem(item);
        shop.Open();
    }

    /// <summary>Opens the shop, unless it is open.</summary>
    public void Open()
    {
        if (!IsOpen) GUIScreen_HubScreenTransition.TransitionTo(this, "shop");
    }

    Item? FindItem(string itemName)
    {
        foreach (var set in GotoState)
            if (ItemManager.Instance?.GetItemSet(set) is { } items && ListUtils.FindByName(items.itemsList, itemName) is { } item) return item;
        return null;
    }

    void Aim(Item? item, string setName)
    {
        if (!IsOpen)
        {
            (m_aim, m_aimSet) = (item, setName);
            if (itemPedestal is not null) itemPedestal.AutoSelectMainButtonOnShowItem = true;
            return;
        }
        var tab = FindTab(setName);
        if (tab < 0) return;
        if (tab != m_selectedTabIndex)
        {
            if (item is { IsAvailable: true }) Tabs[tab].LastItem = item;
            if (itemPedestal is not null) itemPedestal.AutoSelectMainButtonOnShowItem = true;
            SelectTab(tab);
        }
        else if (item is not null && item != Tabs[tab].LastItem && FindElement(item) is { } entry)
        {
            SelectItem(entry);
        }
    }

    int FindTab(string setName)
    {
        if (setName == "gift") setName = "collection";
        return Array.FindIndex(Tabs, tab => tab.itemSetNames.Contains(setName));
    }

    /// <summary>Returns the tab to open on. An item that is not available only chooses the tab, and is not shown.</summary>
    int TakeAim()
    {
        var (item, tab) = (m_aim, m_aimSet.Length > 0 ? FindTab(m_aimSet) : -1);
        (m_aim, m_aimSet) = (null, "");
        if (tab < 0) return 0;
        if (item is { IsAvailable: true }) Tabs[tab].LastItem = item;
        return tab;
    }

    /// <summary>Rebuilds the current tab, as gifts may have come or gone.</summary>
    public void updateGiftState() => ShowTab();

    public void Close() => Leave();

    // ---- what happens on the stage ----

    void OnItemPurchased(Item item)
    {
        // Updates all rows, as a pack also brings items that have rows of their own.
        itemSetList?.ForEachElement<GUIElement_ShopItemSet>(static set => set?.UpdateAllItemsAfterPurchase());
        SelectForKeys(m_currentItemElement?.button);
        ItemPurchased?.Invoke(item);
    }

    void OnItemEquipped(Item item, Item? lastItem)
    {
        if (lastItem is not null && FindElement(lastItem) is { } old) old.IsEquipped = false;
        if (FindElement(item) is { } entry) entry.IsEquipped = true;
        SelectForKeys(m_currentItemElement?.button);
        if (SuitManager.Instance is not { } suits) return;
        if (!(OrvikSDKManager.IsOpenFootballMapDefault && item.SuitType == SuitManager.SuitType.Football)
            && item.SuitType != SuitManager.SuitType.None && suits.CheckIfSuitOn(item.SuitType))
            Tween.Pause(this, SuitTipDelay).Then(() => TellOfSuit(item.SuitType));
        if (suits.LastSuitType == SuitManager.SuitType.None) return;

        // Makes the mountain plain again. If the rider still wears a whole suit, the mountain is dressed for it once the player has read the notice about the
        // suit, or when the shop closes.
        MissionEnvironmentModifier.Reload(SuitManager.SuitType.None);
        suits.LastSuitType = SuitManager.SuitType.None;
    }

    /// <summary>Tells the player that the rider is wearing a whole suit. Called a moment after he has put it on.</summary>
    void TellOfSuit(SuitManager.SuitType suit)
    {
        if (!IsOpen || SuitManager.Instance?.CheckIfSuitOn(suit) != true) return;
        var (text, reloads) = suit switch
        {
            SuitManager.SuitType.SixOne => ("SUIT_61_TIP_DES", false),
            SuitManager.SuitType.FreshSuit => ("SUIT_FreshSuit_TIP_DES", false),
            SuitManager.SuitType.NewYear => ("SUIT_NEWYEAR_TIP_DES", true),
            _ => ("SUIT_FOOTBALL_TIP_DES", true),
        };
        GameTools.PopWindows("SUIT_61_TIP_TITLE", text, reloads ? () => MissionEnvironmentModifier.Reload(suit) : null);
    }

    void OnUserInteracted() => m_lastInteractTime = TimeSinceOpen;

    void OnPedestalNavigateLeft() =>
        UiInput.Selected = (m_lastFocusedItemButton ?? m_currentItemElement?.button
            ?? (SelectedTab?.LastItem is { } item ? FindElement(item)?.button : null))?.Object ?? UiInput.Selected;

    /// <summary>Selects a button for keys and pad; a mouse selects by itself.</summary>
    static void SelectForKeys(GUIButton? button)
    {
        if (button is not null && UiInput.Scheme != ControlScheme.Mouse) UiInput.Selected = button.Object;
    }
}
