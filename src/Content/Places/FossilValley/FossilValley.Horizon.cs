/*
 * Builds what stands far behind the track: ranges and mist, a passing herd, a smoking volcano, and
 * a small cloud template. Horizon is the entry point; it stacks the backdrop and hangs the volcano
 * and the herd from its far node. Volcano gets its shape from Cone, Streams and Plume, and one
 * looping clip then moves its parts, which it finds by the names of their nodes. Those three
 * methods share the height Rim, and Herd shares Period with the component that moves it.
 */
using System.Numerics;

namespace Vornhale.Content;

// Table mountains, and the volcano that started it all.
static partial class FossilValley
{
    /// <summary>
    /// Height of the crater's edge above the volcano's foot. Cone compares ring heights with it
    /// exactly to find its top ring, so that ring has to use this constant.
    /// </summary>
    const float Rim = 200;

    /// <summary>Materials that glow as if lit from inside.</summary>
    static readonly Material s_smoke = new("Smoke") { Emission = 0.35f }, s_bright = new("Bone") { Emission = 0.4f },
        s_steam = new("Steam") { Emission = 0.8f };

    static SceneObject Horizon()
    {
        // The ranges run from far to near: the first number falls from 760 to 250 while the
        // fraction rises from 0.12 to 0.5. A new range has to fit into both orders. The lake's
        // outline makes nine whole waves per Period, so it meets itself without a step.
        var horizon = Backdrop.New("horizon", "Course/birds")
            .Range("table mountains", 760, -46, 0.12f, Backdrop.Tables(4, 92), Colour.Hex("#D9AE96"), Colour.Hex("#B98C84"))
            .Range("savanna", 560, -72, 0.2f, Backdrop.Hills(7, 34), Colour.Hex("#DCC98E"), Colour.Hex("#C2B884"))
            .Range("near hills", 400, -66, 0.35f, Backdrop.Hills(3, 46), Colour.Hex("#B9C48C"), Colour.Hex("#8FA67C"))
            .Range("lake", 330, -37, 0.42f, x => 1.5f * MathF.Sin(x / Period * 9 * MathF.Tau), Colour.Hex("#FFF2CC"), Colour.Hex("#9CD0C8"))
            .Range("forest", 250, -50, 0.5f, Treetops, Colour.Hex("#B4C68C"), Colour.Hex("#84AC84"))
            .Mist(700, -2, 60, Colour.Hex("#F8D2A0"))
            .Mist(380, -40, 34, Colour.Hex("#F2D6A4"));

        // The volcano sinks with the ranges when somebody flies high, or its foot would come out of the mist.
        Volcano(horizon.Far().Node("volcano", new(258, -160, 620)));
        // Depth 300 and share 0.45 put the herd between the lake (330, 0.42) and the forest (250,
        // 0.5). The period has to be the one by which Herd spaces its copies, or the animals would
        // jump when the movement starts over.
        horizon.Far().Node("herd", new(0, -38, 300)).Mesh(Herd, s_hide).With<PassingScenery>(passing => (passing.period, passing.share) = (Period, 0.45f));
        return horizon.Through((Meadow(), Afternoon()), (Springs(), Steaming()), (Jungle(), GreenShade()), (Ashes(), Glow()));
    }

    static readonly Material s_hide = new("Herd") { Emission = 0.15f };

    /// <summary>Outline of low hills covered with treetops. Anyone who flies looks down on them.</summary>
    static float Treetops(float x) => Backdrop.Hills(5, 14)(x) + 6 * FacetMesh.Hash((MathF.Round(x / 19) % 40 + 40) % 40, 4);

    /// <summary>
    /// The herd repeats after <see cref="Period"/> units, like the ranges of a backdrop. It is drawn <see cref="Seen"/> units further at both ends, for wide
    /// windows.
    /// </summary>
    const float Period = Backdrop.Period, Seen = 330;

