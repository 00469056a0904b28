/*
 * Builds the mountain's scenery out of simple shapes. One group is made of reliefs for the cut
 * face, two of them set in a block of ice with its own outline; the other is made of silhouettes
 * that pass in front of the course. In both, a smaller z is nearer to the viewer, so details such
 * as eyes, teeth and laces get a lower z than the body they sit on, or they would vanish inside
 * it. Irregular lengths come from FacetMesh.Hash of the loop index rather than from a random
 * generator. DrawNearCrag is shared by the bare crag and the one with the goat.
 */
using System.Numerics;

namespace Vornhale.Content;

// What lies hidden in the mountain, and what rushes past close to the camera.
static partial class FrostPeaks
{
    /// <summary>The place's own folder, which is unloaded with it.</summary>
    const string Scenery = Name + "/";

    // ---- in the cut face ----

    [Asset(Scenery + "mammoth")]
    static SceneObject Mammoth() => Relief.InIce("mammoth", 1.1f, 6,
        [new(-7.4f, -4.6f), new(-8, 1.6f), new(-5.4f, 5.6f), new(1.4f, 6.4f), new(7.6f, 4.4f), new(9, -1.6f), new(6.8f, -5.2f), new(0, -5.8f)], m =>
    {
        // The ice outline above spans x from -8 to 9 and y from -5.8 to 6.4. Keep the drawing
        // within it: the tusk already comes close to the right edge.
        Colour fur = Colour.Hex("#465096"), mane = Colour.Hex("#525CAC"), far = Colour.Hex("#3D4488"), ivory = Colour.Hex("#B4C6F2");
        // Two legs on the far side at z = 1 in the darker colour, then two on the near side at z =
        // -1. The shade is what tells them apart where they overlap.
        foreach (var (x, isNear) in (ReadOnlySpan<(float, bool)>)[(-3.9f, false), (0.5f, false), (-2.6f, true), (1.7f, true)])
            m.Limb(new(x, -0.5f, isNear ? -1 : 1), new(x + 0.1f, -4.2f, isNear ? -1 : 1), 1, 0.8f, isNear ? fur : far, 8);
        m.Boulder(new(-1.2f, 0.4f, 0), new(4.1f, 2.9f, 2), fur, 3, 8, 13, 0.05f);
        m.Boulder(new(1.2f, 1.7f, -0.5f), new(2.4f, 2.4f, 2), mane, 5, 8, 12, 0.05f);
        m.Boulder(new(3.7f, 2.2f, -1), new(1.9f, 2.1f, 2), mane, 6, 8, 11, 0.04f);
        m.Boulder(new(3.6f, 3.9f, -1), new(1.1f, 0.9f, 1), fur, 7, 6, 9, 0.05f);
        m.Boulder(new(2.7f, 2.2f, -3), new(0.9f, 1.4f, 0.4f), fur, 2, 6, 9, 0.04f);
        m.Limb(new(-5, 1, 0), new(-5.6f, -1.2f, 0), 0.22f, 0.1f, fur, 5);
        // Shaggy belly hair: eleven strands 0.62 apart that taper to a point. The hash varies
        // their length, and the two colours alternate so that neighbours stand out from each
        // other.
        for (var i = 0; i < 11; i++)
            m.Limb(new(-4.4f + i * 0.62f, -1.2f, -2), new(-4.6f + i * 0.62f, -2.9f - 0.5f * FacetMesh.Hash(i, 1), -2), 0.34f, 0.04f, i % 2 == 0 ? fur : mane,
                5);
        m.Curve(new(5, 2, -1), new(6.6f, 0.6f, -1), new(5.4f, -2.2f, -1), new(6.8f, -3, -1), 0.72f, 0.32f, mane);
        // The tusk lies at z = -4, in front of the trunk at -1, so it stays visible where the two
        // cross. The eye goes further forward still, since the head reaches to z = -3.
        m.Curve(new(4.6f, 0.8f, -4), new(5.4f, -2.6f, -4), new(8.4f, -2.8f, -4), new(8.3f, 0.6f, -4), 0.34f, 0.08f, ivory, 9);
        m.Boulder(new(4.4f, 2.5f, -5), new(0.2f, 0.12f, 0.1f), ivory, 1, 4, 6, 0);
    });

