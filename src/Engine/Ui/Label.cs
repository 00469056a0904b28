using System.Globalization;
using System.Numerics;

namespace Vornhale.Engine;

public enum LabelEffect { None, Shadow, Outline }

public enum LabelOverflow
{
    /// <summary>The widget takes the size of its text.</summary>
    Grow,

    /// <summary>The text is wrapped and made smaller until it fits into the widget.</summary>
    Shrink,

    /// <summary>The widget keeps its size; the text may stick out of it.</summary>
    Free,
}

/// <summary>A widget that shows a text. Its pivot also aligns the text: on the left with a left pivot, in the middle with a centred one.</summary>
public sealed partial class Label : Widget
{
    public string text
    {
        get => m_text ??= new string(m_written, 0, m_writtenCount);
        set => m_text = value;
    }

    /// <summary>Null: <see cref="Font.Standard"/>.</summary>
    public Font? font;

    /// <summary>Letter size; capitals are about four fifths as high.</summary>
    public float size = 75;
    public bool hasGradient;
    public Colour gradientTop = Colour.White, gradientBottom = Colour.White;
    public LabelEffect effect;
    public Colour effectColour = Colour.Hex("#232A5C");

    /// <summary>
    /// For an outline, x is the width, which shrinks with the text, and y the greatest width allowed. A shadow falls this far to the right and down.
    /// </summary>
    public Vector2 effectDistance = new(6, 6);

    /// <summary>Extra room between letters (x) and between lines (y).</summary>
    public Vector2 spacing;
    public LabelOverflow overflow;

    /// <summary>
    /// Lines wider than this break between words; 0 leaves them whole. With <see cref="LabelOverflow.Shrink"/> the widget's own width counts.
    /// </summary>
    public float wrapWidth;

    /// <summary>A word that is wider than the line continues on the next one.</summary>
    public bool breaksWords;

    /// <summary>Never breaks a line between the last two words.</summary>
    public bool keepsLastWords;

    /// <summary>
    /// Reads "[RRGGBB]" and "[RRGGBBAA]" as the start of a colour, and "[-]" as its end. Turn this off for whatever people type, such as names.
    /// </summary>
    public bool colourMarks = true;

    // How many units of the alphabet make up the letter size, and how far apart lines are, in letter sizes.
    const float UnitsPerSize = 900, LineHeight = 1.22f;

    struct Letter
    {
        public Glyph glyph;

        /// <summary>Left edge of the ink, or of the blank.</summary>
        public float x;
        public int line;

        /// <summary>Index of the character in the text.</summary>
        public int character;
        public Vector4 mark;
        public bool hasMark;
    }

    record struct Setting(string? Text, int Writing, Font Font, float Size, Vector2 Spacing, LabelOverflow Overflow,
        float Width, float Height, float WrapWidth, bool Breaks, bool Keeps, bool Marks);

    record struct Look(float Width, float Height, Pivot Pivot, Colour Colour, bool HasGradient, Colour Top, Colour Bottom, LabelEffect Effect,
        Colour EffectColour, Vector2 Distance, int AtlasHeight);

    Setting m_setting;
    Look m_look;
    Letter[] m_letters = [];
    float[] m_lineWidths = [];
    int m_letterCount, m_lineCount;
    float m_scale;
    Vector2 m_printed;
    bool m_isStale;

    /// <summary>Size of the text as printed, in units.</summary>
    public Vector2 PrintedSize
    {
        get
        {
            Measure();
            return m_printed;
        }
    }

    /// <summary>Letter size after <see cref="LabelOverflow.Shrink"/>, as a share of <see cref="size"/>.</summary>
    public float ShrunkTo
    {
        get
        {
            Measure();
            return WantedScale > 0 ? m_scale / WantedScale : 1;
        }
    }