    /// <summary>A herd of saurians, far away.</summary>
    static void Herd(FacetMesh m)
    {
        m.HasNoBack = true;
        Colour back = Colour.Hex("#6F9C94"), belly = Colour.Hex("#A9B894"), far = Colour.Hex("#8FB0A0");
        // Each animal is drawn at x - Period, x and, if it still fits, x + Period. The last copy
        // is needed only for x below Seen: 120 gets one, 470 does not.
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(120, 0, 0.62f), (150, 14, 0.4f), (470, 6, 0.55f), (700, 10, 0.48f)])
            for (var at = new Vector3(x - Period, 0, z); at.X < Period + Seen; at.X += Period)
            {
                // The herd only moves to the left, and then starts over. Animals that begin to the left of the screen are therefore never seen.
                if (at.X < -Seen) continue;
                // The largest z in the list is 14, so the share runs from 0 for the nearest
                // animals to 1 for the furthest.
                var colour = Colour.Lerp(back, far, z / 14);
                // The number after the colour comes from the listed x and not from at.X, so copies
                // of an animal that stand a Period apart are given the same one.
                m.Boulder(at + size * new Vector3(0, 13, 0), size * new Vector3(15, 9, 8), colour, (int)x, 4, 8, 0.04f);
                m.Boulder(at + size * new Vector3(0, 9, -2), size * new Vector3(12, 6.5f, 7), belly, (int)x + 1, 3, 7, 0.04f);
                m.Boulder(at + size * new Vector3(35, 43.4f, 0), size * new Vector3(4.4f, 2.5f, 2.4f), colour, 3, 3, 6, 0.05f);
                foreach (var leg in (ReadOnlySpan<float>)[-9, -5, 6, 10]) Ribbon(size, 2.4f, 2.2f, new(leg, 10), new(leg, -6));
                Ribbon(size, 5, 1.8f, new(10, 14), new(17, 18), new(21, 24), new(24, 31), new(27, 39), new(33, 44));
                Ribbon(size, 4.4f, 0.2f, new(-11, 14), new(-20, 11), new(-30, 7), new(-42, 7));

                // Legs, necks and tails are flat, which nobody can see from so far away.
                void Ribbon(float scale, float from, float to, params ReadOnlySpan<Vector2> way)
                {
                    // Two neighbouring points must differ, as a step of length zero cannot be
                    // normalised.
                    for (var i = 1; i < way.Length; i++)
                    {
                        Vector2 step = Vector2.Normalize(way[i] - way[i - 1]), across = new(-step.Y, step.X);
                        // Half widths at both ends of this piece. The neck has six points, so its
                        // second piece goes from 4.36 to 3.72. The 1f keeps the division from
                        // being done in whole numbers.
                        Vector2 a = across * MathUtils.Lerp(from, to, (i - 1f) / (way.Length - 1)),
                            b = across * MathUtils.Lerp(from, to, i / (way.Length - 1f));
                        m.Quad(On(way[i - 1] - a), On(way[i - 1] + a), On(way[i] + b), On(way[i] - b), colour, new Vector3(0, 0.4f, -1));
                    }

                    Vector3 On(Vector2 place) => at + scale * new Vector3(place, 0);
                }
            }
    }

    /// <summary>A volcano that smokes all day, and now and then coughs.</summary>
    static void Volcano(SceneObject volcano)
    {
        volcano.Mesh(Cone).Node("streams", Vector3.Zero).Mesh(Streams, LavaFlowTemplate.Molten);
        // The lump is centred on its node, so scaling makes it grow out of the crater: its top is
        // about 3 above Rim at rest and about 16 above it at the height of the cough.
        volcano.Node("fire", new(0, Rim - 6, -8))
            .Mesh(m => m.Boulder(Vector3.Zero, new(27, 9, 20), LavaFlowTemplate.Orange, 3, 5, 11, 0.1f), LavaFlowTemplate.Molten);
        volcano.Particles("sparks", new(0, Rim + 4, -34), p =>
        {
            p.shape = ParticleShape.Lump;
            // The clip leaves the emission on for about 1.8 seconds, which makes some 47 sparks,
            // below the limit of 60.
            p.rate = 26; p.maxParticles = 60; p.lifetime = (1.6f, 2.8f); p.size = (1.6f, 4.6f); p.scale = (1, 1, 0);
            p.spread = 26; p.speed = (36, 78); p.gravity = 44; p.box = new(24, 0, 4);
            (p.startColour, p.endColour) = (LavaFlowTemplate.Bright, LavaFlowTemplate.Orange);
            p.worldSpace = false; p.SharedMaterial = LavaFlowTemplate.Molten;
        });

        // Keys have to stay in order of time. With the fixed keys at 3 and 14 seconds, the cough
        // can only lie between 3.4 and 11.6.
        const float length = 19, cough = 7;
        var smoulder = new Clip("smoulder", length, loops: true).Ease(EaseKind.Linear)
            .Field<ParticleSystem>("sparks", (p, on) => p.Emission = on > 0.5f, (0, 0), (cough, 0), (cough + 0.1f, 1), (cough + 1.8f, 1), (cough + 1.9f, 0))
            .At(cough + 0.6f, nameof(SoundEffect.PlaySound))
            .Ease(EaseKind.SineInOut).Scale("fire", (0, Vector3.One), (3, new(1.05f, 1.3f, 1)), (cough - 0.4f, new(0.9f, 0.8f, 1)),
                (cough + 0.2f, new(1.2f, 2.4f, 1)), (cough + 2.4f, Vector3.One), (14, new(1.04f, 1.3f, 1)), (length, Vector3.One));

        // The plume in three parts, each swaying in its own time.
        for (var part = 0; part < 3; part++)
        {
            var name = "smoke_" + part;
            volcano.Node(name, Vector3.Zero).Mesh(m => Plume(m, part), s_smoke);
            // The sway is 3, 7 and 11 units for the three parts, so the smoke swings more the
            // further it is from the crater.
            float reach = 3 + 4 * part;
            smoulder.Move(name, (0, Vector3.Zero), (5 + part, new(-reach, 0.6f * reach, 0)), (11 + part, new(0.4f * reach, -0.4f * reach, 0)),
                (length, Vector3.Zero));
        }
        volcano.Sounds("far_rumble", playsAtOnce: false).Plays(smoulder);
    }

    static void Cone(FacetMesh m)
    {
        const int sides = 14;
        m.HasNoBack = true;
        // From the foot up. Streams repeats these radii and heights from the top down, without the
        // foot and with 170 for 160, so a change of shape has to be made there too.
        ReadOnlySpan<(float Radius, float Height)> rings = [(216, 0), (160, 62), (92, 122), (44, 178), (30, Rim)];
        for (var k = 0; k + 1 < rings.Length; k++)
            for (var i = 0; i < sides; i++)
            {
                Vector3 a = On(i, rings[k]), b = On(i + 1, rings[k]), c = On(i + 1, rings[k + 1]), d = On(i, rings[k + 1]);
                // Band 3 is the last of the four and forms the dark lip; the others blend with
                // shares 0, 0.5 and 1. Another ring changes both numbers. The last argument points
                // away from the axis and slightly up.
                m.Quad(a, b, c, d, k == 3 ? Colour.Hex("#8E5458") : Colour.Lerp(Colour.Hex("#B79A8C"), Colour.Hex("#8E5C68"), k / 2f),
                    (a + b) / 2 * new Vector3(1, 0, 1) + Vector3.UnitY);
            }

        static Vector3 On(int side, (float Radius, float Height) ring)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            // The remainder gives corner 14 the same bump as corner 0, which closes the ring.
            var reach = ring.Radius * (1 + 0.14f * (FacetMesh.Hash(side % sides, ring.Radius) - 0.5f));
            return new(cos * reach, ring.Height + (ring.Height == Rim ? 10 * (FacetMesh.Hash(side % sides, 4) - 0.5f) : 0), sin * reach);
        }
    }

    /// <summary>Streams of lava that run down the volcano's side, thinner and thinner.</summary>
    static void Streams(FacetMesh m)
    {
        ReadOnlySpan<float> radii = [30, 44, 92, 170], heights = [Rim, 178, 122, 62];
        foreach (var (turn, length, width) in (ReadOnlySpan<(float, int, float)>)[(4.45f, 9, 5.5f), (4.95f, 6, 4.5f), (4.1f, 5, 3.4f)])
        {
            var last = Vector3.Zero;
            for (var i = 0; i <= length; i++)
            {
                // At most 2.99, so that k + 1 stays within the four entries. Step 5 gives 1.3:
                // ring 1 and a share of 0.3 towards ring 2.
                var ring = MathF.Min(i * 0.26f, 2.99f);
                var (k, share) = ((int)ring, ring - (int)ring);
                var (sin, cos) = MathF.SinCos(turn + 0.12f * MathF.Sin(i * 1.3f + turn));
                var reach = 1.08f * MathUtils.Lerp(radii[k], radii[k + 1], share);
                Vector3 next = new(cos * reach, MathUtils.Lerp(heights[k], heights[k + 1], share) + 1, sin * reach);
                float from = width * (1 - (i - 1f) / length), to = width * (1 - i / (float)length);
                // The first round only sets the starting point. Widening along x is enough,
                // because the angles of all three streams lie near 4.71, the side that faces the
                // viewer.
                if (i > 0)
                    m.Quad(last - new Vector3(from, 0, 0), last + new Vector3(from, 0, 0), next + new Vector3(to, 0, 0), next - new Vector3(to, 0, 0), i < 3
                        ? LavaFlowTemplate.Yellow : LavaFlowTemplate.Orange, -Vector3.UnitZ);
                last = next;
            }
        }
    }

    /// <summary>The further the smoke is from the crater, the wider and the thinner it is, until only scraps are left.</summary>
    static void Plume(FacetMesh m, int part)
    {
        // The count of parts has to match the loop in Volcano, as t runs from 0 at the first puff
        // of part 0 to 1 at the last puff of part 2.
        const int puffs = 12, parts = 3;
        m.HasNoBack = true;
        for (var i = 0; i < puffs; i++)
        {
            // Size grows first and then shrinks: 11 at the crater, 22.4 halfway and 9 at the end,
            // while the spread keeps growing from 12 to 82.
            float t = (part * puffs + i) / (parts * puffs - 1f), size = (11 + 34 * t) * (1 - 0.8f * t * t), spread = 12 + 70 * t;
            Vector3 at = new(-t * t * 290 - 14 * t + 16 * (FacetMesh.Hash(i, part) - 0.5f),
                Rim + 5 + t * 62 + spread * (FacetMesh.Hash(part, i + 2) - 0.5f), -30 + 20 * FacetMesh.Hash(i, 3));
            m.Boulder(at, new(size * (1.3f + 0.9f * t), size * 0.8f, size), Colour.Lerp(Colour.Hex("#A4A0BC"), Colour.Hex("#D0E2DE"), t),
                part * puffs + i, 6, 9, 0.1f);
        }
    }

    /// <summary>A small cloud: a scrap of the plume, gone astray.</summary>
    [Asset(Scenery + "cloud")]
    static SceneObject Wisp() => Make.Template("cloud").Mesh(m =>
    {
        m.HasNoBack = true;
        for (var i = 0; i < 5; i++)
        {
            // Largest near i = 1.6, which makes the cloud lopsided: the puff at the left end
            // measures 1.7, the one at the right end 1.26.
            var size = 2.6f - 0.8f * MathF.Abs(i - 1.6f) * 0.7f;
            m.Boulder(new((i - 2) * 2.7f, 0.3f * size, FacetMesh.Hash(i, 5)), new(size * 1.5f, size * 0.7f, size),
                Colour.Lerp(Colour.Hex("#E8C4AE"), Colour.Hex("#FFE9CC"), FacetMesh.Hash(i, 2)), i, 5, 8, 0.08f);
        }
    }, s_smoke).Drifts();
}
