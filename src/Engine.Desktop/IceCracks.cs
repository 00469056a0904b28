using System.Numerics;

namespace Vornhale.Engine.Desktop;

/// <summary>
/// Draws the cracks of <see cref="Shading.Ice"/> as a star, which spreads from its middle, where the ice was hit. Red says how close the nearest crack is, and
/// green how late the ice breaks there.
/// </summary>
static class IceCracks
{
    const int Size = 512;

    // Red falls from 1 to 0 over this many pixels.
    const float Reach = 12;

    const int Arms = 9, Joints = 7;

    public static Texture Draw()
    {
        var texture = new Texture("cracks", Size, Size) { Pixels = new uint[Size * Size], isFinished = true };
        texture.Pixels.AsSpan().Fill(0xFF00FF00);

        // The same star each time, whatever dice the game has thrown.
        var random = new Random(5);
        float Between(float low, float high) => low + random.NextSingle() * (high - low);
        for (var i = 0; i < Arms; i++)
            Run(new Vector2(Size / 2f), (i + Between(-0.25f, 0.25f)) * MathF.Tau / Arms, 0, i % 3 == 1 ? 0.55f : 1, isBranch: false);
        return texture;

        void Run(Vector2 at, float angle, float order, float end, bool isBranch)
        {
            while (order < end)
            {
                var next = Math.Min(order + Between(0.7f, 1.3f) / Joints, 1);
                var to = at + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (next - order) * Size * 0.55f;
                Line(texture.Pixels, at, to, order, next);
                (at, order) = (to, next);
                if (!isBranch && Between(0, 1) < 0.6f)
                    Run(at, angle + (Between(0, 1) < 0.5f ? -1 : 1) * Between(0.5f, 1), order, Math.Min(order + 0.3f, 1), isBranch: true);
                angle += Between(-0.5f, 0.5f);
            }
        }
    }

    static void Line(uint[] pixels, Vector2 from, Vector2 to, float start, float end)
    {
        var low = Vector2.Max(Vector2.Min(from, to) - new Vector2(Reach), Vector2.Zero);
        var high = Vector2.Min(Vector2.Max(from, to) + new Vector2(Reach), new Vector2(Size - 1));
        var along = to - from;
        for (var y = (int)low.Y; y <= high.Y; y++)
            for (var x = (int)low.X; x <= high.X; x++)
            {
                var p = new Vector2(x, y) - from;
                var t = Math.Clamp(Vector2.Dot(p, along) / along.LengthSquared(), 0, 1);
                var near = (uint)(Math.Max(0, 1 - Vector2.Distance(p, along * t) / Reach) * 255);
                ref var pixel = ref pixels[y * Size + x];
                if (near > (pixel & 255)) pixel = 0xFF000000 | (uint)((start + (end - start) * t) * 255) << 8 | near;
            }
    }
}
