using System.Numerics;

namespace Vornhale.Engine;

/// <summary>
/// What a sprite shows: shapes painted one over the other, in a box whose middle is zero. In a <see cref="Sprite.sliced"/> sprite, rounded boxes follow the
/// size of the widget, and their corners do not stretch.
/// </summary>
public sealed class SpriteDrawing(float width = 100, float height = 100)
{
    struct Layer
    {
        public FieldCell cell;
        public Vector4 top, bottom;
        public Vector3 effect;
        public float margin, corner, soft, border;
        public bool isBox;

        /// <summary>Left, top, right and bottom room between a box and the widget's edges.</summary>
        public Vector4 inset;
    }

    const float UnitsPerPixel = 1.35f, CircleRadius = 100;

    // Rounded corners are quarters of these circles. Soft corners need a distance field that reaches further. It is coarser, but their softness hides that.
    [SurvivesRestart] static FieldCell? s_circle, s_softCircle;

    readonly List<Layer> m_layers = [];

    /// <summary>A plain rectangle. It needs no distance field, so that covering the whole window costs little.</summary>
    internal bool IsPlain { get; init; }

    /// <summary>Shown instead of shapes. The sprite is not drawn while this picture is still being painted.</summary>
    internal Texture? Picture { get; init; }

    public float Width { get; } = width;
    public float Height { get; } = height;

    static FieldCell Circle => s_circle ??= FieldAtlas.Shared.Add(Shape.Circle(0, 0, CircleRadius), 2.5f)!;

    static FieldCell SoftCircle => s_softCircle ??= FieldAtlas.Shared.Add(Shape.Circle(0, 0, CircleRadius), 5.5f)!;

    /// <summary>Paints a shape in white, for the widget's colour to tint.</summary>
    public SpriteDrawing Paint(Shape shape) => Paint(shape, Colour.White, Colour.White);

    /// <summary>Paints a shape in colours that change from its top to its bottom, with an edge around it if wanted.</summary>
    public SpriteDrawing Paint(Shape shape, Colour top, Colour bottom, float edge = 0, Colour edgeColour = default, float soft = 0)
    {
        // If the atlas is full, the shape is left out.
        if (FieldAtlas.Shared.Add(shape, UnitsPerPixel * Math.Max(Width, Height) / 100) is not { } cell) return this;
        m_layers.Add(new Layer
        {
            cell = cell,
            top = top.ToVector4(),
            bottom = bottom.ToVector4(),
            effect = new Vector3(edge > 0 ? cell.ToRange(edge) : 0, soft > 0 ? cell.ToRange(soft) : 0, Mesh.PackRgb(edgeColour)),
            margin = edge + soft + 3 * UnitsPerPixel,
        });
        return this;
    }

    /// <summary>
    /// Paints a rounded box that follows the widget's size. Left, above, right and below are how far it stays inside the widget's edges; with negative numbers,
    /// it sticks out.
    /// </summary>
    public SpriteDrawing Box(float corner, Colour top, Colour bottom, float left = 0, float above = 0, float right = 0, float below = 0, float soft = 0,
        float border = 0, Colour borderColour = default)
    {
        m_layers.Add(new Layer
        {
            cell = soft > 0 ? SoftCircle : Circle,
            isBox = true,
            corner = corner,
            soft = soft,
            border = border,
            effect = new Vector3(0, 0, Mesh.PackRgb(borderColour)),
            top = top.ToVector4(),
            bottom = bottom.ToVector4(),
            inset = new Vector4(left, above, right, below),
        });
        return this;
    }

    internal void Build(UiQuads quads, Rect box, bool keepsCorners, Vector4 tint)
    {
        if (IsPlain) quads.Add(box, default, tint, tint, default);
        if (Picture is not null) quads.Add(box, new Rect(0, 0, 1, 1), tint, tint, default);

        // If everything has to stretch alike, boxes are laid out in the drawing's own size and scaled afterwards.
        var scale = new Vector2(box.Width / Width, box.Height / Height);
        var room = keepsCorners ? box : new Rect(box.X, box.Y, Width, Height);
        foreach (ref readonly var layer in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(m_layers))
        {
            Vector4 top = layer.top * tint, bottom = layer.bottom * tint;
            if (layer.isBox)
            {
                var start = quads.count;
                AddBox(quads, layer, room, top, bottom);
                if (keepsCorners) continue;
                for (var i = start; i < quads.count; i++)
                {
                    ref var p = ref quads.corners[i].position;
                    p = box.Min + (p - box.Min) * scale;
                }
            }
            else
            {
                var cell = layer.cell;
                var size = keepsCorners ? new Vector2(Math.Min(scale.X, scale.Y)) : scale;
                float highest = box.Centre.Y + (cell.units.Top - cell.room) * size.Y, lowest = box.Centre.Y + (cell.units.Y + cell.room) * size.Y;
                quads.Add(cell, box.Centre, size, layer.margin, top, bottom, highest, lowest, layer.effect);
            }
        }
    }

    static void AddBox(UiQuads quads, in Layer layer, Rect room, Vector4 top, Vector4 bottom)
    {
        var inset = layer.inset;
        float x0 = room.X + inset.X, x1 = room.Right - inset.Z, y0 = room.Y + inset.W, y1 = room.Top - inset.Y;
        if (x1 <= x0 || y1 <= y0) return;

        var corner = Math.Max(1, Math.Min(layer.corner, Math.Min(x1 - x0, y1 - y0) / 2));
        var scale = corner / CircleRadius;
        var reach = layer.cell.reach * scale;
        var margin = Math.Min(reach, layer.soft + layer.border + Math.Max(2, corner * 0.06f));
        var effect = new Vector3(layer.border > 0 ? Math.Min(0.49f, layer.border * 0.5f / reach)
            : 0, layer.soft > 0 ? Math.Min(0.49f, layer.soft * 0.5f / reach) : 0, layer.effect.Z);

        // The distance field of a circle, cut into four quarters, with its middle stretched between them.
        var uv = layer.cell.Uv;
        var perUnit = uv.Size() / layer.cell.units.Size() / scale;
        Vector2 middle = uv.Centre, outer = perUnit * (corner + margin);
        Span<float> xs = [x0 - margin, x0 + corner, x1 - corner, x1 + margin], us = [middle.X - outer.X, middle.X, middle.X, middle.X + outer.X];
        Span<float> ys = [y0 - margin, y0 + corner, y1 - corner, y1 + margin], vs = [middle.Y - outer.Y, middle.Y, middle.Y, middle.Y + outer.Y];
        for (var row = 0; row < 3; row++)
        {
            if (ys[row + 1] - ys[row] < 0.01f) continue;
            var low = Vector4.Lerp(bottom, top, Math.Clamp((ys[row] - y0) / (y1 - y0), 0, 1));
            var high = Vector4.Lerp(bottom, top, Math.Clamp((ys[row + 1] - y0) / (y1 - y0), 0, 1));
            for (var column = 0; column < 3; column++)
            {
                if (xs[column + 1] - xs[column] < 0.01f) continue;
                quads.Add(new Rect(xs[column], ys[row], xs[column + 1] - xs[column], ys[row + 1] - ys[row]),
                    new Rect(us[column], vs[row], us[column + 1] - us[column], vs[row + 1] - vs[row]), high, low, effect);
            }
        }
    }
}
