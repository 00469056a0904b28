/*
 * Encodes pixels as a JPEG file with three parts at full size. Write puts the head with its tables
 * into a list, then goes through the picture in blocks of 8 by 8. WriteBlock turns one part of a
 * block into rounded waves, and WriteValue sends them as codes to Bits, which appends to the same
 * list. So the head has to be complete before the first bit, and Fill has to come before the end
 * marker.
 */
namespace Vornhale.Engine;

public static partial class Jpeg
{
    static readonly (int Code, int Length)[] s_evenCodes = MakeCodes(s_evenLengths, s_evenSymbols), s_detailCodes = MakeCodes(s_detailLengths, s_detailSymbols);

    ref struct Bits(List<byte> bytes)
    {
        ulong m_bits;
        int m_count;

        /// <summary>
        /// value must have no bits above length, as they would change the bits before it. Up to 7
        /// bits wait here between calls, so the struct is passed by ref: a copy would lose them.
        /// </summary>
        public void Add(int value, int length)
        {
            m_bits = (m_bits << length) | (uint)value;
            for (m_count += length; m_count >= 8; m_count -= 8)
            {
                var next = (byte)(m_bits >> (m_count - 8));
                bytes.Add(next);

                // A zero has to follow each byte of 0xFF, which would otherwise look like a marker.
                if (next == 0xFF) bytes.Add(0);
            }
        }

        /// <summary>
        /// Completes a byte that was begun. Ones left over do not make a whole byte, and are not
        /// written.
        /// </summary>
        public void Fill() => Add(0x7F, 7);
    }

    /// <param name="quality">0 is small and coarse, 100 nearly exact.</param>
    public static byte[] Write(ReadOnlySpan<uint> pixels, int width, int height, int quality)
    {
        if (width is < 1 or > ushort.MaxValue || height is < 1 or > ushort.MaxValue || pixels.Length < width * height)
            throw new ArgumentException($"{width} by {height} pixels are no picture.");

        // Fine detail is rounded to larger steps than coarse detail.
        var steps = new byte[Block];
        quality = Math.Clamp(quality, 1, 100);
        // A quality of 25 doubles the steps, 75 halves them, and 100 makes them 0, which the clamp
        // below raises to 1.
        var scale = quality < 50 ? 50f / quality : 2 - quality / 50f;
        for (var i = 0; i < Block; i++) steps[i] = (byte)Math.Clamp((11 + 6 * (i / 8 + i % 8)) * scale, 1, 255);

        var file = new List<byte>(width * height / 4 + 1024);
        WriteHead(file, steps, width, height);
        var bits = new Bits(file);
        Span<float> blocks = stackalloc float[3 * Block];
        Span<int> before = stackalloc int[3];
        for (var y = 0; y < height; y += 8)
            for (var x = 0; x < width; x += 8)
            {
                for (var i = 0; i < Block; i++)
                {
                    // Beyond the edge, the last pixels are repeated.
                    var c = pixels[Math.Min(y + i / 8, height - 1) * width + Math.Min(x + i % 8, width - 1)];
                    float r = c & 255, g = (c >> 8) & 255, b = (c >> 16) & 255;
                    // Only the light is moved down by 128, as the colours already lie around 0: a
                    // grey of 100 gives -28, 0 and 0.
                    blocks[i] = 0.299f * r + 0.587f * g + 0.114f * b - 128;
                    blocks[Block + i] = -0.168736f * r - 0.331264f * g + 0.5f * b;
                    blocks[2 * Block + i] = 0.5f * r - 0.418688f * g - 0.081312f * b;
                }
                for (var k = 0; k < 3; k++) WriteBlock(ref bits, blocks.Slice(k * Block, Block), steps, ref before[k]);
            }
        bits.Fill();
        file.AddRange([0xFF, 0xD9]);
        return [.. file];
    }

    static void WriteHead(List<byte> file, byte[] steps, int width, int height)
    {
        file.AddRange([0xFF, 0xD8, 0xFF, 0xE0, 0, 16, (byte)'J', (byte)'F', (byte)'I', (byte)'F', 0, 1, 1, 0, 0, 1, 0, 1, 0, 0]);
        file.AddRange([0xFF, 0xDB, 0, 67, 0]);
        foreach (var place in s_order) file.Add(steps[place]);
        file.AddRange([0xFF, 0xC0, 0, 17, 8, (byte)(height >> 8), (byte)height, (byte)(width >> 8), (byte)width, 3, 1, 0x11, 0, 2, 0x11, 0, 3, 0x11, 0]);
        WriteCodes(file, 0x00, s_evenLengths, s_evenSymbols);
        WriteCodes(file, 0x10, s_detailLengths, s_detailSymbols);
        file.AddRange([0xFF, 0xDA, 0, 12, 3, 1, 0, 2, 0, 3, 0, 0, 63, 0]);
    }

    static void WriteCodes(List<byte> file, byte table, byte[] lengths, byte[] symbols)
    {
        // 19 is 2 bytes for the length, 1 for the table and 16 for the counts. The sum has to fit
        // one byte: with 162 detail symbols it is 181.
        file.AddRange([0xFF, 0xC4, 0, (byte)(19 + symbols.Length), table]);
        file.AddRange(lengths);
        file.AddRange(symbols);
    }

    static void WriteBlock(ref Bits bits, scoped Span<float> block, byte[] steps, scoped ref int before)
    {
        Transform(block, s_wavesAt);
        var zeros = 0;
        for (var i = 0; i < Block; i++)
        {
            var place = s_order[i];
            var value = (int)MathF.Round(block[place] / steps[place]);
            if (i == 0)
            {
                // The average of a block is stored as its difference from that of the last block.
                (before, value) = (value, value - before);
                WriteValue(ref bits, s_evenCodes, 0, value);
                continue;
            }
            if (value == 0)
            {
                zeros++;
                continue;
            }
            // A symbol has room for 15 zeros. Of 20, one 0xF0 takes 16, and the value's own symbol
            // the other 4.
            for (; zeros > 15; zeros -= 16) bits.Add(s_detailCodes[0xF0].Code, s_detailCodes[0xF0].Length);
            WriteValue(ref bits, s_detailCodes, zeros, Math.Clamp(value, -1023, 1023));
            zeros = 0;
        }
        // Symbol 0 ends the block early. If the last place holds a value, the reader stops by
        // itself after 64.
        if (zeros > 0) bits.Add(s_detailCodes[0].Code, s_detailCodes[0].Length);
    }

    static void WriteValue(ref Bits bits, (int Code, int Length)[] codes, int zeros, int value)
    {
        var length = 32 - int.LeadingZeroCount(Math.Abs(value));
        var (code, codeLength) = codes[zeros * 16 + length];
        bits.Add(code, codeLength);
        // A negative value is lowered by 1 and cut to its length: -3 has 2 bits, and -4 & 3 gives
        // 00, which ReadValue turns into 0 - 4 + 1 = -3. For 0, only the code is written.
        bits.Add((value < 0 ? value - 1 : value) & ((1 << length) - 1), length);
    }
}
