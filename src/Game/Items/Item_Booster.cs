namespace Vornhale.Game;

/// <summary>Something that helps once. Using it makes a copy that lives as long as it helps.</summary>
public abstract class Item_Booster : Item
{
    static Item_Booster? s_instance;

    /// <summary>How many the player can own.</summary>
    public int maxCount = 99;

    public static event Action<Item_Booster>? Used;

    /// <summary>The copy made last.</summary>
    public static Item_Booster? Instance => s_instance.OrNull();

    public override bool Unlocked => true;

    public override bool IsOwnedOnce => false;

    public int CurrentCount => Count;

    public virtual bool CanUse => CurrentCount > 0;

    /// <summary>Share of the effect that is left; at 0 the copy ends.</summary>
    public virtual float CurrentProgress => 0;

    /// <summary>This copy found nobody whom it could help, like a flame whoever is rolled up in snow.</summary>
    protected bool IsInVain { get; set; }

    public void Use()
    {
        if (CanUse) UseUp();
    }

    /// <summary>Takes one from the player and lets it help, wherever he is: some are otherwise only for setting out. What cannot help him now stays
    /// his, and the answer is false.</summary>
    public bool UseUp()
    {
        // Whoever is caught is beyond all help that he has in his pockets.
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

    /// <summary>Helps without taking one from the player.</summary>
    public void FreeUse()
    {
        Object.Copy();
        Tell();
    }

    void Tell()
    {
        Used?.Invoke(this);

        // The body that was caught must not be hit again while it is being carried off.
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
