using System.Numerics;

namespace Vornhale.Engine;

/// <summary>A corner of a quad, usually in its widget's own space. The effect is passed to the distance field material in place of a normal.</summary>
struct UiCorner
{
    public Vector2 position, uv;
    public Vector4 colour;
    public Vector3 effect;

    public static UiCorner Lerp(in UiCorner a, in UiCorner b, float t) => new()
    {
        position = Vector2.Lerp(a.position, b.position, t),
        uv = Vector2.Lerp(a.uv, b.uv, t),
        colour = Vector4.Lerp(a.colour, b.colour, t),
        effect = a.effect,
    };
}

/// <summary>The quads of one widget, kept until its looks change. Corners run lower left, upper left, upper right, lower right.</summary>
sealed class UiQuads
{
    public UiCorner[] corners = [];

    /// <summary>Corners in use, four for each quad.</summary>
    public int count;

    public void Clear() => count = 0;

    public void MakeRoom(int quads)
    {
        if (corners.Length < quads * 4) Array.Resize(ref corners, quads * 4);
    }

    /// <summary>Makes room for one more quad, and returns its corners.</summary>
    public Span<UiCorner> Next()
    {
        if (count + 4 > corners.Length) Array.Resize(ref corners, Math.Max(16, corners.Length * 2));
        count += 4;
        return corners.AsSpan(count - 4, 4);
    }

    public void Add(Rect place, Rect uv, Vector4 top, Vector4 bottom, Vector3 effect)
    {
        var quad = Next();
        quad[0] = new UiCorner { position = place.Min, uv = uv.Min, colour = bottom, effect = effect };
        quad[1] = new UiCorner { position = new Vector2(place.X, place.Top), uv = new Vector2(uv.X, uv.Top), colour = top, effect = effect };
        quad[2] = new UiCorner { position = place.Max, uv = uv.Max, colour = top, effect = effect };
        quad[3] = new UiCorner { position = new Vector2(place.Right, place.Y), uv = new Vector2(uv.Right, uv.Y), colour = bottom, effect = effect };
    }

    /// <summary>
    /// Adds a shape of the atlas, with the shape's zero point at <paramref name="origin"/>. <paramref name="margin"/> is the room around its edge, in the
    /// shape's units. Colours run from <paramref name="topY"/> to <paramref name="bottomY"/>.
    /// </summary>
    public void Add(FieldCell cell, Vector2 origin, Vector2 scale, float margin, Vector4 top, Vector4 bottom, float topY, float bottomY, Vector3 effect)
    {
        var cut = Math.Max(0, cell.room - margin);
        var units = new Rect(cell.units.X + cut, cell.units.Y + cut, cell.units.Width - cut * 2, cell.units.Height - cut * 2);
        var place = new Rect(origin.X + units.X * scale.X, origin.Y + units.Y * scale.Y, units.Width * scale.X, units.Height * scale.Y);
        var whole = cell.Uv;
        var perUnit = whole.Size() / cell.units.Size();
        var uv = new Rect(whole.X + cut * perUnit.X, whole.Y + cut * perUnit.Y, units.Width * perUnit.X, units.Height * perUnit.Y);
        if (top == bottom)
        {
            Add(place, uv, top, top, effect);
            return;
        }
        var span = topY - bottomY;
        Add(place, uv, Vector4.Lerp(bottom, top, Math.Clamp((place.Top - bottomY) / span, 0, 1)),
            Vector4.Lerp(bottom, top, Math.Clamp((place.Y - bottomY) / span, 0, 1)), effect);
    }

    /// <summary>Keeps what lies on one side of a line: where the dot product with the normal is at most the limit.</summary>
    public void Cut(Vector2 normal, float limit, int from = 0)
    {
        var end = count;
        Span<UiCorner> kept = stackalloc UiCorner[6];
        for (var i = from; i < end; i += 4)
        {
            var n = Cut(corners.AsSpan(i, 4), kept, normal, limit);
            Put(i, kept[..n]);
        }
    }

    // Writes a polygon of up to six corners as one or two quads; an empty polygon becomes a quad without area.
    void Put(int place, ReadOnlySpan<UiCorner> polygon)
    {
        for (var k = 0; k < 4; k++) corners[place + k] = polygon.Length == 0 ? corners[place] : polygon[Math.Min(k, polygon.Length - 1)];
        if (polygon.Length <= 4) return;
        var quad = Next();
        quad[0] = polygon[0];
        for (var k = 1; k < 4; k++) quad[k] = polygon[Math.Min(k + 2, polygon.Length - 1)];
    }

    /// <summary>Cuts a polygon; returns how many corners are left.</summary>
    public static int Cut(ReadOnlySpan<UiCorner> polygon, Span<UiCorner> kept, Vector2 normal, float limit)
    {
        var n = 0;
        for (var i = 0; i < polygon.Length; i++)
        {
            ref readonly var a = ref polygon[i];
            ref readonly var b = ref polygon[i + 1 == polygon.Length ? 0 : i + 1];
            float outA = Vector2.Dot(a.position, normal) - limit, outB = Vector2.Dot(b.position, normal) - limit;
            if (outA <= 0) kept[n++] = a;
            if ((outA < 0 && outB > 0) || (outA > 0 && outB < 0)) kept[n++] = UiCorner.Lerp(a, b, outA / (outA - outB));
        }
        return n;
    }
}

static class RectExtensions
{
    public static Vector2 Size(this Rect r) => new(r.Width, r.Height);
}
