using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The lava flow, a patient hunter: a thick dark crust that glows at its cracks, over a lip of liquid rock. It sets fire to much of what it reaches, and hurls
/// it away.
/// </summary>
static partial class LavaFlowTemplate
{
    const string Name = "lava_flow";
    const float Height = 10, FrontLength = 9;

    internal static readonly Colour Bright = Colour.Hex("#FFE27A"), Yellow = Colour.Hex("#FFB43A"), Orange = Colour.Hex("#FF7A22"), Red = Colour.Hex("#B23A26");
    static readonly Colour s_crust = Colour.Hex("#4A3340"), s_darkCrust = Colour.Hex("#2E2030"), s_paleSmoke = Colour.Hex("#CFA48C");

    /// <summary>Gives off its own light, even in the shade.</summary>
    internal static readonly Material Molten = new("Molten", Shading.Unlit);

    static readonly Material s_cloud = Billows.Cloud("Lava smoke", Colour.Hex("#E8C8C8"), Colour.Hex("#9A7078"), Colour.Hex("#FF8A4A"), order: 2440);

    [Asset("Threats/" + Name)]
    static SceneObject LavaFlow()
    {
        var flow = Hunter.Make<Avalanche>(Name, caught: "skier_sunk");
        flow.trailMaterial = new Material("Lava", Shading.Unlit) { IsTwoSided = true, MainTexture = Cracks() };
        (flow.footColour, flow.crestColour, flow.backColour) = (Colour.White, Colour.White, Colour.White);
        (flow.uTileDistance, flow.uvScrollSpeed) = (24, new(-0.03f, 0));
        flow.effectsPrefab = Lip();
        (flow.trailHeight, flow.trailSegmentCount, flow.trailHeadSegmentCount, flow.trailSegmentSeparation) = (Height, 120, (int)FrontLength, 1);

        // Slower than skis for a long time, yet quick enough to catch a rider who lies in the sand, and soon back after being left far behind. Further down the
        // course, it is much faster.
        (flow.closeSpeed, flow.farSpeed, flow.farDistance) = (27, 66, 160);
        flow.distanceModifiers = [Stage(1600, 9.5f, 9.5f), Stage(2000, 0, 2), Stage(14000, 17, 17)];

        // Heavy: it pours over ledges instead of flying.
        (flow.gravity, flow.rotationFilter, flow.tailFallGrowthSpeed) = (-400, 10, 80);

        flow.seenHeight = 15;
        flow.launchDestroyables = true;
        (flow.launchEffect, flow.launchFlames) = (AssetStore.Load<SceneObject>("Effects/lava_burst"), AssetStore.Load<SceneObject>("Effects/torch"));
        AddCrust(flow.Object);
        flow.Object.With<LavaGlow>().Particles("sparks", new(52, 5, -3), Sparks);
        return flow.Trembles(0.4f, radius: 60).Sounds(Name).Object;
    }

    [Asset("Stunts/escape_" + Name)]
    static Stunt_NarrowEscape.ThreatDescriptor Escaped() => Hunter.Escape(Name);

    [Asset("Texts/" + Name)]
    static TextTable Words() => new("""
        GAME_DEAD_LAVA_FLOW | Well done! | Gut durch! | Bien cuit ! | Ben cotto! | ¡Bien hecho! | 全熟！
        STUNT_NARROWESCAPE_LAVA_FLOW | Hot heels! | Heiße Sohlen! | Talons grillés ! | Piedi bollenti! | ¡Cómo quema! | 脚底发烫！
        """);

    /// <summary>A tongue of lava with a glowing lip, and a crate that it has just thrown out.</summary>
    [Asset("Signs/" + Name)]
    static SpriteDrawing Sign()
    {
        var crate = Shape.Box(0, 0, 17, 17, 2).Turn(-24).Move(23, 26);
        return Hunter.Sign(Colour.Hex("#3E86A8"), Colour.Hex("#FFD08A"))
            .Inside(Shape.Polygon(2, new(2, -6), new(30, 18), new(16, 32)), Bright, Orange)
            .Inside(crate, Palette.WoodLight, Palette.Wood)
            .Inside(Shape.Circle(-26, -12, 36).And(Shape.Circle(2, -24, 19)).And(Shape.Circle(18, -30, 10)), Bright, Orange)
            .Inside(Shape.Circle(-30, -6, 34).And(Shape.Circle(-6, -12, 16)), s_crust, s_darkCrust)
            .Inside(Shape.Path("M-46 8 L-30 0 L-24 -14 L-4 -10 M-30 0 L-20 16", 2), Bright, Orange)
            .Inside(Shape.Box(0, -62, 120, 50, 8).Turn(-8), Colour.Hex("#F4DCA8"), Colour.Hex("#D8A24E"));
    }

