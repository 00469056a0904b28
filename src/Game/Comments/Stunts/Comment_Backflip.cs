namespace Vornhale.Game;

/// <summary>On flips in a row.</summary>
public sealed class Comment_Backflip : Comment
{
    public int requiredConsecutiveCount = 1;
}
