namespace Vornhale.Game;

/// <summary>How one kind of screen change sounds.</summary>
public sealed class TransitionSoundMapping
{
    public TransitionSoundType type;
    public Sound? onShow;
    public Sound? onHide;
}
