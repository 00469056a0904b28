namespace Vornhale.Game;

/// <summary>How to flip, for whoever does not.</summary>
public sealed class Comment_HoldToBackflip : Comment
{
    public float showAfterTime = 50;
}
