/*
 * Mirrors an object by negating its X position and scale and, on a widget, swapping the sides of
 * pivot and anchor. Most steps reverse the current value, so running them twice would undo them;
 * m_isFlipped remembers the side and lets UpdateFlip skip repeated calls.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Moves an object of the interface to the other side when the camera is mirrored.</summary>
public sealed class GUIMirrorFlip : Component
{
    bool m_isFlipped;

    protected override void OnEnabled() => UpdateFlip(MainCamera.Instance is { FlipHorizontal: true });

    public void UpdateFlip(bool isFlipped)
    {
        if (m_isFlipped == isFlipped) return;
        m_isFlipped = isFlipped;
        var position = Object.LocalPosition;
        Object.LocalPosition = position with { X = -position.X };
        Object.LocalScale = new Vector3(isFlipped ? -1 : 1, 1, 1);
        if (Object.Get<Widget>() is not { } widget) return;
        widget.pivot = widget.pivot switch
        {
            Pivot.Left => Pivot.Right,
            Pivot.Right => Pivot.Left,
            Pivot.TopLeft => Pivot.TopRight,
            Pivot.TopRight => Pivot.TopLeft,
            Pivot.BottomLeft => Pivot.BottomRight,
            Pivot.BottomRight => Pivot.BottomLeft,
            _ => widget.pivot,
        };
        if (widget.anchor is not { } anchor) return;
        // The anchor is mirrored within 0 to 1: 0.2 becomes 0.8, while an offset of 30 becomes
        // -30.
        anchor.at = anchor.at with { X = 1 - anchor.at.X };
        anchor.offset = anchor.offset with { X = -anchor.offset.X };
    }
}
