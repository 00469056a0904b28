/*
 * Slides changing icons across two round buttons, one for places on the world map and one for
 * things from the shop. StartItemCyclers first fills the bags of candidates, then starts one
 * routine per button. Both routines run AnimateItemCycler, which passes the item on show to its
 * delegate, gets the next one back, and moves the icon out and in. The bags are read at each draw,
 * so refilling them while the routines run affects the next choice.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

// Two of the round buttons cycle through things that are worth a look.
public sealed partial class GUIScreen_Title
{
    public sealed class ItemCycler
    {
        public Sprite? iconSprite;
        public Vector3 showPos = new(0, 26, 0);
        public float initialDelay = 1.5f, cycleDuration = 3, transitionOffset = 40, transitionDuration = 0.3f;
        public EaseKind transitionEaseInType = EaseKind.QuartOut, transitionEaseOutType = EaseKind.QuintIn;
        public GUITransition? saleTransition, newTransition;
    }

    /// <summary>
    /// A null argument asks for the first item. A null result at the start ends the routine; later
    /// it only leaves the icon as it is.
    /// </summary>
    public delegate Item? ItemCyclerGetItemDelegate(Item? current);

    /// <summary>An item on sale is this many times as likely to be chosen.</summary>
    const int DiscountWeight = 5;

    /// <summary>
    /// A bag may hold nothing but copies of the current item, so without this limit the search for
    /// a different one might not end.
    /// </summary>
    const int Draws = 4;

    public ItemCycler locationItemCycler = new(), shopItemCycler = new();

    /// <summary>Has no effect: only things to wear or to ride are shown on the shop button.</summary>
    public float shopItemBoosterChance = 0.1f;

    // An item on sale is in these lists several times, so that it is drawn more often.
    readonly List<Item> m_randomMissions = [], m_randomLockedItems = [], m_randomItems = [];

    void StartItemCyclers()
    {
        // The bags have to be full before the routines start, because a routine that gets no first
        // item ends and does not look again.
        PopulateRandomWorldMapMissions();
        PopulateRandomShopItems();
        StartRoutine(AnimateItemCycler(locationItemCycler, GetNextWorldMapMission));
        StartRoutine(AnimateItemCycler(shopItemCycler, GetNextShopItem));
    }

    // ---- what there is to show ----

    public void PopulateRandomWorldMapMissions()
    {
        m_randomMissions.Clear();
        foreach (var mission in MissionManager.Instance?.mainMissions ?? [])
            if (mission is { IsAvailable: true, Unlocked: false } && (mission.IsNew || mission.IsDiscounted)) Throw(mission, m_randomMissions);
    }

    public void PopulateRandomShopItems()
    {
        m_randomLockedItems.Clear();
        m_randomItems.Clear();
        AddItemsToRandomBag(lockedOnly: true, m_randomLockedItems);
        AddItemsToRandomBag(lockedOnly: false, m_randomItems);
    }

    public void AddItemsToRandomBag(bool lockedOnly, List<Item> bag)
    {
        foreach (var set in (ReadOnlySpan<string>)["costume", "equipment", "vehicle"]) AddItemSetItemsToRandomBag(set, lockedOnly, bag);
    }

    public void AddItemSetItemsToRandomBag(string itemSetName, bool lockedOnly, List<Item> bag)
    {
        foreach (var item in ItemManager.Instance?.GetItemSet(itemSetName)?.itemsList ?? [])
            if (item.IsAvailable && !(lockedOnly && item.Unlocked)) Throw(item, bag);
    }

    static void Throw(Item item, List<Item> bag)
    {
        // With one item on sale and five others, the bag has 10 entries, and the item on sale
        // fills 5 of them.
        for (var i = item.IsDiscounted ? DiscountWeight : 1; i > 0; i--) bag.Add(item);
    }

    /// <summary>Draws a random item. Returns null if there is none, or if a few draws bring only the one that is shown now.</summary>
    public static Item? TryGetRandomItem(Item? current, List<Item> bag)
    {
        // If the bag holds five copies of the current item and one other, all four draws miss in
        // about 48% of cases (5/6 to the fourth power), and the caller gets null.
        for (var i = 0; i < Draws && bag.Count > 0; i++)
            if (bag[Rng.Range(0, bag.Count)] is var drawn && drawn != current) return drawn;
        return null;
    }

    /// <summary>Alternates between the player's place and others that are worth a look.</summary>
    public Item? GetNextWorldMapMission(Item? current)
    {
        var own = MissionManager.Instance?.CurrentMainMission;
        // From null or from any other place, this returns to the player's own. Only from there is
        // a place drawn, and a failed draw gives the own place again, which the animation takes as
        // no change.
        return (current is not null && current == own ? TryGetRandomItem(current, m_randomMissions) : null) ?? own;
    }

    /// <summary>
    /// The second bag also holds unlocked items. It is used when the first is empty or brings up
    /// only the item on show.
    /// </summary>
    public Item? GetNextShopItem(Item? current) => TryGetRandomItem(current, m_randomLockedItems) ?? TryGetRandomItem(current, m_randomItems);

    // ---- the animation ----

    public static IEnumerator AnimateItemCycler(ItemCycler cycler, ItemCyclerGetItemDelegate getItem)
    {
        cycler.saleTransition?.SnapHide();
        cycler.newTransition?.SnapHide();
        if (cycler.iconSprite is not { } icon || getItem(null) is not { } item) yield break;
        Put(icon, item, cycler.showPos, alpha: 1);
        Mark(snap: true);
        // By default the first item stays for 1.5 + 3 = 4.5 seconds. Each later round takes 0.3
        // out, 0.3 in and 3 at rest.
        yield return new WaitSeconds(cycler.initialDelay + cycler.cycleDuration);
        while (true)
        {
            // With nothing new to show, the icon and its marks stay, and the question is asked
            // again each second.
            if (getItem(item) is not { } next || next == item)
            {
                yield return new WaitSeconds(1);
                continue;
            }
            cycler.saleTransition?.Hide();
            cycler.newTransition?.Hide();
            Tween.Alpha(icon, 0, cycler.transitionDuration).Ease(cycler.transitionEaseInType);
            // By default x goes from 0 to -40. Put then moves the invisible icon to 40, and it
            // slides back to 0, so the icons seem to pass from right to left.
            Tween.LocalPosition(icon.Object, cycler.showPos - new Vector3(cycler.transitionOffset, 0, 0), cycler.transitionDuration)
                .Ease(cycler.transitionEaseOutType);
            yield return new WaitSeconds(cycler.transitionDuration);
            item = next;
            Put(icon, item, cycler.showPos + new Vector3(cycler.transitionOffset, 0, 0), alpha: 0);
            Tween.Alpha(icon, 1, cycler.transitionDuration).Ease(cycler.transitionEaseInType);
            Tween.LocalPosition(icon.Object, cycler.showPos, cycler.transitionDuration).Ease(cycler.transitionEaseInType);
            yield return new WaitSeconds(cycler.transitionDuration);
            Mark(snap: false);
            yield return new WaitSeconds(cycler.cycleDuration);
        }

        // Reads item at the moment of the call, so it must run after item has been replaced. A
        // sale hides the mark for new things.
        void Mark(bool snap)
        {
            cycler.saleTransition?.SetVisible(item.IsDiscounted, snap);
            cycler.newTransition?.SetVisible(!item.IsDiscounted && item.IsNew, snap);
        }
    }

    static void Put(Sprite icon, Item item, Vector3 place, float alpha)
    {
        // A tween that is still running on the sprite could otherwise overwrite the values set
        // below.
        Tween.StopAllOf(icon);
        icon.spriteName = item.IconName;
        icon.Alpha = alpha;
        icon.Object.LocalPosition = place;
    }
}
