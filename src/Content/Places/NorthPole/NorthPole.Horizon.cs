/*
 * Builds the distant scenery: curtains of light in the sky, an airship, and on the water floes,
 * icebergs, a ship and an arch of ice. Methods that return a SceneObject assemble nodes with
 * meshes, materials and motion, while those that take a FacetMesh append shapes to the mesh of
 * their caller. Aurora hands its curtains to Curtain, which lights them with the texture painted
 * by Rays; Floes calls Plate, and Icebergs calls Berg. Size, place and colour vary through
 * FacetMesh.Hash of an index and a channel number, so reordering the indices reshapes the scenery.
 */
using System.Numerics;

namespace Vornhale.Content;

// The horizon: northern lights, and below them icebergs, floes, a ship and an airship.
static partial class NorthPole
{
    /// <summary>
    /// Widths in x over which Floes and Icebergs spread their pieces. Changing one changes the
    /// spacing: 46 floes get about 7 units apiece, 11 icebergs about 82.
    /// </summary>
    const float FloePeriod = 320, BergPeriod = 900;

    static readonly Material s_ice = new("Far ice") { Emission = 0.3f };

    // ---- in the sky ----

    static SceneObject Aurora()
    {
        var sky = Backdrop.New("aurora", "Course/birds", "Course/terns").Stars(Colour.Hex("#9FD8FF"));
        // Each entry is a node holding a pair of curtains, made by the local function below and
        // already attached to sky when it is put in the list.
        sky.With<TurnsColour>(turns => turns.skies =
        [
            Sky("mint", Colour.Hex("#5CF0B8"), Colour.Hex("#2A9CC8"), Colour.Hex("#7A4CE0"), Colour.Hex("#2F86B8"), Colour.Hex("#5A5CE8")),
            Sky("violet", Colour.Hex("#5A9CFF"), Colour.Hex("#7A5CF0"), Colour.Hex("#D04CD8"), Colour.Hex("#5A4CD8"), Colour.Hex("#9A4CE0")),
            Sky("ember", Colour.Hex("#FF9A58"), Colour.Hex("#FF4C7C"), Colour.Hex("#A040D8"), Colour.Hex("#C83C78"), Colour.Hex("#8A3CD0"), power: 1.5f),
        ]);

        // Most of this curtain is behind the rider, where only photographs show it.
        Curtain(sky, "curtain behind", 965, 110, -26, 250, 0.9f, 0.13f, Colour.Hex("#5CF0B8"), Colour.Hex("#2A9CC8"), Colour.Hex("#B04CE0"), 3, left: -1700);

        // Now and then, the ice can be heard settling, far away.
        sky.Node("ice", Vector3.Zero).Sounds("ice_groan", playsAtOnce: false)
            .Plays(new Clip("settle", 43, loops: true).At(9, nameof(SoundEffect.PlaySound)).At(27, nameof(SoundEffect.PlaySound)));
        return sky;

        // The first three colours run from foot to tip of the low curtain. The high one starts
        // with above and top but shares high as its tip, which ties the pair together. A power
        // other than 1 changes the low curtain alone.
        SceneObject Sky(string name, Colour low, Colour middle, Colour high, Colour above, Colour top, float power = 1)
        {
            var curtains = sky.Node(name, Vector3.Zero);
            Curtain(curtains, "low curtain", 960, 90, -26, 215, power, 0.13f, low, middle, high, 1);
            Curtain(curtains, "high curtain", 970, 130, 36, 240, 0.62f, 0.42f, above, top, high, 5);
            return curtains;
        }
    }

