namespace Vornhale.Game;

/// <summary>What the powerup in the corner is for.</summary>
public sealed class Comment_PressPowerupButton : Comment
{
    public float buttonNotPressedDuration = 40;
}
