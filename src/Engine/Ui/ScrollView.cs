using System.Numerics;

namespace Vornhale.Engine;

/// <summary>
/// Scrolls the content of the panel on the same object, within the panel's clip area. Lists start at the upper left corner; entries that should move the view
/// when dragged carry <see cref="DragScrollView"/>.
/// </summary>
public sealed class ScrollView : Component
{
    public bool canMoveX, canMoveY = true;
    public bool hasMomentum = true;

    /// <summary>Units that one notch of the mouse wheel moves.</summary>
    public float wheelStep = 220;

    // Friction: how many times a second a flick loses about two thirds of its speed. Give: beyond the ends, the view moves by this share of the finger's way.
    const float Friction = 4.2f, Give = 0.35f, SpringStrength = 13;

    public event Action? DragFinished;

    Panel? m_panel;
    bool m_isHeld;
    Vector2 m_dragged;

    public Panel Panel => m_panel.OrNull() ?? (m_panel = Object.Get<Panel>()
        ?? throw new InvalidOperationException($"{Name}: a scroll view needs a panel on its object."));

    /// <summary>Speed at which the view is still moving after a flick, in units a second.</summary>
    public Vector2 Momentum { get; set; }

    /// <summary>Whether the view can move sideways and its content is too wide to fit.</summary>
    public bool ShouldMoveX => canMoveX && Content.Size.X > View.Width + 0.5f;

    public bool ShouldMoveY => canMoveY && Content.Size.Y > View.Height + 0.5f;

    public bool IsDragging => m_isHeld;

    // Widgets may come, go and grow at any time, so the box is measured whenever it is needed.
    Bounds Content
    {
        get
        {
            var all = default(Bounds);
            var isFirst = true;
            for (var i = 0; i < Object.ChildCount; i++)
            {
                if (!Object[i].ActiveSelf) continue;
                var box = Widget.BoundsOf(Object[i], Object);
                if (box.Size == Vector3.Zero) continue;
                if (isFirst) all = box;
                else all.Add(box);
                isFirst = false;
            }
            return all;
        }
    }

    Rect View
    {
        get
        {
            var area = Panel.ClipArea;
            var soft = Panel.clipSoftness;
            return new Rect(area.X + soft.X, area.Y + soft.Y, Math.Max(0, area.Width - soft.X * 2), Math.Max(0, area.Height - soft.Y * 2));
        }
    }

    public void MoveBy(Vector2 units) => Panel.Shift(new Vector2(canMoveX ? units.X : 0, canMoveY ? units.Y : 0));

    /// <summary>How far the content would have to move to lie inside the view again.</summary>
    public Vector2 GetConstrainOffset()
    {
        Bounds content = Content;
        var view = View;
        return new Vector2(
            canMoveX ? Constrain(content.Min.X, content.Max.X, view.X, view.Right, toMax: false) : 0,
            canMoveY ? Constrain(content.Min.Y, content.Max.Y, view.Y, view.Top, toMax: true) : 0);
    }

    // Content that fits into the view returns to the upper left corner, where lists begin.
    static float Constrain(float min, float max, float viewMin, float viewMax, bool toMax)
    {
        if (max - min <= viewMax - viewMin) return toMax ? viewMax - max : viewMin - min;
        return min > viewMin ? viewMin - min : max < viewMax ? viewMax - max : 0;
    }

    public void RestrictWithinBounds(bool instant)
    {
        var offset = GetConstrainOffset();
        if (offset.LengthSquared() < 0.01f) return;
        Momentum = Vector2.Zero;
        if (instant)
        {
            Panel.StopSpring();
            MoveBy(offset);
        }
        else
        {
            Panel.SpringTo(Object.LocalPosition + new Vector3(offset, 0), SpringStrength);
        }
    }

    /// <summary>Glides until all of an entry can be seen.</summary>
    public void Reveal(SceneObject entry)
    {
        var box = Widget.BoundsOf(entry, Object);
        var view = View;
        var way = new Vector2(Way(box.Min.X, box.Max.X, view.X, view.Right, canMoveX), Way(box.Min.Y, box.Max.Y, view.Y, view.Top, canMoveY));
        if (way == Vector2.Zero) return;
        Momentum = Vector2.Zero;
        Panel.SpringTo(Object.LocalPosition + new Vector3(way, 0), SpringStrength);

        static float Way(float min, float max, float viewMin, float viewMax, bool canMove) =>
            !canMove ? 0 : max > viewMax ? viewMax - max : min < viewMin ? viewMin - min : 0;
    }

    /// <summary>Scrolls back to the beginning.</summary>
    public void ResetPosition()
    {
        Momentum = Vector2.Zero;
        Panel.StopSpring();
        var content = Content;
        var view = View;
        MoveBy(new Vector2(view.X - content.Min.X, view.Top - content.Max.Y));
    }

    internal void Grab()
    {
        m_isHeld = true;
        m_dragged = Momentum = Vector2.Zero;
        Panel.StopSpring();
    }

    internal void Drag(Vector2 pixels)
    {
        if (!m_isHeld) return;
        var units = pixels * Canvas.UnitsPerPixel;
        if (!ShouldMoveX) units.X = 0;
        if (!ShouldMoveY) units.Y = 0;
        var outside = GetConstrainOffset();
        if (outside.X * units.X < 0) units.X *= Give;
        if (outside.Y * units.Y < 0) units.Y *= Give;
        MoveBy(units);
        m_dragged += units;
    }

    internal void LetGo()
    {
        if (!m_isHeld) return;
        m_isHeld = false;
        if (!hasMomentum) Momentum = Vector2.Zero;
        RestrictWithinBounds(instant: false);
        DragFinished?.Invoke();
    }

    internal void Scroll(float notches)
    {
        var way = ShouldMoveY ? new Vector2(0, -notches * wheelStep) : ShouldMoveX ? new Vector2(notches * wheelStep, 0) : Vector2.Zero;
        if (way == Vector2.Zero) return;
        Momentum = Vector2.Zero;
        var before = Object.LocalPosition;
        MoveBy(way);
        MoveBy(GetConstrainOffset());
        var target = Object.LocalPosition;
        MoveBy(new Vector2(before.X - target.X, before.Y - target.Y));
        Panel.SpringTo(target, SpringStrength);
        DragFinished?.Invoke();
    }

    protected override void OnDisabled()
    {
        m_isHeld = false;
        Momentum = Vector2.Zero;
    }

    protected override void OnFrame()
    {
        var seconds = Time.RealDelta;
        if (seconds <= 0) return;
        if (m_isHeld)
        {
            // The speed of the last moments, so that there is no flick if the finger rests before it is lifted.
            Momentum = Vector2.Lerp(Momentum, m_dragged / seconds, 1 - MathF.Exp(-seconds * 18));
            m_dragged = Vector2.Zero;
            return;
        }
        if (Momentum == Vector2.Zero) return;
        MoveBy(Momentum * seconds);
        Momentum *= MathF.Exp(-seconds * Friction);
        if (Momentum.LengthSquared() < 100) Momentum = Vector2.Zero;
        if (GetConstrainOffset().LengthSquared() > 1) RestrictWithinBounds(instant: false);
    }
}
