namespace Vornhale.Game;

/// <summary>On a booster.</summary>
public sealed class Comment_Booster : Comment
{
    /// <summary>None: any.</summary>
    public Item_Booster? booster;
}
