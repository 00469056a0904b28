/*
 * Holds a picture as packed pixels, combines and shrinks such pictures, and writes them as PNG
 * without an imaging library. Save calls ToPng, which compresses the rows and wraps them in chunks
 * through WriteChunk and Crc. Tile lays out a grid by calling Paste for each picture. Half and
 * Tile return new pictures, whereas Paste changes the pixels of the one it is called on.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Vornhale.Desktop;

/// <summary>A picture in memory, top row first, one byte per channel, with red in the lowest.</summary>
public sealed record Image(int Width, int Height, uint[] Pixels)
{
    public uint this[int x, int y] => Pixels[y * Width + x];

    public void Save(string file)
    {
        // The folder is null only for a root path, so missing folders are otherwise created first.
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(file, ToPng());
    }

    public byte[] ToPng()
    {
        var raw = new MemoryStream();
        // The packer has to be closed before raw is read, as closing writes the last block and the
        // checksum; leaveOpen keeps raw usable after that.
        using (var packer = new ZLibStream(raw, CompressionLevel.Fastest, leaveOpen: true))
        {
            // Byte 0 of a row names its PNG filter. It stays 0, for none, which is why the colours
            // start at 1.
            var row = new byte[1 + Width * 3];
            for (var y = 0; y < Height; y++)
            {
                for (var x = 0; x < Width; x++)
                {
                    // Alpha is dropped, as the header below announces three channels.
                    var c = Pixels[y * Width + x];
                    row[1 + x * 3] = (byte)c;
                    row[2 + x * 3] = (byte)(c >> 8);
                    row[3 + x * 3] = (byte)(c >> 16);
                }
                packer.Write(row);
            }
        }

        var png = new MemoryStream();
        png.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10]);
        var head = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, Width);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), Height);
        head[8] = 8; // bits per channel
        head[9] = 2; // red, green and blue
        WriteChunk(png, "IHDR"u8, head);
        WriteChunk(png, "IDAT"u8, raw.ToArray());
        // The last three bytes of the header stay 0: standard compression, standard filtering and
        // no interlacing.
        WriteChunk(png, "IEND"u8, []);
        return png.ToArray();
    }

    static void WriteChunk(Stream png, ReadOnlySpan<byte> kind, ReadOnlySpan<byte> data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        png.Write(number);
        png.Write(kind);
        png.Write(data);
        // The checksum covers the kind and the data but not the length. The inner call's result is
        // the start value of the outer one, as if both were one run of bytes.
        BinaryPrimitives.WriteUInt32BigEndian(number, ~Crc(Crc(uint.MaxValue, kind), data));
        png.Write(number);
    }

    /// <summary>
    /// CRC-32, bit by bit, lowest bit first. The caller supplies the start value of all ones and
    /// inverts the end result.
    /// </summary>
    static uint Crc(uint crc, ReadOnlySpan<byte> data)
    {
        foreach (var b in data)
        {
            crc ^= b;
            for (var i = 0; i < 8; i++) crc = (crc & 1) != 0 ? (crc >> 1) ^ 0xEDB88320 : crc >> 1;
        }
        return crc;
    }

    /// <summary>A copy, half as wide and half as high.</summary>
    public Image Half()
    {
        // An odd last column or row is left out: a width of 5 becomes 2.
        int width = Width / 2, height = Height / 2;
        var pixels = new uint[width * height];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                uint r = 0, g = 0, b = 0;
                for (var i = 0; i < 4; i++)
                {
                    // The two bits of i walk through the 2 x 2 block: 0 is upper left, 1 upper
                    // right, 2 lower left, 3 lower right.
                    var c = this[x * 2 + (i & 1), y * 2 + (i >> 1)];
                    r += c & 255;
                    g += (c >> 8) & 255;
                    b += (c >> 16) & 255;
                }
                // The channels are averaged apart so that none carries into its neighbour. The
                // result is opaque, whatever alpha the source had.
                pixels[y * width + x] = (r / 4) | ((g / 4) << 8) | ((b / 4) << 16) | 0xFF000000;
            }
        return new Image(width, height, pixels);
    }

    /// <summary>Puts another picture into this one.</summary>
    public void Paste(Image image, int left, int top)
    {
        // The picture has to fit: rows are copied as they are, and one that is too wide would run
        // on into the next row.
        for (var y = 0; y < image.Height; y++) image.Pixels.AsSpan(y * image.Width, image.Width).CopyTo(Pixels.AsSpan((top + y) * Width + left));
    }

    /// <summary>Puts pictures of the same size into rows and columns.</summary>
    public static Image Tile(IReadOnlyList<Image> images, int columns)
    {
        // Needs at least one picture, as Clamp throws if the upper limit is 0.
        columns = Math.Clamp(columns, 1, images.Count);
        // Rows are rounded up: 7 pictures in 3 columns need (7 + 2) / 3 = 3 rows. Cells left over
        // stay 0.
        int width = images[0].Width, height = images[0].Height, rows = (images.Count + columns - 1) / columns;
        var all = new Image(width * columns, height * rows, new uint[width * columns * height * rows]);
        for (var i = 0; i < images.Count; i++) all.Paste(images[i], i % columns * width, i / columns * height);
        return all;
    }
}