    /// <summary>The first skier, frozen in, with the rider's scarf.</summary>
    [Asset(Scenery + "first_skier")]
    static SceneObject FirstSkier() => Relief.InIce("first_skier", 1.25f, -14,
        [new(-5.4f, -3), new(-6.2f, 1.2f), new(-3.6f, 4.6f), new(1.6f, 5.2f), new(5, 3.2f), new(6.4f, -0.8f), new(4.6f, -3.6f), new(-1, -4)], m =>
    {
        Colour fur = Colour.Hex("#7A6AA8"), shade = Colour.Hex("#5C5290"), skin = Colour.Hex("#B49AC4"), wood = Colour.Hex("#8E7AA4"),
            bone = Colour.Hex("#D8DCF8"), scarf = Colour.Hex("#D8A05A");
        m.Limb(new(-4, -2.5f, 0), new(3.6f, -2.5f, 0), 0.16f, 0.16f, wood, 6);
        // The tip of the ski starts at the exact point and thickness where the straight part ends.
        // Move both together or a gap opens.
        m.Curve(new(3.6f, -2.5f, 0), new(4.3f, -2.5f, 0), new(4.7f, -2.2f, 0), new(4.8f, -1.5f, 0), 0.16f, 0.08f, wood, 4);
        foreach (var (x, z, colour) in (ReadOnlySpan<(float, float, Colour)>)[(0.2f, 1, shade), (-0.5f, -2, fur)])
        {
            // Thigh and shin share the knee at (x + 1, -1). For the near leg x is -0.5, which puts
            // the knee at 0.5 and the foot at -0.3, just above the ski at y = -2.5.
            m.Limb(new(-0.6f, 0, z), new(x + 1, -1, z), 0.5f, 0.42f, colour, 8);
            m.Limb(new(x + 1, -1, z), new(x + 0.2f, -2.3f, z), 0.42f, 0.36f, colour, 8);
        }
        m.Limb(new(-0.7f, 0, -1), new(0.4f, 1.8f, -1), 0.95f, 0.8f, fur, 10);
        for (var i = 0; i < 6; i++) m.Limb(new(-1.5f + i * 0.42f, 0.1f, -3), new(-1.7f + i * 0.42f, -0.8f, -3), 0.24f, 0.03f, i % 2 == 0 ? fur : shade, 5);
        m.Boulder(new(0.9f, 2.8f, -2), new(0.9f), skin, 2, 8, 12, 0);
        m.Boulder(new(1.05f, 2.1f, -3), new(0.7f, 0.5f, 0.6f), shade, 3, 6, 9, 0.12f);
        m.Boulder(new(0.75f, 3.5f, -3), new(1, 0.45f, 0.7f), fur, 5, 6, 10, 0.1f);
        m.Boulder(new(1.35f, 2.95f, -5), new(0.16f, 0.2f, 0.2f), Colour.Hex("#3A3670"), 1, 5, 7, 0);
        m.Limb(new(0.3f, 1.5f, -3), new(2.1f, 1.7f, -3), 0.4f, 0.3f, fur, 8);
        // The pole passes through the end of the arm: at the hand's height of 1.7 it is at about x
        // = 2.27, and the hand is at 2.1. The next limb carries it on upwards to a point.
        m.Limb(new(2.2f, 2.7f, -4), new(2.5f, -1.6f, -4), 0.14f, 0.14f, bone, 6);
        m.Limb(new(2.2f, 2.7f, -4), new(2.16f, 3.3f, -4), 0.14f, 0.02f, bone, 6);
        // The scarf trails towards negative x, behind a skier who faces the tip of the ski.
        m.Curve(new(0.5f, 2, -4), new(-1, 2.6f, -4), new(-2, 1.6f, -4), new(-3.6f, 2.3f, -4), 0.34f, 0.26f, scarf, 6);
    });

