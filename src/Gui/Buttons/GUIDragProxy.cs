using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Raises events when a pointer presses or drags its object.</summary>
public sealed class GUIDragProxy : Component, IUiEvents
{
    public event Action<bool>? Pressed;
    public event Action<Vector2>? Dragged;

    public void OnPress(bool isPressed) => Pressed?.Invoke(isPressed);

    public void OnDrag(Vector2 delta) => Dragged?.Invoke(delta);
}
