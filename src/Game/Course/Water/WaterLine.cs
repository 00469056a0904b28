using System.Numerics;

namespace Vornhale.Game;

/// <summary>A surface of water along the course, stored as equally spaced heights, and the methods that read it.</summary>
sealed class WaterLine
{
    /// <summary>World x of the line's left end.</summary>
    public float left;
    public float segmentWidth = 1;
    public float[] heights = [];

    /// <summary>Index of the left end in <see cref="heights"/>, which are used as a ring.</summary>
    public int first;

    public float this[int index]
    {
        get => heights[(first + index) % heights.Length];
        set => heights[(first + index) % heights.Length] = value;
    }

    /// <summary>Reads the surface at an x. Outside the water, it returns false, and the caller's values stay.</summary>
    public bool GetHeight(float posX, ref float height)
    {
        if (!Find(posX, out var i, out var share)) return false;
        height = MathUtils.Lerp(this[i], this[i + 1], share);
        return true;
    }

    /// <inheritdoc cref="GetHeight"/>
    public bool GetHeightAndNormal(float posX, ref float height, ref Vector2 normal)
    {
        if (!Find(posX, out var i, out var share)) return false;
        height = MathUtils.Lerp(this[i], this[i + 1], share);
        normal = Vector2.Normalize(new Vector2(this[i] - this[i + 1], segmentWidth));
        return true;
    }

    public bool Find(float posX, out int index, out float share)
    {
        var at = (posX - left) / segmentWidth;
        index = (int)MathF.Floor(at);
        share = at - index;
        return at >= 0 && at < heights.Length - 1;
    }

    /// <summary>Whether a line meets the surface between two x, and how far that is from the start of the line.</summary>
    public bool Raycast(Vector3 start, Vector3 end, float minX, float maxX, out float distance)
    {
        distance = 0;
        var from = (int)MathF.Max(MathF.Floor((minX - left) / segmentWidth), 0);
        var to = (int)MathF.Min(MathF.Ceiling((maxX - left) / segmentWidth), heights.Length - 1);
        var meeting = Vector3.Zero;
        for (var i = from; i < to; i++)
        {
            var a = new Vector3(left + i * segmentWidth, this[i], 0);
            var b = new Vector3(left + (i + 1) * segmentWidth, this[i + 1], 0);
            if (!GeometryUtils.LineLineIntersection2D(start, end, a, b, ref meeting)) continue;
            distance = Vector3.Distance(start with { Z = 0 }, meeting);
            return true;
        }
        return false;
    }
}
