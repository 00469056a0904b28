using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The tornado, a hunter: narrow at the foot, bent like a dancer, and wide at the top, where its cloud hangs low enough to be seen. Light stripes wind up it,
/// and boards that were once a barn fly around it.
/// </summary>
static class TornadoTemplate
{
    const string Kind = "tornado";
    const float Height = 36;
    const int Nodes = 9;

    static readonly Colour s_low = Colour.Hex("#E8B898"), s_middle = Colour.Hex("#A87C98"), s_high = Colour.Hex("#5E4A86"), s_cloud = Colour.Hex("#54447E");
    static readonly Colour s_dust = Colour.Hex("#FFEBD0"), s_dustShade = Colour.Hex("#D8AE90");

    static readonly Material s_thunder = Billows.Cloud("Thunder cloud", Colour.Hex("#D8A6B4"), Colour.Hex("#7A5F96"), Colour.Hex("#3C2F62"), order: 2444),
        s_swept = Billows.Cloud("Swept dust", Colour.Hex("#FFE6C4"), Colour.Hex("#E0B08C"), Colour.Hex("#9C6A68"), order: 2446);

    static readonly Material s_rag = new("Whirl", Shading.Unlit)
    { IsTransparent = true, IsTwoSided = true, DrawOrder = 2445 };

    [Asset("Threats/tornado")]
    static SceneObject Tornado()
    {
        var tornado = Hunter.Make<Tornado>(Kind, caught: "skier_whirled");
        tornado.groundLayerMask = LayerMask.Of(Layers.Terrain, Layers.Cave);

        // Cat and mouse: it dawdles near its prey, and hurries when it has fallen behind.
        (tornado.closeSpeed, tornado.closeDistance, tornado.farSpeed, tornado.farDistance) = (31.5f, 5, 53, 80);
        tornado.distanceModifiers = [Hunter.Stage(1000, 2, 2), Hunter.Stage(3000, 4, 7), Hunter.Stage(14000, 5, 12)];
        tornado.shakeEaseType = EaseKind.SineInOut;
        tornado.Object.Get<Impatience>()!.patience = 11;

        (tornado.coneHeightMin, tornado.coneHeightDefault, tornado.coneHeightMax, tornado.coneVisualHeight) = (28, Height, 56, Height * 2.1f);
        tornado.seenHeight = 23;
        var cone = tornado.cone = tornado.Object.Node("cone", Vector3.Zero).Mesh(Funnel(), new Material("Funnel") { Emission = 0.3f, MainTexture = Bands() });
        tornado.coneRenderer = cone.Get<MeshRenderer>();
        tornado.coneTextureSpeed = new(-0.9f, -0.5f);
        AddClouds(tornado.Object);
        cone.Node("boards", Vector3.Zero).Mesh(Boards);
        tornado.spineNodes = new Tornado.SpineNode[Nodes];
        for (var i = 0; i < Nodes; i++) tornado.spineNodes[i] = new() { position = Spine(i / (Nodes - 1f)), size = Radius(i / (Nodes - 1f)) };
        tornado.whirlPrefab = Whirl();
        (tornado.whirlIntervalMin, tornado.whirlIntervalMax) = (0.12f, 0.3f);

        // Whoever it has caught circles slowly enough to be recognised.
        tornado.liftAxisAngularSpeedRange = new(170, 300);

        // Riders circle round the funnel, not inside it: players who have been caught want to see themselves fly.
        tornado.liftAxisRadiusSpeed = new(3, 5);
        (tornado.riderHeightRatio, tornado.riderRadius) = (0.32f, 10.5f);
        tornado.liftVerticalSpeedRange = new(4.5f, 9);

        tornado.Object.Particles("wind", Vector3.Zero, Column).Particles("ground", Vector3.Zero, Skirt);
        tornado.windParticles = tornado.Object.FindBelow("wind")!.Get<ParticleSystem>();
        tornado.coneGroundEffects = tornado.Object.FindBelow("ground");
        return tornado.Darkens().Trembles(0.5f, radius: 55).Sounds(Kind).Object;
    }

    [Asset("Stunts/escape_tornado")]
    static Stunt_NarrowEscape.ThreatDescriptor Escaped() => Hunter.Escape(Kind);

