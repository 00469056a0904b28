/*
 * Checks that JPEG pictures survive writing and reading, and that damaged ones do no harm. Paint
 * makes a test picture and Error measures how far the result is from it. One test builds a file
 * with restart markers by hand out of several smaller pictures, the last one cuts and changes
 * files by chance with a fixed seed.
 */
namespace Vornhale.Engine.Tests;

public sealed class JpegTests
{
    static uint[] Paint(int width, int height)
    {
        var pixels = new uint[width * height];
        for (var i = 0; i < pixels.Length; i++)
        {
            float x = i % width / (float)width, y = i / width / (float)height;
            pixels[i] = new Colour(x, y, MathF.Sin(x * 9 + y * 5) * 0.5f + 0.5f).ToRgba32();
            // Patches of 7 by 5 pixels with hard edges, which do not fall on the 8 by 8 blocks and
            // are therefore hard to compress.
            if ((i % width / 7 + i / width / 5) % 4 == 0) pixels[i] = 0xFF2030E0;
        }
        return pixels;
    }

    /// <summary>
    /// Root of the mean square over the three lower bytes of each pixel; the highest byte is left
    /// out. Equal pictures give 0.
    /// </summary>
    static double Error(uint[] a, uint[] b)
    {
        double sum = 0;
        for (var i = 0; i < a.Length; i++)
            for (var shift = 0; shift < 24; shift += 8) sum += Math.Pow((int)(a[i] >> shift & 255) - (int)(b[i] >> shift & 255), 2);
        return Math.Sqrt(sum / a.Length / 3);
    }

    [Theory]
    [InlineData(100, 1, 1, 2)]
    [InlineData(100, 67, 41, 1.5)]
    [InlineData(90, 67, 41, 6)]
    [InlineData(0, 16, 24, 120)]
    public void A_picture_comes_back_as_good_as_its_quality(int quality, int width, int height, double worst)
    {
        var pixels = Paint(width, height);
        var back = Jpeg.Read(Jpeg.Write(pixels, width, height, quality), out var newWidth, out var newHeight)!;
        Assert.Equal((width, height), (newWidth, newHeight));
        Assert.InRange(Error(pixels, back), 0, worst);
    }

    /// <summary>Some cameras write such markers. What follows one does not depend on what came before.</summary>
    [Fact]
    public void A_picture_with_restart_markers_looks_the_same()
    {
        // A block is 8 pixels high, so there are 5 rows of 5 blocks. The scan header takes 14
        // bytes, its marker included, for three components.
        const int Size = 40, Row = 8, ScanHead = 14;
        var pixels = Paint(Size, Size);
        var whole = Jpeg.Write(pixels, Size, Size, 90);
        var scan = whole.AsSpan().IndexOf([(byte)0xFF, (byte)0xDA]);
        // Puts a segment before the scan that announces a restart after each 5 blocks, which is
        // one row: marker, length 4, then the interval in two bytes.
        List<byte> marked = [.. whole[..scan], 0xFF, 0xDD, 0, 4, 0, Size / 8, .. whole[scan..(scan + ScanHead)]];

        // Each row of blocks is written as a picture of its own.
        for (var row = 0; row < Size / Row; row++)
        {
            // The markers count from D0 to D3 for the four gaps. They start again after D7, so
            // more than nine rows would need a remainder here.
            if (row > 0) marked.AddRange([0xFF, (byte)(0xD0 + row - 1)]);
            // The headers differ only in the height, so the data starts at the same place as in
            // the whole picture; the last two bytes are the end marker. Each small picture starts
            // its prediction from zero, just as a reader does after a restart.
            marked.AddRange(Jpeg.Write(pixels.AsSpan(row * Row * Size, Row * Size), Size, Row, 90)[(scan + ScanHead)..^2]);
        }
        marked.AddRange([0xFF, 0xD9]);
        Assert.Equal(Jpeg.Read(whole, out _, out _), Jpeg.Read([.. marked], out _, out _));
    }

    [Fact]
    public void Broken_files_are_refused_or_read_as_far_as_they_go()
    {
        var file = Jpeg.Write(Paint(40, 40), 40, 40, 90);
        Assert.Null(Jpeg.Read([], out _, out _));
        Assert.Null(Jpeg.Read("no picture"u8.ToArray(), out _, out _));
        var chance = new Random(1);
        for (var i = 0; i < 300; i++)
        {
            // At least one byte is missing at the end, and the file may even be empty.
            var broken = file[..chance.Next(file.Length)];
            for (var k = 0; k < 3 && broken.Length > 0; k++) broken[chance.Next(broken.Length)] = (byte)chance.Next(256);
            // Either no picture or one whose pixels fit its size; an exception would fail the
            // test.
            if (Jpeg.Read(broken, out var width, out var height) is { } pixels) Assert.Equal(width * height, pixels.Length);
        }
    }
}
