using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The dust storm, a hunter that has no edge, no top and no face: a rolling cloud that reaches from the ground to above the screen, with dim light in it and
/// brown light ahead of it.
/// </summary>
static partial class DustStormTemplate
{
    const string Kind = "dust_storm";

    /// <summary>Size of the pieces that make up the storm's body.</summary>
    const float Piece = 100;

    /// <summary>Depth of the storm, which is in front of the cut face, as it swallows the mountain, too.</summary>
    const float Depth = -7;

    /// <summary>Draw order of the storm, which covers everything that shines or flies behind it.</summary>
    const int Order = 2900;

    static readonly Colour s_light = Colour.Hex("#F4C68A"), s_middle = Colour.Hex("#DCA066"), s_dark = Colour.Hex("#AE7450"), s_gloom = Colour.Hex("#A86C3C");

    /// <summary>Colours of things in the dust, where they can still just be recognised.</summary>
    static readonly Colour s_green = Colour.Hex("#64643F"), s_wood = Colour.Hex("#5A3438"), s_felt = Colour.Hex("#6A3C34");

    [Asset("Threats/dust_storm")]
    static SceneObject Storm()
    {
        var storm = Hunter.Make<DustStorm>(Kind, caught: "skier_in_dust");

        // These are horizontal speeds. On a slope, hunters that follow the ground need slightly higher ones to be just as quick.
        (storm.closeSpeed, storm.farSpeed, storm.farDistance) = (36, 50, 110);
        storm.distanceModifiers = [Hunter.Stage(2000, 2, 2), Hunter.Stage(5000, 4, 4), Hunter.Stage(14000, 12, 12)];

        AddBody(storm.Object);
        storm.Object.Node("gloom", new(0, 0, 7)).Mesh(Gloom(),
            new Material("Gloom", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2420 });
        AddFront(storm.Object);
        AddTaken(storm.Object);
        AddLightning(storm.Object);
        storm.Object.Particles("rags", new(1, 20, -3), Rags).Particles("sand", new(34, 12, -3), Sand);
        return storm.Trembles(0.4f, radius: 80).Sounds(Kind).Object;
    }

    [Asset("Stunts/escape_dust_storm")]
    static Stunt_NarrowEscape.ThreatDescriptor Escaped() => Hunter.Escape(Kind);

    [Asset("Texts/dust_storm")]
    static TextTable Words() => new("""
        GAME_DEAD_DUST_STORM | Lost in the dust! | Im Staub verloren! | Perdu dans la poussière ! | Perso nella polvere! | ¡Perdido en el polvo! | 迷失在沙尘中！
        STUNT_NARROWESCAPE_DUST_STORM | Sand in your teeth! | Sand im Getriebe! | Plein les dents ! | Sabbia tra i denti! | ¡Arena en los dientes! | 满嘴沙子！
        """);

    /// <summary>The storm's sign. Half the picture is gone already, and soon the cactus will be, too.</summary>
    [Asset("Signs/dust_storm")]
    static SpriteDrawing Sign()
    {
        var cactus = Shape.Box(26, -14, 9, 40, 4.5f).And(Shape.Box(16, -10, 7, 18, 3.5f)).And(Shape.Box(20, -18, 12, 6, 3)).And(Shape.Box(36, -4, 7, 18, 3.5f))
            .And(Shape.Box(32, -12, 12, 6, 3));
        var near = Shape.Circle(-30, -24, 26).And(Shape.Circle(-16, -2, 17)).And(Shape.Circle(-26, 22, 20)).And(Shape.Box(-44, 0, 40, 100, 10));
        var far = Shape.Circle(-8, 28, 20).And(Shape.Circle(2, 8, 14)).And(Shape.Circle(-4, -16, 16)).And(Shape.Box(-40, 10, 60, 90, 10));
        return Hunter.Sign(Colour.Hex("#7A5A9A"), Colour.Hex("#FFC48C"))
            .Inside(Shape.Box(0, -58, 120, 50, 8), Colour.Hex("#FFE2B8"), s_light)
            .Inside(cactus, Colour.Hex("#5E8F6A"), Colour.Hex("#3E6A58"))
            .Inside(far, s_middle, s_dark)
            .Inside(near, s_light, s_middle);
    }