    /// <summary>Upright rays that wander along a folded band, so slowly that you can only just see them move.</summary>
    /// <param name="time">Seconds until the pattern of the rays repeats.</param>
    /// <param name="hem">Share of the curtain's height in which it fades in: a sharp lower edge in the middle of the sky would look like a hill.</param>
    static void Curtain(SceneObject sky, string name, float depth, float time, float foot, float height, float power, float hem, Colour low, Colour middle,
        Colour high, int seed, float left = -520)
    {
        // 72 strips need 73 columns of vertices. With five rows that makes 365 vertices and 72 * 4
        // * 6 = 1728 indices.
        const int columns = 72;
        // Heights of the rows as shares of the curtain, squeezed into what the hem leaves: a hem
        // of 0.13 gives 0, 0.13, 0.30, 0.58 and 1. Strength is zero in the first and last row, so
        // both edges fade out. The rows, strengths and colours are read with the same index and
        // must stay equally long.
        ReadOnlySpan<float> rows = [0, hem, hem + 0.2f * (1 - hem), hem + 0.52f * (1 - hem), 1], strength = [0, 1, 0.72f, 0.34f, 0];
        ReadOnlySpan<Colour> colours = [low, low, Colour.Lerp(low, middle, 0.55f), Colour.Lerp(middle, high, 0.55f), high];
        var mesh = new Mesh(name)
        {
            positions = new Vector3[(columns + 1) * rows.Length], texCoords = new Vector2[(columns + 1) * rows.Length],
            colours = new uint[(columns + 1) * rows.Length], triangles = new int[6 * columns * (rows.Length - 1)],
        };
        var next = 0;
        for (var column = 0; column <= columns; column++)
        {
            // Runs from exactly 0 to exactly 1. At both ends the last factor of bright is zero,
            // and it reaches 1 a sixth of the way in, so the band has no visible cut at its sides.
            var share = column / (float)columns;
            var fold = MathF.Sin(share * 19 + seed);
            // The fold moves x back by at most 46 * 19 = 874 per unit of share, less than the 1560
            // it advances. The columns of the foot therefore keep their order; a much stronger
            // fold would make the band double back over itself.
            var x = left + 1560 * share + 46 * fold;
            // Lies between 0.48 and 1 times the height, as the product of the two sines stays
            // within -1 and 1.
            var top = height * (0.74f + 0.26f * MathF.Sin(share * 17 + seed) * MathF.Sin(share * 7.3f + 1));

            // Bright and dark by turns, and brightest a little right of the curtain's middle. For most curtains, that is ahead of the rider.
            var bright = power * (0.7f + 0.3f * MathF.Cos(share * 19 + seed)) * (0.34f + 0.66f * MathF.Exp(-MathF.Pow((share - 0.6f) / 0.16f,
                2))) * MathF.Min(1, 6 * MathF.Min(share, 1 - share));
            for (var row = 0; row < rows.Length; row++)
            {
                // Vertices are stored column by column, so the neighbour above is at + 1 and the
                // one to the right is at + rows.Length.
                var at = column * rows.Length + row;
                // Rays lean to the right by a fifth of their height. The foot waves by a tenth of
                // the height where the hem is soft, as in the high curtains, and by 0.3 of that
                // where it is sharp.
                mesh.positions[at] = new Vector3(x + 0.2f * top * rows[row],
                    foot + 0.1f * height * MathF.Sin(share * 8 + seed) * (hem > 0.2f ? 1 : 0.3f) + top * rows[row], 0);
                // The texture is laid 2.6 times along the band, which works because Rays makes it
                // repeat.
                mesh.texCoords[at] = new Vector2(share * 2.6f, rows[row]);
                mesh.colours[at] = colours[row].WithAlpha(bright * strength[row]).ToRgba32();
                // The last column and the top row have no neighbour to form a quad with; they are
                // just the far corners of earlier ones.
                if (column == columns || row == rows.Length - 1) continue;
                // Two triangles that share a diagonal. For the first vertex and five rows, they
                // are 0, 1, 6 and 0, 6, 5.
                ReadOnlySpan<int> corners = [at, at + 1, at + rows.Length + 1, at, at + rows.Length + 1, at + rows.Length];
                corners.CopyTo(mesh.triangles.AsSpan(next));
                next += 6;
            }
        }
        mesh.RecalculateBounds();
        // The clip shifts the texture by one whole repeat at constant speed, so the loop closes
        // without a jump. It writes to the curtain's own material, which lets curtains with
        // different times drift apart.
        sky.Node(name, new(0, 0, depth)).Mesh(mesh, new Material(name, Shading.Glow) { IsTwoSided = true, DrawOrder = 2120, MainTexture = s_rays })
            .Plays(new Clip("wander", time, loops: true).Ease(EaseKind.Linear)
                .Field<MeshRenderer>("", (curtain, way) => curtain.OwnMaterial!.MainTextureOffset = new(way, 0), (0, 0), (time, 1)));
    }

