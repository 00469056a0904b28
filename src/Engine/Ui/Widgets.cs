using System.Numerics;

namespace Vornhale.Engine;

public enum Pivot { TopLeft, Top, TopRight, Left, Centre, Right, BottomLeft, Bottom, BottomRight }

/// <summary>A flat thing of the interface. The canvas is 1800 units high; alpha passes down the tree.</summary>
public abstract partial class Widget : Component
{
    public float width = 100, height = 100;
    public Pivot pivot = Pivot.Centre;

    /// <summary>Higher numbers lie in front, within their panel.</summary>
    public int depth;
    public Colour colour = Colour.White;

    /// <summary>Ties edges to an edge of the parent or the screen; null leaves the widget where its object is.</summary>
    public Anchor? anchor;

    public float Alpha
    {
        get => colour.A;
        set => colour = colour.WithAlpha(value);
    }

    /// <summary>Own alpha times all above.</summary>
    public float FinalAlpha => throw new NotImplementedException();

    /// <summary>Bottom left, top left, top right, bottom right, in the world.</summary>
    public void GetWorldCorners(Span<Vector3> corners) => throw new NotImplementedException();

    /// <summary>The widget's draw order number in this frame, for models and particles that stand just before or behind it.</summary>
    public int DrawOrder => throw new NotImplementedException();

    /// <summary>Box around all widgets of a tree, in the space of <paramref name="relativeTo"/>.</summary>
    public static Bounds BoundsOf(SceneObject tree, SceneObject relativeTo, bool includeInactive = false) => throw new NotImplementedException();
}

/// <summary>Where an object's place on the canvas comes from: a corner or edge of the screen (or of a widget), plus an offset in units.</summary>
public sealed class Anchor
{
    /// <summary>Null: the screen.</summary>
    public Widget? target;

    /// <summary>0 to 1 across the target, from its lower left corner.</summary>
    public Vector2 at = new(0.5f, 0.5f);
    public Vector2 offset;

    /// <summary>Also takes the target's width or height, less the margins.</summary>
    public bool stretchWidth, stretchHeight;
    public Vector2 margin;
}

public enum LabelEffect { None, Shadow, Outline }

public enum LabelOverflow { Grow, Shrink, Free }

public sealed partial class Label : Widget
{
    public string text = "";
    public Font? font;
    public float size = 75;
    public bool hasGradient;
    public Colour gradientTop = Colour.White, gradientBottom = Colour.White;
    public LabelEffect effect;
    public Colour effectColour = Colour.Hex("#232A5C");
    public Vector2 effectDistance = new(6, 6);
    public Vector2 spacing;
    public LabelOverflow overflow;

    /// <summary>Reads "[RRGGBB]" and "[-]" as colours. Off for names and texts from other people.</summary>
    public bool colourMarks = true;

    /// <summary>Size of the text as printed, in units.</summary>
    public Vector2 PrintedSize => throw new NotImplementedException();
}

public enum FillMode { None, Horizontal, Vertical, Radial }

/// <summary>A picture from the atlas, by name.</summary>
public sealed partial class Sprite : Widget
{
    public string spriteName = "";

    /// <summary>Keeps the corners and stretches the middle.</summary>
    public bool sliced;
    public bool flipX, flipY;
    public FillMode fill;
    public float fillAmount = 1;
}

/// <summary>Any texture, or a rectangle of it.</summary>
public sealed partial class Picture : Widget
{
    public Texture? texture;
    public Rect uv = new(0, 0, 1, 1);
    public Material? material;
}

/// <summary>Groups widgets: common alpha, depth before other panels, soft clipping.</summary>
public sealed partial class Panel : Component
{
    public int depth;
    public float alpha = 1;
    public bool clips;
    public Vector2 clipSize, clipOffset, clipSoftness;

    /// <summary>Glides to a local position like on a spring; the clip area stays in place.</summary>
    public void SpringTo(Vector3 localPosition, float strength) => throw new NotImplementedException();
}

public sealed partial class ScrollView : Component
{
    public bool canMoveX, canMoveY = true;
    public bool hasMomentum = true;

    public event Action? DragFinished;

    public void MoveBy(Vector2 units) => throw new NotImplementedException();

    /// <summary>How far the content would have to move to lie inside again.</summary>
    public Vector2 GetConstrainOffset() => throw new NotImplementedException();

    public void RestrictWithinBounds(bool instant) => throw new NotImplementedException();

    public void ResetPosition() => throw new NotImplementedException();
}

/// <summary>Marks an entry whose drags move the scroll view around it.</summary>
public sealed class DragScrollView : Component
{
    public ScrollView? scrollView;
}

/// <summary>Makes the object touchable: the box of its widget, or one of its own.</summary>
public sealed partial class TouchArea : Component
{
    /// <summary>Zero: the widget's own size.</summary>
    public Vector2 size;
}
