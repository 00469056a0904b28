using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Makes the object touchable, within the box of its widget or a box of its own.</summary>
public sealed class TouchArea : Component, IUiNode
{
    /// <summary>Size of the area's own box. Zero: the widget's box is used.</summary>
    public Vector2 size;

    /// <summary>Middle of its own box, in local space.</summary>
    public Vector2 centre;

    /// <summary>Only gets touches that nothing else takes, neither on the canvas nor in the world.</summary>
    public bool isLast;

    /// <summary>Whether the mouse has to be moved onto the area to press it. If the area slides under a resting mouse, a click misses it.</summary>
    public bool needsAim;

    internal readonly UiPlace m_place = new();

    UiPlace IUiNode.Place => m_place;

    /// <summary>The box in the object's own space.</summary>
    public Rect LocalRect
    {
        get
        {
            if (size == Vector2.Zero && Object.Get<Widget>() is { } widget) return widget.LocalRect;
            return new Rect(centre.X - size.X / 2, centre.Y - size.Y / 2, size.X, size.Y);
        }
    }

    // The area's depth on its panel. An area without a widget of its own has the lowest depth among the widgets on its child objects.
    internal int FindDepth()
    {
        if (Object.Get<Widget>() is { } own) return own.depth;
        var depth = int.MaxValue;
        FindDepth(Object, ref depth);
        return depth == int.MaxValue ? 0 : depth;
    }

    static void FindDepth(SceneObject o, ref int depth)
    {
        if (o.Get<Widget>() is { } widget) depth = Math.Min(depth, widget.depth);
        for (var i = 0; i < o.ChildCount; i++)
            if (o[i].ActiveSelf) FindDepth(o[i], ref depth);
    }

    protected override void OnEnabled() => UiRenderer.Add(this);

    protected override void OnDisabled() => UiRenderer.Remove(this);
}
