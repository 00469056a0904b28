using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Puts its children, except for those that are switched off, into rows and columns that are as wide and high as their widgets.</summary>
public sealed class Table : Component
{
    /// <summary>0: all in one row.</summary>
    public int columns = 1;

    /// <summary>Room on each side of every child.</summary>
    public Vector2 padding;

    /// <summary>Which point of the whole layout is at the object's position.</summary>
    public Pivot pivot = Pivot.TopLeft;

    readonly List<(SceneObject Child, Bounds Box)> m_cells = [];
    readonly List<float> m_widths = [], m_heights = [];

    /// <summary>Lays out the children right away.</summary>
    public void Reposition()
    {
        m_cells.Clear();
        m_widths.Clear();
        m_heights.Clear();
        for (var i = 0; i < Object.ChildCount; i++)
        {
            var child = Object[i];
            if (!child.ActiveSelf) continue;
            m_cells.Add((child, Widget.BoundsOf(child, Object)));
        }
        var perRow = columns > 0 ? columns : Math.Max(1, m_cells.Count);
        for (var i = 0; i < m_cells.Count; i++)
        {
            int column = i % perRow, row = i / perRow;
            if (column == m_widths.Count) m_widths.Add(0);
            if (row == m_heights.Count) m_heights.Add(0);
            var size = m_cells[i].Box.Size;
            m_widths[column] = Math.Max(m_widths[column], size.X + padding.X * 2);
            m_heights[row] = Math.Max(m_heights[row], size.Y + padding.Y * 2);
        }
        float width = 0, height = 0;
        foreach (var w in m_widths) width += w;
        foreach (var h in m_heights) height += h;

        var point = Widget.PointOf(pivot);
        float left = -width * point.X, x = left, y = height * (1 - point.Y);
        for (var i = 0; i < m_cells.Count; i++)
        {
            int column = i % perRow, row = i / perRow;
            if (column == 0 && i > 0)
            {
                x = left;
                y -= m_heights[row - 1];
            }
            var (child, box) = m_cells[i];
            child.LocalPosition += new Vector3(x + padding.X - box.Min.X, y - padding.Y - box.Max.Y, 0);
            x += m_widths[column];
        }
        m_cells.Clear();
    }

    protected override void OnStarted() => Reposition();
}