    /// <summary>Bubbles that rise and pop in something thick, over a hum that is felt rather than heard.</summary>
    [Asset("Sounds/" + Name)]
    static Sound Bubbling() => Track.Cook(Name, 5, -17.6f, t =>
    {
        t.Noise(0, 6.2f, 62, 62, 0.5f, 0.6f, 0, 0, 0.4f).Noise(0, 6.2f, 150, 150, 0.3f, 0.4f, 0, 0, 0.6f);
        for (var i = 0; i < 21; i++)
        {
            float at = i * 0.29f + i * 61 % 17 * 0.011f, pitch = 96 + i * 47 % 90, pan = i * 5 % 7 / 3.5f - 0.9f;
            t.Tone(at, 0.15f, pitch, pitch * 2.7f, 0.5f, Wave.Sine, 0.05f, 1.5f, pan);

            // The skin of a bubble tears.
            if (i % 3 == 0) t.Noise(at + 0.14f, 0.07f, 900, 380, 0.6f, 0.5f, 0.001f, 7).Tone(at + 0.14f, 0.09f, 420, 130, 0.4f, Wave.Triangle, 0.001f, 6, pan);
        }
    }, seam: 1.2f);

    static Avalanche.DistanceModifier Stage(float length, float closeSpeed, float farSpeed) =>
        new() { distance = length, closeSpeedIncrease = closeSpeed, farSpeedIncrease = farSpeed, trailHeightIncrease = 0.8f };

    /// <summary>
    /// A texture of plates of crust that have drifted apart. It tiles from left to right; its lower half covers the wall, its upper half the top.
    /// </summary>
    static Texture Cracks()
    {
        const int size = 384, columns = 9, rows = 8;
        var painting = new Painting(size, size, Orange);
        painting.Paint(Shape.Box(size / 2, size / 8, size, size / 4), Orange, Yellow);

        // No plates on the top: from the side they would be stretched into strands.
        for (var row = 0; row < rows / 2; row++)
            for (var column = 0; column < columns; column++)
            {
                Vector2[] corners = [Corner(column, row), Corner(column + 1, row), Corner(column + 1, row + 1), Corner(column, row + 1)];
                var middle = (corners[0] + corners[1] + corners[2] + corners[3]) / 4;
                var colour = Colour.Lerp(s_darkCrust, s_crust, FacetMesh.Hash(column, row));
                foreach (var side in (ReadOnlySpan<int>)[-size, 0, size])
                    painting.Paint(Plate(0.62f, side), Red).Paint(Plate(0.46f, side), colour, Colour.Lerp(colour, s_darkCrust, 0.6f));

                Shape Plate(float share, int side) => Shape.Polygon(2,
                    Array.ConvertAll(corners, corner => middle + (corner - middle) * share + new Vector2(side, 0)));
            }
        var texture = painting.Texture("cracks");
        texture.Repeats = true;
        return texture;

        static Vector2 Corner(int column, int row)
        {
            float x = FacetMesh.Hash(column % columns, row % rows) - 0.5f, y = FacetMesh.Hash(row % rows + 9, column % columns) - 0.5f;
            return new Vector2(column + row % 2 * 0.5f + 0.5f * x, row + 0.45f * y) * new Vector2(size / columns, size / rows);
        }
    }

    // ---- what is in front of the flow ----