    [Asset("Sounds/dust_storm")]
    static Sound Sound() => Track.Cook(Kind, 7, -20.3f, t =>
    {
        t.Noise(0, 8.5f, 130, 130, 0.5f, 0.4f, 0, 0, 0.4f).Noise(0, 8.5f, 640, 640, 0.3f, 0.3f, 0, 0, 0.6f).Noise(0, 8.5f, 4200, 4200, 0.1f, 0.1f, 0, 0, 0.5f);

        t.Tone(0, 8.5f, 46, 46, 0.35f, Wave.Sine, 0, 0);

        // Grains of sand on his goggles, in gusts.
        for (var i = 0; i < 110; i++)
        {
            var at = 8.4f * FacetMesh.Hash(i, 1);
            t.Noise(at, 0.02f, 3600 + 2600 * FacetMesh.Hash(i, 2), 2400, 0.3f * (0.4f + 0.6f * MathF.Abs(MathF.Sin(at * 1.7f))), 0.7f, 0.001f, 7);
        }
    }, seam: 1.5f);

    // ---- what is seen ----

    /// <summary>Adds the storm's body, which covers everything behind the front.</summary>
    static void AddBody(SceneObject storm) => storm.Node("body", new(-24, 0, Depth)).With<EndlessBody>(body =>
    {
        var within = new Material("Dust within", Shading.Plain) { MainTexture = Within() };
        var piece = Square();
        (body.size, body.rise, body.pieces) = (Piece, 7, new SceneObject[4]);
        for (var i = 0; i < body.pieces.Length; i++)
            body.pieces[i] = body.Object.Node("piece", new Vector3(i % 2 - 2, i / 2 - 1, 0) * Piece).Mesh(piece, within);
    });

    /// <summary>Turns the light on the hill brown, but not the light on the rider, well before the storm arrives.</summary>
    static Mesh Gloom()
    {
        const float tall = 90;
        ReadOnlySpan<(float X, float Strength)> columns = [(-16, 0), (-2, 0.55f), (14, 0.42f), (36, 0.24f), (64, 0)];
        var mesh = new Mesh("gloom")
        {
            positions = new Vector3[10], normals = new Vector3[10], colours = new uint[10], triangles = new int[24],
            isFinished = true
        };
        for (var i = 0; i < 10; i++)
        {
            mesh.positions[i] = new Vector3(columns[i / 2].X, i % 2 == 0 ? -tall : tall, 0);
            mesh.colours[i] = s_gloom.WithAlpha(columns[i / 2].Strength).ToRgba32();
        }
        for (var i = 0; i < 8; i++) (mesh.triangles[3 * i], mesh.triangles[3 * i + 1], mesh.triangles[3 * i + 2]) = (i, i + 1, i + 2);
        mesh.RecalculateBounds();
        return mesh;
    }

    /// <summary>Adds the front: clouds that well up one in front of the other, and a haze of dust ahead of them.</summary>
    static void AddFront(SceneObject storm)
    {
        var within = new Material("Dust front", Shading.Plain) { MainTexture = Front(), IsTransparent = true, IsTwoSided = true, DrawOrder = Order };
        storm.Node("front", new(0, 0, Depth - 0.1f)).Mesh(Strip(-41), within)
            .With<UVScroller>(wells => (wells.material, wells.speed) = (within, new(0, 0.12f)));
        storm.Node("clouds", new(0, 0, Depth - 0.3f)).With<Billows>(b => (b.puffs, b.drift, b.seconds, b.material) = (Clouds(), new(2, 7, 0), 3, s_clouds));
        storm.Node("haze", new(0, 0, 8)).With<Billows>(b => (b.puffs, b.drift, b.seconds, b.material) = (Haze(), new(5, 4, 0), 2.6f, s_haze));
    }

