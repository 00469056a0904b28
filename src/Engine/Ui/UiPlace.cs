namespace Vornhale.Engine;

interface IUiNode
{
    UiPlace Place { get; }
}

/// <summary>Where a part of the interface comes in the drawing order.</summary>
sealed class UiPlace
{
    /// <summary>Position in a walk through the tree.</summary>
    public int treeNumber;

    /// <summary>The panel that this part lies on: the nearest one, on the same object or on one of its parents.</summary>
    public Panel? panel;

    public int drawOrder, depth, panelNumber;

    public UiBatch? batch;

    /// <summary>Product of all alphas that apply to a widget, except for its own.</summary>
    public static float AlphaAbove(Widget widget) => AlphaAbove(widget.Object, widget);

    public static float AlphaAbove(SceneObject start, Widget? widget)
    {
        var alpha = 1f;
        for (var o = start; o is not null; o = o.Parent)
        {
            var components = o.m_components;
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i] is Panel panel) alpha *= panel.alpha;
                else if (components[i] is Widget above && !ReferenceEquals(above, widget)) alpha *= above.colour.A;
            }
        }
        return alpha;
    }
}
