using System.IO.Compression;

namespace Vornhale.Engine;

/// <summary>Bytes, packed.</summary>
public static class Gzip
{
    // Without this a file that was cut off reads like a shorter one.
    static Gzip() => AppContext.SetSwitch("System.IO.Compression.UseStrictValidation", true);

    public static byte[] Pack(ReadOnlySpan<byte> bytes)
    {
        var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal)) gzip.Write(bytes);
        return packed.ToArray();
    }

    /// <summary>Throws <see cref="InvalidDataException"/> for broken or cut-off data. Whatever follows the packed bytes is ignored.</summary>
    public static unsafe byte[] Unpack(ReadOnlySpan<byte> bytes)
    {
        // Nothing packs to nothing.
        if (bytes.IsEmpty) return [];
        fixed (byte* start = bytes)
        {
            using var gzip = new GZipStream(new UnmanagedMemoryStream(start, bytes.Length), CompressionMode.Decompress);
            var unpacked = new MemoryStream();
            gzip.CopyTo(unpacked);
            return unpacked.ToArray();
        }
    }
}
