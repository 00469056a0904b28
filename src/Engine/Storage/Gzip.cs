using System.IO.Compression;

namespace Vornhale.Engine;

/// <summary>Packs and unpacks bytes.</summary>
public static class Gzip
{
    /// <summary>
    /// Maximum size of the unpacked data, in bytes: far more than any file of the game holds, but far less than a small file could be blown up to.
    /// </summary>
    const int Largest = 64 * 1024 * 1024;

    // Without this, a file that was cut off reads like a shorter one.
    static Gzip() => AppContext.SetSwitch("System.IO.Compression.UseStrictValidation", true);

    public static byte[] Pack(ReadOnlySpan<byte> bytes)
    {
        var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal)) gzip.Write(bytes);
        return packed.ToArray();
    }

    /// <summary>
    /// Throws <see cref="InvalidDataException"/> for data that is broken, cut off, or larger than any file of this game. Junk after the packed bytes is
    /// ignored.
    /// </summary>
    public static unsafe byte[] Unpack(ReadOnlySpan<byte> bytes)
    {
        // Packing no data gives no bytes at all.
        if (bytes.IsEmpty) return [];
        fixed (byte* start = bytes)
        {
            using var gzip = new GZipStream(new UnmanagedMemoryStream(start, bytes.Length), CompressionMode.Decompress);
            var unpacked = new MemoryStream();
            var part = new byte[64 * 1024];
            for (int count; (count = gzip.Read(part)) > 0; unpacked.Write(part, 0, count))
                if (unpacked.Length + count > Largest) throw new InvalidDataException("This unpacks to more than any file of the game holds.");
            return unpacked.ToArray();
        }
    }
}
