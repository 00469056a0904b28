namespace Vornhale.Engine;

/// <summary>Any texture, or a rectangle of it.</summary>
public sealed partial class Picture : Widget
{
    public Texture? texture;

    /// <summary>The part that shows, 0 to 1 from the lower left corner; beyond 1 a texture repeats if it can.</summary>
    public Rect uv = new(0, 0, 1, 1);

    /// <summary>Draws with this material instead; its main texture is then its own affair.</summary>
    public Material? material;

    (float, float, Pivot, Colour, Rect) m_look;

    internal override int UsualQuads => 1;

    internal override object? Paint => (object?)material ?? texture ?? s_white;

    static readonly Texture s_white = new("White", 1, 1) { Pixels = [uint.MaxValue] };

    internal override bool Refresh(UiQuads quads)
    {
        var look = (width, height, pivot, colour, uv);
        if (look == m_look) return false;
        m_look = look;
        quads.Clear();
        var tint = colour.ToVector4();
        quads.Add(LocalRect, uv, tint, tint, default);
        return true;
    }
}
