using System.Numerics;

namespace Vornhale.Engine;

/// <summary>
/// How a sprite fills: horizontally from the left, vertically from the bottom, or radially, clockwise from the top. Flipping the sprite also mirrors this.
/// </summary>
public enum FillMode { None, Horizontal, Vertical, Radial }

/// <summary>A picture from the atlas, by name. An unknown name shows nothing.</summary>
public sealed class Sprite : Widget
{
    public string spriteName = "";

    /// <summary>Drawn in nine parts: the corners keep their size, the middle is stretched.</summary>
    public bool sliced;
    public bool flipX, flipY;
    public FillMode fill;
    public float fillAmount = 1;

    record struct Look(string Name, float Width, float Height, Pivot Pivot, Colour Colour, bool Sliced, bool FlipX, bool FlipY, FillMode Fill, float Amount,
        int Version, int AtlasHeight);

    Look m_look;
    object? m_paint;

    internal override object? Paint => m_paint;

    // Enough for a single box: four corners, four edges and the middle.
    internal override int UsualQuads => 9;

    // Work space for radial fills.
    static readonly UiQuads s_rest = new();

    internal override bool Refresh(UiQuads quads)
    {
        var look = new Look(spriteName, width, height, pivot, colour, sliced, flipX, flipY, fill, fillAmount, SpriteAtlas.Version, FieldAtlas.Shared.Height);
        if (look == m_look) return false;
        m_look = look;
        quads.Clear();
        m_paint = null;
        if (SpriteAtlas.Find(spriteName) is not { } drawing || width <= 0 || height <= 0) return true;
        if (drawing.Picture is { IsReady: false })
        {
            // The picture is still being painted. Without a look to compare with, the next frame tries again.
            m_look = default;
            return true;
        }
        m_paint = drawing.IsPlain ? UiBatch.PlainPaint : drawing.Picture;

        var box = LocalRect;
        drawing.Build(quads, box, sliced, colour.ToVector4());
        if (fill != FillMode.None && fillAmount < 1) Fill(quads, box, Math.Max(0, fillAmount));
        if (!flipX && !flipY) return true;
        for (var i = 0; i < quads.count; i++)
        {
            ref var p = ref quads.corners[i].position;
            if (flipX) p.X = box.Centre.X * 2 - p.X;
            if (flipY) p.Y = box.Centre.Y * 2 - p.Y;
        }
        return true;
    }

    void Fill(UiQuads quads, Rect box, float amount)
    {
        if (amount <= 0)
        {
            quads.Clear();
            return;
        }
        if (fill == FillMode.Horizontal) quads.Cut(Vector2.UnitX, box.X + box.Width * amount);
        else if (fill == FillMode.Vertical) quads.Cut(Vector2.UnitY, box.Y + box.Height * amount);
        else
        {
            s_rest.Clear();
            if (amount > 0.5f)
                for (var i = 0; i < quads.count; i += 4) quads.corners.AsSpan(i, 4).CopyTo(s_rest.Next());

            // Radial fill, clockwise from the top: first the right half, then whatever goes beyond it.
            var (sin, cos) = MathF.SinCos(amount * MathF.Tau);
            var end = new Vector2(cos, -sin);
            var middle = box.Centre;
            quads.Cut(-Vector2.UnitX, -middle.X);
            if (amount <= 0.5f)
            {
                quads.Cut(end, Vector2.Dot(end, middle));
                return;
            }
            var from = quads.count;
            for (var i = 0; i < s_rest.count; i += 4) s_rest.corners.AsSpan(i, 4).CopyTo(quads.Next());
            quads.Cut(Vector2.UnitX, middle.X, from);
            quads.Cut(end, Vector2.Dot(end, middle), from);
        }
    }
}
