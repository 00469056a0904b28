using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Hears what pointer, keys and pad do to its object. The release goes to the object that got the press.</summary>
public interface IUiEvents
{
    void OnPress(bool isPressed) { }

    /// <summary>The pointer becomes a hand over it.</summary>
    bool InvitesPress => false;

    /// <summary>Pressed and released on the object, without a drag of its scroll view between.</summary>
    void OnClick() { }

    /// <param name="delta">Pixels since the last frame; the whole way is <see cref="UiInput.TotalDrag"/>.</param>
    void OnDrag(Vector2 delta) { }

    /// <summary>The pointer left the object while it held it.</summary>
    void OnDragOut() { }

    void OnSelect(bool isSelected) { }

    void OnHover(bool isOver) { }
}
