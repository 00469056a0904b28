using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Two ghosts: one rises from gravestones and shows up only in photos; the other is a bedsheet with somebody's feet below it, for all to see.
/// </summary>
static class Ghost
{
    static readonly Colour s_mist = Colour.Hex("#DCE9FF"), s_fold = Colour.Hex("#A9BCF0"), s_eye = Colour.Hex("#2B2D5C");
    static readonly Colour s_linen = Colour.Hex("#FFFDF6"), s_crease = Colour.Hex("#DAD6F2"), s_dot = Colour.Hex("#FF7F9E"), s_shoe = Colour.Hex("#E8483A"),
        s_sole = Colour.Hex("#FFF4DC"), s_leg = Colour.Hex("#FAC4A0");

    [Asset("Creatures/ghost")]
    static SceneObject Haunter() => Rising("ghost", 2.3f, sheet =>
        sheet.Mesh(m => AddSheet(m, s_mist, s_fold), new Material("ghost") { IsTransparent = true, DrawOrder = 2500 }).With<Gui.GhostAlpha>());

    /// <summary>The ghost that a rider in the party suit gets for each good trick. It trails behind him for a while.</summary>
    [Asset("Creatures/bedsheet")]
    static SceneObject Bedsheet()
    {
        var sheet = Rising("bedsheet", 1.5f, sheet => sheet.Mesh(m =>
        {
            AddSheet(m, s_linen, s_crease);

            // Pink dots: the sheet was washed with something pink.
            for (var i = 0; i < 15; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f + 0.5f);
                float height = 0.45f + i * 0.16f, radius = Width(height);
                m.Limb(new(cos * radius * 0.9f, height, sin * radius * 0.9f), new(cos * radius * 1.02f, height, sin * radius * 1.02f), 0.16f, 0.15f, s_dot, 7);
            }
            foreach (var side in (ReadOnlySpan<float>)[-0.35f, 0.35f])
            {
                m.Limb(new(side, 0.5f, 0), new(side, -0.3f, 0), 0.12f, 0.1f, s_leg, 6);
                m.Box(new(side + 0.14f, -0.38f, 0), new(0.56f, 0.24f, 0.3f), s_shoe);
                m.Box(new(side + 0.14f, -0.52f, 0), new(0.6f, 0.08f, 0.34f), s_sole);
            }
        }));
        var ghost = sheet.Get<GhostBehaviour>()!;

        // Moths come out of the sheet: it has hung in a cupboard for a long time.
        ghost.initialEffect = AssetStore.Load<SceneObject>("Effects/moths");
        (ghost.initialVelocity, ghost.hoverTargetRange, ghost.departAfterTime) = (new(36, -4, 0), new(-12, 3, -3, -5, 7, 1), new(3, 4.5f));
        (ghost.springMaxAccel, ghost.springLateralBraking, ghost.playerVelocityFactor) = (160, 3, 0.12f);
        (ghost.departureTargetRange, ghost.departureScaleDelay, ghost.departureScaleDuration, ghost.hauntSoundDelay) =
            (new(-34, 26, 0, -20, 40, 6), 0.1f, 0.9f, new(0.2f, 0.5f));
        return sheet;
    }

    static SceneObject Rising(string name, float size, Action<SceneObject> draw)
    {
        var ghost = Make.Template(name).With<RandomSoundEffect>(wail =>
            (wail.audioSourceSettings, wail.sounds, wail.playOnAwake) =
                (AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider"), [SoundTemplates.Load("ghost")], false));
        ghost.With<GhostBehaviour>(behaviour => behaviour.hauntSound = ghost.Get<RandomSoundEffect>());

        // Turns the ghost's face, which looks along x, towards the viewer.
        var front = ghost.Node("front", Vector3.Zero).Scaled(size);
        front.LocalEulerAngles = new(0, 62, 0);
        draw(front.Node("sheet", Vector3.Zero));
        front.Plays(new Clip("float", 1.8f, loops: true).Move("sheet", (0, Vector3.Zero), (0.9f, new(0, 0.3f, 0)), (1.8f, Vector3.Zero))
            .Turn("sheet", (0, new Vector3(6, -10, -7)), (0.9f, new(-6, 10, 7)), (1.8f, new(6, -10, -7)))
                .Scale("sheet", (0, Vector3.One), (0.45f, new(1.06f, 0.95f, 1.06f)), (0.9f, Vector3.One), (1.35f, new(0.95f, 1.06f, 0.95f)),
                (1.8f, Vector3.One)));
        return ghost;
    }

    /// <summary>Radius of the cloth at this height: 0 is its hem, 3.1 the crown.</summary>
    static float Width(float height) => height < 2 ? 1.16f - height * 0.17f : 0.82f * MathF.Sqrt(MathF.Max(0, 1 - (height - 2) * (height - 2) / 1.21f));

    static void AddSheet(FacetMesh m, Colour cloth, Colour fold)
    {
        const int sides = 16;
        ReadOnlySpan<float> heights = [0, 0.7f, 1.4f, 2, 2.5f, 2.85f, 3.1f];
        for (var ring = 1; ring < heights.Length; ring++)
            for (var i = 0; i < sides; i++)
            {
                Vector3 a = At(heights[ring - 1], i), b = At(heights[ring - 1], i + 1), c = At(heights[ring], i + 1), d = At(heights[ring], i);
                var colour = ring < 4 && i % 2 == 1 ? fold : cloth;
                m.Quad(a, b, c, d, colour, (a + b) * new Vector3(1, 0, 1) + new Vector3(0, 0.3f, 0));

                // The lining, as far as it can be seen from below.
                if (ring == 1) m.Quad(a, b, c, d, fold, -(a + b) * new Vector3(1, 0, 1));
            }

        // Two hands under the cloth, and a face that has practised.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Limb(new(0.2f, 1.5f, side * 0.6f), new(0.75f, 2, side * 1.25f), 0.34f, 0.22f, cloth, 8);
            m.Boulder(new(0.76f, 2.02f, side * 1.27f), new(0.24f, 0.24f, 0.24f), cloth, 1, 5, 8, 0);
            m.Boulder(new(0.74f, 2.36f, side * 0.28f), new(0.12f, 0.24f, 0.15f), s_eye, 1, 6, 9, 0);
        }
        m.Boulder(new(0.84f, 1.86f, 0), new(0.1f, 0.2f, 0.16f), s_eye, 1, 6, 9, 0);

        static Vector3 At(float height, int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);

            // Folds, deepest at the hem, which hangs lower between them.
            var deep = MathF.Max(0, 1 - height / 2);
            var radius = Width(height) * (1 + (i % 2 == 0 ? 0.12f : -0.08f) * deep);
            return new(cos * radius, height - (i % 2 == 0 && height == 0 ? 0.22f : 0), sin * radius);
        }
    }

    [Asset("Sounds/ghost")]
    static Sound Wail() => Track.CookThree("ghost", 1.5f, -23, t =>
        t.Tone(0, 0.5f, 290, 520, 0.3f, Wave.Sine, 0.12f, 0, tremble: 0.03f).Tone(0.45f, 1, 520, 240, 0.34f, Wave.Sine, 0.02f, 2, tremble: 0.05f)
            .Noise(0, 1.4f, 700, 500, 0.06f, 0.8f, 0.3f, 2));
}
