namespace Vornhale.Game;

/// <summary>Knows which items together make a suit.</summary>
public sealed class SuitManager : Component
{
    public enum SuitType { None = 0, SixOne = 1, FreshSuit = 2, NewYear = 3, Football = 4 }

    public sealed class Suit
    {
        public SuitType SuitType;

        /// <summary>All of these must be worn.</summary>
        public List<Item> RequiredItems = [];

        /// <summary>Of each of these at least one.</summary>
        public List<LestItem> OneLeastItems = [];
    }

    public sealed class LestItem
    {
        public List<Item> OneLeastItems = [];
    }

    public List<Suit> Suits = [];

    static SuitManager? s_instance;

    public static SuitManager? Instance => s_instance.OrNull();

    /// <summary>The last suit found complete.</summary>
    public SuitType LastSuitType { get; set; }

    protected override void OnCreated() => s_instance = this;

    public bool CheckIfSuitOn(SuitType suitType) => false;

    public bool CheckRequiredMents(Suit suit) => false;

    public SuitType GetPackageSuit() => SuitType.None;
}