    [Asset("Texts/tornado")]
    static TextTable Words() => new("""
        GAME_DEAD_TORNADO | Up with the cows! | Hoch zu den Kühen! | En l’air avec les vaches ! | In volo con le mucche! | ¡A volar con las vacas! | 和奶牛一起上天！
        STUNT_NARROWESCAPE_TORNADO | New hairdo! | Neue Frisur! | Nouvelle coiffure ! | Nuova pettinatura! | ¡Nuevo peinado! | 新发型！
        """);

    /// <summary>The tornado's sign: it reaches for a barrel that would rather have stayed.</summary>
    [Asset("Signs/tornado")]
    static SpriteDrawing Sign()
    {
        var (funnel, stripes) = Drawn();
        return Hunter.Sign(Colour.Hex("#DCA4C4"), Colour.Hex("#FFD6A0"))
            .Inside(Shape.Box(0, -52, 120, 40, 8).Turn(-8), s_dust, Colour.Hex("#E0A878"))
            .Inside(funnel, s_cloud, Colour.Hex("#A888BC"))
            .Inside(stripes, s_dust, s_dust)
            .Inside(Shape.Box(29, -8, 17, 22, 5).Turn(28), Palette.WoodLight, Palette.Wood)
            .Inside(Shape.Box(29, -8, 19, 4, 1).Turn(28), Palette.RockDark, Palette.RockDark);
    }

    /// <summary>The funnel as it is drawn on signs, and the light stripes across it.</summary>
    public static (Shape Funnel, Shape Stripes) Drawn()
    {
        var funnel = Shape.Polygon(2, new(-44, 44), new(40, 44), new(22, 26), new(14, 8), new(15, -8), new(8, -22), new(3, -36), new(-4, -36), new(-6, -22),
            new(-8, -6), new(-16, 10), new(-30, 28));
        return (funnel, Stripe(28, 70).And(Stripe(9, 38)).And(Stripe(-9, 30)).And(Stripe(-24, 20)).Within(funnel));

        static Shape Stripe(float y, float width) => Shape.Box(0, y, width, 5, 2.5f).Turn(9);
    }

    [Asset("Sounds/tornado")]
    static Sound Sound() => Track.Cook(Kind, 7, -17.1f, t =>
    {
        // A deep hum, and over it a thin whistle that wanders.
        t.Noise(0, 8.5f, 70, 70, 1.7f, 0.6f, 0, 0, 0.25f).Tone(0, 8.5f, 62, 62, 0.5f, Wave.Saw, 0, 0, tremble: 0.012f)
            .Tone(0, 8.5f, 41, 41, 0.9f, Wave.Sine, 0, 0).Noise(0, 8.5f, 420, 420, 0.2f, 0.3f, 0, 0, 0.5f);
        ReadOnlySpan<float> pitches = [1250, 1900, 1500, 2250, 1350, 1700];
        for (var i = 0; i + 1 < pitches.Length; i++)
            t.Noise(i * 1.6f, 2.4f, pitches[i], pitches[i + 1], 0.16f, 0.97f, 0.7f, 3)
                .Tone(i * 1.6f, 2.4f, pitches[i], pitches[i + 1], 0.035f, Wave.Sine, 0.8f, 3, tremble: 0.01f);
    }, seam: 1.5f);

    // ---- its shape, from 0 at the foot to 1 at the top ----

    static Vector3 Spine(float t) => new(2.6f * MathF.Sin(t * 4.2f) - 2 * t * t, t * Height, 1.5f * MathF.Sin(t * 3));

    static float Radius(float t) => 1.6f + 3.4f * t + 9 * MathF.Pow(t, 2.2f) + 0.9f * MathF.Exp(-t * 16);