    [Asset(Scenery + "boot")]
    static SceneObject Boot() => Relief.New("boot", 1.5f, 24, m =>
    {
        Colour leather = Colour.Hex("#8E6A8E"), lace = Colour.Hex("#E8DCF4");
        m.Limb(new(-0.5f, 2, 0), new(-0.4f, 0.1f, 0), 0.62f, 0.55f, leather, 9);
        m.Boulder(new(0.3f, -0.1f, 0), new(1.25f, 0.5f, 0.5f), leather, 2, 6, 10, 0.02f);
        m.Box(new(0.2f, -0.58f, 0), new(2.4f, 0.22f, 1), Colour.Hex("#6E5484"));
        m.Box(new(-0.5f, 2.05f, 0), new(1.4f, 0.26f, 1), Colour.Hex("#D9C8E8"));
        // Three laces, 0.45 apart. They sit at z = -0.7 because the shaft is about 0.6 thick to
        // the front and would swallow them any further back.
        for (var i = 0; i < 3; i++) m.Box(new(0.05f, 0.45f + i * 0.45f, -0.7f), new(0.5f, 0.12f, 0.2f), lace, 0.3f);
    });

    [Asset(Scenery + "marmots")]
    static SceneObject Marmots() => Relief.New("marmots", 1.15f, -6, m =>
    {
        Colour hole = Colour.Hex("#2E3678"), pale = Colour.Hex("#FFE6CC");
        m.Boulder(Vector3.Zero, new(3.6f, 2.1f, 1), hole, 2, 8, 14, 0.05f);
        m.Boulder(new(0, -1.35f, -1.5f), new(2.9f, 0.6f, 1), Colour.Hex("#7FA07A"), 5, 5, 11, 0.1f);
        // One row per marmot: place, size and fur. Body, head, ear and eye are scaled by size, so
        // the smallest at 0.56 has a body of about 0.64 by 0.48. The eye is a thin dark bar, which
        // makes them look asleep.
        foreach (var (x, size, fur) in (ReadOnlySpan<(float, float, Colour)>)[(-1.6f, 1.05f, Colour.Hex("#C4A27E")), (0.35f, 0.82f, Colour.Hex("#DCBC94")),
            (1.75f, 0.56f, Colour.Hex("#CEAC86"))])
        {
            m.Boulder(new(x, -0.4f, -3), new(1.15f * size, 0.85f * size, 1), fur, 3, 7, 11, 0.03f);
            m.Boulder(new(x + 0.75f * size, -0.55f, -5), new(0.55f * size, 0.48f * size, 1), Colour.Lerp(fur, pale, 0.35f), 4, 6, 9, 0.02f);
            m.Boulder(new(x + 0.5f * size, -0.12f, -6), new(0.18f * size, 0.2f * size, 0.4f), fur, 4, 5, 7, 0);
            m.Box(new(x + 0.85f * size, -0.5f, -7), new(0.26f * size, 0.07f, 0.2f), Colour.Hex("#4A3050"));
            m.Curve(new(x - 0.9f * size, -0.7f, -5), new(x - 0.4f, -1.4f * size, -5), new(x + 0.3f, -1.2f * size, -5), new(x + 0.6f, -0.95f * size, -5),
                0.26f * size, 0.2f * size, Colour.Lerp(fur, Colour.Hex("#6A4456"), 0.4f), 5);
        }
    });

