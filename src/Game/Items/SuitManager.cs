namespace Vornhale.Game;

/// <summary>Knows which items together make a suit.</summary>
public sealed class SuitManager : Singleton<SuitManager>
{
    public enum SuitType { None = 0, SixOne = 1, FreshSuit = 2, NewYear = 3, Football = 4 }

    public sealed class Suit
    {
        public SuitType SuitType;

        /// <summary>All of these must be worn.</summary>
        public List<Item> RequiredItems = [];

        /// <summary>At least one item from each of these lists must be worn.</summary>
        public List<LestItem> OneLeastItems = [];
    }

    public sealed class LestItem
    {
        public List<Item> OneLeastItems = [];
    }

    public List<Suit> Suits = [];

    /// <summary>The suit that was last found to be complete. Cleared when the player puts something on in the shop.</summary>
    public SuitType LastSuitType { get; set; }

    public bool CheckIfSuitOn(SuitType suitType)
    {
        foreach (var suit in Suits)
            if (suit.SuitType == suitType) return CheckRequiredMents(suit);
        return false;
    }

    public bool CheckRequiredMents(Suit suit)
    {
        foreach (var item in suit.RequiredItems)
            if (!IsWorn(item)) return false;
        foreach (var choice in suit.OneLeastItems)
            if (!choice.OneLeastItems.Exists(IsWorn)) return false;
        LastSuitType = suit.SuitType;
        return true;
    }

    static bool IsWorn(Item item)
    {
        if (ItemManager.Instance is not { } items) return false;
        foreach (var set in items.itemSets)
            if (set.EquippedItem?.Name == item.Name) return true;
        return false;
    }

    /// <summary>The suit that is worn completely, if any. If there are several, the first one counts, in the order of the item sets.</summary>
    public SuitType GetPackageSuit()
    {
        if (ItemManager.Instance is not { } items) return SuitType.None;
        foreach (var set in items.itemSets)
            if (set.EquippedItem is { SuitType: not SuitType.None and var suit } && CheckIfSuitOn(suit)) return suit;
        return SuitType.None;
    }
}
