namespace Vornhale.Game;

/// <summary>A remark on a booster.</summary>
public sealed class Comment_Booster : Comment
{
    /// <summary>Null means any booster.</summary>
    public Item_Booster? booster;

    protected override void OnEnabled() => Item_Booster.Used += OnUsed;

    protected override void OnDisabled() => Item_Booster.Used -= OnUsed;

    void OnUsed(Item_Booster used)
    {
        if (booster is null || used.Name == booster.Name) ShowMessagesAndComplete();
    }
}
