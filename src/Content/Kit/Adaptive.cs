namespace Vornhale.Content;

/// <summary>
/// Adapts its object to what can change at any time, mostly the shape of the window. It does so in each frame, and also when the object is switched on, as
/// that can happen too late for this frame's <see cref="Component.OnFrame"/>: the object would be drawn once in the wrong place.
/// </summary>
abstract class Adaptive : Component
{
    protected sealed override void OnEnabled() => Adapt();

    protected sealed override void OnFrame() => Adapt();

    protected abstract void Adapt();
}
