namespace Vornhale.Game;

/// <summary>Tells of the steps and glances in a figure's animations. None contains any yet.</summary>
public sealed class AnimatorEventHandler : Component
{
    public event Action<FootstepType>? Footstepped;

    public event Action<bool>? ModelLookChanged;
}