    /// <summary>Adds what the storm has swallowed so far: things that are whirled up to the front and sink back.</summary>
    static void AddTaken(SceneObject storm)
    {
        ReadOnlySpan<Action<FacetMesh>> things = [AddCactus, AddWheel, AddHat];
        var shade = new Material("Taken by the dust", Shading.Plain) { DrawOrder = Order + 2 };
        for (var i = 0; i < things.Length; i++)
        {
            var seconds = 3.4f + 0.7f * i;
            var path = storm.Node("taken", new(-13, 13 * i - 4, Depth - 1.5f)).Plays(new Clip("round", seconds, loops: true).Ease(EaseKind.SineInOut)
                .Move("thing", (0, new(-9, -9, 0)), (0.3f * seconds, new(4, -4, 0)), (0.55f * seconds, new(7, 5, 0)), (0.8f * seconds, new(-1, 10, 0)),
                    (seconds, new(-12, 6, 0)))
                .Scale("thing", (0, new(0.001f)), (0.25f * seconds, new(2)), (0.75f * seconds, new(2)), (seconds, new(0.001f))));
            var shape = path.Node("thing", Vector3.Zero).Node("shape", Vector3.Zero).Mesh(things[i], shade);

            // The cactus only sways, because it would look like a swastika if it turned.
            if (i == 0) shape.Plays(new Clip("sway", 1.7f, loops: true).Ease(EaseKind.SineInOut).Turn("", (0, -14), (0.85f, 14), (1.7f, -14)));
            else shape.With<Rotator>(spin => (spin.axis, spin.speed, spin.useRealtime) = (-Vector3.UnitZ, 150 + 60 * i, false));
        }

        static void AddCactus(FacetMesh m)
        {
            m.Limb(new(0, -2, 0), new(0, 1.9f, 0), 0.55f, 0.5f, s_green, 8);
            m.Boulder(new(0, 1.9f, 0), new(0.5f), s_green, 1, 5, 8, 0);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                var from = -0.4f + 0.3f * side;
                m.Limb(new(side * 0.3f, from, 0), new(side * 1.3f, from, 0), 0.32f, 0.32f, s_green, 7);
                m.Boulder(new(side * 1.3f, from, 0), new(0.33f), s_green, 1, 5, 8, 0);
                m.Limb(new(side * 1.3f, from, 0), new(side * 1.3f, from + 1.3f, 0), 0.33f, 0.3f, s_green, 7);
                m.Boulder(new(side * 1.3f, from + 1.3f, 0), new(0.3f), s_green, 1, 5, 8, 0);
            }
        }

