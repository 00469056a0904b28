namespace Vornhale.Game;

/// <summary>Before a run.</summary>
public sealed class Comment_Intro : Comment
{
    public float delay = 2;
    public Item? requiredItem;

    /// <summary>Only when music and sounds are off.</summary>
    public bool noSoundOnly;
}
