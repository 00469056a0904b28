using System.Runtime.Intrinsics;

namespace Vornhale.Engine;

/// <summary>
/// Reads and writes photos as JPEG files. Pixels have the format of a <see cref="Texture"/>, but alpha is not kept. Safe to call from any thread.
/// </summary>
public static partial class Jpeg
{
    const int Block = 64;

    // The order in which a file stores the coefficients of a block: along diagonals, from coarse to fine.
    static readonly byte[] s_order = MakeOrder();

    /// <summary>s_waves[u][x]: the eight waves that every row and column of a block is made of. In s_wavesAt, the two indices change places.</summary>
    static readonly Vector256<float>[] s_waves = MakeWaves(transposed: false), s_wavesAt = MakeWaves(transposed: true);

    // Codes for the average of a block ("even") and for its detail, suited to pictures with a usual amount of detail. Lengths: how many codes there are of each
    // length. Symbols: what the codes stand for.
    static readonly byte[] s_evenLengths = [0, 1, 5, 1, 1, 1, 1, 1, 1, 0, 0, 0, 0, 0, 0, 0], s_evenSymbols = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11];
    static readonly byte[] s_detailLengths = [0, 2, 1, 3, 3, 2, 4, 3, 5, 5, 4, 4, 0, 0, 1, 125], s_detailSymbols = MakeDetailSymbols();

    static byte[] MakeOrder()
    {
        var order = new byte[Block];
        for (int i = 0, x = 0, y = 0; i < Block; i++)
        {
            order[i] = (byte)(y * 8 + x);
            if ((x + y) % 2 == 0)
            {
                if (x == 7) y++;
                else if (y == 0) x++;
                else (x, y) = (x + 1, y - 1);
            }
            else
            {
                if (y == 7) x++;
                else if (x == 0) y++;
                else (x, y) = (x - 1, y + 1);
            }
        }
        return order;
    }

    static Vector256<float>[] MakeWaves(bool transposed)
    {
        var waves = new Vector256<float>[8];
        Span<float> row = stackalloc float[8];
        for (var i = 0; i < 8; i++)
        {
            for (var k = 0; k < 8; k++)
            {
                var (u, x) = transposed ? (k, i) : (i, k);
                row[k] = MathF.Cos((2 * x + 1) * u * MathF.PI / 16) * (u == 0 ? MathF.Sqrt(0.125f) : 0.5f);
            }
            waves[i] = Vector256.Create<float>(row);
        }
        return waves;
    }

    static byte[] MakeDetailSymbols()
    {
        // Frequent symbols come first and get short codes; all others follow in order. A symbol's high half is the number of zeros before a value, its low half
        // the number of bits in that value.
        var symbols = new List<byte>
        {
            0x01, 0x02, 0x03, 0x00, 0x04, 0x11, 0x05, 0x12, 0x21, 0x31, 0x41, 0x06, 0x13, 0x51, 0x61, 0x07, 0x22, 0x71, 0x14,
            0x32, 0x81, 0x91, 0xA1, 0x08, 0x23, 0x42, 0xB1, 0xC1, 0x15, 0x52, 0xD1, 0xF0, 0x24, 0x33, 0x62, 0x72, 0x82,
        };
        for (var zeros = 0; zeros < 16; zeros++)
            for (var bits = 1; bits <= 10; bits++)
                if (!symbols.Contains((byte)(zeros * 16 + bits))) symbols.Add((byte)(zeros * 16 + bits));
        return [.. symbols];
    }

    /// <summary>Turns the samples of a block into waves, or waves into samples: the table decides.</summary>
    static void Transform(Span<float> block, Vector256<float>[] waves)
    {
        Span<Vector256<float>> rows = stackalloc Vector256<float>[8];
        for (var y = 0; y < 8; y++)
        {
            var sum = Vector256<float>.Zero;
            for (var x = 0; x < 8; x++) sum += waves[x] * block[y * 8 + x];
            rows[y] = sum;
        }
        for (var v = 0; v < 8; v++)
        {
            var sum = Vector256<float>.Zero;
            for (var y = 0; y < 8; y++) sum += rows[y] * waves[y][v];
            sum.CopyTo(block[(v * 8)..]);
        }
    }

    /// <summary>Returns the code for each symbol, and how many bits it has.</summary>
    static (int Code, int Length)[] MakeCodes(byte[] lengths, byte[] symbols)
    {
        var codes = new (int, int)[256];
        for (int length = 1, code = 0, i = 0; length <= 16; length++, code <<= 1)
            for (var k = 0; k < lengths[length - 1]; k++) codes[symbols[i++]] = (code++, length);
        return codes;
    }
}
