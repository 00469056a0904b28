/*
 * Runs the shop display in the hub as one endless routine: choose an item, slide the old one out,
 * slide the new one in, show its sale or new sign, wait, repeat. OnShow starts ShowShopItems;
 * OnHide stops it from outside and calls ClearShopItem, since the routine can be cut off at any
 * wait. Slides are measured from m_shopItemInitialPos, which OnCreated reads before anything moves
 * the stage, so interrupted slides do not add up.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

// The stage on the shelf, which shows things from the shop one after another.
public sealed partial class GUIWorldHub
{
    /// <summary>An item on sale is this many times as likely to be chosen.</summary>
    const int DiscountWeight = 5;

    static readonly string[] s_shopItemSets = ["collection", "costume", "equipment", "vehicle"];

    public Panel? shopItemContainer;
    public Sprite? shopItemSprite;
    public Picture? shopItemTexture;
    public TextureResourceLoader? shopItemTextureLoader;
    /// <summary>
    /// The share of draws, from 0 to 1, that try boosters first. When no booster can be shown,
    /// ChooseShopItem goes straight to the draw that takes locked and unlocked items alike.
    /// </summary>
    public float shopItemBoosterChance = 0.2f;
    public float shopItemCycleDuration = 3;
    public float shopItemTransitionOffset = 150, shopItemTransitionDuration = 0.4f;
    public EaseKind shopItemTransitionEaseInType = EaseKind.QuintOut, shopItemTransitionEaseOutType = EaseKind.QuintIn;
    public GUITransition? shopItemSaleTransition, shopItemNewTransition;

    Vector3 m_shopItemInitialPos;
    readonly List<Item> m_shopItemChoice = [];

    void ClearShopItem()
    {
        if (shopItemSprite is not null) shopItemSprite.Enabled = false;
        if (shopItemTexture is not null) shopItemTexture.Enabled = false;
        shopItemSaleTransition?.SnapHide();
        shopItemNewTransition?.SnapHide();
    }

    IEnumerator ShowShopItems()
    {
        ClearShopItem();
        if (shopItemContainer is not { } stage) yield break;
        Item? current = null;
        while (true)
        {
            // Chosen while the old item is still known, so that Draw can pass over it. If it was
            // the only candidate, this is null: the item slides out, the stage stays empty for a
            // second, and the item can then return because current is null.
            var next = ChooseShopItem(current);
            if (current is not null)
            {
                shopItemSaleTransition?.Hide();
                shopItemNewTransition?.Hide();
                Slide(stage, 0, -shopItemTransitionOffset, shopItemTransitionEaseOutType);
                yield return new WaitSeconds(shopItemTransitionDuration);
                ClearShopItem();
            }
            current = next;
            if (next is null)
            {
                yield return new WaitSeconds(1);
                continue;
            }
            Show(next);
            // A tween still running on the panel would overwrite the alpha that is set here for
            // the slide in.
            Tween.StopAllOf(stage);
            stage.alpha = 0;
            stage.Object.LocalPosition = m_shopItemInitialPos + new Vector3(shopItemTransitionOffset, 0, 0);
            Slide(stage, 1, 0, shopItemTransitionEaseInType);
            yield return new WaitSeconds(shopItemTransitionDuration);
            if (next.IsDiscounted) shopItemSaleTransition?.Show();
            else if (next.IsNew) shopItemNewTransition?.Show();
            yield return new WaitSeconds(shopItemCycleDuration);
        }
    }

    void Slide(Panel stage, float alpha, float x, EaseKind ease)
    {
        Tween.Alpha(stage, alpha, shopItemTransitionDuration).Ease(ease);
        Tween.LocalPosition(stage.Object, m_shopItemInitialPos + new Vector3(x, 0, 0), shopItemTransitionDuration).Ease(ease);
    }

    void Show(Item item)
    {
        // IsLoaded is asked once, right after the name is set; a texture that is not ready by then
        // gives way to the sprite for this item's whole turn. ClearShopItem must have turned both
        // off before.
        if (shopItemTextureLoader is not null) shopItemTextureLoader.TextureName = item.IconName;
        if (shopItemTextureLoader is { IsLoaded: true } && shopItemTexture is not null) shopItemTexture.Enabled = true;
        else GUIUtils.SetSprite(shopItemSprite, item.IconName);
    }

    /// <summary>A different item from the one shown now; null when there is none.</summary>
    Item? ChooseShopItem(Item? current) =>
        (Rng.Range(0f, 1f) <= shopItemBoosterChance ? Draw(current, ["booster"], isLocked: false) : Draw(current, s_shopItemSets, isLocked: true))
            ?? Draw(current, s_shopItemSets, isLocked: false);

    /// <summary>
    /// False for isLocked lifts the filter; it does not ask for unlocked items only.
    /// </summary>
    Item? Draw(Item? current, ReadOnlySpan<string> sets, bool isLocked)
    {
        m_shopItemChoice.Clear();
        foreach (var set in sets)
        {
            if (ItemManager.Instance?.GetItemSet(set) is not { } items) continue;
            foreach (var item in items.itemsList)
            {
                if (item == current || !item.IsAvailable || (isLocked && item.Unlocked)) continue;
                // Repeated entries act as weights: with one item on sale and one at full price the
                // list holds 6 entries, and the first has 5 chances in 6.
                for (var i = item.IsDiscounted ? DiscountWeight : 1; i > 0; i--) m_shopItemChoice.Add(item);
            }
        }
        return m_shopItemChoice.Count == 0 ? null : m_shopItemChoice[Rng.Range(0, m_shopItemChoice.Count)];
    }
}