    /// <summary>Drops of lava, one of each colour.</summary>
    static Mesh[] Drops(float length) => Array.ConvertAll<Colour, Mesh>([Yellow, Orange, Colour.Lerp(Yellow, Orange, 0.5f)], colour =>
    {
        var facets = new FacetMesh();
        facets.Boulder(Vector3.Zero, new(length, 0.85f, 1), colour, (int)(length * 3), 6, 9, 0.12f);
        var drop = facets.Build("drop");

        // The material has no shading, so the drop's own colours show light and shade: bright yellow on top, and red below, as if it had cooled there.
        for (var i = 0; i < drop.colours.Length; i++)
        {
            var up = drop.normals[i].Y - 0.3f * drop.normals[i].X;
            drop.colours[i] = (up > 0 ? Colour.Lerp(colour, Bright, 0.55f * up * up) : Colour.Lerp(colour, Red, MathF.Min(1, -1.1f * up))).ToRgba32();
        }
        return drop;
    });

    /// <summary>Liquid rock that rolls over the ground.</summary>
    static SceneObject Lip()
    {
        var lip = SceneObject.NewTemplate("lip");
        var front = lip.Node("front", Vector3.Zero);
        var drops = Drops(1.3f);
        for (var i = 0; i < 28; i++)
        {
            // The drops form a bulge that gets higher towards the back. Half of them are on the viewer's side.
            float behind = i % 14 * 0.36f, share = FacetMesh.Hash(i, 7);
            var drop = new SceneObject("drop", front)
            {
                LocalPosition = new(1 - behind - 0.5f * share, 0.1f + 0.9f * share + behind * 0.3f, i < 14 ? -6.4f + share : 8 * share - 4),
                LocalScale = new(0.8f + 0.7f * FacetMesh.Hash(i, 2)),
            };
            drop.Mesh(drops[i % drops.Length], Molten)
                .With<Rotator>(roll => (roll.axis, roll.speed, roll.useRealtime) = (-Vector3.UnitZ, 60 + 110 * FacetMesh.Hash(i, 3), false));
        }

        // Each second of this clip covers one stage of the hunt.
        lip.Add<ClipPlayer>().clips = [new Clip("rage", 4).Ease(EaseKind.Linear)
            .Scale("front", (0, Vector3.One), (4, new(1.4f))).Field<ParticleSystem>("spatter", (p, rate) => p.rate = rate, (0, 26), (4, 60))];
        return lip.Particles("spatter", new(-1, 1.5f, -5), p =>
        {
            p.shape = ParticleShape.Lump;
            p.rate = 26; p.maxParticles = 70; p.lifetime = (0.5f, 1.1f); p.size = (0.25f, 0.9f); p.scale = (1, 1, 0.2f);
            p.spin = 200; p.direction = new(0.5f, 1, 0); p.spread = 35; p.speed = (6, 16);
            p.gravity = 34; p.inheritVelocity = 0.95f; p.box = new(4, 2, 6);
            (p.startColour, p.endColour) = (Bright, Orange);
        }).Child("smoke", Vector3.Zero, smoke => smoke.With<Billows>(b => (b.puffs, b.drift, b.seconds, b.material) = (Smoke(), new(-5, 8, 0), 3, s_cloud)));
    }

    /// <summary>Smoke that hides the sky, lit by whatever glows.</summary>
    static Billows.Puff[] Smoke()
    {
        var puffs = new Billows.Puff[34];
        for (var i = 0; i < puffs.Length; i++)
        {
            var share = 1 - i / (puffs.Length - 1f);
            var place = new Vector3(-6 - 75 * FacetMesh.Hash(i, 1), Height - 3 + 10 * share, 8);
            puffs[i] = new(place, 4 + 3 * FacetMesh.Hash(i, 2) + 3 * share,
                Colour.Lerp(Colour.Hex("#FF9A5A"), Colour.Hex("#7A6A80"), share).WithAlpha(0.95f - 0.3f * share));
        }
        return puffs;
    }

    /// <summary>Sparks that drift past the rider long before the lava is there.</summary>
    static void Sparks(ParticleSystem p)
    {
        p.rate = 22; p.maxParticles = 50; p.lifetime = (1.2f, 2.2f);
        p.size = (0.2f, 0.42f); p.scale = (0, 1, 0); p.stretch = 0.012f;
        p.direction = new(1, 0.35f, 0); p.spread = 24; p.speed = (4, 13); p.inheritVelocity = 1; p.box = new(64, 10, 6);
        (p.startColour, p.endColour) = (Bright, Orange); p.SharedMaterial = Molten;
    }