    /// <summary>How strong each ray is; the strong ones reach higher.</summary>
    static readonly Texture s_rays = Rays();

    /// <summary>
    /// Adds four layers of smoothed noise, from 9 broad rays to 127 fine ones. The shares add up to
    /// 1, so the sum stays within the range of the hash.
    /// </summary>
    static Texture Rays()
    {
        var rays = Sea.Paint("rays", 512, 32, (u, v) =>
        {
            var ray = 0f;
            foreach (var (count, share) in (ReadOnlySpan<(int, float)>)[(9, 0.3f), (23, 0.3f), (61, 0.25f), (127, 0.15f)])
            {
                // A whole number of rays, so that the ends meet.
                var at = u * count;
                // Cell and position within it. For u = 0.5 and 9 rays, at is 4.5, which blends
                // rays 4 and 5 half and half; in the last cell, ray 8 blends into ray 0.
                var (left, part) = ((int)at, at - (int)at);
                ray += share * MathUtils.Lerp(FacetMesh.Hash(left, count), FacetMesh.Hash((left + 1) % count, count), part * part * (3 - 2 * part));
            }
            // Height darkens weak rays more than strong ones. A ray of 0.5 falls from 0.59 at the
            // foot to 0.24 at the tip, while one of 0.3 starts at 0.29 and is black from about 0.6
            // of the height.
            var light = MathUtils.Clamp01(0.2f + 1.5f * (ray - 0.24f) - 0.7f * v * (1 - ray));
            return new Colour(light, light, light);
        });
        rays.Repeats = true;
        return rays;
    }

    // ---- on the water ----

    /// <summary>An airship that has come to discover the Pole, as it does every year. It is left behind after several kilometres.</summary>
    static SceneObject Airship()
    {
        var sky = Make.Template("airship").With<Parallax>(far => far.parallaxScale = 0.92f);
        // The flight and the hovering sit on separate nodes, one inside the other, so that each
        // motion has a transform of its own.
        var way = sky.Node("way", new(150, 58, 420)).With<Translator>(flight => flight.velocity = new(1, 0, 0));
        var ship = way.Node("ship", Vector3.Zero).With<Hover>(hover => (hover.hoverMagnitude, hover.hoverFrequencyMax) = (3, 0.2f));
        ship.Mesh(m =>
        {
            Colour hull = Colour.Hex("#4F86A8"), shade = Colour.Hex("#2C5C84");
            m.HasNoBack = true;
            m.Boulder(Vector3.Zero, new(30, 7.5f, 7.5f), hull, 2, 7, 12, 0);
            // Slightly smaller, but lower and nearer to the viewer on the negative z side, so it
            // covers the belly and leaves the lighter hull visible above.
            m.Boulder(new(0, -1.2f, -0.6f), new(28.5f, 6.9f, 7.2f), shade, 2, 7, 12, 0);
            m.Box(new(4, -8.6f, 0), new(13, 2.6f, 3), shade);
            // The sign of side mirrors the fin, giving one that points up and one that points
            // down.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Triangle(new(-20, 0, -1), new(-33, side * 9, -1), new(-31, 0, -1), shade, -Vector3.UnitZ);
        }, s_ice);
        ship.Node("windows", Vector3.Zero).Mesh(m =>
        {
            for (var i = 0; i < 5; i++) m.Box(new(-0.4f + 2.2f * i, -8.3f, -1.6f), new(1.5f, 1.5f, 0.3f), Palette.Flame);
        }, Make.Shining);
        return sky;
    }

    /// <summary>Flat plates of ice, with dark sea between them.</summary>
    static void Floes(FacetMesh m)
    {
        const int count = 46;
        for (var i = 0; i < count; i++)
        {
            // The exponent crowds the floes towards the rider: a hash of 0.5 gives a depth of 99,
            // not the 147 in the middle of the range.
            var depth = 22 + 250 * MathF.Pow(FacetMesh.Hash(i, 1), 1.7f);
            // Grows with depth, so that distant plates do not shrink to nothing in view.
            var size = 2.2f + 0.075f * depth * (0.5f + FacetMesh.Hash(i, 2));
            // Each floe stays within its own slot of the period, shifted by less than one slot,
            // which avoids large gaps.
            Plate(m, new(FloePeriod * (i + FacetMesh.Hash(i, 3)) / count, 0, depth), size * 1.5f, size, i);
        }
    }

