/*
 * Turns text into gzip bytes by way of UTF-8 and back, and does the same for raw bytes.
 */
using System.Text;

namespace Vornhale.Game;

/// <summary>Packs and unpacks texts and bytes.</summary>
public static class CompressionUtils
{
    public static byte[] CompressTextGzip(string text) => Gzip.Pack(Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Packs only the first dataSize bytes; a size beyond the array throws.
    /// </summary>
    public static byte[] CompressBinaryGzip(byte[] data, int dataSize) => Gzip.Pack(data.AsSpan(0, dataSize));

    public static string DecompressTextGzip(byte[] compressedData) => StringUtils.FromBytes(Gzip.Unpack(compressedData));

    public static byte[] DecompressBinaryGzip(byte[] compressedData) => Gzip.Unpack(compressedData);
}
