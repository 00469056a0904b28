namespace Vornhale.Game;

/// <summary>On weightlessness.</summary>
public sealed class Comment_LowGravity : Comment
{
    public float chance = 1;
}
