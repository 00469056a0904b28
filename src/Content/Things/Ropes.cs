using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// Two posts with a line between them, which riders reach by jumping. If they come down softly, they slide along it, and whatever hangs there drops behind
/// them. If they come down hard, they go through it. What hangs there differs from place to place.
/// </summary>
static class Ropes
{
    const float Width = 36, Height = 4.5f;

    /// <summary>The posts stand behind the track, so that riders who slide along below do not pass through the wood.</summary>
    const float Behind = 0.8f;

    static readonly SurfaceMaterial s_rope = new("rope");
    static readonly Material s_line = new("Line") { IsTwoSided = true };
    static readonly Colour s_hemp = Colour.Hex("#F4DDB4"), s_hempShade = Colour.Hex("#8A5A50"), s_bone = Colour.Hex("#FFEFC9"),
        s_oldBone = Colour.Hex("#E9C48C");
    static readonly Colour s_leaf = Colour.Hex("#5E9150"), s_leafLight = Colour.Hex("#A8C65E"), s_fish = Colour.Hex("#9FD4F2"),
        s_fishBelly = Colour.Hex("#F2FCFF");

    [Asset("Surfaces/rope")]
    static SurfaceEffect Surface() => new()
    {
        material = s_rope, moveSound = SoundTemplates.Load("rope_slide"), jumpSound = SoundTemplates.Load("rope_off"),
        landSounds = [SoundTemplates.Load("rope_land")],
    };

    // ---- lines for different places ----

