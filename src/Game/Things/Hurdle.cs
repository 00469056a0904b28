using System.Numerics;

namespace Vornhale.Game;

/// <summary>Something to jump over, with a line in front of it and one behind it, by which a jump is recognised.</summary>
public sealed class Hurdle : Component
{
    public string category = "";

    /// <summary>Whether a jump only counts when the hurdle and the player are both in a cave, or both outside.</summary>
    public bool checkPlayerIsInsideCave;

    /// <summary>The ends of the first line, relative to the hurdle.</summary>
    public Vector2 line1Start, line1End = new(0, 10);
    public bool useLine2 = true;
    public Vector2 line2Start = new(10, 0), line2End = new(10, 10);
    public bool canHurdleMove;

    /// <summary>All hurdles on the course.</summary>
    public static List<Hurdle> Instances { get; } = [];

    /// <summary>Whether the player did a trick on the way over. Set by the code that watches the jump.</summary>
    public bool HasPlayerPerformedTrick { get; set; }

    Vector3[]? m_worldPoints;
    bool m_isMeasured;

    protected override void OnEnabled()
    {
        Instances.Add(this);
        m_isMeasured = false;

        // A hurdle from the pool may have been jumped before.
        HasPlayerPerformedTrick = false;
    }

    protected override void OnDisabled() => Instances.Remove(this);

    // Subscribed for good: fences come and go all the time, and each subscription allocates.
    protected override void OnCreated() => Location.OriginChanged += OnOriginChanged;

    protected override void OnDestroyed() => Location.OriginChanged -= OnOriginChanged;

    void OnOriginChanged(Vector3 offset)
    {
        for (var i = 0; i < m_worldPoints?.Length; i++) m_worldPoints[i] += offset;
    }

    /// <summary>Start and end of each line, in the world.</summary>
    public Vector3[] GetWorldPoints()
    {
        m_worldPoints ??= new Vector3[useLine2 ? 4 : 2];
        if (m_isMeasured && !canHurdleMove) return m_worldPoints;
        m_isMeasured = true;
        (m_worldPoints[0], m_worldPoints[1]) = (ToWorld(line1Start), ToWorld(line1End));
        if (useLine2) (m_worldPoints[2], m_worldPoints[3]) = (ToWorld(line2Start), ToWorld(line2End));
        return m_worldPoints;
    }

    Vector3 ToWorld(Vector2 point) => Object.TransformPoint(new Vector3(point, 0));
}
