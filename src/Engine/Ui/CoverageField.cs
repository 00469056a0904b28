namespace Vornhale.Engine;

/// <summary>Turns the picture of a character into distances from its edge, by way of the nearest covered and the nearest free pixel.</summary>
static class CoverageField
{
    const float Far = 1e12f;

    /// <summary>Fills a field of half the picture's resolution, lowest row first, with some room around it.</summary>
    public static void Measure(GlyphPicture picture, float[] field, int width, int height, int room, float boldness, float step)
    {
        int w = width * 2, h = height * 2;
        float[] outside = new float[w * h], inside = new float[w * h];
        Array.Fill(outside, Far);
        for (var y = 0; y < picture.Height; y++)
            for (var x = 0; x < picture.Width; x++)
            {
                var covered = picture.Coverage[y * picture.Width + x] / 255f;
                var at = (y + room * 2) * w + x + room * 2;
                // How much of a pixel is covered tells where the edge runs through it.
                var off = 0.5f - covered;
                outside[at] = covered >= 1 ? 0 : covered <= 0 ? Far : off > 0 ? off * off : 0;
                inside[at] = covered >= 1 ? Far : off < 0 ? off * off : 0;
            }
        Spread(outside, w, h);
        Spread(inside, w, h);

        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var sum = 0f;
                for (var k = 0; k < 4; k++)
                {
                    var at = ((height - 1 - y) * 2 + k / 2) * w + x * 2 + k % 2;
                    sum += MathF.Sqrt(outside[at]) - MathF.Sqrt(inside[at]);
                }
                field[y * width + x] = (sum / 4 - boldness) * step / 2;
            }
    }

    static void Spread(float[] grid, int width, int height)
    {
        var most = Math.Max(width, height);
        float[] line = new float[most], edges = new float[most + 1];
        var hills = new int[most];
        for (var x = 0; x < width; x++) Spread(grid, x, width, height, line, hills, edges);
        for (var y = 0; y < height; y++) Spread(grid, y * width, 1, width, line, hills, edges);
    }

    // Along one line the squared distance is the lowest of the parabolas that stand over its cells.
    static void Spread(float[] grid, int start, int stride, int count, float[] line, int[] hills, float[] edges)
    {
        for (var i = 0; i < count; i++) line[i] = grid[start + i * stride];
        var last = 0;
        hills[0] = 0;
        edges[0] = float.NegativeInfinity;
        edges[1] = float.PositiveInfinity;
        for (var i = 1; i < count; i++)
        {
            float meet;
            do
            {
                var r = hills[last];
                meet = (line[i] - line[r] + (float)i * i - (float)r * r) / (i - r) / 2;
            }
            while (meet <= edges[last] && --last >= 0);
            hills[++last] = i;
            edges[last] = meet;
            edges[last + 1] = float.PositiveInfinity;
        }
        for (int i = 0, k = 0; i < count; i++)
        {
            while (edges[k + 1] < i) k++;
            var away = i - hills[k];
            grid[start + i * stride] = line[hills[k]] + away * away;
        }
    }
}
