using System.Numerics;

namespace Vornhale.Engine;

/// <summary>A font for labels. Another font can take its place: see <see cref="replacement"/>. So far, all fonts show the same letters.</summary>
public sealed class Font(string name) : Asset(name)
{
    /// <summary>Stands in for this font when set.</summary>
    public Font? replacement;

    public static Font Standard { get; } = new("Vornhale");

    /// <summary>Whether all characters of a text can be drawn. Otherwise, an empty box stands for each missing one.</summary>
    public static bool Knows(string text)
    {
        foreach (var rune in text.EnumerateRunes())
            if (Glyph.IsMissing(rune.Value)) return false;
        return true;
    }

    /// <summary>The font that takes this one's place in the end, or this font itself.</summary>
    public Font Final
    {
        get
        {
            var font = this;
            for (var i = 0; i < 8 && font.replacement is { } next; i++) font = next;
            return font;
        }
    }
}

/// <summary>One character: its place in the atlas and how much room it takes, in units of 1/900 of the font size.</summary>
sealed class Glyph
{
    // The left and right edges of the strokes are measured at this many evenly spaced heights, to find out how much room there should be between two letters.
    const int Rows = 20;
    const float LowestRow = -200, RowStep = 48;

    const float UnitsPerPixel = 13;

    // Letters look evenly spaced if they stand closer together where their sides curve or slant away from each other. Strokes at the same height are never
    // closer than "Nearest".
    const float Spacing = 150, HollowPart = 0.66f, DeepestHollow = 200, Nearest = 70;

    static readonly Dictionary<int, Glyph> s_glyphs = Prepare();
    static readonly Glyph s_missing = Make(new Strokes("M60 60L60 640L440 640L440 60L60 60", 20), 0);

    /// <summary>The character's picture; null for blanks.</summary>
    public FieldCell? cell;

    /// <summary>Where the character's ink begins and ends. For characters from the system's fonts, this is their whole width.</summary>
    public float left, right;

    /// <summary>For blanks, digits and characters from the system's fonts; 0 for characters that are spaced by their shape.</summary>
    public float fixedWidth;

    /// <summary>Whether a line may end in front of this character.</summary>
    public bool isBreakable;

    public bool IsBlank => cell is null;

    public float Width => cell is null ? fixedWidth : right - left;

    float[]? m_left, m_right;

    static Dictionary<int, Glyph> Prepare()
    {
        var glyphs = new Dictionary<int, Glyph>
        {
            [' '] = new Glyph { fixedWidth = Alphabet.BlankWidth, isBreakable = true },
            ['\u00A0'] = new Glyph { fixedWidth = Alphabet.BlankWidth },
            ['\u202F'] = new Glyph { fixedWidth = Alphabet.BlankWidth * 0.75f },
            ['\t'] = new Glyph { fixedWidth = Alphabet.BlankWidth * 4, isBreakable = true },
        };
        foreach (var c in Alphabet.Characters) glyphs[c] = Make(Alphabet.Draw(c)!, char.IsAsciiDigit(c) ? Alphabet.FigureWidth : 0);
        return glyphs;
    }

    public static Glyph Find(int character) =>
        s_glyphs.TryGetValue(character, out var glyph) ? glyph : s_glyphs[character] = DrawOwn(character) ?? Borrow(character);

    // Characters of more than 16 bits are left out, as they would turn into other letters here.
    static Glyph? DrawOwn(int character) => character <= char.MaxValue && Alphabet.Draw((char)character) is { } strokes ? Make(strokes, 0) : null;

    public static bool IsMissing(int character) => ReferenceEquals(Find(character), s_missing);

    // ---- characters of the system's fonts ----

    // At this many pixels per line, Chinese characters are roughly as high as our capitals. All characters from the system's fonts are made a little bolder, as
    // their strokes are thin.
    const int BorrowedLine = 124;
    const float BorrowedUnitsPerPixel = 8.5f, BorrowedBoldness = 11;

    const string NeverFirst = "，。、！？；：）》」』】…”’·—";

