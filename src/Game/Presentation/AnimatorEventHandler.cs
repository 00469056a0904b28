namespace Vornhale.Game;

/// <summary>Hears the steps, sounds and glances that a figure's animations contain.</summary>
public sealed class AnimatorEventHandler : Component
{
    public event Action<FootstepType>? Footstepped;

    public event Action<bool>? ModelLookChanged;

    public void HandleEvent(string eventName) { }
}
