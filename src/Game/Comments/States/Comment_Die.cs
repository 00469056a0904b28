namespace Vornhale.Game;

/// <summary>On being caught.</summary>
public sealed class Comment_Die : Comment
{
    public float chance = 1;
}
