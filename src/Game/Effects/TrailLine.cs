using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Remembers the last points of a path and draws a ribbon through them, from the newest to the oldest. Its owner sets the widths and colours.
/// </summary>
sealed class TrailLine
{
    readonly RibbonRenderer m_ribbon;

    // Oldest first.
    readonly Vector3[] m_positions;
    int m_newest = -1;
    Vector3 m_lastAdded;

    public TrailLine(RibbonRenderer ribbon, int maxSegments, Material? material)
    {
        m_ribbon = ribbon;
        m_positions = new Vector3[Math.Max(1, maxSegments)];
        ribbon.maxPoints = m_positions.Length;
        ribbon.SharedMaterial = material;
        ribbon.MakeRoom();
    }

    public bool IsShown { set => m_ribbon.Enabled = value; }

    /// <summary>Points as they are drawn: the newest first.</summary>
    public Span<Vector3> Drawn => m_ribbon.Points;

    public void SetWidths(float start, float end) => (m_ribbon.startWidth, m_ribbon.endWidth) = (start, end);

    public void SetColours(Colour start, Colour end) => (m_ribbon.startColour, m_ribbon.endColour) = (start, end);

    public void Restart(Vector3 point)
    {
        m_newest = -1;
        Add(point);
    }

    public void Add(Vector3 point)
    {
        if (m_newest + 1 < m_positions.Length) m_newest++;
        else Array.Copy(m_positions, 1, m_positions, 0, m_newest);
        m_positions[m_newest] = m_lastAdded = point;
        Draw();
    }

    /// <summary>Moves the newest point along. Once it is far enough from where it was added, a new one follows.</summary>
    public void Follow(Vector3 point, float minDistance)
    {
        if (Vector3.DistanceSquared(m_lastAdded, point) >= minDistance * minDistance) Add(point);
        else m_positions[m_newest] = point;
    }

    /// <summary>Moves all points. m_lastAdded deliberately stays put, so that the next frame begins a new segment.</summary>
    public void MoveAll(Vector3 offset)
    {
        for (var i = 0; i <= m_newest; i++) m_positions[i] += offset;
        Draw();
    }

    void Draw()
    {
        m_ribbon.SetCount(m_newest + 1);
        var points = m_ribbon.Points;
        for (var i = 0; i < points.Length; i++) points[i] = m_positions[m_newest - i];
    }
}
