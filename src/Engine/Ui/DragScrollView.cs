using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Marks an entry whose drags move the scroll view around it.</summary>
public sealed class DragScrollView : Component, IUiEvents
{
    /// <summary>Null: the nearest one above.</summary>
    public ScrollView? scrollView;

    public ScrollView? View => scrollView.OrNull() ?? Object.GetAbove<ScrollView>();

    void IUiEvents.OnPress(bool isPressed)
    {
        if (isPressed) View?.Grab();
        else View?.LetGo();
    }

    void IUiEvents.OnDrag(Vector2 delta) => View?.Drag(delta);
}
