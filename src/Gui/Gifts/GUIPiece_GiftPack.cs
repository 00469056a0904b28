using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A look inside a gift, or at a whole suit. Free gifts can be taken here once they are due.</summary>
public sealed partial class GUIPiece_GiftPack : GUIDialog
{
    /// <summary>The large preview, for things to wear and places to go to.</summary>
    public sealed class BigsizegiftPack
    {
        public Label? label, labelSpare;
        public SceneObject? model, modelSpare, TextureSpare, giftIcon, mapCollectionObj;
        public Sprite[] sprites = [];
    }

    public Label? titleLable;
    public GUITransition? transition;
    public Grid? grid;
    public GUIElement_GiftPackItem? elementItem;
    public BigsizegiftPack Bigsize_giftPack = new();
    public GUIButton? DailyButton, CloseButton;
    public SceneObject? contentObj, m_commonContent;
    public Sprite? backgroundObj;

    /// <summary>Position of the contents beside two previews, and the width of the sheet with two previews and with fewer.</summary>
    public Vector3 contentBesideTwo = new(-205, 0, 0);
    public int widthForTwo = 1617, widthForOne = 1300;

    Item? m_Item;

    /// <summary>Runs when the dialog has been closed by its button, or after the gift was taken.</summary>
    Action? m_afterAction;
    bool m_isClaimed;

    protected override GUIButton? SafeAnswer => DailyButton is { Object.ActiveSelf: true } ? DailyButton : CloseButton;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(DailyButton, OnButtonClicked);
        GUIUtils.Listen(CloseButton, OnButtonClicked);
    }

    protected override void OnDestroyed()
    {
        ReleaseModels();
        base.OnDestroyed();
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        transition?.Show();
    }

    public void Init(Item? item)
    {
        if (item is null) return;

        // Clears away the models of the gift that was shown before, and the action that was to follow it.
        TidyUp();
        (m_Item, m_isClaimed) = (item, false);
        DailyButton?.Object.SetActive(GiftManager.Instance.CanTake(item));
        m_commonContent?.SetActive(true);
        GUIUtils.SetTerm(titleLable, item.DisplayName + "_AND");
        GUIUtils.SetTerm(Bigsize_giftPack.label, item.Name.ToUpperInvariant() + "_GIFTPACK");
        Show();

        var rewards = ShopValueManager.GetPackedRewards(item);
        ListContents(item, rewards);
        var hasTwo = rewards.packs.Count == 2;
        if (contentObj is not null) contentObj.LocalPosition = hasTwo ? contentBesideTwo : Vector3.Zero;
        if (backgroundObj is not null) backgroundObj.width = hasTwo ? widthForTwo : widthForOne;
        BigSizePack(rewards.packs);
        Bigsize_giftPack.giftIcon?.SetActive(rewards.packs.Count == 0);
        OrvikDataAnalytics.TrackCustomEvent("SHOW_PUSH_GIFT", new Dictionary<string, int> { [item.Name] = 1 });
    }

    // ---- what is in it ----

    void ListContents(Item item, ShopValueRewards rewards)
    {
        if (grid is not { } rows) return;
        rows.Object.DestroyChildrenNow();
        if (item.Reward.coin != 0) AddItem(Reward_Coins.Container, item.Reward.coin);
        if (item.Reward.token != 0) AddItem(Reward_Tokens.Container, item.Reward.token);
        foreach (var part in rewards.items) AddItem(GetItemBuyName(part.itemid, part.count), part.count);

        // The figure wears these, so no count is needed.
        foreach (var part in rewards.packs.SelectMany(static pack => pack.groups)) AddItem(GetItemBuyName(part.itemid, part.count), 0);
        rows.Reposition();
    }

    void AddItem(Item? item, int count)
    {
        if (item is null || TransformUtils.Instantiate(elementItem, grid!.Object) is not { } row) return;
        (row.Object.LocalPosition, row.Object.LocalScale) = (Vector3.Zero, Vector3.One);
        row.Init(item, count);
    }

    /// <summary>
    /// Finds an item or a mission by its name, and sets the item's <see cref="Item.RewardCount"/>. Returns null for money, and if nothing has this name.
    /// </summary>
    public static Item? GetItemBuyName(string itemid, int count)
    {
        if (!itemid.Contains("Item", StringComparison.Ordinal))
            return itemid.Contains("Mission", StringComparison.Ordinal) ? MissionManager.Instance?.GetMissionByMissionName(itemid) : null;
        var item = ItemManager.Instance?.GetItem(itemid);
        if (item is not null) item.RewardCount = count;
        return item;
    }

    // ---- buttons ----

    public void OnButtonClicked(GUIButton button)
    {
        if (button == DailyButton) DailyPurchaseProduct();
        else if (button == CloseButton) Close();
    }

    /// <summary>Takes the free gift, once for each time that it is shown.</summary>
    public void DailyPurchaseProduct()
    {
        if (m_isClaimed || m_Item is not { } gift || !GiftManager.Instance.CanTake(gift)) return;
        m_isClaimed = true;
        gift.OnPurchase("");
        Close();
        Get<GUIPiece_BuySucessTip>()?.ShowText(gift);
    }

    void Close()
    {
        var then = m_afterAction;
        Hide();
        then?.Invoke();
    }

    /// <summary>Drops the action that was to follow, if the dialog is closed in any other way than by its buttons.</summary>
    protected override void OnHiding()
    {
        base.OnHiding();
        m_afterAction = null;
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        ReleaseModels();
    }

    void TidyUp()
    {
        m_afterAction = null;
        ReleaseModels();
    }
}
