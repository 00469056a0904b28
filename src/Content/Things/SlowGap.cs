using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A bridge with a hole in the middle. Time slows down above it, so that players can think about a trick, and about the landing.</summary>
static class SlowGap
{
    const string Kind = "slow_gap";

    /// <summary>Where the half of the bridge that leads up ends, and where the other half begins.</summary>
    const float Lip = 15, LipHeight = 4, Far = 37, FarHeight = 3;

    /// <summary>Length of the whole bridge, hole included.</summary>
    public const float End = 53;

    static readonly (float X, float Y)[] s_up = [(0, -0.1f), (3, 0.14f), (6, 0.62f), (9, 1.4f), (12, 2.55f), (Lip, LipHeight)];
    static readonly (float X, float Y)[] s_down = [(Far, FarHeight), (Far + 5, 2.7f), (Far + 10, 1.5f), (End, -0.1f)];

    [Asset("Course/" + Kind)]
    static SceneObject Build()
    {
        var gap = Make.Template(Kind, Layers.Platform_Player);
        AddHalf(gap, "up", s_up, 1);
        AddHalf(gap, "down", s_down, -1);

        gap.Node("hole", new(Lip + 9, 7, 0)).With<SlowMotionTrigger>(slow =>
        {
            (slow.slowTimeAmount, slow.innerHalfWidth, slow.outerHalfWidth, slow.halfHeight) = (0.2f, 6, 12, 18);
            slow.beginSlowMotionSound = SoundTemplates.Load("heartbeat");
        });
        return gap.With<CollectableClearRegion>(region => (region.offset, region.size) = (new(End / 2, -9), new(End + 6, 26)))
            .SweptAway("Effects/splinters").Centred(End);
    }

    static void AddHalf(SceneObject gap, string name, (float X, float Y)[] line, int way)
    {
        var half = gap.Node(name, Vector3.Zero).Edge(Surfaces.Wood, line).With<CollisionHandler>(handler => handler.oneWay = true);
        half.Node("boards", new(0, 0, 0.8f)).Mesh(m =>
        {
            for (var i = 0; i + 1 < line.Length; i++)
            {
                Vector3 a = new(line[i].X, line[i].Y, 0), b = new(line[i + 1].X, line[i + 1].Y, 0);
                for (var k = 0; k < 3; k++)
                {
                    Vector3 from = Vector3.Lerp(a, b, k / 3f), to = Vector3.Lerp(a, b, (k + 0.92f) / 3f), thick = new(0, 0.34f, 0);
                    var colour = (i + k) % 2 == 0 ? Wood : WoodLight;
                    Vector3 near = new(0, 0, -2.6f), far = new(0, 0, 3);
                    m.Quad(from + near, to + near, to + near - thick, from + near - thick, colour, -Vector3.UnitZ);
                    m.Quad(from + near, to + near, to + far, from + far, colour, Vector3.UnitY);
                }
                m.Limb(a - new Vector3(0, 0.6f, 1.9f), b - new Vector3(0, 0.6f, 1.9f), 0.26f, 0.26f, WoodDark, 6);

                // Trestles, and a railing at the back that was never finished.
                foreach (var z in (ReadOnlySpan<float>)[-1.9f, 2.6f])
                    if (b.Y > 0.6f) m.Limb(b + new Vector3(0, -0.5f, z), new(b.X + 0.3f * way, -4, z), 0.26f, 0.3f, WoodDark, 6);
                m.Limb(b + new Vector3(0, -0.2f, 2.9f), b + new Vector3(0, 2.2f, 2.9f), 0.15f, 0.13f, Wood, 5);
                if (i > 0) m.Limb(a + new Vector3(0, 2, 2.9f), b + new Vector3(0, 2, 2.9f), 0.09f, 0.09f, WoodLight, 5);
            }

            // Where the bridge broke: splintered ends, and a board that still hangs on.
            var (x, y) = way > 0 ? line[^1] : line[0];
            for (var i = 0; i < 5; i++)
            {
                Vector3 root = new(x - 0.2f * way, y - 0.16f, -2.3f + i * 1.25f);
                m.Limb(root, root + new Vector3(way * (0.8f + 1.3f * FacetMesh.Hash(i, way)), -0.2f * FacetMesh.Hash(i, 3), 0), 0.24f, 0.02f, i % 2 == 0
                    ? WoodLight : Wood, 5);
            }
            m.Box(new(x + way * 0.5f, y - 1.5f, -2.2f), new(0.5f, 2.2f, 0.2f), Wood, way * 0.3f);
        });
    }

    /// <summary>A single heartbeat, heard when time slows down.</summary>
    [Asset("Sounds/heartbeat")]
    static Sound Heartbeat() => Track.Cook("heartbeat", 1.1f, -18.5f, t =>
        t.Tone(0, 0.3f, 92, 44, 1, fall: 5).Tone(0.02f, 0.1f, 190, 90, 0.3f, Wave.Triangle, 0.004f, 6).Tone(0.26f, 0.4f, 78, 36, 0.8f, fall: 5)
            .Noise(0.1f, 0.9f, 320, 140, 0.16f, 0.5f, 0.1f, 3));
}
