namespace Vornhale.Game;

/// <summary>Something that helps the rider once. Using it makes a copy, which lives as long as it helps.</summary>
public abstract class Item_Booster : Item
{
    static Item_Booster? s_instance;

    /// <summary>From this many on, the shop says that there is no room for more. The player can still be given more.</summary>
    public int maxCount = 99;

    public static event Action<Item_Booster>? Used;

    /// <summary>The copy of the booster that was used last.</summary>
    public static Item_Booster? Instance => s_instance.OrNull();

    public override bool Unlocked => true;

    public override bool IsOwnedOnce => false;

    public int CurrentCount => Count;

    public virtual bool CanUse => CurrentCount > 0;

    /// <summary>Share of the effect that is left; at 0 the copy ends.</summary>
    public virtual float CurrentProgress => 0;

    /// <summary>Whether this copy cannot help the rider in his present state, such as a flame while he is rolled up in snow.</summary>
    protected bool IsInVain { get; set; }

    public void Use()
    {
        if (CanUse) UseUp();
    }

    /// <summary>
    /// Uses up one of these boosters. Does not ask <see cref="CanUse"/>, which may allow the booster only at the start of a run. Returns false, and takes none,
    /// if it cannot help the rider now.
    /// </summary>
    public bool UseUp()
    {
        // A rider who has been caught is beyond all help that he has in his pockets.
        if (Player.Instance is Player_Dead) return false;
        var copy = Object.Copy();
        if (copy.Get<Item_Booster>() is { IsInVain: true })
        {
            copy.Destroy();
            return false;
        }
        SaveGameManager.ConsumeItem(Name, 1);
        Tell();
        return true;
    }

    /// <summary>Uses the booster without taking one from the player.</summary>
    public void FreeUse()
    {
        Object.Copy();
        Tell();
    }

    void Tell()
    {
        Used?.Invoke(this);

        // If the rider has been caught, his body must not be hit again.
        if (Player.Instance is Player_Dead body) body.StopTouching();
    }

    protected override void OnCreated()
    {
        s_instance = this;
        Mission.Stopped += End;
    }

    protected override void OnDestroyed() => Mission.Stopped -= End;

    void End() => Object.Destroy();

    protected override void OnAfterFrame()
    {
        if (CurrentProgress <= 0) End();
    }
}