    static Mesh Funnel()
    {
        const int rows = 24, sides = 16;
        var mesh = new Mesh("funnel")
        {
            positions = new Vector3[rows * sides * 4], normals = new Vector3[rows * sides * 4], texCoords = new Vector2[rows * sides * 4],
            colours = new uint[rows * sides * 4], triangles = new int[rows * sides * 6], isFinished = true,
        };
        for (var quad = 0; quad < rows * sides; quad++)
        {
            var (row, side) = (quad / sides, quad % sides);
            var height = row / (float)rows;
            var colour = (height < 0.5f ? Colour.Lerp(s_low, s_middle, height * 2) : Colour.Lerp(s_middle, s_high, height * 2 - 1)).ToRgba32();
            for (var corner = 0; corner < 4; corner++)
            {
                var (u, v) = ((side + (corner is 1 or 2 ? 1 : 0)) / (float)sides, (row + corner / 2) / (float)rows);
                mesh.positions[quad * 4 + corner] = Skin(u, v);
                mesh.texCoords[quad * 4 + corner] = new Vector2(u, v * 3);
                mesh.colours[quad * 4 + corner] = colour;
            }
            var corners = mesh.positions.AsSpan(quad * 4, 4);
            mesh.normals.AsSpan(quad * 4, 4).Fill(Vector3.Normalize(Vector3.Cross(corners[2] - corners[0], corners[3] - corners[1])));
            ((ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3]).CopyTo(mesh.triangles.AsSpan(quad * 6));
            for (var i = 0; i < 6; i++) mesh.triangles[quad * 6 + i] += quad * 4;
        }
        mesh.RecalculateBounds();
        return mesh;

        // The funnel is ragged, and a little higher on one side than on the other.
        static Vector3 Skin(float u, float v)
        {
            var (sin, cos) = MathF.SinCos(-u * MathF.Tau - v * 5);
            var radius = (0.6f + 1.15f * Radius(v)) * (1 + 0.08f * MathF.Sin(3 * u * MathF.Tau - v * 21));
            return Spine(v) + new Vector3(cos, 0.2f * cos, sin) * radius;
        }
    }

    /// <summary>Stripes that climb to the right; they tile in all directions.</summary>
    static Texture Bands()
    {
        const int size = 128;
        var pixels = new uint[size * size];
        Colour light = Colour.White, half = Colour.Hex("#E8DCE4"), dark = Colour.Hex("#C2AEC4");
        for (var i = 0; i < pixels.Length; i++)
        {
            float x = i % size / (float)size, y = i / size / (float)size;
            var place = x + 2 * y + 0.06f * MathF.Sin(x * MathF.Tau * 2) + 0.05f * MathF.Sin(y * MathF.Tau * 3);
            place -= MathF.Floor(place);
            pixels[i] = (place < 0.16f ? light : place < 0.5f ? half : place < 0.72f ? dark : place < 0.78f ? light : half).ToRgba32();
        }
        return new Texture("tornado bands", size, size) { Pixels = pixels, Repeats = true, isFinished = true };
    }

    /// <summary>Adds the thunderstorm that hangs over the tornado, and the dust that it tears up at its foot.</summary>
    static void AddClouds(SceneObject tornado)
    {
        const int heaps = 44, wisps = 22;
        var storm = new Billows.Puff[heaps];
        for (var i = 0; i < heaps; i++)
        {
            // The upper heaps of the storm lie behind the others. The last ones hang in front of the funnel, where it ends.
            var share = 1 - i / (heaps - 1f);
            var aside = 2 * FacetMesh.Hash(i, 1) - 1;
            var place = new Vector3(aside * (13 + 18 * share) - 3, 15.5f + 13 * share + 2 * aside * aside, i < 34 ? 6 : -6);
            storm[i] = new(place, 4.5f + 3.5f * FacetMesh.Hash(i, 2) + 2 * share, Colour.Lerp(Colour.Hex("#A494C4"), Colour.White, share));
        }
        var swept = new Billows.Puff[wisps];
        for (var i = 0; i < wisps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var size = 1.8f + 1.7f * FacetMesh.Hash(i, 3);
            swept[i] = new(new(5.5f * cos - 1.5f, 0.7f * size + 2.2f * FacetMesh.Hash(i, 4) * (1 - i / (float)wisps), 5 * sin), size,
                Colour.White.WithAlpha(0.9f));
        }
        tornado.Node("storm", Vector3.Zero).With<Billows>(b => (b.puffs, b.drift, b.seconds, b.material) = (storm, new(7, 0.5f, 0), 3.4f, s_thunder));
        tornado.Node("swept", Vector3.Zero).With<Billows>(b => (b.puffs, b.drift, b.seconds, b.material) = (swept, new(-3, 3.4f, 0), 1.3f, s_swept));
    }

    static void Boards(FacetMesh m)
    {
        for (var i = 0; i < 11; i++)
        {
            var height = 0.06f + 0.075f * i;
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            m.Origin = Spine(height) + new Vector3(cos, 0, sin) * (Radius(height) * 1.25f + 1.4f);
            m.Box(Vector3.Zero, new(2.6f, 0.5f, 0.16f), i % 3 == 0 ? Palette.Wood : Palette.WoodLight, i * 1.3f);
        }
    }

