namespace Vornhale.Game;

/// <summary>How one kind of transition sounds when something appears and when it disappears.</summary>
public sealed class TransitionSoundMapping
{
    public TransitionSoundType type;
    public Sound? onShow;
    public Sound? onHide;
}