    static Glyph Borrow(int character)
    {
        // No font, no such character or a full atlas: an empty box stands for what is missing.
        if (Runtime.Platform.System.DrawGlyph(character, BorrowedLine) is not { } picture) return s_missing;
        var unitsPerPixel = BorrowedUnitsPerPixel;
        var top = Alphabet.CapitalHeight / 2 + BorrowedLine / 2 * unitsPerPixel;

        // Letters from the system's fonts stand on the same line as ours, and their capitals are as high as ours.
        if (character < ISystem.FirstChineseSign && Runtime.Platform.System.DrawGlyph('H', BorrowedLine) is { Height: > 0 } capital)
        {
            unitsPerPixel = (Alphabet.CapitalHeight - 2 * BorrowedBoldness) / capital.Height;
            top = (capital.Top + capital.Height) * unitsPerPixel + BorrowedBoldness;
        }
        var corner = new Vector2(picture.Left, -picture.Top) * unitsPerPixel + new Vector2(0, top);
        var cell = picture.Width * picture.Height == 0 ? null : FieldAtlas.Shared.Add(picture, corner, unitsPerPixel, BorrowedBoldness);
        if (cell is null && picture.Width * picture.Height > 0) return s_missing;
        return new Glyph
        {
            cell = cell,
            left = 0,
            right = picture.Advance * unitsPerPixel,
            fixedWidth = picture.Advance * unitsPerPixel,
            isBreakable = character >= ISystem.FirstChineseSign && !NeverFirst.Contains((char)character),
        };
    }

    static Glyph Make(Strokes strokes, float fixedWidth)
    {
        var box = strokes.Bounds;
        var glyph = new Glyph
        {
            cell = FieldAtlas.Shared.Add(strokes, UnitsPerPixel),
            left = box.X,
            right = box.Right,
            fixedWidth = fixedWidth,
            m_left = new float[Rows],
            m_right = new float[Rows],
        };
        Array.Fill(glyph.m_left, float.MaxValue);
        Array.Fill(glyph.m_right, float.MinValue);
        foreach (var piece in strokes.Pieces)
        {
            var steps = (int)(Vector2.Distance(piece.From, piece.To) / 24) + 1;
            for (var i = 0; i <= steps; i++)
            {
                var p = Vector2.Lerp(piece.From, piece.To, i / (float)steps);
                for (var row = 0; row < Rows; row++)
                {
                    var up = LowestRow + row * RowStep - p.Y;
                    if (MathF.Abs(up) > piece.Radius) continue;
                    var half = MathF.Sqrt(piece.Radius * piece.Radius - up * up);
                    glyph.m_left[row] = Math.Min(glyph.m_left[row], p.X - half);
                    glyph.m_right[row] = Math.Max(glyph.m_right[row], p.X + half);
                }
            }
        }
        return glyph;
    }

    /// <summary>Blank room between the ink of two neighbours.</summary>
    public static float Gap(Glyph a, Glyph b)
    {
        if (a.fixedWidth > 0 || b.fixedWidth > 0 || a.m_right is null || b.m_left is null)
            return Margin(a) + Margin(b);

        float hollow = 0, least = float.MaxValue, count = 0;
        for (var row = 0; row < Rows; row++)
        {
            var hasA = a.m_right[row] > float.MinValue;
            var hasB = b.m_left![row] < float.MaxValue;
            if (!hasA && !hasB) continue;
            var awayA = hasA ? a.right - a.m_right[row] : DeepestHollow;
            var awayB = hasB ? b.m_left[row] - b.left : DeepestHollow;
            if (hasA && hasB) least = Math.Min(least, awayA + awayB);
            hollow += Math.Min(awayA + awayB, DeepestHollow);
            count++;
        }
        var gap = Spacing - hollow / count * HollowPart;
        return least == float.MaxValue ? Math.Max(gap, -60) : Math.Max(gap, Nearest - least);
    }

    /// <summary>Room before the first and after the last character of a line. Only characters of fixed width, such as digits, keep any.</summary>
    public static float FirstMargin(Glyph glyph) => glyph.cell is not null && glyph.fixedWidth > 0 ? Margin(glyph) : 0;

    // Room that a glyph keeps on each side, if the shapes of the two neighbours cannot be compared.
    static float Margin(Glyph glyph)
    {
        if (glyph.cell is null) return 0;
        return glyph.fixedWidth > 0 ? (glyph.fixedWidth - (glyph.right - glyph.left)) / 2 : Spacing / 2 - 8;
    }
}
