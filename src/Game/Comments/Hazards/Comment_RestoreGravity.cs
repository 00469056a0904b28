namespace Vornhale.Game;

/// <summary>On the end of weightlessness.</summary>
public sealed class Comment_RestoreGravity : Comment
{
    public float chance = 1;
}
