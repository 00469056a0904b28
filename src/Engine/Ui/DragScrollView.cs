using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Lets the player move a scroll view by dragging this object, such as one of its entries or its background.</summary>
public sealed class DragScrollView : Component, IUiEvents
{
    /// <summary>Null: the scroll view that contains this object.</summary>
    public ScrollView? scrollView;

    public ScrollView? View => scrollView.OrNull() ?? Object.GetAbove<ScrollView>();

    void IUiEvents.OnPress(bool isPressed)
    {
        if (isPressed) View?.Grab();
        else View?.LetGo();
    }

    void IUiEvents.OnDrag(Vector2 delta) => View?.Drag(delta);
}
