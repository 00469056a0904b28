/*
 * Decodes a JPEG file into pixels in one pass. The reader walks from segment to segment and keeps
 * step tables, code tables and the frame in fields until the scan arrives, so they have to come
 * before it in the file. ReadScan then fills the samples of each part block by block, with bits
 * from Peek, which shares m_at with the segment loop. Mix joins the parts into pixels. Broken data
 * raises exceptions on the way, which the public Read turns into null.
 */
using System.Buffers.Binary;

namespace Vornhale.Engine;

public static partial class Jpeg
{
    // A file that asks for more is broken, or not one of ours.
    const int MostPixels = 12 * 1024 * 1024;

    sealed class Part
    {
        /// <summary>
        /// The tables are numbers into the reader's arrays. before is the last average, to which
        /// the next difference is added. stride is the length of a row of samples, including those
        /// beyond the picture's edge.
        /// </summary>
        public int id, across, down, stepTable, evenTable, detailTable, before, stride;
        public byte[] samples = [];
    }

    sealed class Reader(byte[] bytes)
    {
        /// <summary>
        /// Steps are kept in the order of the file, not of the block. An entry is null until the
        /// file defines it, and ReadBlock rejects a part that uses it.
        /// </summary>
        readonly int[][] m_steps = new int[4][];

        /// <summary>
        /// Decoding tables. The next 16 bits of the file are the index; the entry has the symbol in its low byte, and the length of the code in its high byte.
        /// The four tables for the average of a block are followed by the four for its detail.
        /// </summary>
        readonly ushort[][] m_codes = new ushort[8][];

        readonly float[] m_block = new float[Block];
        int m_at = 2, m_restart;
        Part[] m_parts = [];
        /// <summary>
        /// Only the lowest m_bitCount bits are still to be read. Used ones stay above them, and
        /// Peek masks them.
        /// </summary>
        ulong m_bits;
        int m_bitCount;

        public int width, height;

        public uint[] Read()
        {
            if (bytes.Length < 4 || bytes[0] != 0xFF || bytes[1] != 0xD8) throw Broken();
            while (true)
            {
                if (bytes[m_at++] != 0xFF) throw Broken();
                while (bytes[m_at] == 0xFF) m_at++;
                var mark = bytes[m_at++];
                var length = BinaryPrimitives.ReadUInt16BigEndian(bytes.AsSpan(m_at));
                var content = bytes.AsSpan(m_at + 2, length - 2);
                // The length counts its own two bytes, but not the mark. So m_at is now at the
                // next segment or, after the head of a scan, at the first byte of its bits.
                m_at += length;
                switch (mark)
                {
                    case 0xC0 or 0xC1: ReadFrame(content); break;
                    case 0xC4: ReadCodes(content); break;
                    case 0xDB: ReadSteps(content); break;
                    case 0xDD: m_restart = BinaryPrimitives.ReadUInt16BigEndian(content); break;
                    case 0xDA:
                        ReadScan(content);
                        return Mix();
                    // Other kinds of frame. 0xC4 lies in this range, too, but is caught above.
                    // Marks that match no case are skipped.
                    case >= 0xC2 and <= 0xCF: throw Broken();
                }
            }
        }

        static InvalidDataException Broken() => new("This is no picture that can be read.");

        void ReadFrame(ReadOnlySpan<byte> content)
        {
            height = BinaryPrimitives.ReadUInt16BigEndian(content[1..]);
            width = BinaryPrimitives.ReadUInt16BigEndian(content[3..]);
            // Both sides can be 65535, and their product does not fit an int, hence the long.
            if (content[0] != 8 || width == 0 || height == 0 || (long)width * height > MostPixels || content[5] is not (1 or 3)) throw Broken();
            m_parts = new Part[content[5]];
            for (var i = 0; i < m_parts.Length; i++)
            {
                var c = content.Slice(6 + i * 3, 3);
                m_parts[i] = new Part { id = c[0], across = c[1] >> 4, down = c[1] & 15, stepTable = c[2] & 3 };
                if (m_parts[i].across is < 1 or > 2 || m_parts[i].down is < 1 or > 2) throw Broken();
            }
        }

        void ReadSteps(ReadOnlySpan<byte> content)
        {
            while (content.Length > 0)
            {
                var isWide = content[0] >> 4 != 0;
                var steps = m_steps[content[0] & 3] = new int[Block];
                for (var i = 0; i < Block; i++) steps[i] = isWide ? BinaryPrimitives.ReadUInt16BigEndian(content[(1 + i * 2)..]) : content[1 + i];
                content = content[(1 + Block * (isWide ? 2 : 1))..];
            }
        }