        static void AddWheel(FacetMesh m)
        {
            const int spokes = 8;
            for (var i = 0; i < spokes; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / spokes);
                var (nextSin, nextCos) = MathF.SinCos((i + 1) * MathF.Tau / spokes);
                m.Limb(Vector3.Zero, new Vector3(cos, sin, 0) * 1.7f, 0.13f, 0.1f, s_wood, 4);
                m.Limb(new Vector3(cos, sin, 0) * 1.7f, new Vector3(nextCos, nextSin, 0) * 1.7f, 0.2f, 0.2f, s_wood, 5);
            }
        }

        static void AddHat(FacetMesh m)
        {
            m.Boulder(new(0, -0.2f, 0), new(1.7f, 0.22f, 0.4f), s_felt, 1, 4, 10, 0);
            m.Limb(new(0, -0.2f, 0), new(0, 0.9f, 0), 0.85f, 0.62f, s_felt, 8);
        }
    }

    /// <summary>
    /// Adds lightning somewhere inside the storm; nobody can tell where. All of it is in one clip, which keeps the three bolts apart: more than three flashes
    /// in a second can harm people who are sensitive to light.
    /// </summary>
    static void AddLightning(SceneObject storm)
    {
        var clip = new Clip("lightning", 4.2f, loops: true).Ease(EaseKind.Linear);
        var sky = storm.Node("lightning", Vector3.Zero).Plays(clip);
        ReadOnlySpan<float> times = [0.5f, 1.5f, 3.1f];
        for (var i = 0; i < times.Length; i++)
        {
            var flash = sky.Node("flash " + i, new(-16 - 13 * i, 18 + 9 * (i % 2) + 6 * i, Depth - 0.4f));
            SoftLight.AddHalo(flash, "glow", Vector3.Zero, new(22, 16), Colour.Hex("#FFE9A8"), 0.5f, order: Order + 4);
            Flash(clip, flash.Name, times[i]);
        }
    }

    /// <summary>Adds a bolt to the clip: bright twice, as lightning is, then dark again.</summary>
    static void Flash(Clip clip, string node, float at)
    {
        var dark = new Vector3(0.001f);
        clip.Scale(node, (0, dark), (at, dark), (at + 0.01f, Vector3.One), (at + 0.08f, Vector3.One), (at + 0.09f, dark), (at + 0.17f, dark),
            (at + 0.18f, new(1.3f)), (at + 0.34f, Vector3.One), (at + 0.35f, dark), (clip.Length, dark));
    }

    static void Rags(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        p.rate = 40; p.maxParticles = 60; p.lifetime = (0.6f, 1.4f);
        p.size = (0.3f, 1.3f); p.scale = (0.4f, 1, 0); p.spin = 140;
        p.direction = new Vector3(1, 0.3f, 0); p.spread = 35; p.speed = (5, 16); p.drag = 0.8f; p.inheritVelocity = 0.95f;
        (p.startColour, p.endColour) = (s_light, s_middle); p.box = new Vector3(6, 56, 5);
    }

    /// <summary>Sand that is there before the storm is.</summary>
    static void Sand(ParticleSystem p)
    {
        p.rate = 70; p.maxParticles = 70; p.lifetime = (0.5f, 0.9f);
        p.size = (0.1f, 0.26f); p.scale = (0, 1, 0); p.stretch = 0.035f;
        p.direction = new Vector3(1, -0.2f, 0); p.spread = 6; p.speed = (30, 52); p.inheritVelocity = 1;
        (p.startColour, p.endColour) = (Colour.Hex("#FFE6B4"), s_light); p.box = new Vector3(70, 46, 6);
    }

    // ---- the rider it has caught ----

    /// <summary>The rider in the storm: a dark figure that leans into the wind, one arm in front of its eyes, and slowly fades into the dust.</summary>
    [Asset("Players/skier_in_dust")]
    static SceneObject InDust()
    {
        var player = Hunter.Holds("skier_in_dust", does: "brace");
        var ground = player.Object.Get<Actor_Skier>()!.groundPhysics;
        (ground.acceleration, ground.drag) = (0, 4);

        // He is turned round to face the wind, which comes from where he came from.
        player.model!.Object.LocalEulerAngles = new Vector3(0, 180, 0);
        return player.Object.With<LostInDust>(lost => (lost.figure, lost.shade, lost.nearDepth, lost.farDepth) =
            (player.model, Colour.Hex("#3C2638"), -10.3f, -4.3f));
    }

    [Asset("Moves/brace")]
    static RiderMove Bracing() => new(new Clip("brace", 0.8f, loops: true).Body(0.3f, -0.1f, 52, -12).Arm("l", 30, 20, 34, 20).Arm("r", 118, 98, -16, 60)
        .Ease(EaseKind.SineInOut)
        .Turn("torso", (0, 0), (0.4f, -7), (0.8f, 0)).Move("hips", (0, Vector3.Zero), (0.4f, new(0.08f, -0.07f, 0)), (0.8f, Vector3.Zero))
        .Move("ski_l", 0.5f, 0).Move("ski_r", -0.45f, 0).Turn("ski_l", 0, 8, 0).Turn("ski_r", 0, -8, 0), "brace");
}
