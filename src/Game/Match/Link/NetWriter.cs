/*
 * Builds a message in one growing buffer that can be used again after Clear. Every Write overload
 * reserves its room through Take and fills it at once. WriteMessage puts the type first, then the
 * number of arguments, then each argument behind a byte that tells its kind. ReadArgument is the
 * other half of WriteArgument, so a new kind has to be added to both.
 */
using System.Buffers.Binary;
using System.Text;

namespace Vornhale.Game;

/// <summary>Writes data in the format of the messages between players: numbers with the lowest byte first, and each text after its length.</summary>
public sealed class NetWriter
{
    byte[] m_bytes = new byte[256];
    int m_count;

    /// <summary>
    /// A view of the buffer, not a copy: use it before the next write or Clear.
    /// </summary>
    public ReadOnlySpan<byte> Written => m_bytes.AsSpan(0, m_count);

    public byte[] ToArray() => Written.ToArray();

    public void Clear() => m_count = 0;

    Span<byte> Take(int count)
    {
        // Doubles the buffer, or grows to the exact need if that is more: with 200 of 256 bytes
        // used, taking 400 gives 600. The span returned belongs to the current array, so fill it
        // before calling Take again.
        if (m_count + count > m_bytes.Length) Array.Resize(ref m_bytes, Math.Max(m_bytes.Length * 2, m_count + count));
        m_count += count;
        return m_bytes.AsSpan(m_count - count, count);
    }

    public void Write(byte value) => Take(1)[0] = value;

    public void Write(bool value) => Write(value ? (byte)1 : (byte)0);

    public void Write(int value) => BinaryPrimitives.WriteInt32LittleEndian(Take(4), value);

    public void Write(float value) => BinaryPrimitives.WriteSingleLittleEndian(Take(4), value);

    public void Write(ReadOnlySpan<byte> bytes) => bytes.CopyTo(Take(bytes.Length));

    public void Write(string text)
    {
        var count = Encoding.UTF8.GetByteCount(text);
        // Seven bits of the length go into each byte, lowest first, and the top bit says that more
        // follow. 300 becomes 0xAC, 0x02; an empty text is a single 0.
        for (var left = (uint)count; ; left >>= 7)
        {
            Write((byte)(left > 0x7F ? left & 0x7F | 0x80 : left));
            if (left <= 0x7F) break;
        }
        Encoding.UTF8.GetBytes(text, Take(count));
    }

    // ---- lists of arguments ----

    const byte Null = 0, Bool = 1, Byte = 2, Int = 4, Float = 6, Text = 7, Bytes = 102;

    /// <summary>Writes a message: its type, then its arguments.</summary>
    public void WriteMessage(NetMessageType messageType, params ReadOnlySpan<object?> args)
    {
        Write((byte)messageType);
        WriteCount(args.Length);
        foreach (var arg in args) WriteArgument(arg);
    }

    void WriteCount(int count)
    {
        // Up to 254 fits in one byte. 255 itself needs the long form, as 0xFF is the mark for it.
        if (count < 0xFF)
        {
            Write((byte)count);
            return;
        }
        Write((byte)0xFF);
        Write(count);
    }

    void WriteArgument(object? arg)
    {
        switch (arg)
        {
            case null: Write(Null); break;
            case bool flag: Write(Bool); Write(flag); break;
            case byte small: Write(Byte); Write(small); break;
            case int number: Write(Int); Write(number); break;
            case float number: Write(Float); Write(number); break;
            case string text: Write(Text); Write(text); break;
            case byte[] bytes: Write(Bytes); WriteCount(bytes.Length); Write(bytes); break;
            // Only the exact types above match, so an enum must be cast first. What was written
            // before the exception stays in the buffer until Clear.
            default: throw new ArgumentException($"Messages carry no {arg.GetType().Name}.", nameof(arg));
        }
    }

    internal static object? ReadArgument(NetReader reader) => reader.ReadByte() switch
    {
        Null => null,
        Bool => reader.ReadBool(),
        Byte => reader.ReadByte(),
        Int => reader.ReadInt(),
        Float => WithoutNaN(reader.ReadFloat()),
        Text => reader.ReadString(),
        Bytes => reader.ReadBytes(reader.ReadCount()),
        _ => throw new FormatException("An unknown kind of argument."),
    };

    /// <summary>
    /// NaN fails every comparison and spreads through sums, so a received one becomes 0.
    /// </summary>
    static float WithoutNaN(float number) => float.IsNaN(number) ? 0 : number;
}