        void ReadCodes(ReadOnlySpan<byte> content)
        {
            while (content.Length > 0)
            {
                var table = m_codes[(content[0] >> 4 & 1) * 4 + (content[0] & 3)] = new ushort[65536];
                // Codes are handed out in rising order, aligned to the left of 16 bits. One of
                // length 2 fills 1 << 14 = 16384 entries, as the 14 bits after it can be anything.
                // Entries without a code stay 0, which ReadSymbol rejects. i starts behind the
                // table's number and the 16 counts.
                int code = 0, i = 17;
                for (var length = 1; length <= 16; length++)
                    for (var k = 0; k < content[length]; k++, i++)
                    {
                        var room = 1 << (16 - length);
                        if (code + room > 65536) throw Broken();
                        table.AsSpan(code, room).Fill((ushort)(length << 8 | content[i]));
                        code += room;
                    }
                content = content[i..];
            }
        }

        void ReadScan(ReadOnlySpan<byte> content)
        {
            // The scan has to hold as many parts as the frame, since Read returns after the first
            // scan.
            if (m_parts.Length == 0 || content[0] != m_parts.Length) throw Broken();
            for (var i = 0; i < content[0]; i++)
                foreach (var part in m_parts)
                    if (part.id == content[1 + i * 2]) (part.evenTable, part.detailTable) = (content[2 + i * 2] >> 4 & 3, content[2 + i * 2] & 3);

            // A part is a colour channel. If there is only one, its blocks are never interleaved, whatever its sampling factors say.
            if (m_parts.Length == 1) m_parts[0].across = m_parts[0].down = 1;
            int across = m_parts.Max(p => p.across), down = m_parts.Max(p => p.down);
            // Rounded up to whole units: 100 pixels with a largest factor of 2 need (100 + 15) /
            // 16 = 7 columns. The stride is then 112 for a part with factor 2, and 56 for one with
            // factor 1.
            int columns = (width + across * 8 - 1) / (across * 8), rows = (height + down * 8 - 1) / (down * 8);
            foreach (var part in m_parts)
            {
                part.stride = columns * part.across * 8;
                part.samples = new byte[part.stride * rows * part.down * 8];
            }
            for (var i = 0; i < columns * rows; i++)
            {
                if (m_restart > 0 && i > 0 && i % m_restart == 0) Restart();
                // A part's blocks come row by row within a unit: with factors of 2 by 2, k from 0
                // to 3 gives (0, 0), (1, 0), (0, 1) and (1, 1).
                foreach (var part in m_parts)
                    for (var k = 0; k < part.across * part.down; k++)
                        ReadBlock(part, (i % columns * part.across + k % part.across) * 8, (i / columns * part.down + k / part.across) * 8);
            }
        }

        void Restart()
        {
            // After the marker, bits begin at a whole byte and averages count from 0. Leftover
            // bits or an old average would spoil the blocks that follow.
            m_bits = 0;
            m_bitCount = 0;
            while (m_at + 1 < bytes.Length && !(bytes[m_at] == 0xFF && bytes[m_at + 1] is >= 0xD0 and <= 0xD7)) m_at++;
            m_at += 2;
            foreach (var part in m_parts) part.before = 0;
        }

        /// <summary>Returns the next bits, and does not move on. Beyond the end of the file they are zeros.</summary>
        int Peek(int count)
        {
            while (m_bitCount < count)
            {
                // 0xFF before a 0 is a plain 0xFF. Otherwise it begins a marker: m_at stays there
                // for Restart to find, and zeros are supplied, as ReadSymbol looks 16 bits ahead
                // even if the last code is shorter.
                var next = m_at < bytes.Length ? bytes[m_at] : 0;
                if (next != 0xFF) m_at++;
                else if (m_at + 1 < bytes.Length && bytes[m_at + 1] == 0) m_at += 2;
                else next = 0;
                // Looking ahead may pass the end a little, but a scan that goes on much longer is
                // given up.
                if (m_at > bytes.Length + 64) throw Broken();
                m_bits = m_bits << 8 | (uint)next;
                m_bitCount += 8;
            }
            return (int)(m_bits >> (m_bitCount - count)) & ((1 << count) - 1);
        }

        int ReadSymbol(ushort[]? table)
        {
            var entry = (table ?? throw Broken())[Peek(16)];
            if (entry >> 8 == 0) throw Broken();
            m_bitCount -= entry >> 8;
            return entry & 255;
        }