    public int LineCount
    {
        get
        {
            Measure();
            return m_lineCount;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();

        // A copy of a live label has no quads yet. Without a setting to compare with, it measures its text anew and builds them.
        m_setting = default;
        m_letters = new Letter[UsualLetters];
        m_lineWidths = new float[4];
    }

    // How many letters to make room for in advance, as texts may get longer during a run.
    int UsualLetters => Math.Max(24, Letters.Length);

    internal override int UsualQuads => effect == LabelEffect.None ? UsualLetters : UsualLetters * 2;

    internal override void Measure()
    {
        var final = (font ?? Font.Standard).Final;
        var isFixed = overflow == LabelOverflow.Shrink;
        var setting = new Setting(m_text, m_text is null ? m_writing : 0, final, size, spacing, overflow, isFixed ? width : 0,
            isFixed ? height : 0, wrapWidth, breaksWords, keepsLastWords, colourMarks);
        if (setting != m_setting)
        {
            m_setting = setting;
            m_isStale = true;
            SetType();
        }
        if (overflow != LabelOverflow.Grow) return;
        width = m_printed.X;
        height = m_printed.Y;
    }

    void SetType()
    {
        m_scale = WantedScale;
        if (m_scale <= 0)
        {
            m_letterCount = m_lineCount = 0;
            m_printed = default;
            return;
        }
        if (overflow != LabelOverflow.Shrink || width <= 0 || height <= 0)
        {
            Arrange(overflow == LabelOverflow.Shrink ? 0 : wrapWidth);
            return;
        }
        for (var i = 0; i < 40; i++)
        {
            Arrange(width);
            if (m_printed.X <= width + 0.5f && m_printed.Y <= Math.Max(height, size * 0.3f)) return;

            // A single line is shrunk to fit in one go. Wrapped text may break differently at every size, so it shrinks in small steps.
            var ratio = m_lineCount == 1 ? Math.Min(width / m_printed.X, height / m_printed.Y) : 0.95f;
            m_scale *= Math.Clamp(ratio, 0.3f, 0.995f);
        }
    }

    void Arrange(float widest)
    {
        m_letterCount = m_lineCount = 0;
        m_printed = Vector2.Zero;
        var text = Letters;
        if (text.Length == 0) return;

        float pen = 0, extra = spacing.X / m_scale, limit = widest > 0 ? widest / m_scale : float.MaxValue;
        int line = 0, lastBreak = -1, lineStart = 0, markDepth = 0, lastGap = keepsLastWords ? text.TrimEnd(" !?:;»").LastIndexOf(' ') : -1;
        Span<Vector4> marks = stackalloc Vector4[8];
        Glyph? before = null;
        for (var i = 0; i < text.Length; i++)
        {
            var c = text[i];
            if (colourMarks && c == '[' && ReadMark(text, i, out var end, out var colour))
            {
                if (colour is { } mark) { if (markDepth < marks.Length) marks[markDepth++] = mark; }
                else if (markDepth > 0) markDepth--;
                i = end;
                continue;
            }
            if (c == '\r') continue;
            if (c == '\n')
            {
                line++;
                pen = 0;
                before = null;
                lastBreak = -1;
                lineStart = m_letterCount;
                continue;
            }
            int code = c, character = i;
            if (char.IsHighSurrogate(c) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1])) code = char.ConvertToUtf32(c, text[++i]);

            var glyph = Glyph.Find(code);
            var x = pen + (before is null ? Glyph.FirstMargin(glyph) : Glyph.Gap(before, glyph) + extra);
            pen = x + glyph.Width;
            if (glyph.isBreakable && i != lastGap && m_letterCount > lineStart && !IsAttached(text, i + 1)) lastBreak = m_letterCount;

            if (m_letterCount == m_letters.Length) Array.Resize(ref m_letters, Math.Max(16, m_letters.Length * 2));
            m_letters[m_letterCount++] = new Letter
            {
                glyph = glyph, x = x, line = line, character = character, hasMark = markDepth > 0, mark = markDepth > 0
                ? marks[markDepth - 1] : default
            };
            before = glyph;

            if (pen <= limit || glyph.IsBlank) continue;

            // The word moves to the next line. The blank before it stays at the end of this one, where it takes up no room.
            var first = lastBreak >= 0 ? lastBreak : breaksWords ? Math.Max(lineStart + 1, m_letterCount - 1) : m_letterCount;
            if (first < m_letterCount && m_letters[first].glyph.IsBlank) first++;
            if (first >= m_letterCount) continue;
            line++;
            var shift = m_letters[first].x;
            for (var k = first; k < m_letterCount; k++)
            {
                m_letters[k].x -= shift;
                m_letters[k].line = line;
            }
            pen -= shift;
            lineStart = first;
            lastBreak = -1;
        }

