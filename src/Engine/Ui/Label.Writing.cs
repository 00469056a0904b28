using System.Runtime.CompilerServices;

namespace Vornhale.Engine;

// Texts that change all the time, such as a distance, are written into an array that the label owns, so that no string is made.
public sealed partial class Label
{
    // Null while only m_written holds the text.
    string? m_text = "";
    char[] m_written = new char[16], m_draft = new char[16];
    int m_writtenCount, m_writing;

    ReadOnlySpan<char> Letters => m_text is null ? m_written.AsSpan(0, m_writtenCount) : m_text;

    /// <summary>How long <see cref="text"/> is, without making a string of what was written.</summary>
    public int LetterCount => Letters.Length;

    /// <summary>
    /// Sets <see cref="text"/> without making a string of it, with numbers written as in the player's language: <c>label.Write($"{metres:N0} m")</c>.
    /// </summary>
    public void Write([InterpolatedStringHandlerArgument("")] ref Writer text)
    {
        if (Letters.SequenceEqual(m_draft.AsSpan(0, text.count))) return;
        (m_written, m_draft) = (m_draft, m_written);
        m_writtenCount = text.count;
        m_text = null;
        m_writing++;
    }

    [InterpolatedStringHandler]
    public ref struct Writer(int literalLength, int holes, Label label)
    {
        internal int count;

        public void AppendLiteral(string part) => AppendFormatted(part);

        public void AppendFormatted(string? part)
        {
            if (part is null) return;
            while (!part.TryCopyTo(label.m_draft.AsSpan(count))) Grow();
            count += part.Length;
        }

        public void AppendFormatted<T>(T value, string? format = null) where T : struct, ISpanFormattable
        {
            int length;
            while (!value.TryFormat(label.m_draft.AsSpan(count), out length, format, Localisation.NumberFormat)) Grow();
            count += length;
        }

        readonly void Grow() => Array.Resize(ref label.m_draft, Math.Max(literalLength + holes * 12, label.m_draft.Length * 2));
    }
}
