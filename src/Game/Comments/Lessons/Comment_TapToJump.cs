namespace Vornhale.Game;

/// <summary>How to jump, for whoever does not.</summary>
public sealed class Comment_TapToJump : Comment
{
    public float showAfterTime = 30;
}
