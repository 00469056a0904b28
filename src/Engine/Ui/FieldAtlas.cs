using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vornhale.Engine;

/// <summary>The cell of one shape in the atlas: where the cell lies, which box it shows in the shape's own units, and how far its distances reach.</summary>
sealed class FieldCell
{
    /// <summary>The box that the cell shows: the shape and some room on all sides.</summary>
    public Rect units;
    public float room;

    /// <summary>Distance from the shape's edge at which the field ends, in the shape's units. It takes up half the range of the texture's values.</summary>
    public float reach;

    /// <summary>Where the cell lies in the texture, from 0 to 1. Changes when the atlas grows.</summary>
    public Rect Uv
    {
        get
        {
            float width = FieldAtlas.Shared.Width, height = FieldAtlas.Shared.Height;
            return new Rect(m_x / width, 1 - (m_y + m_height) / height, m_width / width, m_height / height);
        }
    }

    internal int m_x, m_y, m_width, m_height;
    internal Strokes? m_strokes;
    internal Shape? m_shape;
    internal GlyphPicture? m_picture;
    internal float m_boldness;

    /// <summary>Converts a length from the shape's units into a fraction of the range of the texture's values.</summary>
    public float ToRange(float units) => Math.Min(units * 0.5f / reach, 0.49f);
}

/// <summary>
/// Letters and icons as distance fields on one texture, so that a whole screen takes few draw calls. A cell can be used at once. Its picture is drawn in the
/// background, and code that reads the pixels waits until all pictures are done.
/// </summary>
sealed class FieldAtlas() : Texture("Interface", Size, Size)
{
    /// <summary>
    /// How many pixels of the atlas lie between the edge of a shape and the end of its field. This is the same for every cell, as the shader uses it to work
    /// out how wide one pixel of the screen is.
    /// </summary>
    public const float PixelsOfReach = 18;

    // Rows are only added once the first ones are full. Languages with thousands of characters need them.
    const int Size = 2048, MostRows = 4096;

    [SurvivesRestart] static FieldAtlas? s_shared;

    readonly List<Task> m_drawing = [];
    byte[] m_distances = new byte[Size * Size];
    int m_x, m_y, m_rowHeight;

    public static FieldAtlas Shared => s_shared ??= new FieldAtlas();

    public override byte[] Distances
    {
        get
        {
            Finish();
            return m_distances;
        }
    }

    void Finish()
    {
        lock (m_drawing)
        {
            Task.WaitAll(m_drawing);
            m_drawing.Clear();
        }
    }

    public FieldCell? Add(Strokes strokes, float unitsPerPixel) => Place(strokes.Bounds, unitsPerPixel, cell => cell.m_strokes = strokes);

    public FieldCell? Add(Shape shape, float unitsPerPixel) => Place(shape.Bounds, unitsPerPixel, cell => cell.m_shape = shape);

    /// <summary>
    /// Adds a character drawn by the system, made bolder by this many units. <paramref name="corner"/> is where the upper left corner of its picture lies.
    /// </summary>
    public FieldCell? Add(GlyphPicture picture, Vector2 corner, float unitsPerPixel, float boldness)
    {
        const int room = 9;
        int width = (picture.Width + 1) / 2 + room * 2, height = (picture.Height + 1) / 2 + room * 2;
        var cell = Reserve(width, height);
        if (cell is null) return null;
        var step = unitsPerPixel * 2;
        cell.units = new Rect(corner.X - room * step, corner.Y - (height - room) * step, width * step, height * step);
        cell.room = room * step;
        cell.reach = PixelsOfReach * step;
        cell.m_picture = picture;
        cell.m_boldness = boldness / unitsPerPixel;
        Draw(cell);
        return cell;
    }

    // Null when the atlas is full: the caller then shows nothing.
    FieldCell? Place(Rect box, float unitsPerPixel, Action<FieldCell> fill)
    {
        var reach = PixelsOfReach * unitsPerPixel;
        var width = Math.Max(8, (int)MathF.Ceiling((box.Width + reach * 2) / unitsPerPixel));
        var height = (int)MathF.Ceiling((box.Height + reach * 2) / unitsPerPixel);
        var cell = Reserve(width, height);
        if (cell is null) return null;
        var size = new Vector2(width, height) * unitsPerPixel;
        cell.units = new Rect(box.Centre.X - size.X / 2, box.Centre.Y - size.Y / 2, size.X, size.Y);
        cell.room = cell.reach = reach;
        fill(cell);
        Draw(cell);
        return cell;
    }

    FieldCell? Reserve(int width, int height)
    {
        // Locked, as recipes add their icons from several threads.
        lock (m_drawing)
        {
            if (m_x + width > Size)
            {
                m_x = 0;
                m_y += m_rowHeight;
                m_rowHeight = 0;
            }
            if (m_y + height > Height)
            {
                if (m_y + height > MostRows) return null;

                // No thread may still be drawing into the old rows.
                Finish();
                Array.Resize(ref m_distances, Size * MostRows);
                Height = MostRows;
            }
            var cell = new FieldCell
            {
                m_x = m_x,
                m_y = m_y,
                m_width = width,
                m_height = height,
            };
            m_x += width;
            m_rowHeight = Math.Max(m_rowHeight, height);
            MarkChanged();
            return cell;
        }
    }

    // Cells can be drawn at the same time, as they share no pixel.
    void Draw(FieldCell cell)
    {
        lock (m_drawing) m_drawing.Add(Task.Run(() => Fill(cell)));
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Fill(FieldCell cell)
    {
        int width = cell.m_width, height = cell.m_height;
        var field = new float[width * height];
        var step = cell.units.Width / width;
        if (cell.m_strokes is { } strokes)
        {
            Array.Fill(field, float.MaxValue);
            strokes.Measure(field, width, height, cell.units.Min, step, cell.reach);
        }
        else if (cell.m_picture is { } picture)
        {
            CoverageField.Measure(picture, field, width, height, (int)(cell.room / step + 0.5f), cell.m_boldness, step);
        }
        else if (cell.m_shape is { } shape)
        {
            for (var y = 0; y < height; y++)
                for (var x = 0; x < width; x++) field[y * width + x] = shape.DistanceTo(cell.units.Min + new Vector2(x + 0.5f, y + 0.5f) * step);
        }
        for (var y = 0; y < height; y++)
        {
            var row = (cell.m_y + height - 1 - y) * Size + cell.m_x;
            for (var x = 0; x < width; x++)
            {
                var value = Math.Clamp(0.5f - field[y * width + x] * 0.5f / cell.reach, 0, 1);
                m_distances[row + x] = (byte)(value * 255 + 0.5f);
            }
        }
        cell.m_strokes = null;
        cell.m_shape = null;
        cell.m_picture = null;
    }
}