    [Asset(Scenery + "fish")]
    static SceneObject Fish() => Relief.New("fish", 1.4f, -8, m =>
    {
        Colour back = Colour.Hex("#2E4C9C"), side = Colour.Hex("#4068BC"), light = Colour.Hex("#D8F0FF"), small = Colour.Hex("#FFB46A"),
            eye = Colour.Hex("#1E2C6C");
        m.Boulder(Vector3.Zero, new(5, 1.9f, 1), back, 2, 9, 15, 0.02f);
        // A smaller, lighter body pushed forward by 0.4. Its front lies at z = -1.4 against -1 for
        // the dark one, so the back shows as a rim around it.
        m.Boulder(new(0.6f, -0.5f, -0.4f), new(4, 1.2f, 1), side, 2, 8, 14, 0.02f);
        m.Prism([new(-4.2f, 0), new(-7, 2.1f), new(-6.2f, 0)], 0.4f, back);
        m.Prism([new(-4.2f, 0), new(-7, -2.1f), new(-6.2f, 0)], 0.4f, back);
        m.Prism([new(-1.6f, 1.6f), new(0.4f, 3.1f), new(1.4f, 1.6f)], 0.4f, back);
        m.Prism([new(0.5f, -0.6f), new(-1.4f, -2.2f), new(-0.9f, -0.6f)], 0.4f, Colour.Hex("#7FB4EE"), -2);
        m.Triangle(new(4.9f, 0.55f, -2), new(4.9f, -0.75f, -2), new(2.9f, -0.3f, -2), Colour.Hex("#3A70C4"), -Vector3.UnitZ);
        // Five teeth, one step in front of the mouth. Each sits 0.32 further along and 0.1 higher
        // than the last, which roughly follows the rising upper edge of the mouth.
        for (var i = 0; i < 5; i++)
        {
            var x = 3.4f + i * 0.32f;
            m.Triangle(new(x, -0.12f + i * 0.1f, -3), new(x + 0.3f, -0.02f + i * 0.1f, -3), new(x + 0.18f, -0.4f + i * 0.1f, -3), light, -Vector3.UnitZ);
        }
        m.Boulder(new(2.9f, 0.7f, -2), new(0.42f, 0.42f, 0.4f), light, 1, 7, 10, 0);
        m.Boulder(new(3, 0.7f, -3), new(0.18f, 0.18f, 0.2f), eye, 1, 6, 8, 0);
        // The little fish starts just beyond the big one's jaws, with its tail towards them, so it
        // is swimming away.
        m.Boulder(new(6.5f, -0.1f, 0), new(0.8f, 0.36f, 0.4f), small, 2, 7, 10, 0);
        m.Prism([new(5.9f, -0.1f), new(5.3f, 0.3f), new(5.3f, -0.5f)], 0.4f, small);
        m.Boulder(new(6.95f, 0, -1), new(0.1f), eye, 1, 5, 7, 0);
    });

    /// <summary>The squirrels' hoard, buried.</summary>
    [Asset(Scenery + "hoard")]
    static SceneObject Hoard() => Relief.New("hoard", 1.2f, 4, m =>
    {
        Colour hole = Colour.Hex("#2E3678"), root = Colour.Hex("#6A6AB2"), nut = Colour.Hex("#C08A72"), cap = Colour.Hex("#8A6488");
        m.Boulder(Vector3.Zero, new(4.2f, 2.5f, 1), hole, 4, 8, 14, 0.05f);
        foreach (var (x, pull, to, low) in (ReadOnlySpan<(float, float, float, float)>)[(-2.8f, -3.2f, -2.4f, -0.4f), (-1.2f, -0.8f, -1.5f, 0.9f),
            (0.9f, 0.5f, 1.3f, 0.7f), (2.4f, 3.2f, 2.7f, -0.7f)])
            m.Curve(new(x, 2.2f, -2), new(x, 1.6f, -2), new(pull, 1, -2), new(to, low, -2), 0.26f, 0.04f, root);
        for (var i = 0; i < 12; i++)
        {
            // A heap: five at the bottom, then four, then three.
            var (row, place) = i < 5 ? (0, i) : i < 9 ? (1, i - 5) : (2, i - 9);
            // Centres each row on x = 0. The bottom row runs from -2.1 to 2.1, the next from
            // -1.575 to 1.575 and the top one from -1.05 to 1.05. Each row is 0.8 higher and one
            // step nearer to the viewer, so it covers the tops of the row below.
            var at = new Vector3((place - (4 - row) / 2f) * 1.05f, -1.55f + 0.8f * row, -2 - row);
            m.Boulder(at, new(0.46f, 0.56f, 0.5f), nut, i, 6, 9, 0.03f);
            m.Boulder(at + new Vector3(0, 0.34f, -0.4f), new(0.52f, 0.26f, 0.5f), cap, i, 5, 9, 0.03f);
        }
    });

