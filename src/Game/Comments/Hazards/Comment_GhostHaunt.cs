namespace Vornhale.Game;

/// <summary>On a ghost.</summary>
public sealed class Comment_GhostHaunt : Comment
{
    public float chance = 1;
}
