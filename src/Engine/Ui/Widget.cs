using System.Numerics;

namespace Vornhale.Engine;

public enum Pivot { TopLeft, Top, TopRight, Left, Centre, Right, BottomLeft, Bottom, BottomRight }

/// <summary>A flat part of the interface, on a canvas that is at least 1800 units high. Its alpha also applies to the widgets below it in the tree.</summary>
public abstract class Widget : Component, IUiNode
{
    public float width = 100, height = 100;
    public Pivot pivot = Pivot.Centre;

    /// <summary>Higher numbers lie in front, within their panel; equal ones follow their order in the tree.</summary>
    public int depth;
    public Colour colour = Colour.White;

    /// <summary>Ties the widget to a point of the screen or of another widget; null leaves it where its object is.</summary>
    public Anchor? anchor;

    // What the canvas renderer remembers about this widget.
    internal readonly UiPlace m_place = new();
    internal UiQuads? m_quads;
    internal int m_poseVersion;
    internal float m_shownAlpha;
    internal bool m_isSeparate;

    UiPlace IUiNode.Place => m_place;

    public float Alpha
    {
        get => colour.A;
        set => colour = colour.WithAlpha(value);
    }

    /// <summary>The widget's own alpha times that of everything above it in the tree.</summary>
    public float FinalAlpha => colour.A * UiPlace.AlphaAbove(this);

    /// <summary>The point of the widget that lies on the object, 0 to 1 from its lower left corner.</summary>
    public Vector2 PivotPoint => PointOf(pivot);

    public static Vector2 PointOf(Pivot pivot) => new((int)pivot % 3 * 0.5f, 1 - (int)pivot / 3 * 0.5f);

    /// <summary>The widget's box in its own space.</summary>
    public Rect LocalRect
    {
        get
        {
            Measure();
            var at = PivotPoint;
            return new Rect(-at.X * width, -at.Y * height, width, height);
        }
    }

    /// <summary>The corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var box = LocalRect;
        var world = Object.WorldMatrix;
        corners[0] = Vector3.Transform(new Vector3(box.Min, 0), world);
        corners[1] = Vector3.Transform(new Vector3(box.X, box.Top, 0), world);
        corners[2] = Vector3.Transform(new Vector3(box.Max, 0), world);
        corners[3] = Vector3.Transform(new Vector3(box.Right, box.Y, 0), world);
    }

    /// <summary>Middle of the widget in the world.</summary>
    public Vector3 WorldCentre => Object.TransformPoint(new Vector3(LocalRect.Centre, 0));

    /// <summary>
    /// The widget's draw order number in this frame, for models and particles that are drawn just in front of it (+1) or behind it (-1). 0 while it is not
    /// drawn. Once this has been read, the widget is drawn by itself, so that something fits between it and its neighbours.
    /// </summary>
    public int DrawOrder
    {
        get
        {
            if (!m_isSeparate)
            {
                m_isSeparate = true;
                UiRenderer.MarkOrderChanged();
            }
            return IsActiveAndEnabled ? m_place.drawOrder : 0;
        }
    }

    /// <summary>Raised when draw orders have changed, just before this frame is drawn.</summary>
    public static event Action? Renumbered;

    internal static void TellRenumbered() => Renumbered?.Invoke();

    /// <summary>Box around all widgets of a tree, in the space of <paramref name="relativeTo"/>; an empty box at zero if there are none.</summary>
    public static Bounds BoundsOf(SceneObject tree, SceneObject relativeTo, bool includeInactive = false)
    {
        var bounds = default(Bounds);
        var isFirst = true;
        if (!Matrix4x4.Invert(relativeTo.WorldMatrix, out var inverse)) return bounds;
        AddBounds(tree, inverse, includeInactive, ref bounds, ref isFirst);
        return bounds;
    }

    static void AddBounds(SceneObject o, in Matrix4x4 inverse, bool includeInactive, ref Bounds bounds, ref bool isFirst)
    {
        if (!includeInactive && !o.ActiveSelf) return;
        if (o.Get<Widget>() is { } widget && (includeInactive || widget.Enabled))
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            widget.GetWorldCorners(corners);
            foreach (var corner in corners)
            {
                var p = Vector3.Transform(corner, inverse);
                if (isFirst) bounds = new Bounds(p, p);
                else bounds.Add(p);
                isFirst = false;
            }
        }
        for (var i = 0; i < o.ChildCount; i++) AddBounds(o[i], inverse, includeInactive, ref bounds, ref isFirst);
    }

    protected override void OnCreated()
    {
        (m_quads = new UiQuads()).MakeRoom(UsualQuads);
        m_shownAlpha = -1;
    }

    protected override void OnEnabled()
    {
        UiRenderer.Add(this);
        anchor?.Apply(this);
    }

    protected override void OnDisabled() => UiRenderer.Remove(this);

    /// <summary>How many quads to make room for when the widget is created, rather than during a run.</summary>
    internal virtual int UsualQuads => 0;

    /// <summary>The texture that the quads are drawn with. <see cref="UiBatch.PlainPaint"/> if they need none, null for the shared atlas.</summary>
    internal virtual object? Paint => null;

    /// <summary>Takes on the size that the content asks for.</summary>
    internal virtual void Measure() { }

    /// <summary>Builds the quads anew if something that they show has changed, and returns whether it has.</summary>
    internal virtual bool Refresh(UiQuads quads) => false;
}

/// <summary>A widget without a picture: a size to lay out by, and one alpha for everything below it in the tree.</summary>
public class Group : Widget;

/// <summary>Puts a widget in its place on the canvas: at a point of the screen or of another widget, plus an offset in units.</summary>
public sealed class Anchor
{
    /// <summary>Null: the screen.</summary>
    public Widget? target;

    /// <summary>0 to 1 across the target, from its lower left corner.</summary>
    public Vector2 at = new(0.5f, 0.5f);
    public Vector2 offset;

    /// <summary>Also gives the widget the target's width or height, less the margin on both sides.</summary>
    public bool stretchWidth, stretchHeight;
    public Vector2 margin;

    internal void Apply(Widget widget)
    {
        Vector3 point;
        Vector2 size;
        if (target.OrNull() is { } t)
        {
            var box = t.LocalRect;
            point = t.Object.TransformPoint(new Vector3(box.Min + box.Size() * at + offset, 0));
            size = box.Size();
        }
        else
        {
            size = new Vector2(Canvas.Width, Canvas.Height);
            point = Canvas.Centre + new Vector3(size * (at - new Vector2(0.5f)) + offset, 0);
        }
        if (stretchWidth) widget.width = Math.Max(0, size.X - margin.X * 2);
        if (stretchHeight) widget.height = Math.Max(0, size.Y - margin.Y * 2);

        var position = widget.Object.Position;
        point.Z = position.Z;
        if (Vector3.DistanceSquared(position, point) > 1e-4f) widget.Object.Position = point;
    }
}
