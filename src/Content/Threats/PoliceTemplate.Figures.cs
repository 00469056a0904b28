/*
 * Builds a patrol car on tracks and a jointed policeman as trees of scene nodes with generated
 * meshes. Car() makes the car's template, has AddCar fill in the bodywork, driver, lamps and
 * tracks, and then adds the sweeping beams, the two glows and the dust. Officer() builds the
 * figure with a Policeman component, and Rules() gives its animator the clips and the transitions
 * between them. The clips find joints by node name, so "all", "arm_l" or "notebook" must be spelt
 * alike in both methods. Forward is +X, up is +Y and the viewer is towards -Z, which is why the
 * star, the driver and the rollers sit at negative Z.
 */
using System.Numerics;

namespace Vornhale.Content;

// The car and its policeman. The car's nose is a little ahead of its origin, and the policeman stands on the bonnet.
static partial class PoliceTemplate
{
    static readonly Colour s_coat = Colour.Hex("#3346A8"), s_coatDark = Colour.Hex("#26327C"), s_skin = Colour.Hex("#FFC2A4"), s_hair = Colour.Hex("#7A4630"),
        s_brass = Colour.Hex("#FFC83C"),
        s_paint = Colour.Hex("#F2F4FF"), s_steel = Colour.Hex("#4A4F78"), s_window = Colour.Hex("#8FD4F4"), s_blue = Colour.Hex("#4A8CFF"),
            s_red = Colour.Hex("#FF4A5C");

    /// <summary>Bodywork that stays white at night.</summary>
    static readonly Material s_bodywork = new("Patrol car") { Emission = 0.45f };

