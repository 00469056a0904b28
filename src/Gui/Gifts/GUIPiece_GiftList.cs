/*
 * Builds the gift list from GiftManager's current set and carries out what its buttons ask for.
 * Init runs on showing and when the date changes; it creates the entries through AddEntry, which
 * wires their buttons, and collects them in m_entries. A click comes back as a bare button, which
 * FindGiftButton turns into its entry and so its gift. Daily gifts are handed over on the spot,
 * while token purchases end in TokenSucceeded, which relies on m_lastTaken. Gifts reported by the
 * Taken event are marked by name while the list is showing.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>All parcels on offer, waiting or already taken: the first one large, the others below it.</summary>
public sealed class GUIPiece_GiftList : GUIDialog
{
    public GUITransition? transition;
    public GUIButton? CloseButton;
    /// <summary>
    /// GiftTransfrom holds the large first parcel, entryTransform the small ones.
    /// </summary>
    public SceneObject? entryTransform, GiftTransfrom;
    public GiftListEntry? entryTemplate;
    public Grid? grid;
    public ScrollView? scrollView;

    /// <summary>Minimum distance between the texts of neighbouring parcels.</summary>
    public float textMargin = 26;

    readonly List<GiftListEntry> m_entries = [];
    GiftListEntry? m_first, m_lastTaken;
    Item_Product? m_FirstGift;
    /// <summary>
    /// Date of the last Init, without a time, so that OnUpdate rebuilds once per change of date and
    /// not on each frame.
    /// </summary>
    DateTime m_builtOn;

    /// <summary>
    /// Takes the first entry in list order whose daily button is switched on, so the large parcel
    /// wins over the small ones.
    /// </summary>
    protected override GUIButton? SafeAnswer => m_entries.Find(static entry => entry.DailyButton is { Object.ActiveSelf: true })?.DailyButton ?? CloseButton;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(CloseButton, OnCloseButtonClick);
        Item_Product_Gift.Taken += OnTaken;
    }

    protected override void OnDestroyed()
    {
        // The event is static and would otherwise keep calling this dialog after its destruction.
        Item_Product_Gift.Taken -= OnTaken;
        base.OnDestroyed();
    }

    protected override void OnShowing()
    {
        Init();
        base.OnShowing();
        transition?.Show();
        if (m_from.Length > 0) OrvikSDKManager.EventWithJson("OPEN_GIFT_LIST", m_from);
        StartRoutine(ResetScrollView());
    }

    /// <summary>
    /// Opens the list. If the player uses keys, also selects the button that leads on, such as Go, so that the next press after closing the list does not just
    /// open it again.
    /// </summary>
    public static void ShowBeside(GUIButton? wayOn, string from = "")
    {
        if (UiInput.Selected is not null && wayOn is { Object.IsActive: true }) UiInput.Selected = wayOn.Object;
        Get<GUIPiece_GiftList>()?.Show(from);
    }

    IEnumerator ResetScrollView()
    {
        yield return new WaitSeconds(0.1f);
        scrollView?.ResetPosition();
    }

    /// <summary>Builds the list again at midnight, when new gifts come.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Time.Clock().Date == m_builtOn) return;
        Init();
        // The rebuild has destroyed the old buttons, perhaps the selected one too. A dialog on top
        // of the list keeps its own selection.
        if (GUIScreenManager.TopDialog == this) SelectSafeAnswer();
    }

    // ---- the entries ----

    void Init()
    {
        m_builtOn = Time.Clock().Date;
        entryTransform?.DestroyChildrenNow();
        var gifts = GiftManager.Instance.GetCurrentGiftSet();
        if (gifts.Count > 0)
        {
            m_FirstGift = gifts[0];
            // The large parcel lies outside entryTransform, so clearing that parent does not
            // remove it. With an empty gift set, this block is skipped and the previous large
            // parcel stays.
            m_first.OrNull()?.Object.DestroyNow();
            m_first = AddEntry(m_FirstGift, GiftTransfrom);
            m_first?.setFirstTexture();
        }
        // The old entries are destroyed by now. The large one goes in first, which SafeAnswer and
        // the searches by button or name depend on for their order.
        m_entries.Clear();
        if (m_first.OrNull() is { } first) m_entries.Add(first);
        foreach (var gift in gifts)
        {
            // Leaves out the gift already shown large, and the daily gift until QGiftBag is set in
            // the save. Item_Gift_Fresh can therefore appear only as the large parcel.
            if (gift.Name == m_FirstGift?.Name || gift.Name == "Item_Gift_Fresh" || (gift.Name == "Item_Gift_Daily" && !SaveGameManager.QGiftBag)) continue;
            if (AddEntry(gift, entryTransform) is { } entry) m_entries.Add(entry);
        }
        grid?.Reposition();
        FitTexts();
    }

    /// <summary>
    /// Fits the texts of the small parcels into their columns, with letters of the same size if possible. The first parcel has a shelf to itself.
    /// </summary>
    public void FitTexts()
    {
        if (grid is null || entryTemplate is not { } template) return;
        var others = m_entries.Where(entry => entry != m_first).ToList();
        Fit(template.labelDes, others.Select(static entry => entry.labelDes));
        Fit(template.singlePrice, others.Select(static entry => entry.singlePrice));

        void Fit(Label? usual, IEnumerable<Label?> texts)
        {
            if (usual is null) return;
            var labels = texts.OfType<Label>().ToList();
            foreach (var label in labels) label.width = grid.cellWidth - textMargin;
            // Scales the template's letter size by the ratio of column widths. With size 30, width
            // 274, margin 26 and cells of 240, that is 30 * 240 / 300 = 24, and the labels become
            // 214 wide. The template itself is not changed, so repeated calls start from the same
            // values.
            GUIUtils.ShrinkAlike(usual.size * grid.cellWidth / (usual.width + textMargin), labels);
        }
    }

    GiftListEntry? AddEntry(Item_Product gift, SceneObject? parent)
    {
        if (parent is null || TransformUtils.Instantiate(entryTemplate, parent) is not { } entry) return null;
        (entry.Object.LocalPosition, entry.Object.LocalScale) = (Vector3.Zero, Vector3.One);
        entry.init(gift);
        if (gift.TokenCost >= 1) GUIUtils.Listen(entry.BuyTokenButton, OnPictureButtonClick);
        GUIUtils.Listen(entry.DailyButton, OnDailyButtonClick);
        GUIUtils.Listen(entry.pictureButton, OnPictureButtonClick);
        return entry;
    }

    public GiftListEntry? FindGiftButton(GUIButton button) =>
        m_entries.Find(entry => button == entry.BuyTokenButton || button == entry.DailyButton || button == entry.pictureButton);

    public GiftListEntry? FindGiftName(string name) => m_entries.Find(entry => entry.Gift?.Name == name);

    /// <summary>Marks a gift as taken.</summary>
    public void finishPurchase(string name) => FindGiftName(name)?.finishPurchase();

    void OnTaken(Item_Product_Gift gift)
    {
        // A hidden list can ignore this, as OnShowing runs Init again.
        if (IsShowing) finishPurchase(gift.Name);
    }

    // ---- buttons ----

    public void OnCloseButtonClick(GUIButton button) => Hide();

    /// <summary>Shows what is in the gift, unless it has been taken already.</summary>
    public void OnPictureButtonClick(GUIButton button)
    {
        if (FindGiftButton(button)?.Gift is not { } gift || !GiftManager.Instance.IsDue(gift)) return;
        OrvikSDKManager.EventWithJson($"{gift.EventId}_DETAIL_{m_from}", "");
        Get<GUIPiece_GiftPack>()?.Init(gift);
    }

    public void OnDailyButtonClick(GUIButton button)
    {
        if (FindGiftButton(button) is not { Gift: { } gift } entry || !GiftManager.Instance.CanTake(gift)) return;
        m_lastTaken = entry;
        gift.OnPurchase("");
        Tell(gift);
        entry.finishPurchase();
        Get<GUIPiece_BuySucessTip>()?.ShowText(gift);
    }

    /// <summary>Buys a gift that costs tokens.</summary>
    public void OnBuyTokenButtonClick(GUIButton button)
    {
        if (FindGiftButton(button) is not { Gift: { } gift } entry || !GiftManager.Instance.IsDue(gift)) return;
        m_lastTaken = entry;
        // Reported before the balance is checked, so a press without enough tokens counts as a
        // click too. At a cost of 50, a player with 49 tokens is reported but not charged; one
        // with exactly 50 can buy.
        Tell(gift);
        if (gift.TokenCost < 1 || SaveGameManager.Tokens < gift.TokenCost) return;
        SaveGameManager.RemoveTokens(gift.TokenCost);
        gift.OnPurchase("");
        TokenSucceeded();
    }

    void Tell(Item_Product gift)
    {
        OrvikSDKManager.EventWithJson($"BUY_{gift.EventId}_{m_from}", "");
        OrvikSDKManager.EventWithSwitchScreenAndType(gift.EventId, OrvikSDKManager.EventKind.CLICK_PURCHASE, m_from);
    }

    public void TokenSucceeded()
    {
        // Needs m_lastTaken from the click before. If a rebuild has destroyed that entry since,
        // nothing is reported or recorded.
        if (m_lastTaken.OrNull() is not { Gift: { } gift } entry) return;
        OrvikSDKManager.EventWithJson($"BUY_SUCCESS{gift.EventId}_{m_from}", "");
        OrvikSDKManager.EventWithSwitchScreenAndType(gift.EventId, OrvikSDKManager.EventKind.PURCHASE_SUCCESS, m_from);
        OrvikSDKManager.EventWithSwitchScreenAndType($"{gift.EventId}_WITH_{ChallengeManager.Instance?.TotalCurrentStars ?? 0}_STARS",
            OrvikSDKManager.EventKind.NONE, "");
        Get<GUIPiece_BuySucessTip>()?.ShowText(gift);
        // Gifts that can be bought repeatedly stay open and are not recorded as bought.
        if (gift.BuyMultiTimes) return;
        entry.finishPurchase();
        SaveGameManager.AddGiftItemBought(gift.Name);
    }
}