    /// <summary>
    /// Draws the top as a fan of triangles around a raised point off the centre, then the sides
    /// that face the viewer.
    /// </summary>
    static void Plate(FacetMesh m, Vector3 at, float width, float depth, int seed)
    {
        const int sides = 8;
        var height = 0.75f + 0.3f * FacetMesh.Hash(seed, 8);
        for (var i = 0; i < sides; i++)
        {
            // Takes the rim from its height down to 0.8 below the y of at, so that the sides reach
            // under the water line.
            Vector3 a = Rim(i), b = Rim(i + 1), down = new(0, -height - 0.8f, 0);
            m.Triangle(at + new Vector3(0.15f * width, height + 0.14f, 0), a, b,
                Colour.Lerp(Colour.Hex("#8CC0CC"), Colour.Hex("#5C9CB0"), FacetMesh.Hash(i, seed + 4)), Vector3.UnitY);
            // Sides at the far edge are left out, as the top hides them. The rim points are
            // absolute, hence the comparison with at.Z and the subtraction of at for the outward
            // direction.
            if ((a + b).Z / 2 < at.Z + 0.2f * depth) m.Quad(a, b, b + down, a + down, Colour.Hex("#3C8AA0"), (a + b) / 2 - at);
        }

        Vector3 Rim(int side)
        {
            // Makes Rim(8) the same point as Rim(0), which closes the outline.
            side %= sides;
            var (sin, cos) = MathF.SinCos((side + 0.4f * FacetMesh.Hash(side, seed)) * MathF.Tau / sides);
            var reach = 0.78f + 0.35f * FacetMesh.Hash(side, seed + 1);
            return at + new Vector3(cos * reach * width, height, sin * reach * depth);
        }
    }

    static void Icebergs(FacetMesh m)
    {
        for (var i = 0; i < 11; i++)
        {
            var depth = 300 + 190 * FacetMesh.Hash(i, 1);
            // Multiplying two hashes favours small icebergs: two values of 0.5 give 15, where a
            // single one would give 21.
            var size = 9 + 24 * FacetMesh.Hash(i, 2) * FacetMesh.Hash(i, 5);
            // Numbers 1, 4, 7 and 10 are made low. As i is also the seed, they are the same ones
            // that Berg makes flat on top.
            Berg(m, new(BergPeriod * (i + 0.7f * FacetMesh.Hash(i, 3)) / 11, -3, depth),
                new(size * 1.1f, size * (i % 3 == 1 ? 0.7f : 1 + 1.2f * FacetMesh.Hash(i, 4)), size), i);
        }
        // Two nearer pairs placed by hand. The seeds give each pair one flat iceberg, 4 or 7, and
        // one pointed, 9 or 12.
        Berg(m, new(205, -2, 232), new(14, 27, 12), 4);
        Berg(m, new(222, -2, 250), new(12, 14, 9), 9);
        Berg(m, new(640, -2, 240), new(17, 19, 12), 7);
        Berg(m, new(660, -2, 255), new(11, 24, 9), 12);
    }