    /// <summary>Adds the car with its driver, on its tracks and with its lamps on, but without the light that they cast.</summary>
    internal static SceneObject AddCar(SceneObject patrol)
    {
        // Everything under this node is in units 1.6 times larger. The bumper ends at x = 2, so
        // the nose lies 2 * 1.6 - 1.2 = 2 ahead of the patrol's origin.
        var car = patrol.Node("car", new(-1.2f, 0, 0)).Scaled(1.6f);
        car.Node("body", new(0, 0.5f, 0)).Mesh(m =>
        {
            m.Box(new(-2.4f, 1.35f, 0), new(8.2f, 1.5f, 3), s_paint);
            // Slightly larger than the white box, so that it stands out 0.03 on each side. At
            // equal depth the two colours would share a plane and flicker.
            m.Box(new(-2.4f, 1.05f, 0), new(8.3f, 0.45f, 3.06f), s_coat);
            m.Prism([new(-6.4f, 2.1f), new(-0.7f, 2.1f), new(-1.5f, 4.9f), new(-6.1f, 4.9f)], 2.7f, s_paint);
            m.Prism([new(-3.5f, 2.9f), new(-1.15f, 2.9f), new(-1.7f, 4.5f), new(-3.5f, 4.5f)], 2.8f, s_window);
            m.Prism([new(-6.05f, 2.9f), new(-3.9f, 2.9f), new(-3.9f, 4.5f), new(-5.85f, 4.5f)], 2.8f, s_window);
            m.Box(new(1.8f, 0.8f, 0), new(0.4f, 0.5f, 3.2f), s_steel);
            m.Box(new(-3.8f, 5, 0), new(3, 0.25f, 2.2f), s_steel);
            AddStar(m, new(-3.7f, 1.75f), 0.95f);

            // The driver's colleague stands on a step of his own, behind a rail.
            m.Box(new(0.45f, 2.16f, 0), new(1.7f, 0.14f, 2.6f), s_steel);
            foreach (var side in (ReadOnlySpan<float>)[-1.2f, 1.2f]) m.Limb(new(1.35f, 2.1f, side), new(1.5f, 3.3f, side), 0.09f, 0.09f, s_brass, 6);
            m.Limb(new(1.5f, 3.3f, -1.3f), new(1.5f, 3.3f, 1.3f), 0.11f, 0.11f, s_brass, 6);
            AddDriver(m);
        }, s_bodywork);
        // A node of its own because the lamps need another material. It has the same offset as the
        // body, so both use the same coordinates; move one and the other must follow.
        car.Node("lights", new(0, 0.5f, 0)).Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(1.72f, 1.55f, side), new(0.26f, 0.42f, 0.4f), s_brass, 1, 6, 9, 0);
            m.Boulder(new(-4.7f, 5.3f, 0), new(0.72f, 0.7f, 0.8f), s_blue, 1, 6, 9, 0);
            m.Boulder(new(-2.9f, 5.3f, 0), new(0.72f, 0.7f, 0.8f), s_red, 1, 6, 9, 0);
        }, Make.Shining);
        AddChains(car);
        return car;
    }

    static SceneObject Car()
    {
        var patrol = Make.Template("patrol_car");
        var car = AddCar(patrol);

        // The beams sweep over the slope: one is blue, the next one red.
        car.Node("beams", new(-3.8f, 5.8f, 0)).Mesh(Beams(), new Material("Police beams", Shading.Glow) { IsTwoSided = true })
            .With<Rotator>(lamp => (lamp.axis, lamp.speed, lamp.useRealtime) = (Vector3.UnitY, 260, false));
        // The glows hang from the patrol and not from the car, so the scale of 1.6 does not apply
        // to them. The opposite flags make them alternate; equal flags would light both at once.
        AddGlow(patrol, "blue", s_blue, isFirst: true);
        AddGlow(patrol, "red", s_red, isFirst: false);
        return patrol.Particles("dust", new(-9.6f, 0.4f, -2), p =>
        {
            p.shape = ParticleShape.Lump;
            // At most about 40 * 0.8 = 32 lumps are alive together, which stays below the cap of
            // 40. A higher rate or a longer lifetime needs a higher cap.
            p.rate = 40; p.maxParticles = 40; p.lifetime = (0.3f, 0.8f);
            p.size = (0.3f, 1.1f); p.scale = (0.5f, 1, 0); p.spin = 180;
            p.direction = new(-0.5f, 1, 0); p.spread = 35; p.speed = (3, 10); p.gravity = 16; p.inheritVelocity = 0.4f;
            (p.startColour, p.endColour) = (Colour.Hex("#E6E0FF"), Colour.Hex("#A99CEC"));
        });
    }

    /// <summary>Adds the driver, who is bent over his wheel behind the side window, and as flat as the window is.</summary>
    static void AddDriver(FacetMesh m)
    {
        // The near face of the side window, which is 2.8 deep and so ends at -1.4. If the window's
        // depth changes, this must change too, or the driver vanishes inside the car or floats
        // beside it.
        const float pane = -1.4f;
        m.Boulder(new(-2.75f, 2.95f, pane), new(0.62f, 0.5f, 0.05f), s_coat, 1, 6, 10, 0);
        m.Boulder(new(-2.5f, 3.62f, pane), new(0.42f, 0.42f, 0.1f), s_skin, 1, 7, 11, 0);
        m.Boulder(new(-2.06f, 3.56f, pane), new(0.13f, 0.12f, 0.1f), Colour.Hex("#F58A7C"), 1, 5, 8, 0);
        // The moustache and the eye are moved 0.08 towards the viewer, because the head bulges up
        // to 0.1 out of the pane. In the pane itself, the eye and the thin end of the moustache
        // would be buried in the head.
        m.Limb(new(-2.12f, 3.42f, pane - 0.08f), new(-2.5f, 3.34f, pane - 0.08f), 0.09f, 0.04f, s_hair, 5);
        m.Boulder(new(-2.28f, 3.72f, pane - 0.08f), new(0.06f, 0.08f, 0.04f), Palette.Dark, 1, 4, 6, 0);
        m.Box(new(-2.55f, 4.05f, pane), new(0.95f, 0.3f, 0.2f), s_coatDark, -0.1f);
        m.Box(new(-2, 3.92f, pane), new(0.42f, 0.08f, 0.2f), Palette.Dark, -0.1f);
        m.Limb(new(-2.5f, 3.02f, pane), new(-1.75f, 3.2f, pane), 0.14f, 0.12f, s_coat, 6);
        m.Limb(new(-1.55f, 2.95f, pane), new(-1.75f, 3.5f, pane), 0.07f, 0.07f, Palette.Dark, 5);
    }

    /// <summary>Adds the star on the door that the viewer sees.</summary>
    static void AddStar(FacetMesh m, Vector2 at, float size)
    {
        // Just outside the blue stripe, whose side is at -1.53, so that the stripe does not cover
        // the star.
        const float door = -1.56f;
        // A fan of ten triangles around the centre, two for each point. Corner(10) is a full turn
        // and falls on Corner(0), up to rounding, which closes the star.
        for (var i = 0; i < 10; i++)
        {
            Vector3 from = Corner(i), to = Corner(i + 1);
            m.Triangle(new(at, door), from, to, s_brass, -Vector3.UnitZ);
        }

        // Even corners are tips at full size, odd ones are notches at 0.45 of it. The sine goes to
        // x, so angles count from straight up: with the star at (-3.7, 1.75) and size 0.95, corner
        // 0 is (-3.7, 2.7) and corner 1, at 36 degrees, is about (-3.45, 2.1).
        Vector3 Corner(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            return new Vector3(at + new Vector2(sin, cos) * size * (i % 2 == 0 ? 1 : 0.45f), door);
        }
    }

    /// <summary>Adds one of the two lights that fall on the snowy hill. They take turns, one blue and one red.</summary>
    static void AddGlow(SceneObject patrol, string name, Colour colour, bool isFirst)
    {
        // Seconds for which one colour has its turn. Both lights must share it, or they drift
        // apart.
        const float turn = 0.35f;
        Vector3 on = Vector3.One, off = new(0.001f);
        // The first light is full until 0.33 s, shrinks to almost nothing by 0.35, stays so until
        // 0.68 and is full again at 0.7; the second does the reverse. The paired keys 0.02 s apart
        // keep the linear easing from turning the switch into a slow fade, and equal first and
        // last keys let the loop close without a jump.
        var light = patrol.Node(name, new(2, 5, 7)).Plays(new Clip(name, 2 * turn, loops: true).Ease(EaseKind.Linear)
            .Scale("", (0, isFirst ? on : off), (turn - 0.02f, isFirst ? on : off), (turn, isFirst ? off : on), (2 * turn - 0.02f, isFirst ? off : on),
                (2 * turn, isFirst ? on : off)));
        // A child of the animated node, so it grows and shrinks with it.
        SoftLight.AddHalo(light, "glow", Vector3.Zero, new(34, 22), colour, 0.75f, order: 2430);
    }

    /// <summary>Adds two caterpillar tracks, on rollers that turn.</summary>
    static void AddChains(SceneObject car)
    {
        // Starts at y = 0, so the tracks touch the ground, whereas the body is lifted by 0.5.
        ReadOnlySpan<Vector2> outline = [new(-5.9f, 0.75f), new(-5.3f, 0), new(0.7f, 0), new(1.5f, 0.75f), new(0.9f, 1.45f), new(-5.3f, 1.45f)];
        var facets = new FacetMesh();
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) facets.Prism(outline, 0.8f, s_steel, side * 1.75f);
        car.Node("chains", Vector3.Zero).Mesh(facets.Build("chains"));
        // Only the near track gets rollers, at x = -4.9, -3.15, -1.4 and 0.35. They sit in its
        // outer face, at z = -2.15, and turn so that they roll towards the nose.
        for (var i = 0; i < 4; i++)
            car.Node("roller", new(-4.9f + i * 1.75f, 0.72f, -2.2f)).Mesh(m =>
            {
                m.Limb(new(0, 0, -0.08f), new(0, 0, 0.1f), 0.55f, 0.55f, s_paint, 8);
                // Makes the turning visible, which a disc of one colour would hardly show.
                m.Box(new(0, 0, -0.14f), new(0.9f, 0.16f, 0.1f), s_coat);
            }).With<Rotator>(roller => (roller.axis, roller.speed, roller.useRealtime) = (-Vector3.UnitZ, 620, false));
    }

    /// <summary>Two fans of light, blue to one side and red to the other. They fade with distance, and towards their edges.</summary>
    static Mesh Beams()
    {
        // The width is measured from the middle of a fan to its edge, at the far end. The car's
        // scale stretches the length to about 70.
        const float length = 44, width = 4;
        const int parts = 4;
        var facets = new FacetMesh();
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            for (var i = 0; i < parts * 2; i++)
            {
                // Each pair of steps covers one quarter of the length, first the half below the
                // middle line, then the half above. The extra 0.01 keeps the inner vertices off x
                // = 0, where the left fan would fail the test for blue below and start red.
                float from = (i / 2 + 0.01f) / parts, to = (i / 2 + 1.01f) / parts, edge = i % 2 * 2 - 1;
                facets.Quad(At(from, 0), At(to, 0), At(to, edge), At(from, edge), Colour.White, -Vector3.UnitZ);

                // Z does not hold a depth here but the distance from the middle line: 0 in the
                // middle, -1 or 1 at an edge. The loop below reads it for the fading.
                Vector3 At(float way, float aside) => new(side * way * length, aside * way * width, aside);
            }
        var mesh = facets.Build("beams");
        for (var i = 0; i < mesh.colours.Length; i++)
        {
            // A reference into the array, so the assignment at the end of the loop changes the
            // mesh itself.
            ref var at = ref mesh.positions[i];
            // A vertex on the middle line at x = 22.11 gets 1 - 22.11 / 44 = 0.4975, thus an alpha
            // of about 0.25; at the edges it is 0. The outermost vertices lie at 44.11, past the
            // length, so the maximum keeps them from going negative.
            var strength = (1 - MathF.Abs(at.Z)) * MathF.Max(0, 1 - MathF.Abs(at.X) / length);
            mesh.colours[i] = (at.X < 0 ? s_blue : s_red).WithAlpha(0.5f * strength).ToRgba32();
            // Flattens the fan and lets it droop, by about 1.5 at x = 22. This has to come after
            // the strength, which still needs Z.
            at = new Vector3(at.X, at.Y - 0.07f * MathF.Abs(at.X), 0);
        }
        // The vertices have moved since the mesh was built, so the old bounds no longer fit.
        mesh.RecalculateBounds();
        return mesh;
    }

    /// <summary>The policeman. His origin is between his soles.</summary>
    static Policeman Officer()
    {
        var officer = Make.Template("policeman").Add<Policeman>();

        // He leaps low and far: down from the car, onto a rider a few steps ahead.
        (officer.launchVelocity, officer.collisionRadius) = (new(11, 4, 0), 2.5f);
        var figure = officer.Object.Node("figure", Vector3.Zero).Scaled(DrawnSize.Figure);
        // The hips, from which head, arms and legs hang. The height of 0.75 fits the length of the
        // legs and puts the soles at about y = 0; longer legs need a higher value.
        var all = figure.Node("all", new(0, 0.75f, 0)).Mesh(m =>
        {
            m.Limb(new(0, 0, 0), new(0.02f, 0.75f, 0), 0.46f, 0.36f, s_coat, 9);
            m.Limb(new(0, 0.06f, 0), new(0, 0.18f, 0), 0.49f, 0.49f, Palette.Dark, 9);
            m.Box(new(0.47f, 0.12f, 0), new(0.08f, 0.16f, 0.2f), s_brass);
            // The upper button sits 0.04 further back because the coat narrows towards the
            // shoulders.
            for (var i = 0; i < 2; i++) m.Boulder(new(0.43f - i * 0.04f, 0.36f + i * 0.2f, -0.06f), new(0.05f), s_brass, 1, 4, 6, 0);
        });
        all.Node("head", new(0.04f, 0.85f, 0)).Mesh(m =>
        {
            m.Boulder(new(0.04f, 0.34f, 0), new(0.42f, 0.42f, 0.42f), s_skin, 1, 8, 11, 0);
            m.Boulder(new(0.46f, 0.3f, 0), new(0.13f, 0.12f, 0.12f), Colour.Hex("#F58A7C"), 1, 5, 8, 0);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Limb(new(0.4f, 0.19f, side * 0.04f), new(0.3f, 0.13f, side * 0.32f), 0.11f, 0.04f, s_hair, 6);
                m.Boulder(new(0.36f, 0.42f, side * 0.2f), new(0.06f, 0.08f, 0.06f), Palette.Dark, 1, 4, 6, 0);
                m.Boulder(new(0, 0.3f, side * 0.42f), new(0.1f, 0.13f, 0.06f), s_skin, 1, 4, 6, 0);
            }

            // A cap, too large for him.
            m.Limb(new(0.02f, 0.56f, 0), new(0.02f, 0.7f, 0), 0.42f, 0.44f, s_coatDark, 10);
            m.Limb(new(0.02f, 0.7f, 0), new(0, 0.88f, 0), 0.58f, 0.5f, s_coat, 10);
            m.Box(new(0.5f, 0.58f, 0), new(0.36f, 0.07f, 0.66f), Palette.Dark, -0.16f);
            m.Boulder(new(0.52f, 0.8f, 0), new(0.08f, 0.12f, 0.12f), s_brass, 1, 5, 7, 0);
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var end = side < 0 ? "l" : "r";
            // The mesh starts at the node's own origin, so a turn swings the arm from the
            // shoulder. The legs do the same from the hip.
            var arm = all.Node("arm_" + end, new(0, 0.68f, side * 0.4f)).Mesh(m =>
            {
                m.Limb(Vector3.Zero, new(0, -0.6f, side * 0.06f), 0.16f, 0.14f, s_coat, 7);
                m.Boulder(new(0, -0.72f, side * 0.06f), new(0.16f, 0.17f, 0.15f), s_paint, 1, 6, 8, 0);
            });
            // Hangs from the near arm and follows its hand.
            if (side < 0) arm.Node("notebook", new(0.08f, -0.86f, -0.1f)).Mesh(m => m.Box(Vector3.Zero, new(0.12f, 0.42f, 0.34f), s_brass));
            all.Node("leg_" + end, new(0, 0.02f, side * 0.2f)).Mesh(m =>
            {
                m.Limb(Vector3.Zero, new(0, -0.6f, 0), 0.2f, 0.15f, s_coatDark, 7);
                m.Limb(new(-0.06f, -0.66f, 0), new(0.2f, -0.67f, 0), 0.14f, 0.12f, Palette.Dark, 7);
            });
        }
        figure.With<Animator>(a => a.rules = Rules());
        officer.animator = figure.Get<Animator>();
        officer.windUpEffect = officer.Object.Node("whistle", Vector3.Zero).Sounds("police_whistle");
        // Switched off in the template, so that the whistle is silent until something activates it
        // for the wind-up.
        officer.windUpEffect.SetActive(false);
        return officer;
    }

    static AnimatorRules Rules()
    {
        // Shrinks the notebook until it can't be seen. Each clip except "writes" goes through
        // this; a new clip that does not will show the notebook.
        static Clip Away(Clip clip) => clip.Scale("notebook", (0, new(0.001f)));

        // Rides like a figurehead, one hand at his cap.
        var stands = Away(new Clip("stands", 0.5f, loops: true)).Ease(EaseKind.SineInOut).Turn("all", (0, -3), (0.25f, -9), (0.5f, -3))
            .Move("all", (0, Vector3.Zero), (0.25f, new(0, -0.05f, 0)), (0.5f, Vector3.Zero))
            .Turn("arm_l", -24).Turn("arm_r", -20, 0, 150).Turn("leg_l", 14).Turn("leg_r", -14);
        // Plays once and holds its end, with the body tipped forward by 30 degrees after a dip to
        // 38. The head is a child of the body, so its 34 degrees the other way keep his eyes on
        // the rider.
        var crouches = Away(new Clip("crouches", 0.5f)).Ease(EaseKind.SineOut).Turn("all", (0, 0), (0.35f, -38), (0.5f, -30))
            .Move("all", (0, Vector3.Zero), (0.35f, new(-0.3f, -0.34f, 0)), (0.5f, new(-0.3f, -0.3f, 0)))
            .Turn("head", (0, 0), (0.35f, 34)).Turn("arm_l", (0, 0), (0.35f, -80)).Turn("arm_r", (0, 0), (0.35f, -70)).Turn("leg_l", (0, 0), (0.35f, 62))
                .Turn("leg_r", (0, 0), (0.35f, 30));
        // An arm hangs at -90 degrees, so 172 raises it to 82, and the body's -74 leaves it 8
        // degrees above level: he reaches ahead. Arms and legs swap their angles half-way through
        // the loop, which makes him flail.
        var dives = Away(new Clip("dives", 0.3f, loops: true)).Turn("all", -74).Turn("head", 50).Turn("arm_l", (0, 172), (0.15f, 150), (0.3f, 172))
            .Turn("arm_r", (0, 150), (0.15f, 172), (0.3f, 150))
            .Turn("leg_l", (0, 14), (0.15f, -16), (0.3f, 14)).Turn("leg_r", (0, -16), (0.15f, 14), (0.3f, -16));
        var lies = Away(new Clip("lies", 0.4f, loops: true)).Turn("all", -90).Move("all", -0.5f, -0.35f).Turn("head", (0, 30), (0.2f, 40), (0.4f, 30))
            .Turn("arm_l", 165).Turn("arm_r", 175)
            .Turn("leg_l", (0, 0), (0.2f, -30), (0.4f, 0)).Turn("leg_r", (0, -30), (0.2f, 0), (0.4f, -30));
        // Leaves out Away, so the notebook is at its full size here. Both arms are raised almost
        // level, and the right hand scribbles in steps of 0.15 s.
        var writes = new Clip("writes", 0.6f, loops: true).Turn("head", (0, -14), (0.3f, -8), (0.6f, -14)).Turn("arm_l", -30, 0, 84)
            .Turn("arm_r", (0, new(30, 0, 80)), (0.15f, new(36, 0, 88)), (0.3f, new(28, 0, 82)), (0.45f, new(38, 0, 90)), (0.6f, new(30, 0, 80)));
        // A leap runs from "stands" through "crouches" and "dives" to "lies", and back to
        // "stands". A null source means from whichever state he is in, so a prisoner or a jump
        // interrupts the rest; "!in_air" keeps those two from competing. He gives up a crouch only
        // if he is not in the air, since otherwise the end of the wind-up could stand him up in
        // mid-leap. "dives" goes straight to "stands" only without "on_ground", so that it can't
        // clash with the way to "lies".
        return new AnimatorRules("policeman").State("stands", stands).State("crouches", crouches).State("dives", dives).State("lies", lies)
            .State("writes", writes)
            .Go(null, "writes", "has_prisoner & !in_air", 0.3f).Go("writes", "stands", "!has_prisoner", 0.2f)
            .Go("stands", "crouches", "wind_up", 0.05f).Go(null, "dives", "in_air", 0.08f).Go("dives", "lies", "on_ground", 0.08f)
            .Go("crouches", "stands", "!wind_up & !in_air", 0.15f).Go("lies", "stands", "!on_ground", 0.1f).Go("dives", "stands", "!in_air & !on_ground", 0.1f);
    }
}
