using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vornhale.Engine;

/// <summary>
/// Lines and curves that a round pen follows. They are written as a path of these commands. "M x y": moves the pen. "L x y": draws a line. "C x1 y1 x2 y2 x y":
/// draws a curve. "A cx cy rx ry from to": draws an arc, joined to the point before by a line; its angles are in degrees and grow counter-clockwise. "O cx cy
/// rx ry": draws a ring, joined to nothing. "D x y r": draws a dot.
/// </summary>
public sealed class Strokes
{
    /// <summary>A straight piece drawn with a round pen of some radius.</summary>
    internal readonly record struct Piece(Vector2 From, Vector2 To, float Radius);

    const float DegreesPerPiece = 9;

    readonly List<Piece> m_pieces = [];

    internal IReadOnlyList<Piece> Pieces => m_pieces;

    public Strokes(string path, float penRadius) => Add(path, penRadius, Vector2.Zero, 1);

    internal Strokes() { }

    internal void Add(Strokes other, Vector2 offset)
    {
        foreach (var p in other.m_pieces) m_pieces.Add(new Piece(p.From + offset, p.To + offset, p.Radius));
    }

    internal void Add(string path, float penRadius, Vector2 offset, float scale)
    {
        var text = path.AsSpan();
        var at = 0;
        var pen = Vector2.Zero;
        var isDown = false;
        while (at < text.Length)
        {
            var command = text[at++];
            if (command == ' ') continue;
            switch (command)
            {
                case 'M':
                    pen = Point(text, ref at);
                    isDown = true;
                    break;
                case 'L':
                    LineTo(Point(text, ref at));
                    break;
                case 'C':
                    Vector2 a = pen, b = Point(text, ref at), c = Point(text, ref at), d = Point(text, ref at);
                    var steps = Math.Clamp((int)((Vector2.Distance(a, b) + Vector2.Distance(b, c) + Vector2.Distance(c, d)) / 24), 6, 24);
                    for (var i = 1; i <= steps; i++)
                    {
                        float t = i / (float)steps, u = 1 - t;
                        LineTo(u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d);
                    }
                    break;
                case 'A':
                    Arc(Point(text, ref at), Point(text, ref at), Number(text, ref at), Number(text, ref at));
                    break;
                case 'O':
                    isDown = false;
                    Arc(Point(text, ref at), Point(text, ref at), 0, 360);
                    isDown = false;
                    break;
                case 'D':
                    var centre = offset + Point(text, ref at) * scale;
                    m_pieces.Add(new Piece(centre, centre, Number(text, ref at) * scale));
                    break;
                default:
                    throw new FormatException($"Unknown stroke '{command}' in \"{path}\".");
            }
        }

        void LineTo(Vector2 to)
        {
            if (isDown && to != pen) m_pieces.Add(new Piece(offset + pen * scale, offset + to * scale, penRadius));
            pen = to;
            isDown = true;
        }

        void Arc(Vector2 centre, Vector2 radius, float from, float to)
        {
            var steps = Math.Max(2, (int)MathF.Ceiling(MathF.Abs(to - from) / DegreesPerPiece));
            for (var i = 0; i <= steps; i++)
            {
                var (sin, cos) = MathF.SinCos((from + (to - from) * i / steps) * MathF.PI / 180);
                LineTo(centre + radius * new Vector2(cos, sin));
            }
        }
    }

    static Vector2 Point(ReadOnlySpan<char> text, ref int at)
    {
        var x = Number(text, ref at);
        return new Vector2(x, Number(text, ref at));
    }

    static float Number(ReadOnlySpan<char> text, ref int at)
    {
        while (text[at] == ' ') at++;
        var start = at;
        while (at < text.Length && (char.IsAsciiDigit(text[at]) || text[at] is '-' or '.')) at++;
        return float.Parse(text[start..at], CultureInfo.InvariantCulture);
    }

    /// <summary>The box around everything that is drawn.</summary>
    public Rect Bounds
    {
        get
        {
            if (m_pieces.Count == 0) return default;
            Vector2 min = new(float.MaxValue), max = new(float.MinValue);
            foreach (var p in m_pieces)
            {
                min = Vector2.Min(min, Vector2.Min(p.From, p.To) - new Vector2(p.Radius));
                max = Vector2.Max(max, Vector2.Max(p.From, p.To) + new Vector2(p.Radius));
            }
            return Rect.FromMinMax(min, max);
        }
    }

    /// <summary>
    /// Lowers each cell of a grid to its distance from the strokes, as far as <paramref name="reach"/> around them. Several cells are measured at a time, to be
    /// fast: the whole alphabet is drawn while the game starts.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    internal void Measure(Span<float> field, int width, int height, Vector2 origin, float cell, float reach)
    {
        var lanes = Vector<float>.Count;
        Span<float> steps = stackalloc float[lanes];
        for (var i = 0; i < lanes; i++) steps[i] = i * cell;
        var lane = new Vector<float>(steps);
        for (var k = 0; k < m_pieces.Count; k++)
        {
            var piece = m_pieces[k];
            var along = piece.To - piece.From;
            var lengthSquared = along.LengthSquared();
            var inverse = lengthSquared > 0 ? 1 / lengthSquared : 0;
            var margin = new Vector2(piece.Radius + reach);
            var min = (Vector2.Min(piece.From, piece.To) - margin - origin) / cell;
            var max = (Vector2.Max(piece.From, piece.To) + margin - origin) / cell;
            int left = Math.Clamp((int)min.X, 0, width), right = Math.Clamp((int)max.X + 1, 0, width);
            int bottom = Math.Clamp((int)min.Y, 0, height), top = Math.Clamp((int)max.Y + 1, 0, height);
            for (var y = bottom; y < top; y++)
            {
                var py = origin.Y + (y + 0.5f) * cell - piece.From.Y;
                for (var x = left; x < right; x += lanes)
                {
                    // The last cells of a row may be measured twice.
                    var start = Math.Max(0, Math.Min(x, width - lanes));
                    if (width < lanes) return;
                    var px = lane + new Vector<float>(origin.X + (start + 0.5f) * cell - piece.From.X);
                    var t = (px * along.X + new Vector<float>(py * along.Y)) * inverse;
                    t = Vector.Min(Vector.Max(t, Vector<float>.Zero), Vector<float>.One);
                    var dx = px - t * along.X;
                    var dy = new Vector<float>(py) - t * along.Y;
                    var distance = Vector.SquareRoot(dx * dx + dy * dy) - new Vector<float>(piece.Radius);
                    var row = field.Slice(y * width + start, lanes);
                    Vector.Min(distance, new Vector<float>(row)).CopyTo(row);
                }
            }
        }
    }
}