        m_lineCount = line + 1;
        if (m_lineWidths.Length < m_lineCount) m_lineWidths = new float[Math.Max(4, m_lineCount)];
        Array.Clear(m_lineWidths);
        for (var i = 0; i < m_letterCount; i++)
        {
            ref var letter = ref m_letters[i];
            var isTrailing = letter.glyph.IsBlank && (i + 1 == m_letterCount || m_letters[i + 1].line != letter.line) && line > 0;
            if (!isTrailing) m_lineWidths[letter.line] = Math.Max(m_lineWidths[letter.line], letter.x + letter.glyph.Width + Glyph.FirstMargin(letter.glyph));
        }
        foreach (var w in m_lineWidths) m_printed.X = Math.Max(m_printed.X, w * m_scale);
        m_printed.Y = m_lineCount * LineStep - spacing.Y;
    }

    float WantedScale => size / UnitsPerSize;

    /// <summary>
    /// Whether a line must not break before this character: some punctuation stays with the word before it, even if there is a blank between them.
    /// </summary>
    static bool IsAttached(ReadOnlySpan<char> text, int i) => i < text.Length && text[i] is '!' or '?' or ':' or ';' or '»' or '…';

    /// <summary>Distance from one line to the next.</summary>
    public float LineDistance
    {
        get
        {
            Measure();
            return LineStep;
        }
    }

    float LineStep => m_scale * UnitsPerSize * LineHeight + spacing.Y;

    // A mark is "[-]" or six or eight hexadecimal digits; anything else in brackets is text.
    static bool ReadMark(ReadOnlySpan<char> text, int start, out int end, out Vector4? colour)
    {
        colour = null;
        end = start + 2;
        if (end < text.Length && text[start + 1] == '-' && text[end] == ']') return true;
        foreach (var digits in (ReadOnlySpan<int>)[6, 8])
        {
            end = start + digits + 1;
            if (end >= text.Length || text[end] != ']') continue;
            if (!uint.TryParse(text.Slice(start + 1, digits), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var n)) continue;
            if (digits == 6) n = (n << 8) | 0xFF;
            colour = new Vector4(n >> 24, (n >> 16) & 255, (n >> 8) & 255, n & 255) / 255;
            return true;
        }
        return false;
    }

    /// <summary>Position of a caret just before this character, in local space.</summary>
    public Vector2 PlaceOf(int character)
    {
        Measure();
        var next = 0;
        while (next < m_letterCount && m_letters[next].character < character) next++;

        // Counts the line breaks just before the character, as they have no letters of their own.
        var line = 0;
        for (var i = next > 0 ? m_letters[next - 1].character + 1 : 0; i < Math.Min(character, Letters.Length); i++)
            if (Letters[i] == '\n') line++;
        var isAtStart = next == 0 || line > 0;
        if (next > 0) line += m_letters[next - 1].line;
        var x = 0f;
        if (next < m_letterCount && m_letters[next].line == line) x = m_letters[next].x - 45;
        else if (!isAtStart) x = m_letters[next - 1].x + m_letters[next - 1].glyph.Width + 60;
        return new Vector2(LeftEdgeOf(line) + x * m_scale, FirstBase + Alphabet.CapitalHeight / 2 * m_scale - line * LineStep);
    }

    /// <summary>The character whose caret position is nearest to this point.</summary>
    public int CharacterNear(Vector2 place)
    {
        Measure();
        var line = (int)Math.Clamp(MathF.Round((FirstBase + Alphabet.CapitalHeight / 2 * m_scale - place.Y) / LineStep), 0, Math.Max(0, m_lineCount - 1));
        int best = -1, before = -1;
        var distance = float.PositiveInfinity;
        for (var i = 0; i < m_letterCount && m_letters[i].line <= line; i++)
        {
            before = i;
            if (m_letters[i].line < line) continue;
            var left = LeftEdgeOf(line) + m_letters[i].x * m_scale;
            if (MathF.Abs(left - place.X) < distance) (best, distance) = (m_letters[i].character, MathF.Abs(left - place.X));
            var right = left + m_letters[i].glyph.Width * m_scale;
            if (MathF.Abs(right - place.X) < distance) (best, distance) = (m_letters[i].character + 1, MathF.Abs(right - place.X));
        }
        if (best >= 0) return best;

        // An empty line has no letters: it begins after the line breaks that lead to it.
        var at = before < 0 ? 0 : m_letters[before].character + 1;
        for (var breaks = line - (before < 0 ? 0 : m_letters[before].line); breaks > 0 && at < Letters.Length; at++)
            if (Letters[at] == '\n') breaks--;
        return at;
    }

    float LeftEdgeOf(int line)
    {
        var box = LocalRect;
        return box.X + (box.Width - (line < m_lineCount ? m_lineWidths[line] : 0) * m_scale) * PivotPoint.X;
    }

    /// <summary>Height of the first line's baseline, in local space.</summary>
    float FirstBase
    {
        get
        {
            var (box, at) = (LocalRect, PivotPoint);
            var printed = m_lineCount > 0 ? m_printed.Y : LineStep - spacing.Y;
            return box.Y + box.Height * at.Y + printed * (1 - at.Y) - (LineStep - spacing.Y) / 2 - Alphabet.CapitalHeight / 2 * m_scale;
        }
    }

    internal override bool Refresh(UiQuads quads)
    {
        Measure();
        var look = new Look(width, height, pivot, colour, hasGradient, gradientTop, gradientBottom, effect, effectColour, effectDistance,
            FieldAtlas.Shared.Height);
        if (look == m_look && !m_isStale) return false;
        m_look = look;
        m_isStale = false;
        quads.Clear();
        if (m_letterCount == 0) return true;

        // All outlines and shadows are drawn first, so that they lie behind all letters.
        if (effect == LabelEffect.Outline)
        {
            var edge = effectColour.ToVector4();
            edge.W *= colour.A;

            // The outline shrinks with the letters. If it reached beyond their distance fields, it would turn into a box.
            var wide = MathF.Min(effectDistance.X / WantedScale, effectDistance.Y / m_scale);
            AddLetters(quads, Vector2.Zero, wide, 0, edge, edge, effectColour, ignoresMarks: true);
        }
        else if (effect == LabelEffect.Shadow)
        {
            var shade = effectColour.ToVector4();
            shade.W *= colour.A;
            AddLetters(quads, new Vector2(effectDistance.X, -effectDistance.Y), 0, 14, shade, shade, effectColour, ignoresMarks: true);
        }
        var tint = colour.ToVector4();
        AddLetters(quads, Vector2.Zero, 0, 0, hasGradient ? tint * gradientTop.ToVector4() : tint, hasGradient ? tint * gradientBottom.ToVector4() : tint,
            colour, ignoresMarks: false);
        return true;
    }

    void AddLetters(UiQuads quads, Vector2 offset, float edge, float soft, Vector4 top, Vector4 bottom, Colour edgeColour, bool ignoresMarks)
    {
        var box = LocalRect;
        var at = PivotPoint;
        var firstBase = FirstBase;
        for (var i = 0; i < m_letterCount; i++)
        {
            ref var letter = ref m_letters[i];
            if (letter.glyph.cell is not { } cell) continue;
            var x = box.X + (box.Width - m_lineWidths[letter.line] * m_scale) * at.X + (letter.x - letter.glyph.left) * m_scale;
            var y = firstBase - letter.line * LineStep;
            Vector4 high = top, low = bottom;
            if (letter.hasMark && !ignoresMarks)
            {
                high = low = letter.mark;
                high.W = low.W = letter.mark.W * colour.A;
            }
            var look = new Vector3(edge > 0 ? cell.ToRange(edge) : 0, soft > 0 ? cell.ToRange(soft) : 0, Mesh.PackRgb(edgeColour));
            quads.Add(cell, offset + new Vector2(x, y), new Vector2(m_scale), edge + soft + 28, high, low, y + Alphabet.CapitalHeight * m_scale, y, look);
        }
    }
}
