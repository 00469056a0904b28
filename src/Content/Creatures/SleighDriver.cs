/*
 * Builds a runner who flees ahead of the player with a parcel, along with his figure, his voice
 * and the burst of paper and gold. Alone puts together the body, the trigger around it and an
 * Actor_Follower that steers him, and shows the model from Figure. Figure gets its animation from
 * MakeRules, whose transitions wait for flags named by Actor_Follower, so the follower's state
 * decides whether he runs, looks round or waves. Unwrapped is an effect of its own, with two
 * particle systems set up through Once and sounds from the tracks at the end.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// The sleigh driver. He runs ahead with his last parcel, looks round for somebody to give it to, and slowly loses his lead until he is caught.
/// </summary>
static class SleighDriver
{
    const string Name = "sleigh_driver";
    /// <summary>
    /// Used twice: as the size of the solid circle, and to lower the figure by the same amount, so
    /// that its soles meet the circle's lowest point. Change it in one place only and he floats or
    /// sinks.
    /// </summary>
    const float Radius = 0.9f;

    static readonly Colour s_coat = Colour.Hex("#2C8A6C"), s_coatDark = Colour.Hex("#1F6A5C"), s_fur = Colour.Hex("#FFF8EE"), s_skin = Colour.Hex("#F4B898");

    [Asset("Creatures/sleigh_driver")]
    static SceneObject Alone()
    {
        var driver = Make.Template(Name, Layers.Actor_NPC).Circle(Radius).With<Body>();
        // Relies on Circle above having added the collider.
        driver.Get<CircleCollider>()!.material = Surfaces.Snow;
        var figure = driver.Node("figure", new(0, -Radius, 0)).Add<ModelRenderer>();
        (figure.model, figure.scale) = (Worn.ModelOf("Figures/sleigh_driver"), DrawnSize.Figure);
        // A second, wider circle on a layer of its own. It reaches 3 from his centre against 0.9
        // for the solid one, so it is entered well before the bodies meet.
        new SceneObject("touch", driver) { Layer = Layers.Trigger_Player }.Circle(3, isTrigger: true);
        return driver.With<Actor_Follower>(runner =>
        {
            runner.model = figure;
            (runner.commentMessageBagAppear, runner.commentMessageBagDisappear) =
                (Remarks.Bag("SLEIGH", CommentExpression.Talk_Wide, silences: 6), Remarks.Bag("PARCEL", CommentExpression.Blank_Half, silences: 3));
            runner.FollowDistance = 10;

            // He appears far outside the view, so he waits until he can be heard before he calls out.
            (runner.voSettings.enableInitialVO, runner.voSettings.initialVODelay, runner.voSettings.initialVODistance) = (true, 3.5f, 50);

            // Once he has given away his parcel, he is in no hurry.
            (runner.basePhysics.maxSpeed, runner.basePhysics.initialVelocity, runner.basePhysics.groundRaycastLayerMask) = (14, new(24, 0), Layers.Ground);
        }).With<ThreatDestroyable>(taken => taken.allowLavaBurn = true);
    }

    /// <summary>The rule for the place where he is at home. There is only one of him, and until he has been caught, he soon comes back.</summary>
    public static SpawnParams Rule() => Rules.OneOf("yetisanta", 900, 1500, "Creatures/" + Name).Room(3, 3).AtMost(1)
        .With(rule => rule.terrainHeightOffset = 1.2f);

    [Asset("Figures/sleigh_driver")]
    static SceneObject Figure()
    {
        var figure = Make.Template(Name);
        // The boots end about 1.25 below this joint (0.6 to the hip, 0.56 to the boot and 0.14 for
        // its thickness), so the figure stands on its origin. The scale in Alone therefore leaves
        // his feet on the ground.
        var all = figure.Node("all", new(0, 1.25f, 0)).Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(0.82f, 0.86f, 0.8f), s_coat, 1, 7, 10, 0);
            m.Limb(new(0, -0.52f, 0), new(0, -0.74f, 0), 0.78f, 0.74f, s_fur, 11);
            // The belt's 0.85 has to exceed the coat's 0.82, or it would vanish inside. The
            // buckle's front is at 0.84 + 0.04 = 0.88, just clear of the belt.
            m.Limb(new(0, -0.06f, 0), new(0, -0.2f, 0), 0.85f, 0.85f, Dark, 11);
            m.Box(new(0.84f, -0.13f, 0), new(0.08f, 0.24f, 0.3f), Sun);
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var end = side < 0 ? "_l" : "_r";
            all.Node("leg" + end, new(0, -0.6f, side * 0.34f)).Mesh(m =>
            {
                m.Limb(Vector3.Zero, new(0, -0.42f, 0), 0.27f, 0.22f, s_coatDark, 7);
                m.Limb(new(0, -0.36f, 0), new(0, -0.58f, 0), 0.25f, 0.24f, Dark, 7);
                m.Boulder(new(0.14f, -0.56f, 0), new(0.34f, 0.14f, 0.2f), Dark, 1, 5, 8, 0);
            });
            all.Node("arm" + end, new(0.1f, 0.42f, side * 0.68f)).Mesh(m =>
            {
                // Only one sleeve has the lighter green, which keeps the arms distinct when both
                // reach the same way.
                m.Limb(Vector3.Zero, new(0.1f, -0.62f, side * 0.1f), 0.27f, 0.2f, side < 0 ? s_coat : s_coatDark, 7);
                m.Limb(new(0.1f, -0.58f, side * 0.1f), new(0.12f, -0.7f, side * 0.1f), 0.25f, 0.25f, s_fur, 7);
                m.Boulder(new(0.13f, -0.84f, side * 0.1f), new(0.18f), Dark, 1, 5, 7, 0);
            });
        }
        all.Node("head", new(0.08f, 0.72f, 0)).Mesh(m =>
        {
            m.Boulder(new(0, 0.36f, 0), new(0.5f, 0.5f, 0.48f), s_skin, 1, 7, 10, 0);
            m.Boulder(new(0.5f, 0.36f, 0), new(0.14f, 0.13f, 0.13f), Coat, 1, 5, 7, 0);

            // The beard flies over his shoulder.
            m.Boulder(new(0.24f, 0.04f, 0), new(0.46f, 0.4f, 0.48f), s_fur, 3, 6, 9, 0.06f);
            m.Limb(new(0.2f, -0.12f, 0), new(-0.5f, -0.4f, -0.62f), 0.32f, 0.03f, s_fur, 7);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Boulder(new(0.43f, 0.52f, side * 0.18f), new(0.07f, 0.1f, 0.07f), Dark, 1, 5, 7, 0);
                m.Limb(new(0.4f, 0.7f, side * 0.08f), new(0.36f, 0.66f, side * 0.32f), 0.07f, 0.05f, s_fur, 5);
                m.Limb(new(0.52f, 0.22f, side * 0.05f), new(0.34f, 0.18f, side * 0.44f), 0.1f, 0.03f, s_fur, 5);
            }
            // Each piece of the hat begins slightly inside the one before, such as 0.86 after 0.88
            // and 1.38 after 1.4, so no gap opens where it bends. The bobble covers the tip.
            m.Limb(new(0, 0.72f, 0), new(0, 0.88f, 0), 0.54f, 0.52f, s_fur, 10);
            m.Limb(new(0, 0.86f, 0), new(-0.32f, 1.4f, 0), 0.46f, 0.2f, s_coat, 8);
            m.Limb(new(-0.32f, 1.38f, 0), new(-0.86f, 1.3f, -0.1f), 0.2f, 0.08f, s_coat, 7);
            m.Boulder(new(-0.98f, 1.26f, -0.12f), new(0.2f), s_fur, 1, 5, 7, 0.05f);
        });
        // The parcel hangs on the body, not on the arms, so every clip that moves the arms has to
        // place the parcel to suit.
        all.Node("parcel", new(1.5f, 0.42f, 0)).Place("Figures/parcel", new(0, -0.45f, 0), scale: 0.58f);
        return figure.With<Animator>(a => a.rules = MakeRules()).With<ModelMesh>(mesh =>
        {
            (mesh.category, mesh.animator) = (Name, figure.Get<Animator>());
            mesh.nodes = FigureParts.Nodes(figure, "all", "head");
        }).Speaks(says =>
        {
            says.chatter.sounds = [SoundTemplates.Load("sleigh_driver")];
            says.chatter.chance = 0.8f;
            // This is the call that the voice settings in Alone hold back by delay and distance;
            // the laugh above is for chatter.
            says.initial.sounds = [SoundTemplates.Load("sleigh_driver_hails")];
        });
    }

    /// <summary>
    /// He starts with "run" and turns to "look" when the follower reports somebody close. "look"
    /// has no direct way back: "wave" can be entered from any state, and leads to "run" once the
    /// given flag is cleared.
    /// </summary>
    static AnimatorRules MakeRules()
    {
        // Time for one stride in seconds; a full cycle of both legs takes two, 0.38 s.
        const float step = 0.19f;

        // Makes a new clip at each call, so that "run" and "look" share the legs and the bounce
        // but add their own arms, head and parcel. The body is highest halfway through each
        // stride, as the legs pass each other. First and last keys agree, so the loop has no jump.
        static Clip Run(string name) => new Clip(name, 2 * step, loops: true).Turn("leg_l", (0, 62), (step, -58), (2 * step, 62))
            .Turn("leg_r", (0, -58), (step, 62), (2 * step, -58))
            .Move("all", (0, Vector3.Zero), (step / 2, new(0, 0.2f, 0)), (step, Vector3.Zero), (1.5f * step, new(0, 0.2f, 0)), (2 * step, Vector3.Zero))
                .Turn("all", (0, new(5, 0, -12)), (step, new(-5, 0, -12)), (2 * step, new(5, 0, -12)));
        // The arms point forward at 84 here and backward at -96 in "look", exactly half a turn
        // apart. The parcel goes with them: a shift of -2.8 takes it from x = 1.5 to -1.3, behind
        // his back.
        var run = Run("run").Turn("arm_l", 0, 0, 84).Turn("arm_r", 0, 0, 84).Turn("parcel", (0, -5), (step, 7), (2 * step, -5)).Turn("head", 8);

        // He holds the parcel out to whoever comes up behind him.
        var look = Run("look").Turn("arm_l", 0, 0, -96).Turn("arm_r", 0, 0, -96).Move("parcel", -2.8f, 0.2f)
            .Turn("parcel", (0, -10), (step, 10), (2 * step, -10)).Turn("head", (0, new(0, 118, 0)), (step, new(0, 130, 8)), (2 * step, new(0, 118, 0)));

        // Both arms free to wave.
        var wave = new Clip("wave", 0.6f, loops: true).Scale("parcel", (0, new(0.001f)))
            .Turn("arm_l", (0, new(30, 0, 130)), (0.3f, new(60, 0, 175)), (0.6f, new(30, 0, 130)))
            .Turn("arm_r", (0, new(-60, 0, 175)), (0.3f, new(-30, 0, 130)), (0.6f, new(-60, 0, 175)))
            .Turn("leg_l", (0, 26), (0.3f, -26), (0.6f, 26)).Turn("leg_r", (0, -26), (0.3f, 26), (0.6f, -26)).Turn("head", 0, 30, 10);
        // The last transition has no blend, so the parcel is not seen growing back from the 0.001
        // to which "wave" shrinks it.
        return new AnimatorRules(Name).Parameter("speed").Parameter("rotation").State("run", run).State("look", look).State("wave", wave)
            .Go(null, "wave", Actor_Follower.GivenFlag, 0.1f).Go("run", "look", Actor_Follower.CloseFlag, 0.3f)
                .Go("wave", "run", "!" + Actor_Follower.GivenFlag, 0);
    }

    /// <summary>Scraps of paper, and gold.</summary>
    [Asset("Effects/parcel")]
    static SceneObject Unwrapped() => Make.Template("parcel").With<PooledParticles>()
        .With<RandomSoundEffect>(paper => (paper.audioSourceSettings, paper.sounds) = (Near, SoundTemplates.Load("parcel_torn", "parcel_ripped")))
        .With<DelayedSoundEffect>(gold => (gold.audioSourceSettings, gold.sounds, gold.delay) = (Near, [SoundTemplates.Load("parcel")], 0.14f))
            .Particles("gold", new(0, 3, -3), p =>
    {
        Once(p, 44);
        p.size = (0.3f, 0.62f); p.speed = (12, 30); (p.startColour, p.endColour) = (Flame, Sun);
    }).Particles("paper", new(0, 3, -3), p =>
    {
        Once(p, 24);
        // Has to come after Once, which sets the shape to Lump.
        p.shape = ParticleShape.Quad; p.size = (0.4f, 0.9f); p.speed = (8, 24);
        (p.startColour, p.endColour) = (Parcel.Paper, Parcel.Inside);
    });

    /// <summary>
    /// Loads at each use instead of in a static field, so nothing is fetched merely because the
    /// class is first touched.
    /// </summary>
    static AudioSourceSettings Near => AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider")!;

    /// <summary>
    /// Sets what both bursts have in common; size, speed and colours are left to the caller.
    /// </summary>
    static void Once(ParticleSystem p, int count)
    {
        p.SharedMaterial = SnowEffects.Loose;
        // With a rate of 0 the burst is the only source, and as the limit equals its count, all
        // pieces fit and none follow. The last is gone after 1.3 s.
        p.shape = ParticleShape.Lump; p.rate = 0; p.burst = p.maxParticles = count; p.duration = 0.1f; p.lifetime = (0.6f, 1.3f);
        // Up and forwards, about 59 degrees above the x axis, before gravity pulls the pieces
        // down.
        p.direction = new(0.6f, 1, 0); p.spread = 60; p.gravity = 34; p.drag = 0.8f;
        p.inheritVelocity = 0; p.spin = 500; p.scale = (1, 1, 0); p.box = new(1, 1, 1);
    }

    /// <summary>
    /// Heard 0.14 s after the paper, through the delayed effect in Unwrapped. Six bells climb two
    /// steps of the scale at a time, from 10 to 20; the last starts at 0.35 and rings until 1.05,
    /// just inside the track.
    /// </summary>
    [Asset("Sounds/parcel")]
    static Sound Chimes() => Track.Cook("parcel", 1.1f, -17, t =>
    {
        for (var i = 0; i < 6; i++) t.Note(i * 0.07f, 0.7f, Scale.Pitch(10 + 2 * i), 0.3f, Wave.Bell, 0.003f, 4);
    });

    /// <summary>
    /// One of two tearing sounds between which the effect chooses: a short rise, then from 0.12 a
    /// louder fall.
    /// </summary>
    [Asset("Sounds/parcel_torn")]
    static Sound Torn() => Track.Cook("parcel_torn", 0.3f, -20, t => t.Noise(0, 0.12f, 2600, 3400, 0.3f, 0.2f, 0.01f, 1)
        .Noise(0.12f, 0.16f, 3600, 1800, 0.4f, 0.2f, 0.004f, 3));

    [Asset("Sounds/parcel_ripped")]
    static Sound Ripped() => Track.Cook("parcel_ripped", 0.3f, -20, t => t.Noise(0, 0.26f, 1700, 4400, 0.4f, 0.25f, 0.02f, 1));

    /// <summary>Out of breath, and of good cheer.</summary>
    [Asset("Sounds/sleigh_driver")]
    static Sound Laugh() => Track.Cook("sleigh_driver", 0.9f, -20, t =>
    {
        // Each "ho" starts and ends lower than the last: 190 to 130, 176 to 122, 162 to 114. The
        // noise starts together with the tone but stops 0.04 s sooner, as the breath behind it.
        for (var i = 0; i < 3; i++)
            t.Tone(i * 0.26f, 0.2f, 190 - i * 14, 130 - i * 8, 0.4f, Wave.Saw, 0.02f, 3).Noise(i * 0.26f, 0.16f, 700, 420, 0.2f, 0.5f, 0.02f, 3);
    });

    /// <summary>A call to anyone who has a sleigh, or anything else that slides.</summary>
    [Asset("Sounds/sleigh_driver_hails")]
    static Sound Hail() => Track.Cook("sleigh_driver_hails", 0.8f, -18, t =>
        t.Tone(0, 0.16f, 170, 230, 0.4f, Wave.Saw, 0.02f, 3).Tone(0.18f, 0.5f, 260, 200, 0.4f, Wave.Saw, 0.03f, 2)
            .Noise(0.18f, 0.4f, 900, 600, 0.12f, 0.5f, 0.03f, 3));
}