        int ReadValue(int length)
        {
            if (length == 0) return 0;
            if (length > 15) throw Broken();
            var value = Peek(length);
            m_bitCount -= length;
            // A leading 0 bit means a negative value. With a length of 3, the bits 101 are 5, and
            // 010 are 2 - 8 + 1 = -5.
            return value < 1 << (length - 1) ? value - (1 << length) + 1 : value;
        }

        void ReadBlock(Part part, int x, int y)
        {
            var steps = m_steps[part.stepTable] ?? throw Broken();
            Array.Clear(m_block);
            part.before += ReadValue(ReadSymbol(m_codes[part.evenTable]));
            m_block[0] = part.before * steps[0];
            var isPlain = true;
            for (var i = 1; i < Block; i++)
            {
                var symbol = ReadSymbol(m_codes[4 + part.detailTable]);
                if (symbol == 0) break;
                // The high half of the symbol is the number of zeros to skip. 0xF0 skips 15 and
                // stores a 0 itself, which makes 16. A broken run can lead past the block, hence
                // the check below.
                i += symbol >> 4;
                isPlain = false;
                var value = ReadValue(symbol & 15);
                if (i < Block) m_block[s_order[i]] = value * steps[i];
            }
            // With the average alone, Transform would multiply it by the root of 0.125 in both
            // directions, so by 1/8 for each sample. Filling gives the same with less work.
            if (isPlain) Array.Fill(m_block, m_block[0] / 8);
            else Transform(m_block, s_waves);
            for (var row = 0; row < 8; row++)
            {
                var samples = part.samples.AsSpan((y + row) * part.stride + x, 8);
                // Samples are coded around 0, so 128 moves them back. The 0.5 rounds, as the cast
                // cuts off the fraction.
                for (var i = 0; i < 8; i++) samples[i] = (byte)Math.Clamp(m_block[row * 8 + i] + 128.5f, 0, 255);
            }
        }

        uint[] Mix()
        {
            var pixels = new uint[width * height];
            var first = m_parts[0];
            if (m_parts.Length == 1)
            {
                for (var i = 0; i < pixels.Length; i++) pixels[i] = 0xFF000000 | first.samples[i / width * first.stride + i % width] * 0x010101u;
                return pixels;
            }
            int across = m_parts.Max(p => p.across), down = m_parts.Max(p => p.down);
            for (int y = 0, i = 0; y < height; y++)
            {
                // In a part with half as many samples, two neighbouring pixels share each of them.
                ReadOnlySpan<byte> Row(Part p) => p.samples.AsSpan(y * p.down / down * p.stride, p.stride);
                int Halves(Part p) => p.across < across ? 1 : 0;
                ReadOnlySpan<byte> lights = Row(first), blues = Row(m_parts[1]), reds = Row(m_parts[2]);
                int lightHalves = Halves(first), blueHalves = Halves(m_parts[1]), redHalves = Halves(m_parts[2]);
                for (var x = 0; x < width; x++, i++)
                {
                    // Fixed-point numbers, in 65536ths.
                    int light = (lights[x >> lightHalves] << 16) + 32768, blue = blues[x >> blueHalves] - 128, red = reds[x >> redHalves] - 128;
                    static uint Byte(int v) => (uint)Math.Clamp(v >> 16, 0, 255);
                    // The factors are 1.772, 0.344, 0.714 and 1.402 times 65536. With a light of
                    // 100 and a red of 20, the red byte is 100 + 28.04, so 128. It goes lowest in
                    // the pixel, blue third.
                    pixels[i] = 0xFF000000 | Byte(light + 116130 * blue) << 16 | Byte(light - 22554 * blue - 46802 * red) << 8 | Byte(light + 91881 * red);
                }
            }
            return pixels;
        }
    }

    /// <summary>Reads a JPEG picture. Null if that is not possible, for example with a progressive one, which builds up in steps.</summary>
    public static uint[]? Read(byte[] bytes, out int width, out int height)
    {
        var reader = new Reader(bytes);
        // Both stay 0 if the result is null.
        width = height = 0;
        try
        {
            var pixels = reader.Read();
            (width, height) = (reader.width, reader.height);
            return pixels;
        }
        // A file that was cut off can cause any of these exceptions.
        catch (Exception e) when (e is InvalidDataException or ArgumentOutOfRangeException or IndexOutOfRangeException) { return null; }
    }
}
