using System.Numerics;

namespace Vornhale.Game;

/// <summary>Something to jump over, with a line before and behind it by which the jump is told.</summary>
public sealed class Hurdle : Component
{
    public string category = "";

    /// <summary>Counts only while the player is in a cave, or out of it, like the hurdle itself.</summary>
    public bool checkPlayerIsInsideCave;

    /// <summary>As seen from the hurdle.</summary>
    public Vector2 line1Start, line1End = new(0, 10);
    public bool useLine2 = true;
    public Vector2 line2Start = new(10, 0), line2End = new(10, 10);
    public bool canHurdleMove;

    /// <summary>All that stand on the course.</summary>
    public static List<Hurdle> Instances { get; } = [];

    /// <summary>Set by whoever watches the jump.</summary>
    public bool HasPlayerPerformedTrick { get; set; }

    /// <summary>Start and end of each line, in the world.</summary>
    public Vector3[] GetWorldPoints() => [];
}
