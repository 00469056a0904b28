/*
 * Builds the buggy as a tree of nodes, with its meshes, springs, animation and sounds. Figure
 * hangs everything from the node "all", whose joint is the rear axle: AddAxle adds springs and
 * wheels directly to it, while frame, lamps, flag, seat and dome belong to "body". A clip can
 * therefore bob the body above resting wheels, or turn "all" to rear the whole buggy up. Clips,
 * suspension and wheels find their nodes by name, so a node that is renamed must be renamed in
 * MakeRules and Figure too. The sound methods synthesise what Figure refers to by name.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// The buggy: tubes, a seat under glass and four fat wheels on springs. It faces along x; its origin is on the ground below it. It rears up about its rear
/// axle, and the wheels stay on the ground while its body bobs.
/// </summary>
static class BuggyFigure
{
    /// <summary>
    /// Radius of a wheel, and so also the height of both axles: the joint of "all", the contact
    /// points, the drawn tyres and the call of Rolls rely on it together.
    /// </summary>
    public const float Wheel = 0.68f;

    /// <summary>
    /// Where the axles lie along x, measured from the origin of the figure. Nodes below "all" are
    /// measured from the rear axle instead, which puts the front one at 1.5 + 1.3 = 2.8.
    /// </summary>
    const float Front = 1.5f, Rear = -1.3f;

    static readonly Colour s_frame = Colour.Hex("#F4F8FF"), s_panel = Colour.Hex("#FFB23C"), s_tyre = Colour.Hex("#3C4470"), s_tread = Colour.Hex("#5A6494"),
        s_hub = Colour.Hex("#D4DCF2"), s_spring = Colour.Hex("#5CE1FF");

    [Asset("Figures/buggy")]
    static SceneObject Figure()
    {
        var figure = Make.Template(Buggy.Name);
        // The joint lies on the rear axle, so the clip "rear" needs only to turn this node, and
        // the rear wheels stay where they are.
        var all = figure.Node("all", new(Rear, Wheel, 0));
        AddAxle(all, "rear", 0);
        AddAxle(all, "front", Front - Rear);
        // Undoes the offset of "all": -1.3 + 1.3 = 0 along x, and 0.68 + 0.62 - 0.68 = 0.62
        // upwards. The frame is thus drawn around the middle of the buggy, with its zero height
        // 0.62 above the ground.
        var body = all.Node("body", new(-Rear, 0.62f - Wheel, 0)).Mesh(DrawFrame);
        // The lamps get a node of their own below the bonnet because they use another material,
        // Make.Shining.
        body.Node("head", new(1.6f, 1.3f, 0)).Mesh(m => m.Prism([new(-0.6f, -0.18f), new(0.62f, -0.2f), new(0.44f, 0.2f), new(-0.6f, 0.46f)], 1.1f, s_panel))
            .Node("lamps", Vector3.Zero).Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-0.34f, 0.34f])
                m.Limb(new(0.54f, -0.02f, side), new(0.68f, -0.02f, side), 0.17f, 0.14f, Colour.Hex("#DFFFFF"), 8);
        }, Make.Shining);
        // The joint is the foot of the pole, so that the clips swing pole and cloth together from
        // there.
        body.Node("flag", new(-1.7f, 1.25f, 0.4f)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(-0.35f, 2.25f, 0), 0.05f, 0.03f, s_frame, 5);
            m.Prism([new(-0.35f, 2.25f), new(-1.15f, 1.95f), new(-0.3f, 1.7f)], 0.05f, Coat);
        });
        // The saddle and the footrest are bare joints without a mesh. As children of "body" they
        // bob, rear and spin with the seat.
        body.Node("saddle", new(-0.25f, 1.55f, 0));
        body.Node("footrest", new(0.85f, 1.35f, 0));
        body.Node("dome", new(-0.08f, 2.95f, -0.1f)).Mesh(Dome(), s_glass);
        // This has to come before the next lines, which take the figure's ModelMesh for granted
        // and extend its list of nodes.
        figure.AddMountParts(Buggy.Name, MakeRules(), "buggy_horn", "buggy_cough");
        var mesh = figure.Get<ModelMesh>()!;
        // Appends to the nodes that are already listed instead of replacing them. The four names
        // are those that AddAxle makes, so both axles must exist by now.
        mesh.nodes = [.. mesh.nodes, .. FigureParts.Nodes(figure, "front_contact", "rear_contact", "front_suspension", "rear_suspension")];
        // One spring for each axle, joined to its two nodes by the same prefix that AddAxle
        // received. The direction is divided by DrawnSize.Figure because it is given in the
        // figure's own scale.
        foreach (var end in (ReadOnlySpan<string>)["front", "rear"])
            figure.With<ModelPhysics_Suspension>(spring =>
            {
                (spring.suspensionContactNode, spring.suspensionAnimNode, spring.suspensionRange, spring.suspensionFilter) =
                    (end + "_contact", end + "_suspension", new FloatRange(-0.7f, 0.8f), 7);
                (spring.suspensionAnimLocalDir, spring.groundRaycastLayerMask) = (-Vector3.UnitY / DrawnSize.Figure, Layers.Underfoot);
            });
        var settings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider");
        // The radius is the one with which the wheels are drawn, and the two names are the
        // innermost nodes of AddAxle. Only those roll; the springs above them don't.
        return figure.Rolls(Wheel, "front_wheels", "rear_wheels").With<EngineSounds>(engine =>
        {
            (engine.audioSourceSettings, engine.groundLoopSound, engine.airLoopSound) =
                (settings, SoundTemplates.Load("buggy_motor"), SoundTemplates.Load("buggy_spin"));
            (engine.airLoopDelay, engine.airHeightMin, engine.airHeightMax, engine.groundPitchMax) = (1.2f, 4, 40, 1.7f);
        }).With<ModelIdleSound>(radio => (radio.audioSourceSettings, radio.sound, radio.volume) = (settings, SoundTemplates.Load("buggy_radio"), 0.5f));
    }

    /// <summary>
    /// Adds one axle at x, measured from the rear axle, as three nodes: a contact point on the
    /// ground, the springs, and the wheels below the springs. The wheels are children of the
    /// springs' node, so whatever moves that node up or down takes them along, while their own
    /// rotation leaves the springs alone.
    /// </summary>
    static void AddAxle(SceneObject all, string end, float x)
    {
        // One radius below the axle, which is ground level while the buggy stands flat.
        all.Node(end + "_contact", new(x, -Wheel, 0)).LocalEulerAngles = new(90, 0, 0);
        var suspension = all.Node(end + "_suspension", new(x, 0, 0)).Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // The springs are longer than they need to be, as the frame hides their upper ends.
                Vector3 foot = new(0, 0, side * 0.86f), top = new(x > 0 ? -0.2f : 0.2f, 1.5f, side * 0.6f);
                // The upper ends lean towards the middle of the buggy: the rear axle has x = 0 and
                // leans forwards by 0.2, the front one has x = 2.8 and leans back.
                m.Limb(foot, top, 0.08f, 0.08f, s_frame, 6);
                for (var i = 1; i < 7; i++)
                {
                    // Six short discs stand in for the coil. They start a seventh of the strut
                    // apart and each is 0.07 of it long, so about half of each step remains a gap.
                    var at = Vector3.Lerp(foot, top, i / 7f);
                    m.Limb(at, at + (top - foot) * 0.07f, 0.21f, 0.21f, s_spring, 9);
                }
            }
        });
        suspension.Node(end + "_wheels", Vector3.Zero).Mesh(m =>
        {
            m.Limb(new(0, 0, -1), new(0, 0, 1), 0.1f, 0.1f, s_frame, 6);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Limb(new(0, 0, side * 0.78f), new(0, 0, side * 1.24f), Wheel - 0.06f, Wheel - 0.06f, s_tyre, 14);
                m.Limb(new(0, 0, side * 1.2f), new(0, 0, side * 1.29f), Wheel * 0.6f, Wheel * 0.52f, s_hub, 10);
                // Each bar crosses the whole hub, so three of them, 60 degrees apart, look like
                // six spokes. At 1.3 they lie just outside the hub, which ends at 1.29.
                for (var i = 0; i < 3; i++) m.Box(new(0, 0, side * 1.3f), new(Wheel * 0.9f, 0.12f, 0.05f), s_tyre, i * MathF.PI / 3);
                for (var i = 0; i < 12; i++)
                {
                    var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
                    // Twelve blocks, one every 30 degrees, each turned by the angle at which it
                    // sits so that it points outwards. Their centres lie 0.02 beyond the tyre's
                    // radius of 0.62, and 1.01 is the middle of its width from 0.78 to 1.24.
                    m.Box(new(cos * (Wheel - 0.04f), sin * (Wheel - 0.04f), side * 1.01f), new(0.15f, 0.16f, 0.48f), s_tread, i * MathF.Tau / 12);
                }
            }
        });
    }

    /// <summary>
    /// Draws all that is rigid in the body, in the coordinates of the node "body". Parts that move
    /// by themselves or need another material are nodes of their own in Figure.
    /// </summary>
    static void DrawFrame(FacetMesh m)
    {
        foreach (var side in (ReadOnlySpan<float>)[-0.55f, 0.55f])
        {
            // On each side, a rail along the floor and two bars that meet at a height of 2.9,
            // behind the seat. The bar after the loop joins the two peaks.
            m.Limb(new(-1.75f, 1.2f, side), new(1.9f, 1.1f, side), 0.11f, 0.11f, s_frame, 6);
            m.Limb(new(-0.95f, 1.2f, side), new(-1.15f, 2.9f, side), 0.09f, 0.09f, s_frame, 6);
            m.Limb(new(-1.15f, 2.9f, side), new(-1.75f, 1.2f, side), 0.09f, 0.09f, s_frame, 6);
        }
        m.Limb(new(-1.15f, 2.9f, -0.55f), new(-1.15f, 2.9f, 0.55f), 0.09f, 0.09f, s_frame, 6);
        m.Box(new(0, 1.12f, 0), new(3.4f, 0.18f, 1.05f), s_panel);
        m.Box(new(0.1f, 1.14f, -0.56f), new(2.6f, 0.1f, 0.06f), Coat);
        m.Box(new(-0.8f, 1.8f, 0), new(0.24f, 1.1f, 0.86f), s_panel, 0.12f);

        // The tank, whose label nobody has ever read.
        m.Limb(new(-1.45f, 1.5f, -0.42f), new(-1.45f, 1.5f, 0.42f), 0.3f, 0.3f, s_spring, 9);
        // The steering column and its wheel: the second limb is so short and thick that it becomes
        // a disc, tilted roughly like the column.
        m.Limb(new(1.05f, 1.5f, 0), new(0.66f, 1.98f, 0), 0.05f, 0.05f, s_tyre, 5);
        m.Limb(new(0.64f, 1.96f, 0), new(0.58f, 2, 0), 0.28f, 0.28f, s_tyre, 9);
    }

    static readonly Material s_glass = new("Dome", Shading.Plain) { IsTwoSided = true, IsTransparent = true, DrawOrder = 2300 };

    /// <summary>
    /// A dome of nearly clear glass, with a bright rim and two spots of light. The rim faces the viewer. In front of the rim and behind it, the glass is as
    /// round as a helmet.
    /// </summary>
    static Mesh Dome()
    {
        const int sides = 28;
        const float radius = 1.02f;
        var positions = new List<Vector3>();
        var colours = new List<uint>();
        // From the centre to the rim, each radius as a share of the dome's, with its opacity. The
        // steps get narrower towards the rim, where the opacity climbs fastest, from 0.34 to 0.75.
        ReadOnlySpan<(float Radius, float Alpha)> rings = [(0, 0.05f), (0.5f, 0.07f), (0.76f, 0.12f), (0.94f, 0.34f), (1, 0.75f)];
        for (var i = 0; i < sides; i++)
            for (var ring = 1; ring < rings.Length; ring++)
                foreach (var (side, at) in (ReadOnlySpan<(int, int)>)[(i, ring - 1), (i + 1, ring - 1), (i + 1, ring), (i, ring - 1), (i + 1, ring), (i, ring)])
                {
                    Add(Vector2.Zero, radius * rings[at].Radius, side * MathF.Tau / sides, rings[at].Alpha, -1);
                    if (ring < rings.Length - 1) Add(Vector2.Zero, radius * rings[at].Radius, side * MathF.Tau / sides, 0.5f * rings[at].Alpha, 1);
                }
        // Two spots of light, each a fan of eight triangles about its centre. Both lie well within
        // the rim: the larger reaches to about 0.72 + 0.12 = 0.84 of 1.02.
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(0.42f, 0.58f, 0.12f), (0.62f, 0.36f, 0.07f)])
            for (var i = 0; i < 8; i++)
            {
                Add(new(x, y), 0, 0, 0.9f, -1);
                Add(new(x, y), size, i * MathF.Tau / 8, 0.9f, -1);
                Add(new(x, y), size, (i + 1) * MathF.Tau / 8, 0.9f, -1);
            }
        var mesh = new Mesh("dome")
        {
            positions = [.. positions], colours = [.. colours], normals = [.. positions.Select(_ => -Vector3.UnitZ)],
            triangles = [.. Enumerable.Range(0, positions.Count)]
        };
        mesh.RecalculateBounds();
        return mesh;

        void Add(Vector2 centre, float reach, float turn, float alpha, int half)
        {
            // The depth follows from the sphere: at a reach of 0.51 it is the root of 1.0404 -
            // 0.2601, about 0.88, and at the rim it is 0. There, rounding can push the difference
            // just below zero, and without Max the root would be NaN. The sign of half picks the
            // side; -1 is towards the viewer.
            var at = centre + new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * reach;
            positions.Add(new(at, half * MathF.Sqrt(MathF.Max(0, radius * radius - at.LengthSquared()))));
            colours.Add(Colour.Hex("#D4F2FF").WithAlpha(alpha).ToRgba32());
        }
    }

    static AnimatorRules MakeRules()
    {
        // The looping clips end on the values with which they begin, or they would jerk at each
        // repetition.
        var drive = new Clip("drive", 0.18f, loops: true).Move("body", (0, Vector3.Zero), (0.09f, new(0, 0.05f, 0)), (0.18f, Vector3.Zero))
            .Turn("flag", (0, 8), (0.09f, 12), (0.18f, 8));
        var rear = new Clip("rear", 0.3f, loops: true).Turn("all", (0, 26), (0.15f, 30), (0.3f, 26)).Turn("flag", (0, 26), (0.15f, 34), (0.3f, 26));
        var fly = new Clip("fly", 0.8f, loops: true).Move("body", (0, new(0, 0.22f, 0)), (0.4f, new(0, 0.3f, 0)), (0.8f, new(0, 0.22f, 0)))
            .Turn("flag", (0, -8), (0.4f, 8), (0.8f, -8));

        // It sinks all the way into its springs, and bounces up again more than once.
        var land = new Clip("land", 0.9f).Ease(EaseKind.SineInOut)
            .Move("body", (0, new(0, 0.2f, 0)), (0.1f, new(0, -0.55f, 0)), (0.28f, new(0, 0.34f, 0)), (0.46f, new(0, -0.24f, 0)), (0.66f, new(0, 0.12f, 0)),
            (0.9f, Vector3.Zero)).Turn("flag", (0, -20), (0.12f, 40), (0.3f, -24), (0.5f, 24), (0.9f, 8));
        // A whole turn, so the body ends up facing as it did at the start and can go back to "fly"
        // without swinging round.
        var spin = new Clip("trick", 0.7f).Ease(EaseKind.SineInOut).Turn("body", (0, Vector3.Zero), (0.7f, new(0, -360, 0)));

        // The engine coughs twice and pauses, over and over.
        var die = new Clip("die", 1.3f, loops: true)
            .Move("body", (0, Vector3.Zero), (0.08f, new(-0.12f, 0.16f, 0)), (0.2f, Vector3.Zero), (0.3f, new(-0.08f, 0.1f, 0)), (0.42f, Vector3.Zero),
            (1.3f, Vector3.Zero)).Turn("body", (0, 0), (0.08f, 6), (0.2f, 0), (0.3f, 4), (0.42f, 0), (1.3f, 0)).Turn("flag", -20);
        // The state "drive" blends two clips by Buggy.Rearing, from level at 0 to reared up at 1.
        // A landing is cut short as soon as that value exceeds 0.2, so a rider who rears up
        // needn't wait for the bounces to end. A trick leads back only to "fly": if it ends on the
        // ground, the buggy passes through "fly" into "land".
        return new AnimatorRules(Buggy.Name).Parameter("speed").Parameter("rotation")
            .State("drive", Buggy.Rearing, (0, drive), (1, rear)).State("fly", fly).State("land", land).State("trick", spin).State("die", die)
            .Go(null, "die", "stopped", 0.1f).Go("die", "drive", "!stopped").Go("fly", "trick", "trick", 0.05f).Go("trick", "fly", "!trick", 0.1f)
            .Go("fly", "land", "on_ground", 0.04f).Go("land", "fly", "!on_ground", 0.1f).Go("land", "drive", Buggy.Rearing + ">0.2", 0.15f)
                .Go("land", "drive", "", 0.1f, after: 1).Go("drive", "fly", "!on_ground", 0.15f);
    }

    [Asset("Sounds/buggy_motor")]
    static Sound Motor() => Track.Cook("buggy_motor", 1, -25, t =>
    {
        // The tones last for the second of the sound plus the 0.3 of the seam, and so do the 26
        // puffs of noise, 0.05 apart. Anything shorter would leave the seam without sound.
        t.Tone(0, 1.3f, 98, 98, 0.3f, Wave.Saw, 0, 0, tremble: 0.01f).Tone(0, 1.3f, 147, 147, 0.16f, Wave.Square, 0, 0);
        for (var i = 0; i < 26; i++) t.Noise(i * 0.05f, 0.04f, 420, 300, 0.26f, 0.3f, 0.003f, 4);
    }, seam: 0.3f);

    /// <summary>Wheels with nothing to push against.</summary>
    [Asset("Sounds/buggy_spin")]
    static Sound Spin() => Track.Cook("buggy_spin", 1, -27, t => t.Tone(0, 1.3f, 196, 196, 0.24f, Wave.Saw, 0, 0, tremble: 0.02f)
        .Tone(0, 1.3f, 294, 294, 0.16f, Wave.Triangle, 0, 0).Noise(0, 1.3f, 1500, 1500, 0.05f, 0.6f, 0, 0, 0.4f), seam: 0.3f);

    /// <summary>Somebody on another frequency.</summary>
    [Asset("Sounds/buggy_radio")]
    static Sound Radio() => Track.Cook("buggy_radio", 5, -27, t =>
    {
        // The term i % 3 * 0.06 makes the rhythm uneven. As * and % are evaluated from left to
        // right, i * 5 % 4 runs through 0, 1, 2, 3, and the steps are 21 to 24 over and over.
        for (var i = 0; i < 9; i++) t.Note(0.3f + i * 0.31f + i % 3 * 0.06f, 0.07f, Scale.Pitch(21 + i * 5 % 4), 0.2f, Wave.Square, 0.004f, 1);
        t.Noise(0, 0.25f, 1900, 1700, 0.3f, 0.6f, 0.01f, 1).Noise(3.3f, 0.2f, 1900, 1700, 0.3f, 0.6f, 0.01f, 1);
    });

    [Asset("Sounds/buggy_horn")]
    static Sound Horn() => Track.Cook("buggy_horn", 0.6f, -18, t =>
    {
        // A short blast and a long one, each of two tones a major third apart. The second ends at
        // 0.2 + 0.36 = 0.56, just within the 0.6 of the sound.
        foreach (var at in (ReadOnlySpan<float>)[0, 0.2f])
            t.Tone(at, at > 0 ? 0.36f : 0.13f, 440, 436, 0.3f, Wave.Square, 0.008f, 0.4f)
                .Tone(at, at > 0 ? 0.36f : 0.13f, 554, 550, 0.3f, Wave.Square, 0.008f, 0.4f);
    });

    [Asset("Sounds/buggy_cough")]
    static Sound Cough() => Track.Cook("buggy_cough", 1.1f, -17, t =>
    {
        // Three coughs, each weaker than the one before, with a longer wait before the last.
        foreach (var (at, strength) in (ReadOnlySpan<(float, float)>)[(0, 0.5f), (0.3f, 0.4f), (0.72f, 0.26f)])
            t.Noise(at, 0.2f, 520, 190, strength, 0.3f, 0.004f, 4).Tone(at, 0.18f, 120, 56, strength, Wave.Saw, 0.004f, 4);
    });
}