    /// <summary>An iceberg that broke off somewhere, with one steep side, and a foot that the water has eaten into.</summary>
    static void Berg(FacetMesh m, Vector3 foot, Vector3 size, int seed)
    {
        const int sides = 7;

        // Some icebergs end in a point, others are flat on top.
        var top = seed % 3 == 1 ? 0.5f : 0.04f;
        // Rings from the foot upwards; the top edge is an extra ring that Corner handles itself.
        // The foot reaches less far than the ring above it, which gives the undercut.
        ReadOnlySpan<float> heights = [0, 0.1f, 0.46f, 0.8f], reaches = [0.9f, 1, 0.78f, 0.45f + 0.4f * top];
        Colour light = Colour.Hex("#9FE2E6"), dark = Colour.Hex("#3C8AA4");
        var lean = 0.6f * (FacetMesh.Hash(seed, 9) - 0.35f);
        // The rings leave the top open. A flat iceberg needs this lid, while the opening of a
        // pointed one is tiny.
        if (top > 0.1f)
            m.Boulder(foot + new Vector3(lean * size.X, size.Y * 0.98f, 0), new(top * size.X, 0.1f * size.Y, top * size.Z), Colour.Hex("#C8F0F2"), seed, 3,
                sides, 0);
        for (var ring = 0; ring < heights.Length; ring++)
            for (var side = 0; side < sides; side++)
            {
                Vector3 a = Corner(ring, side, heights, reaches), b = Corner(ring, side + 1, heights, reaches),
                    c = Corner(ring + 1, side + 1, heights, reaches), d = Corner(ring + 1, side, heights, reaches);
                var outward = (a + b + c + d) / 4 - foot - new Vector3(0, 0.3f * size.Y, 0);
                // The four corners need not lie in one plane, so the face is split, and each half
                // gets its own shade. Adding 9 keeps the second half's hash inputs apart from the
                // first's, as side stays below 7.
                m.Triangle(a, b, d, Colour.Lerp(light, dark, 0.8f * FacetMesh.Hash(side, seed + ring)), outward);
                m.Triangle(b, c, d, Colour.Lerp(light, dark, 0.8f * FacetMesh.Hash(side + 9, seed + ring)), outward);
            }

        // The spans are passed in because a local function cannot capture them.
        Vector3 Corner(int ring, int side, ReadOnlySpan<float> heights, ReadOnlySpan<float> reaches)
        {
            side %= sides;
            var (sin, cos) = MathF.SinCos((side + 0.3f * ring) * MathF.Tau / sides + seed);
            if (ring == heights.Length) return foot + new Vector3((lean + top * cos) * size.X, size.Y * (1 + 0.1f * cos), top * sin * size.Z);
            var reach = reaches[ring] * (0.8f + 0.4f * FacetMesh.Hash(side + 3 * ring, seed));
            // The two upper rings move up or down by at most 0.08 of the height. That keeps ring 3
            // below 0.88, under the tilted top edge, which starts at 0.9.
            return foot + new Vector3((cos * reach + lean * heights[ring]) * size.X,
                (heights[ring] + (ring > 1 ? 0.16f * (FacetMesh.Hash(side, seed + 7 * ring) - 0.5f) : 0)) * size.Y, sin * reach * size.Z);
        }
    }

    /// <summary>Puts an arch of ice behind a channel, most of the time.</summary>
    static Slope Arch(this Slope slope, float x, float depth) =>
        slope.Behind(x, depth, o => o.With<RandomPrefab>(one => (one.chance, one.prefabs) = (0.85f, [AssetStore.Load<SceneObject>(Scenery + "ice_arch")!])));

    /// <summary>An arch that the sea has eaten into the ice. A lantern hangs there for anyone who comes by boat, and two penguins have moved in.</summary>
    [Asset(Scenery + "ice_arch")]
    static SceneObject IceArch()
    {
        var arch = Make.Template("ice_arch").Mesh(DrawArch, s_frost);
        // DrawArch lowers its shapes by Ice through the mesh's origin. This node lies outside that
        // mesh, so it subtracts Ice itself to stay under the lamp's holder.
        arch.Node("lamp", new(1, 7.6f - Ice, -1.2f)).Mesh(m => m.Boulder(Vector3.Zero, new(0.95f, 1.15f, 0.95f), s_lamp, 1, 5, 8, 0), Make.Shining);
        return arch;
    }

