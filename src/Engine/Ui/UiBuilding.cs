using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Short ways to add widgets to an object, for those who write screens. Positions are in canvas units, relative to the parent.</summary>
public static class UiBuilding
{
    public static SceneObject AddNode(this SceneObject parent, string name, float x = 0, float y = 0)
    {
        var child = new SceneObject(name, parent) { Layer = parent.Layer };
        child.LocalPosition = new Vector3(x, y, 0);
        return child;
    }

    /// <summary>Adds an invisible widget, for laying out other widgets, fading them as a whole, or tying them to the screen's edges.</summary>
    public static Group AddGroup(this SceneObject parent, string name, float x = 0, float y = 0, float width = 100, float height = 100) =>
        Size(parent.AddNode(name, x, y).Add<Group>(), width, height);

    public static Label AddLabel(this SceneObject parent, string text, float size, float x = 0, float y = 0, Pivot pivot = Pivot.Centre, Colour? colour = null,
        string name = "Label")
    {
        var label = parent.AddNode(name, x, y).Add<Label>();
        label.text = text;
        label.size = size;
        label.pivot = pivot;
        label.colour = colour ?? Colour.White;
        return label;
    }

    /// <summary>Gives the letters an edge, which is dark by default, so that they stand out from what is behind them.</summary>
    public static Label Outline(this Label label, float width = 15, Colour? colour = null)
    {
        label.effect = LabelEffect.Outline;
        label.effectDistance = new Vector2(width);
        if (colour is { } c) label.effectColour = c;
        return label;
    }

    /// <summary>An icon, which is stretched as a whole.</summary>
    public static Sprite AddSprite(this SceneObject parent, string sprite, float x, float y, float width, float height, Colour? colour = null,
        string name = "Sprite")
    {
        var s = Size(parent.AddNode(name, x, y).Add<Sprite>(), width, height);
        s.spriteName = sprite;
        s.colour = colour ?? Colour.White;
        return s;
    }

    /// <summary>A button face, panel or other box, whose corners keep their shape.</summary>
    public static Sprite AddBox(this SceneObject parent, string sprite, float x, float y, float width, float height, Colour? colour = null, string name = "Box")
    {
        var s = parent.AddSprite(sprite, x, y, width, height, colour, name);
        s.sliced = true;
        return s;
    }

    public static T At<T>(this T widget, Vector2 screenPoint, float x = 0, float y = 0) where T : Widget
    {
        widget.anchor = new Anchor { at = screenPoint, offset = new Vector2(x, y) };
        return widget;
    }

    static T Size<T>(T widget, float width, float height) where T : Widget
    {
        widget.width = width;
        widget.height = height;
        return widget;
    }
}