    [Asset("Course/rope")]
    static SceneObject Pennants() => Between("rope", WoodenPost,
        Line("pennants", 30, [.. new[] { Coat, Sun, Token, DeepIce }.Select((colour, i) => Hanging("pennant", 0.95f + 0.13f * i, m =>
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Triangle(new(-0.85f, 0, 0), new(0.85f, 0, 0), new(0, -2.1f, 0), colour, side * Vector3.UnitZ);
    }))]), "robin");

    /// <summary>A bridge of planks, vines and good faith.</summary>
    [Asset("Course/rope_bridge")]
    static SceneObject Bridge() => Bridge("rope_bridge", static (_, _) => { });

    /// <param name="adorn">Hangs something below a plank. The number, 0 to 3, is the kind of plank.</param>
    public static SceneObject Bridge(string name, Action<SceneObject, int> adorn)
    {
        const float plank = 2, gap = 0.25f;
        var line = Line("planks", 100 / (plank + gap),
            [.. Enumerable.Range(0, 4).Select(i => Piece("plank", 1.4f, isStiff: true, part => adorn(part.Mesh(m => DrawPlank(m, plank, gap, i)), i)))]);
        (line.physicsMaterial, line.evenlySpaceAttachments, line.attachmentStartEndPadding, line.maxRestingHeight) =
            (Surfaces.Wood, true, plank / 2 + gap, 0.1f);
        return Between(name, BonePost, line, "longbill");
    }

    [Asset("Course/washing_line")]
    static SceneObject Washing() => Between("washing_line", WoodenPost, Line("washing", 18,
        Hanging("shirt", 1.2f, m =>
        {
            m.Box(new(0, -1, 0), new(1.1f, 1.7f, 0.14f), Coat);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Box(new(side * 0.8f, -0.62f, 0), new(0.5f, 0.9f, 0.14f), CoatShade, side * 0.35f);
        }),
        Hanging("long_johns", 1.05f, m =>
        {
            m.Box(new(0, -0.35f, 0), new(0.96f, 0.6f, 0.14f), Cream);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Box(new(side * 0.28f, -1.35f, 0), new(0.38f, 1.6f, 0.14f), Cream, side * 0.06f);
        }),
        Hanging("sheet", 1.4f, m =>
        {
            m.Box(new(0, -0.9f, 0), new(2.2f, 1.7f, 0.08f), Colour.Hex("#F2F4FF"));
            m.Box(new(0, -1.6f, -0.02f), new(2.2f, 0.22f, 0.08f), Token);
        }),
        Hanging("sock", 0.9f, m =>
        {
            m.Box(new(0, -0.5f, 0), new(0.36f, 0.9f, 0.14f), Sun);
            m.Box(new(0.2f, -0.98f, 0), new(0.7f, 0.34f, 0.14f), Amber);
        })), "vulture");

    /// <summary>Fish that somebody hung up to dry, and forgot until they froze.</summary>
    [Asset("Course/fish_line")]
    static SceneObject Fish() => Between("fish_line", BonePost, Line("fish", 34, [.. Enumerable.Range(0, 3).Select(i => Hanging("fish", 1 + 0.17f * i, m =>
    {
        var length = 1.5f + 0.25f * i;
        m.Boulder(new(0, -0.35f - length / 2, 0), new(0.34f, length / 2, 0.16f), i == 1 ? Glass : s_fish, i, 6, 8, 0);
        m.Boulder(new(-0.12f, -0.35f - length / 2, -0.08f), new(0.2f, length * 0.36f, 0.12f), s_fishBelly, i, 5, 7, 0);
        m.Triangle(new(0, -0.5f, 0), new(-0.36f, 0, 0), new(0.36f, 0, 0), i == 1 ? Amber : DeepIce, -Vector3.UnitZ);
        m.Boulder(new(0.1f, -length, -0.17f), new(0.07f, 0.07f, 0.05f), Dark, 1, 4, 6, 0);
    }))]), "gull");

    // ---- what the lines are made of ----

    /// <summary>
    /// Puts up two posts. The line between them needs no further help: each right end looks for a left end at a suitable distance, and strings the line to it.
    /// </summary>
    /// <param name="bird">The kind of bird that likes to sit there.</param>
    public static SceneObject Between(string name, Action<FacetMesh> post, Rope line, string bird)
    {
        line.npcConfigs = [new() { prefab = AssetStore.Load<RopeNPC>("Creatures/" + bird), spawnCount = new IntRange(0, 3) }];
        var rope = Make.Template(name, Layers.Platform_Player).With<VisibilityMonitor>();
        var seen = rope.Get<VisibilityMonitor>();
        var slave = End(-Width / 2).With<RopeHardpointSlave>(end => end.visibilityMonitor = seen).Get<RopeHardpointSlave>()!;
        var master = End(Width / 2).With<RopeHardpointMaster>(end =>
        {
            (end.ropePrefab, end.minDistance, end.maxDistance) = (line, Width - 1, Width + 1);
            end.verticalToleranceNear = end.verticalToleranceFar = Width;
        }).Get<RopeHardpointMaster>()!;
        rope.With<RopeAutoCullDetached>(cull => (cull.ropeMasters, cull.ropeSlaves) = ([master], [slave]));

        // The line is only swept away once the hunter has nearly reached its far end. Until then, a rider can still slide along it.
        return rope.With<AvalancheDestroyable>(swept => (swept.offset, swept.destroyEffect) =
            (new(Width / 3, 2, 0), AssetStore.Load<SceneObject>("Effects/splinters")));

        SceneObject End(float x)
        {
            var foot = rope.Node("post", new(x, 0, 0)).With<Footing>(footing => footing.distance = x);
            foot.Node("wood", new(0, Height, Behind)).Mesh(post).LocalScale = new(1.35f, 1.35f, 1);
            return foot.Node("end", new(0, Height, 0));
        }
    }

    public static void WoodenPost(FacetMesh m)
    {
        m.Cone(new(0, -8, 0), 0.36f, 8.7f, Wood, 7, 0, 0.24f);
        m.Cone(new(0, 0.6f, 0), 0.42f, 0.5f, Snow, 7);
        for (var i = 0; i < 3; i++) m.Ring(new(0, 0.12f - i * 0.22f, 0), 0.36f, 0.36f, 0.17f, i % 2 == 0 ? s_hemp : s_hempShade, 8);
        m.Limb(new(0, 0.02f, 0), new(0, -0.1f, -Behind), 0.09f, 0.09f, s_hemp, 5);
    }

    public static void BonePost(FacetMesh m)
    {
        m.Limb(new(0.25f, -8, 0), new(0, -1.4f, 0), 0.42f, 0.32f, s_oldBone, 7);
        m.Limb(new(0, -1.5f, 0), new(-0.1f, 0.3f, 0), 0.32f, 0.28f, s_bone, 7);
        m.Limb(new(-0.1f, 0.25f, 0), new(-0.55f, 1.3f, 0), 0.28f, 0.03f, s_bone, 7);
        for (var i = 0; i < 3; i++) m.Ring(new(-0.05f, 0.05f - i * 0.22f, 0), 0.38f, 0.38f, 0.17f, i % 2 == 0 ? s_hemp : s_hempShade, 8);
        m.Limb(new(0, 0, 0), new(0, -0.1f, -Behind), 0.09f, 0.09f, s_hemp, 5);
    }

    public static Rope Line(string name, float density, params SceneObject[] pieces) => Make.Template(name, Layers.Platform_Player).With<Rope>(rope =>
    {
        (rope.category, rope.oneWay, rope.physicsMaterial, rope.passEffect) = (Kinds.Wire, true, s_rope, AssetStore.Load<SceneObject>("Effects/rope_through"));
        (rope.usualWidth, rope.distanceBetweenPoints, rope.minSlackness, rope.maxSlackness) = (Width, 2.9f, 2, 4);
        (rope.ropeMaterial, rope.topColour, rope.bottomColour, rope.thicknessAtEdge, rope.thicknessAtCentre) = (s_line, s_hemp, s_hempShade, 0.42f, 0.32f);

        // Only a hump between the posts can be in the way, as each post stands on the ground by itself.
        (rope.heightTestLayerMask, rope.clearanceBelow) = (Layers.Ground, 1.2f);
        rope.attachmentPrefabs = [.. pieces.Select(piece => piece.Get<RopeAttachment>()!)];
        rope.minAttachmentDensity = rope.maxAttachmentDensity = density;
        (rope.evenlySpaceAttachments, rope.attachmentStartEndPadding) = (true, 2);
    }).Get<Rope>()!;

    /// <summary>A piece that hangs from the line and swings in the wind at its own pace.</summary>
    public static SceneObject Hanging(string name, float pace, Action<FacetMesh> draw, Material? material = null) =>
        Piece(name, 1.4f, isStiff: false, part => part.Node("cloth", Vector3.Zero).Mesh(draw, material)
        .Plays(new Clip("sway", 2 * pace, loops: true).Turn("", (0, new(14, 0, -5)), (pace, new(-10, 0, 7)), (2 * pace, new(14, 0, -5)))));

    /// <summary>A piece on the line, and a copy that takes its place when it falls.</summary>
    static SceneObject Piece(string name, float radius, bool isStiff, Action<SceneObject> draw)
    {
        var piece = Make.Template(name);
        var part = piece.Node("part", Vector3.Zero);
        draw(part);
        var falling = Make.Template("falling " + name).With<TimedDestroy>(end => end.duration = 1.6f).With<FXDebris>(debris =>
        {
            debris.initialVelocity = new(-2, 2, -3, 5, 9, 2);
            debris.rotationVelocity = new(new Vector3(-120, -90, -260), new Vector3(120, 90, 260));
        });
        draw(falling.Node("part", Vector3.Zero));
        return piece.With<RopeAttachment>(on => (on.attachmentRadius, on.hangingNode, on.detachReplacementPrefab) = (radius, isStiff ? null : part, falling));
    }

    static void DrawPlank(FacetMesh m, float length, float gap, int kind)
    {
        var wood = kind switch { 0 => Wood, 1 => WoodLight, 2 => Colour.Hex("#A97452"), _ => Colour.Hex("#96624C") };
        m.Box(new(0, -0.17f, 0.6f), new(length - 0.1f * (kind % 2), 0.4f, 3.2f), wood, 0.02f * (kind - 1.5f));

        // The rope handrail behind the plank is also in pieces, but nobody sees where they meet.
        float half = (length + gap) / 2, hand = 1.75f;
        m.Limb(new(-half, hand, 2), new(half, hand, 2), 0.09f, 0.09f, s_hemp, 5);
        if (kind % 2 == 0) m.Limb(new(0, -0.1f, 2), new(0.1f, hand, 2), 0.07f, 0.07f, s_hempShade, 5);

        // Something has begun to grow on most planks.
        if (kind == 3) return;
        for (var i = 0; i < 3; i++)
        {
            Vector3 top = new(-0.7f + 0.65f * i, -0.2f, -0.95f), end = top - new Vector3(0.1f * i, 0.8f + 0.9f * FacetMesh.Hash(kind, i), 0);
            m.Limb(top, end, 0.05f, 0.03f, s_leaf, 4);
            m.Boulder(end, new(0.2f, 0.34f, 0.1f), i % 2 == 0 ? s_leafLight : s_leaf, i, 4, 6, 0.1f);
        }
    }

    /// <summary>Puts a post upright on the ground, at this distance from the middle of the rope, however the rope is tilted.</summary>
    sealed class Footing : Component
    {
        public float distance;

        protected override void OnEnabled()
        {
            var middle = Object.Parent!.Position;
            Object.Rotation = Quaternion.Identity;
            if (PhysicsManager.Instance is { } physics && physics.GetGroundHeight(middle.X + distance, out var height))
                Object.Position = new(middle.X + distance, height, middle.Z);
        }
    }

    // ---- what it pays, and how it sounds ----

    [Asset("Stunts/slide_wire")]
    static Stunt_LineSlide.LineDescriptor Ridden() => StuntTemplates.Slide(Kinds.Wire, "STUNT_WIRE", 200, minSpeed: 10);

    [Asset("Stunts/break_wire")]
    static Stunt_BreakLine.LineDescriptor Through() => new() { colliderCategory = Kinds.Wire, defaultDescriptor = new() { description = "STUNT_WIRE_BROKEN" } };

    [Asset("Effects/rope_through")]
    static SceneObject Snap() => Make.Template("rope_through").With<ParticleSystem>(p =>
    {
        p.rate = 0; p.burst = p.maxParticles = 12; p.duration = 0.1f; p.lifetime = (0.3f, 0.7f);
        p.size = (0.1f, 0.22f); p.scale = (1, 1, 0); p.stretch = 0.05f; p.spread = 80; p.speed = (6, 15); p.gravity = 40;
        (p.startColour, p.endColour) = (s_hemp, s_hempShade);
    }).Sounds("rope_through");

    [Asset("Sounds/rope_land")]
    static Sound Land() => Track.Cook("rope_land", 0.9f, -18, t =>
        t.Tone(0, 0.8f, 96, 74, 0.7f, Wave.Pluck, 0.003f, 5, tremble: 0.06f).Tone(0, 0.5f, 288, 226, 0.2f, Wave.Pluck, 0.002f, 6)
            .Noise(0.05f, 0.4f, 620, 880, 0.3f, 0.8f, 0.05f, 4));

    [Asset("Sounds/rope_off")]
    static Sound Off() => Track.Cook("rope_off", 0.6f, -21, t => t.Tone(0, 0.5f, 110, 196, 0.6f, Wave.Pluck, 0.003f, 6, tremble: 0.08f)
        .Noise(0, 0.3f, 900, 2600, 0.2f, 0.4f, 0.03f, 5));

    [Asset("Sounds/rope_through")]
    static Sound Tear() => Track.Cook("rope_through", 0.5f, -18, t => t.Noise(0, 0.12f, 2400, 900, 0.7f, 0.3f, 0.001f, 5)
        .Tone(0.02f, 0.4f, 420, 130, 0.5f, Wave.Pluck, 0.002f, 6));

    /// <summary>The line hums as long as somebody slides along it.</summary>
    [Asset("Sounds/rope_slide")]
    static Sound Slide() => Track.Cook("rope_slide", 1.8f, -25, t =>
        t.Noise(0, 2.2f, 1700, 1700, 0.16f, 0.5f, 0, 0, 0.5f).Noise(0, 2.2f, 196, 196, 0.3f, 0.95f, 0, 0, 0.4f)
            .Noise(0, 2.2f, 392, 392, 0.16f, 0.96f, 0, 0, 0.6f), seam: 0.35f);
}