    [Asset(Scenery + "geode")]
    static SceneObject Geode() => Relief.New("geode", 1.25f, -8, m =>
    {
        Colour shell = Colour.Hex("#4E4C8E"), hollow = Colour.Hex("#302E66"), pale = Colour.Hex("#C8C0F4"), deep = Colour.Hex("#8A80D0"),
            fur = Colour.Hex("#6E5486"), pink = Colour.Hex("#D89AA6");
        m.Boulder(Vector3.Zero, new(4.8f, 3.4f, 1), shell, 6, 7, 11, 0.12f);
        m.Boulder(new(0, 0, -0.6f), new(3.9f, 2.6f, 1), hollow, 3, 7, 11, 0.08f);
        for (var i = 0; i < 16; i++)
        {
            // Sixteen crystals around the hollow, one per sixteenth of a turn, each shifted by a
            // part of that step so that the ring looks grown rather than machined.
            var (sin, cos) = MathF.SinCos((i + 0.4f * FacetMesh.Hash(i, 2)) * MathF.Tau / 16);
            var inwards = 0.42f + 0.2f * FacetMesh.Hash(i, 3);
            // The thick end sits on an ellipse of 3.8 by 2.5, just inside the hollow's 3.9 by 2.6,
            // and the point reaches inwards to a share of that radius set by the hash.
            m.Limb(new(cos * 3.8f, sin * 2.5f, -2), new(cos * 3.8f * inwards, sin * 2.5f * inwards, -2), 0.5f, 0.04f, i % 3 == 0 ? pale : deep, 5);
        }
        m.Boulder(new(0.1f, -0.6f, -4), new(0.95f, 1.1f, 0.8f), fur, 2, 8, 11, 0.02f);
        m.Limb(new(0.5f, -0.35f, -5), new(1.3f, -0.5f, -5), 0.42f, 0.2f, fur, 8);
        m.Boulder(new(1.38f, -0.5f, -6), new(0.2f), pink, 1, 6, 8, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Boulder(new(0.1f + side * 0.85f, -1.15f, -6), new(0.42f, 0.34f, 0.4f), pink, 2, 6, 9, 0);
            // Three claws per paw. They start 0.2 apart and end 0.32 apart, so they fan out, and
            // side turns them outwards on both paws.
            for (var i = -1; i <= 1; i++)
                m.Limb(new(0.1f + side * 1.1f, -1.15f + i * 0.2f, -6), new(0.1f + side * 1.55f, -1.1f + i * 0.32f, -6), 0.11f, 0.03f, pale, 4);
        }
        m.Boulder(new(0.25f, 0.45f, -5), new(0.85f, 0.36f, 0.7f), Colour.Hex("#8A80D0"), 1, 6, 10, 0);
        m.Boulder(new(0.85f, 0.5f, -6), new(0.28f), Colour.Hex("#FFD68A"), 1, 6, 8, 0);
    });

