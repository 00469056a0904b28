using System.Buffers.Binary;
using System.Text;

namespace Vornhale.Game;

/// <summary>
/// Reads what a <see cref="NetWriter"/> has written. Data from a network may be cut short or forged, so each length is checked against the bytes that are left
/// before anything is allocated for it. Data that cannot be read throws a <see cref="FormatException"/>.
/// </summary>
public sealed class NetReader(ReadOnlyMemory<byte> bytes)
{
    int m_at;

    public int Left => bytes.Length - m_at;

    ReadOnlySpan<byte> Take(int count)
    {
        if (count < 0 || count > Left) throw new FormatException("The message is cut short.");
        m_at += count;
        return bytes.Span.Slice(m_at - count, count);
    }

    public byte ReadByte() => Take(1)[0];

    public bool ReadBool() => ReadByte() != 0;

    public int ReadInt() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

    public float ReadFloat() => BinaryPrimitives.ReadSingleLittleEndian(Take(4));

    public byte[] ReadBytes(int count) => Take(count).ToArray();

    public string ReadString()
    {
        long length = 0;
        for (var shift = 0; ; shift += 7)
        {
            if (shift > 28) throw new FormatException("No text is that long.");
            var part = ReadByte();
            length |= (long)(part & 0x7F) << shift;
            if (part < 0x80) break;
        }
        return Encoding.UTF8.GetString(Take((int)Math.Min(length, int.MaxValue)));
    }

    internal int ReadCount() => ReadByte() is var few && few < 0xFF ? few : ReadInt();

    /// <summary>Reads a message's arguments, which follow its type.</summary>
    public object?[] ReadArguments()
    {
        var count = ReadCount();

        // Each argument takes at least one byte.
        if (count < 0 || count > Left) throw new FormatException("The message is cut short.");
        var args = new object?[count];
        for (var i = 0; i < count; i++) args[i] = NetWriter.ReadArgument(this);
        return args;
    }
}
