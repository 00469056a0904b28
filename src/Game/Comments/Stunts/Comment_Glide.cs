namespace Vornhale.Game;

/// <summary>On gliding into flames.</summary>
public sealed class Comment_Glide : Comment
{
    /// <summary>The flames before it.</summary>
    public FlamePowerup.Level requiredLevel;
}