    [Asset(Scenery + "late_train")]
    static SceneObject LateTrain() => Relief.New("late_train", 1.15f, 0, m =>
    {
        Colour iron = Colour.Hex("#343F86"), red = Colour.Hex("#7A5C9C"), blue = Colour.Hex("#5A6CB8"), roof = Colour.Hex("#98AEE4"),
            light = Colour.Hex("#FFD79A"), ice = Colour.Hex("#C8DAFC");
        m.Box(new(0, -2.9f, 0), new(29, 0.3f, 1), iron);
        // Fifteen sleepers, 2 apart, from x = -14 to 14, which fills the rail of length 29 evenly.
        for (var i = 0; i < 15; i++) m.Box(new(-14 + 2 * i, -3.2f, 0.4f), new(0.9f, 0.35f, 1), Colour.Hex("#5C64A4"));

        // The engine faces down the hill.
        m.Limb(new(7.4f, -0.3f, 0), new(12.6f, -0.3f, 0), 1.4f, 1.4f, iron, 10);
        m.Box(new(6.4f, 0.5f, 0), new(3, 4.2f, 1), red);
        m.Box(new(6.3f, 2.8f, 0), new(3.8f, 0.5f, 1.2f), roof);
        m.Box(new(6.4f, 1.3f, -1), new(1.5f, 1.3f, 0.2f), light);
        m.Prism([new(11, 1), new(11.9f, 1), new(12.2f, 3), new(10.7f, 3)], 1, iron);
        m.Boulder(new(9.2f, 1.2f, 0), new(0.6f, 0.7f, 0.6f), Colour.Hex("#D8A878"), 1, 5, 8, 0);
        m.Prism([new(12.4f, -1.4f), new(14.2f, -2.7f), new(12.4f, -2.7f)], 1, red);
        // Wheels are very short limbs along z, so they show as discs. With centre -2 and radius
        // 0.86 they reach down to -2.86, onto the rail around -2.9; the wagons' smaller wheels sit
        // lower to reach the same rail.
        foreach (var x in (ReadOnlySpan<float>)[5.8f, 8, 10, 12]) m.Limb(new(x, -2, -1.6f), new(x, -2, -1.2f), 0.86f, 0.86f, Colour.Hex("#6674C0"), 10);
        for (var wagon = 0; wagon < 2; wagon++)
        {
            // The wagons are 8 long and 9 apart, centred on -0.2 and -9.2, which leaves a gap of
            // 1. The coupling is 1.4 long and centred on that gap, so it reaches into both ends,
            // and on the first wagon it just meets the engine's cab.
            var middle = -0.2f - 9 * wagon;
            m.Box(new(middle, 0, 0), new(8, 3.7f, 1), wagon == 0 ? blue : red);
            m.Box(new(middle, -0.95f, -0.8f), new(8, 0.4f, 0.2f), roof);
            m.Box(new(middle, 2.1f, 0), new(8.6f, 0.6f, 1.2f), roof);
            m.Box(new(middle + 4.5f, -1.5f, 0), new(1.4f, 0.4f, 0.6f), iron);
            // The remainder picks the dark windows: the second in the first wagon, the first and
            // the last in the other. The passenger drawn at the end, at x = 0.75, belongs in the
            // first wagon's third window (-0.2 - 2.8 + 3.74 = 0.74), which has to stay lit.
            for (var i = 0; i < 4; i++)
                m.Box(new(middle - 2.8f + 1.87f * i, 0.55f, -1), new(1.2f, 1.4f, 0.2f), (i + wagon) % 3 == 1 ? Colour.Hex("#3A468C") : light);
            foreach (var x in (ReadOnlySpan<float>)[-2.6f, 2.6f])
                m.Limb(new(middle + x, -2.2f, -1.6f), new(middle + x, -2.2f, -1.2f), 0.7f, 0.7f, Colour.Hex("#6674C0"), 9);
            // Icicles along the edge of the roof. The wagon number goes into the hash as well, so
            // that the two wagons don't carry the same row.
            for (var i = 0; i < 7; i++)
                m.Triangle(new(middle - 4 + 1.15f * i, 1.9f, -2), new(middle - 3.3f + 1.15f * i, 1.9f, -2),
                    new(middle - 3.65f + 1.15f * i, 1.5f - 0.9f * FacetMesh.Hash(i, wagon), -2), ice, -Vector3.UnitZ);
        }

        // One passenger has stopped waiting for the dining car.
        m.Boulder(new(0.75f, 0.35f, -2), new(0.42f, 0.5f, 0.3f), Colour.Hex("#8C6C9C"), 1, 6, 9, 0);
        m.Prism([new(0.3f, 0.75f), new(1.2f, 0.75f), new(0.75f, 1.15f)], 0.4f, Colour.Hex("#C06A78"), -2.4f);
    });

    // ---- close to the viewer, in front of the course ----

    static readonly Colour s_dusk = Colour.Hex("#1E2460"), s_deepBlue = Colour.Hex("#1E3C86");

    [Asset(Scenery + "near_spruce")]
    static SceneObject NearSpruce() => Silhouette.New("near_spruce", s_dusk, 0.8f, m => Trees.AddSpruce(m, new(0, Silhouette.Foot, 0), 3.8f, 4.9f, 1));

    [Asset(Scenery + "near_spruces")]
    static SceneObject NearSpruces() => Silhouette.New("near_spruces", s_dusk, 0.8f, m =>
    {
        // The second tree stands 3 lower and one step further back, so the pair doesn't look like
        // one tree drawn twice.
        Trees.AddSpruce(m, new(-5, Silhouette.Foot - 3, 1), 3.6f, 4.2f, 3);
        Trees.AddSpruce(m, new(3, Silhouette.Foot, 0), 3.9f, 4.6f, 1);
    });