    /// <summary>A rag of dust, wound round a funnel with a radius of 1.</summary>
    static TornadoWhirl Whirl()
    {
        var whirl = Make.Template("whirl").Mesh(m =>
        {
            const int pieces = 12;
            for (var i = 0; i < pieces; i++)
            {
                Vector3 from = Edge(i, out var a), to = Edge(i + 1, out var b);
                m.Quad(from - a, from + a, to + b, to - b, Colour.Lerp(s_dust, s_dustShade, i / (float)pieces)
                    .WithAlpha(0.55f * MathF.Sin((i + 0.5f) * MathF.PI / pieces)), from);
            }

            static Vector3 Edge(int i, out Vector3 half)
            {
                var (sin, cos) = MathF.SinCos(i * 0.36f);
                half = new Vector3(0, 0.01f + 0.075f * MathF.Sin(i * MathF.PI / pieces), 0);
                return new Vector3(cos, 0, sin) * 1.3f;
            }
        }, s_rag).Add<TornadoWhirl>();
        whirl.mesh = whirl.Object.Get<MeshRenderer>();
        (whirl.spinSpeedMin, whirl.spinSpeedMax) = (-240, -420);
        (whirl.lifetimeMin, whirl.lifetimeMax, whirl.movePower) = (0.8f, 1.5f, 1.6f);
        return whirl;
    }

    /// <summary>The wind below the tornado, shown while the tornado's foot is off the ground. It is one unit high, and stretched to reach down.</summary>
    static void Column(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        p.rate = 170; p.maxParticles = 150; p.lifetime = (0.4f, 0.9f);
        p.size = (0.6f, 2); p.scale = (0.2f, 1, 0); p.spin = 300;
        p.direction = Vector3.UnitY; p.spread = 25; p.speed = (8, 18); p.inheritVelocity = 0.97f;
        (p.startColour, p.endColour) = (s_dust, s_dustShade); p.box = new Vector3(2.2f, 1, 2.2f);
    }

    /// <summary>Dust that the tornado sweeps up at its foot. It forms no heap, or it would look like a hurdle.</summary>
    static void Skirt(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump; p.worldSpace = false;
        p.rate = 85; p.maxParticles = 90; p.lifetime = (0.4f, 1.1f);
        p.size = (0.6f, 2.3f); p.scale = (0.3f, 1, 0); p.spin = 260;
        p.direction = new Vector3(-0.5f, 1, 0); p.spread = 80; p.speed = (3, 11); p.gravity = 5; p.drag = 1.6f;
        (p.startColour, p.endColour) = (s_dust, s_dustShade); p.box = new Vector3(4, 0.6f, 4);
    }

    /// <summary>The rider in the tornado's grip, where all his limbs go their own ways.</summary>
    [Asset("Players/skier_whirled")]
    static SceneObject Whirled()
    {
        var player = Hunter.Holds("skier_whirled", does: "whirl");

        // He turns about his middle, not about his soles.
        var middle = player.Object.Node("middle", Vector3.Zero);
        player.model!.Object.SetParent(middle);
        middle[0].LocalPosition = new Vector3(0, -1.5f * DrawnSize.Figure, 0);
        return player.Object.With<ThreatDestroyable>(taken => taken.target = middle);
    }

    [Asset("Moves/whirl")]
    static RiderMove Whirling() => new(new Clip("whirl", 0.5f, loops: true).Ease(EaseKind.SineInOut).Move("hips", 0.2f, 0.3f)
        .Turn("torso", (0, 10), (0.25f, -6), (0.5f, 10)).Turn("head", (0, -16), (0.25f, 12), (0.5f, -16))
        .Turn("arm_l", (0, new(30, 0, 100)), (0.25f, new(20, 0, 150)), (0.5f, new(30, 0, 100)))
            .Turn("arm_r", (0, new(-20, 0, -150)), (0.25f, new(-30, 0, -95)), (0.5f, new(-20, 0, -150))).Turn("elbow_l", 10).Turn("elbow_r", 8)
        .Move("ski_l", -0.8f, 0.5f, -0.2f).Move("ski_r", 0.95f, 0.5f, 0.2f).Turn("ski_l", (0, -70), (0.25f, -35), (0.5f, -70))
            .Turn("ski_r", (0, 40), (0.25f, 75), (0.5f, 40)), "whirl");
}
