using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Puts its children into cells of one size, in the order of the tree. Those that are switched off take no room.</summary>
public sealed class Grid : Component
{
    public float cellWidth = 200, cellHeight = 200;

    /// <summary>Cells before the next line begins; 0 puts all in one line.</summary>
    public int maxPerLine;

    /// <summary>Which point of the layout is at the object's position. If this is a corner, the cell there is centred on the object.</summary>
    public Pivot pivot = Pivot.TopLeft;

    /// <summary>Lays out the children right away.</summary>
    public void Reposition()
    {
        var count = 0;
        for (var i = 0; i < Object.ChildCount; i++)
            if (Object[i].ActiveSelf) count++;
        if (count == 0) return;

        var perLine = maxPerLine > 0 ? Math.Min(maxPerLine, count) : count;
        var lines = (count + perLine - 1) / perLine;
        var size = new Vector2(perLine, lines);
        var cell = new Vector2(cellWidth, cellHeight);
        var point = Widget.PointOf(pivot);

        // With a top-left pivot the first cell is centred on the object, so that the list grows away from it.
        var first = new Vector2(-(size.X - 1) * point.X, (size.Y - 1) * (1 - point.Y)) * cell;
        var place = 0;
        for (var i = 0; i < Object.ChildCount; i++)
        {
            var child = Object[i];
            if (!child.ActiveSelf) continue;
            var at = first + new Vector2(place % perLine, -(place / perLine)) * cell;
            child.LocalPosition = new Vector3(at, child.LocalPosition.Z);
            place++;
        }
    }

    protected override void OnStarted() => Reposition();
}
