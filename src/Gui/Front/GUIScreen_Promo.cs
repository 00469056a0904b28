/*
 * Keeps a queue of suits that are still locked, have a promo picture and have their online flag
 * up, and announces the first of them when the screen opens. OnConfigChanged rebuilds the queue
 * from the saved viewed marks and the flags each time the online configuration changes. OnOpened
 * takes a suit out of the queue, marks it as viewed and fills in the labels and items. OnUpdate
 * then holds back the main transitions until the picture is loaded or the wait is over. The button
 * leads on to the shop with the suit selected.
 */
namespace Vornhale.Gui;

/// <summary>Announces one suit at a time, as if a circus were coming to town. Each suit is announced only once for as long as its online flag is up.</summary>
public sealed class GUIScreen_Promo : GUIScreen
{
    /// <summary>
    /// The suit's Name follows this prefix, so a suit whose Name changes counts as not yet
    /// announced.
    /// </summary>
    public const string ViewedKeyBase = "promo_viewed_";

    public int minRankToShow = 3;

    /// <summary>Seconds after which the announcement comes even without its picture.</summary>
    public float longestWait = 0.5f;
    public GUITransition[] mainTransitions = [];
    public TextureResourceLoader? textureResourceLoader;
    public Label? descriptionLabel, collectionNameLabel;
    public GUIElementList? collectionItemList;
    public GUIButton? collectionButton;
    public Sprite? collectionIconSprite;
    public SceneObject? collectionDiscountedObject;

    readonly List<Item_Collection> m_collectionQueue = [];
    Item_Collection? m_currentCollection;

    /// <summary>
    /// Without a RankManager the comparison is with null and gives false, so nothing is announced.
    /// </summary>
    public bool ShouldShow => NextCollection is not null && RankManager.Instance?.CurrentRank >= minRankToShow;

    /// <summary>The suit that is announced next. Skips any that were bought meanwhile. A poster in the cabin shows it.</summary>
    public Item_Collection? NextCollection => m_collectionQueue.Find(static collection => !collection.Unlocked);

    public override void OnStart()
    {
        base.OnStart();
        if (OnlineManager.Instance is not { } online) return;
        online.ConfigChanged += OnConfigChanged;
        // The configuration may have arrived before this screen subscribed, so the queue is then
        // built at once instead of at the next change.
        if (online.HasConfig) OnConfigChanged();
    }

    protected override void OnDestroyed()
    {
        if (OnlineManager.Instance is { } online) online.ConfigChanged -= OnConfigChanged;
        base.OnDestroyed();
    }

    public void OnConfigChanged()
    {
        m_collectionQueue.Clear();
        foreach (var item in ItemManager.Instance?.GetItemSet("collection")?.itemsList ?? [])
        {
            if (item is not Item_Collection { Unlocked: false, promoImageName.Length: > 0 } collection) continue;

            // While the flag is down, forgets that the suit was announced, so that it will be news again.
            if (OnlineManager.Instance?.GetConfigFlag(collection.discount.onlineFlag) != true) SetCollectionViewed(collection, false);
            else if (!GetCollectionViewed(collection)) m_collectionQueue.Add(collection);
        }
    }

    /// <summary>
    /// A suit without a saved entry counts as not viewed.
    /// </summary>
    public static bool GetCollectionViewed(Item_Collection collection) => SaveGameManager.GetString(ViewedKeyBase + collection.Name, "false") == "true";

    public static void SetCollectionViewed(Item_Collection collection, bool viewed)
    {
        // Writes only on a real change, because OnConfigChanged calls this for each suit whose
        // flag is down.
        if (GetCollectionViewed(collection) != viewed) SaveGameManager.SetString(ViewedKeyBase + collection.Name, viewed ? "true" : "false");
    }

    public void DebugResetViewed()
    {
        foreach (var item in ItemManager.Instance?.GetItemSet("collection")?.itemsList ?? [])
            if (item is Item_Collection collection) SetCollectionViewed(collection, false);
        SaveGameManager.Save();
        // The queue still reflects the old marks, so it is rebuilt after they are cleared.
        OnConfigChanged();
    }

    public override void OnOpened()
    {
        base.OnOpened();
        if (NextCollection is not { } collection)
        {
            Leave();
            return;
        }
        m_currentCollection = collection;
        // The queue is otherwise rebuilt only when the configuration changes, so without this
        // NextCollection would offer the same suit again.
        m_collectionQueue.Remove(collection);
        SetCollectionViewed(collection, true);
        SaveGameManager.Save();
        GUIUtils.SetTerm(descriptionLabel, collection.promoDescription);
        GUIUtils.SetSprite(collectionIconSprite, collection.IconName);
        GUIUtils.SetTerm(collectionNameLabel, collection.DisplayName);
        collectionDiscountedObject?.SetActive(collection.IsDiscounted);
        // The screen can open again for another suit, so the items of the last one have to go
        // first.
        collectionItemList?.ClearElements();
        foreach (var item in collection.Reward.items)
            if (collectionItemList?.AddElement<GUIElement_Sprite>() is { } part) GUIUtils.SetSprite(part.sprite, item.IconName);
        collectionItemList?.UpdateElementPositions();
        if (textureResourceLoader is not null) textureResourceLoader.TextureName = collection.promoImageName;
        GUIUtils.Listen(collectionButton, OnCollectionButtonClicked);
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        // Once a transition is showing there is nothing left to do, so ShowAll is not repeated
        // each frame.
        if (IsTransitioning || m_currentCollection is null || GUITransitionUtils.AreAnyShowing(mainTransitions)) return;
        // A missing loader counts as ready. The wait is added to minTransitionDuration: if that is
        // 1 second, the announcement comes after 1.5 seconds at the latest.
        if (textureResourceLoader is null or { IsLoaded: true } || TimeSinceOpen > minTransitionDuration + longestWait)
            GUITransitionUtils.ShowAll(mainTransitions);
    }

    public override void OnClosing()
    {
        base.OnClosing();
        m_currentCollection = null;
        if (collectionButton is { } button) button.Clicked -= OnCollectionButtonClicked;
    }

    public override void OnClosed()
    {
        base.OnClosed();
        if (textureResourceLoader is not null) textureResourceLoader.TextureName = "";
    }

    public override bool OnBack() => GUIScreenManager.PopScreen();

    void OnCollectionButtonClicked(GUIButton button)
    {
        if (Get<GUIScreen_HubShop>() is not { } shop) return;
        // Hands over the suit before the screens are swapped, as OnClosing sets
        // m_currentCollection to null.
        shop.SelectItem(m_currentCollection);
        shop.SetPruductTabs(false);
        GUIScreenManager.PopAndPushScreen(shop);
    }
}
