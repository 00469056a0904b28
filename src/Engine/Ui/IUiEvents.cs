using System.Numerics;

namespace Vornhale.Engine;

/// <summary>For components that react to what pointer, keys and pad do to their object. The object that was pressed also gets the release.</summary>
public interface IUiEvents
{
    void OnPress(bool isPressed) { }

    /// <summary>Whether the pointer becomes a hand over the object.</summary>
    bool InvitesPress => false;

    /// <summary>Called after a press and a release on the object, unless its scroll view was dragged in between.</summary>
    void OnClick() { }

    /// <param name="delta">Movement in pixels since the last frame. <see cref="UiInput.TotalDrag"/> has the whole movement since the press.</param>
    void OnDrag(Vector2 delta) { }

    /// <summary>The pointer has left the object while pressing it.</summary>
    void OnDragOut() { }

    void OnSelect(bool isSelected) { }

    void OnHover(bool isOver) { }
}