    static void AddCrust(SceneObject flow)
    {
        var plates = new Mesh[5];
        for (var i = 0; i < plates.Length; i++)
        {
            var facets = new FacetMesh();
            AddPlate(facets, i);
            plates[i] = facets.Build("plate " + i);
        }
        var melt = Drops(3.7f);
        var crust = flow.Node("crust", Vector3.Zero);
        for (var i = 0; i < LavaCrust.Count; i++)
        {
            var piece = crust.Node("piece", Vector3.Zero);
            piece.LocalScale = Vector3.Zero;
            if (LavaCrust.IsMelt(i)) piece.Mesh(melt[i % melt.Length], Molten);
            else piece.Mesh(plates[i * 3 % plates.Length], s_cooled);
        }
        crust.With<LavaCrust>(c => c.frontLength = FrontLength);
    }

    /// <summary>The crust: stone already, but not for long.</summary>
    static readonly Material s_cooled = new("Crust");

    static void AddPlate(FacetMesh m, int seed)
    {
        const int corners = 6;
        Vector3 top = new(0.1f, 0.15f, -0.62f);
        for (var i = 0; i < corners; i++)
        {
            Vector3 a = Corner(i), b = Corner(i + 1), outward = (a + b) / 2, back = new(0, 0, 0.5f);
            m.Quad(a * 0.84f + top, b * 0.84f + top, b * 1.02f, a * 1.02f, Red, outward - Vector3.UnitZ);
            m.Quad(a * 1.02f, b * 1.02f, b * 0.9f + back, a * 0.9f + back, Orange, outward);
            m.Triangle(a * 0.84f + top, b * 0.84f + top, top - new Vector3(0, 0, 0.22f),
                Colour.Lerp(s_darkCrust, s_crust, 0.2f + 0.8f * FacetMesh.Hash(i, seed)), -Vector3.UnitZ);
        }

        Vector3 Corner(int i)
        {
            var (sin, cos) = MathF.SinCos((i % corners + 0.6f * (FacetMesh.Hash(seed, i % corners) - 0.5f)) * MathF.Tau / corners);
            return new Vector3(cos * 2.15f, sin * 1.5f, 0) * (0.85f + 0.3f * FacetMesh.Hash(i % corners, seed + 3));
        }
    }

    // ---- what it does to things ----

    /// <summary>Molten rock that flies up where something shoots out of the lava, and in the same direction.</summary>
    [Asset("Effects/lava_burst")]
    static SceneObject Burst() => Make.Template("lava_burst").With<PooledParticles>().Particles("melt", new(0, 0, -7), p =>
    {
        p.shape = ParticleShape.Lump;
        p.rate = 0; p.burst = p.maxParticles = 40; p.duration = 0.1f; p.lifetime = (0.5f, 1.2f);
        p.size = (0.5f, 2); p.scale = (1, 1, 0); p.spin = 300; p.SharedMaterial = Molten;
        p.direction = Vector3.UnitY; p.spread = 26; p.speed = (14, 46); p.gravity = 40; p.box = new(3, 1, 3);
        (p.startColour, p.endColour) = (Bright, Orange);
    }).Sounds("lava_burst", isPlaced: true);

    [Asset("Sounds/lava_burst")]
    static Sound BurstSound() => Track.Cook("lava_burst", 0.9f, -18, t =>
        t.Tone(0, 0.12f, 70, 210, 0.6f, Wave.Sine, 0.02f, 2).Tone(0.08f, 0.4f, 160, 52, 0.6f, fall: 5).Noise(0.06f, 0.7f, 500, 2600, 0.6f, 0.3f, 0.02f, 4));

    /// <summary>A long flame that a burning thing drags behind it.</summary>
    [Asset("Effects/torch")]
    static SceneObject Torch() => Make.Template("torch").Particles("fire", new(0, 0, -3), p =>
    {
        p.shape = ParticleShape.Lump;
        p.rate = 130; p.burst = 16; p.maxParticles = 100; p.lifetime = (0.3f, 0.7f);
        p.size = (1.4f, 3.4f); p.scale = (1, 0.7f, 0); p.spin = 240;
        p.spread = 60; p.speed = (1, 6); p.inheritVelocity = 0.45f; p.box = new(3.4f, 3, 1); p.SharedMaterial = Molten;
        (p.startColour, p.endColour) = (Bright, Orange);
    });
}
