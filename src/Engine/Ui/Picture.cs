using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Any texture, or a rectangle of it.</summary>
public sealed class Picture : Widget
{
    public Texture? texture;

    /// <summary>The part that shows, 0 to 1 from the lower left corner; beyond 1 a texture repeats if it can.</summary>
    public Rect uv = new(0, 0, 1, 1);

    /// <summary>
    /// If ringWidth is above 0, the texture is bent into a ring of that width, clockwise from the top. ringAmount is the share of a full circle that it covers.
    /// </summary>
    public float ringWidth, ringAmount = 1;

    const int RingParts = 36;

    (float, float, Pivot, Colour, Rect, float, float) m_look;

    internal override int UsualQuads => ringWidth > 0 ? RingParts : 1;

    internal override object? Paint => texture ?? s_white;

    static readonly Texture s_white = new("White", 1, 1) { Pixels = [uint.MaxValue] };

    internal override bool Refresh(UiQuads quads)
    {
        var look = (width, height, pivot, colour, uv, ringWidth, ringAmount);
        if (look == m_look) return false;
        m_look = look;
        quads.Clear();
        var tint = colour.ToVector4();
        if (ringWidth > 0) Bend(quads, tint);
        else quads.Add(LocalRect, uv, tint, tint, default);
        return true;
    }

    void Bend(UiQuads quads, Vector4 tint)
    {
        var box = LocalRect;
        var parts = (int)MathF.Ceiling(RingParts * Math.Clamp(ringAmount, 0, 1));
        for (var i = 0; i < parts; i++)
        {
            var quad = quads.Next();
            var (from, to) = (i / (float)parts, (i + 1f) / parts);
            quad[0] = At(from, 0);
            quad[1] = At(from, 1);
            quad[2] = At(to, 1);
            quad[3] = At(to, 0);
        }

        UiCorner At(float along, float across)
        {
            var (sin, cos) = MathF.SinCos(along * ringAmount * MathF.Tau);
            var radius = box.Width / 2 - ringWidth * (1 - across);
            return new UiCorner { position = box.Centre + new Vector2(sin, cos) * radius, uv = uv.Min + uv.Size() * new Vector2(along, across), colour = tint };
        }
    }
}
