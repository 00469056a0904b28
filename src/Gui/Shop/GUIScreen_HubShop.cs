namespace Vornhale.Gui;

/// <summary>The shop: tabs, the list of their items, and the stage on which one of them stands.</summary>
public sealed class GUIScreen_HubShop : GUIScreen
{
    public sealed class Tab
    {
        public string iconName = "";
        public string[] itemSetNames = [];
        public bool hasProducts, showOffers;
        public Item? defaultItem;

        /// <summary>Shown again when the tab is chosen next.</summary>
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

    /// <summary>When the shop has begun to open, and when it has closed.</summary>
    public Action? PauseYanhuaAudio, ResetYanhuaAudio;

    /// <summary>Where <see cref="GoToItem"/> looks, in this order.</summary>
    public string[] GotoState = ["avatar", "booster", "costume", "scarf", "equipment", "vehicle", "product", "gift", "collection"];

    public static event Action<Item>? ItemPurchased;

    /// <summary>Which tabs the shop has when it opens next.</summary>
    public void SetPruductTabs(bool useProductTabs) { }

    /// <summary>Aims the shop at an item; whoever calls also opens it.</summary>
    public void SelectItem(Item? item) { }

    /// <summary>Aims it at the equipped item of a set.</summary>
    public void SelectItemSet(string itemSetName) { }

    /// <summary>Opens the shop on an item if need be.</summary>
    public static void GoToItem(string name) { }

    public void updateGiftState() { }

    public void Close() => GUIScreenManager.PopScreen();

    public void ShowAddedBtns() { }

    public void hideGiftBag() { }

    public void SetTabIndex(int index) { }

    public void onShowPushGift() { }
}