    /// <summary>
    /// The main rock peaks at y = -5 (centre -19, radius 14), with a cap of snow over the top.
    /// NearGoat places its goat by that height, so a change here has to be carried over there.
    /// </summary>
    static void DrawNearCrag(FacetMesh m)
    {
        m.Boulder(new(0, -19, 0), new(7, 14, 4), Colour.Hex("#6A70B4"), 4, 7, 8, 0.16f);
        m.Boulder(new(-8, -22, 1), new(7, 12, 4), Colour.Hex("#5C62A6"), 9, 7, 8, 0.18f);
        m.Boulder(new(0, -5.6f, -0.4f), new(3.6f, 0.9f, 2.6f), Colour.Hex("#F0F2FF"), 9, 5, 8, 0.12f);
    }

    [Asset(Scenery + "near_crag")]
    static SceneObject NearCrag() => Silhouette.New("near_crag", s_dusk, 0.8f, DrawNearCrag);

    [Asset(Scenery + "near_goat")]
    static SceneObject NearGoat() => Silhouette.New("near_goat", s_dusk, 0.8f, m =>
    {
        DrawNearCrag(m);
        // Set after the crag is drawn, so only the goat moves: its hooves at y = 0 land on the
        // peak at -5. Set any earlier, it would shift the rock too.
        m.Origin = new Vector3(0, -5, 0);
        Colour coat = Colour.Hex("#5A62B4"), legs = Colour.Hex("#4A5298"), horn = Colour.Hex("#F0ECFF");
        m.Boulder(new(0.2f, 2.3f, 0), new(1.7f, 0.95f, 0.8f), coat, 3, 7, 10, 0.05f);
        m.Limb(new(-1, 2.6f, 0), new(-1.7f, 3.8f, 0), 0.62f, 0.42f, coat, 8);
        m.Limb(new(-1.5f, 3.9f, 0), new(-2.6f, 3.5f, 0), 0.42f, 0.26f, coat, 8);
        // Draws the legs and a horn for both sides. Subtracting z from the foot's x moves near and
        // far legs apart: the first pair ends at -0.85 and -1.55 instead of one hiding the other.
        foreach (var z in (ReadOnlySpan<float>)[-0.35f, 0.35f])
        {
            m.Limb(new(-1, 1.9f, z), new(-1.2f - z, 0, z), 0.26f, 0.16f, legs, 6);
            m.Limb(new(1.3f, 2, z), new(1.5f - z, 0, z), 0.3f, 0.16f, legs, 6);
            m.Curve(new(-1.6f, 4.2f, z * 0.6f), new(-1.5f, 5.6f, z), new(-0.2f, 6.1f, z * 1.4f), new(0.4f, 4.9f, z * 1.6f), 0.2f, 0.06f, horn);
        }
        m.Limb(new(-2.3f, 3.3f, 0), new(-2.2f, 2.4f, 0), 0.18f, 0.02f, horn, 5);
        m.Limb(new(1.8f, 2.8f, 0), new(2.2f, 3.3f, 0), 0.2f, 0.05f, coat, 5);
    });

    /// <summary>Ice that the glacier has pushed up.</summary>
    [Asset(Scenery + "near_ice")]
    static SceneObject NearIce() => Silhouette.New("near_ice", s_deepBlue, 0.55f, m =>
    {
        Colour dark = Colour.Hex("#2C5CAE"), light = Colour.Hex("#5CB8EC");
        foreach (var (x, top, width) in (ReadOnlySpan<(float, float, float)>)[(-5, -9, 2.8f), (0, -2, 3.8f), (5.5f, -6, 3.4f)])
        {
            // The dark base ends 4 below the top with radius width, exactly where the light tip
            // starts with the same radius. For the middle block (top -2, width 3.8) that joint is
            // at y = -6. Both cones take the same side count and the same x to match. The base
            // needs a positive height, so top - 4 must stay above Silhouette.Foot, even for the
            // lowest block with its top at -9.
            m.Cone(new(x, Silhouette.Foot, 0), width * 1.2f, top - Silhouette.Foot - 4, dark, 6, x, width);
            m.Cone(new(x, top - 4, 0), width, 4, light, 6, x, width * 0.35f);
        }
    });
}