    static void DrawArch(FacetMesh m)
    {
        (m.HasNoBack, m.Haze, m.Origin) = (true, (Colour.Hex("#2A7C8C"), 0.16f), new(0, -Ice, 0));
        Colour light = Colour.Hex("#A6E6EA"), shade = Colour.Hex("#4AA4BC");
        m.Limb(new(-11, -2, 0), new(-9, 9, 0), 6, 4.6f, shade, 7);
        m.Limb(new(-9, 9, 0), new(-10.5f, 20, 0), 4.6f, 0.6f, light, 7);
        m.Limb(new(11, -2, 0), new(9.5f, 8, 0), 4.8f, 3.6f, shade, 6);
        // Starts where the left leg ends and stops where the right one does, so moving a leg means
        // moving this curve too.
        m.Curve(new(-9, 9, 0), new(-4, 14, 0), new(5, 14.5f, 0), new(9.5f, 8, 0), 3.6f, 3.4f, light, 8);
        m.Boulder(new(0, 15.4f, 0), new(8, 1.3f, 2.8f), s_snow, 5, 4, 9, 0.14f);
        m.Boulder(new(1, 0.2f, 1), new(17, 1.1f, 7), s_pale, 8, 4, 11, 0.1f);

        m.Limb(new(1, 11.6f, -1), new(1, 8.8f, -1), 0.1f, 0.1f, s_ink, 4);
        m.Cone(new(1, 8.4f, -1), 1.1f, 0.8f, s_ink, 7);
        // Sizes scale the offsets above y = 1 as well as the bodies, so both penguins keep their
        // feet at about the same level.
        foreach (var (x, size) in (ReadOnlySpan<(float, float)>)[(-2.6f, 1), (4, 0.75f)])
        {
            m.Boulder(new(x, 1 + 1.7f * size, -2), new Vector3(1, 1.8f, 0.9f) * size, s_ink, 1, 7, 9, 0);
            m.Boulder(new(x + 0.35f * size, 1 + 1.5f * size, -2.3f), new Vector3(0.8f, 1.4f, 0.8f) * size, s_snow, 1, 6, 9, 0);
            m.Boulder(new(x, 1 + 3.8f * size, -2), new Vector3(0.75f, 0.72f, 0.7f) * size, s_ink, 2, 6, 9, 0);
            m.Limb(new(x + 0.6f * size, 1 + 3.8f * size, -2), new(x + 1.5f * size, 1 + 3.6f * size, -2), 0.2f * size, 0.03f, s_lamp, 5);
        }
    }

    /// <summary>
    /// Shared by Ship and Lamps, which draw separately and must agree on the place.
    /// </summary>
    const float ShipX = 262, ShipDepth = 190;

    /// <summary>A ship in the ice. <see cref="Lamps"/> draws its lights.</summary>
    static void Ship(FacetMesh m)
    {
        var hull = Colour.Hex("#10274A");
        // Shifts everything drawn below. The last line takes the shift off again, so that later
        // shapes in the same mesh stay where they belong.
        m.Origin += new Vector3(ShipX, 0, ShipDepth);
        m.Prism([new(-11, 4.6f), new(-8, -1), new(8, -1), new(12.5f, 5.4f)], 4, hull);
        m.Box(new(-6.5f, 5.6f, 0), new(6, 2.4f, 3), hull);
        foreach (var (x, height) in (ReadOnlySpan<(float, float)>)[(-4, 15), (2.5f, 18), (8, 13)])
        {
            m.Limb(new(x, 3, 0), new(x - 0.8f, height, 0), 0.36f, 0.2f, hull, 5);
            m.Limb(new(x - 3.4f, height * 0.62f, 0), new(x + 2.6f, height * 0.66f, 0), 0.18f, 0.18f, hull, 4);
            m.Limb(new(x - 2.4f, height * 0.82f, 0), new(x + 1.8f, height * 0.85f, 0), 0.15f, 0.15f, hull, 4);
        }
        m.Limb(new(11.5f, 5, 0), new(18, 8, 0), 0.3f, 0.1f, hull, 5);
        // The rigging runs from the bowsprit over the tips of two masts to the stern. Its points
        // are written out, so they must follow any change to the masts above.
        foreach (var (from, to) in (ReadOnlySpan<(Vector2, Vector2)>)[(new(17, 7.6f), new(7.3f, 12.5f)), (new(7.3f, 12.5f), new(1.8f, 17.5f)),
            (new(1.8f, 17.5f), new(-11, 5))])
            m.Limb(new(from, 0), new(to, 0), 0.08f, 0.08f, hull, 3);
        m.Origin -= new Vector3(ShipX, 0, ShipDepth);
    }

    static void Lamps(FacetMesh m)
    {
        // The two lights at 5.7 belong to the cabin and the others to the hull, slightly in front
        // of them. The place is added here directly, without touching the mesh's origin.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-8, 5.7f), (-6, 5.7f), (-3, 2.7f), (1, 2.6f), (5, 2.7f)])
            m.Box(new(ShipX + x, y, ShipDepth - 2.2f), new(0.9f, 0.9f, 0.3f), Colour.Hex("#FFC25A"));
    }
}
