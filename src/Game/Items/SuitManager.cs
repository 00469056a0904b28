namespace Vornhale.Game;

/// <summary>Knows which items together make a suit. None are worn yet.</summary>
public sealed class SuitManager : Component
{
    public enum SuitType { None = 0, SixOne = 1, FreshSuit = 2, NewYear = 3, Football = 4 }

    static SuitManager? s_instance;

    public static SuitManager? Instance => s_instance.OrNull();

    protected override void OnCreated() => s_instance = this;

    public bool CheckIfSuitOn(SuitType suitType) => false;

    public SuitType GetPackageSuit() => SuitType.None;
}
