using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The rocket as a mount: a firework that somebody saddled. It goes where its nose points, and the nose has a will of its own.</summary>
static class Rocket
{
    public const string Name = "rocket";

    /// <summary>Seconds for which the small rocket on his back burns, including the moment it takes to unfold.</summary>
    public const float BurnTime = 3.4f;

    /// <summary>Tells its figure that the powder is running out.</summary>
    const string Sputtering = "sputtering";

    const float Radius = 0.95f;

    static readonly Colour s_paper = Colour.Hex("#F04A3C"), s_stripe = Colour.Hex("#FFF0D2"), s_brass = Colour.Hex("#FFC93C"), s_fin = Colour.Hex("#4A6CE0");

    [Asset("Players/" + Name)]
    static SceneObject Ride()
    {
        var player = Mounts.Flight<Bucking>(Name, Radius, 92, "STUNT_TRICK_ROCKET");
        var actor = (Actor_Flyer)player.Actor!;
        actor.basePhysics.gravityScale = 0.35f;
        (actor.defaultSpeed, actor.acceleration) = (72, 70);
        (actor.minLateralDrag, actor.maxLateralDrag) = (120, 420);
        (actor.minInputRotationSpeed, actor.maxInputRotationSpeed) = (150, 190);
        actor.minGravityRotationSpeed = actor.maxGravityRotationSpeed = 0;
        (actor.groundAcceleration, actor.groundRotationFilter, actor.groundRotationOffset) = (30, 12, 6);
        (player.hardLandingSettings.angle, player.hardLandingSettings.speed) = (180, 1000);
        player.autoDismountSettings.delay = 5.5f;
        player.dismountSettings.speedKick = 6;
        player.dismountSettings.effectPrefab = AssetStore.Load<SceneObject>("Effects/rocket_puff");
        player.dismountSettings.mounteePrefab = Spent();
        player.jet = player.Object.Node("jet", new(-2.6f, 0.9f, 0)).Add<ParticleSystem>();
        Jet(player.jet);
        player.Object.Sounds("rocket", loop: true);
        return player.Object;
    }

    sealed class Bucking : Player_Mounted
    {
        /// <summary>Share of the ride that is left when the powder begins to burn badly.</summary>
        const float Low = 0.28f;

        /// <summary>
        /// <see cref="Climb"/> and <see cref="Dive"/> are the rocket's angles to the slope ahead, in degrees, while the key is held and while it is not. At the
        /// height <see cref="Ceiling"/> it dives in any case, so that anyone who falls off survives.
        /// </summary>
        const float Climb = 30, Dive = -20, Ceiling = 26;

        /// <summary>By how many degrees its nose strays up and down, all by itself.</summary>
        const float Whim = 6;

        public ParticleSystem? jet;

        public override float LiftInput
        {
            get => base.LiftInput;
            set
            {
                float ground = 0, wish = value > 0 ? Climb : Dive;
                var (normal, place) = (Vector2.UnitY, Object.Position + Object.Right * 18);
                PhysicsManager.Instance?.GetGroundHeightAndNormal(place.X, ref ground, ref normal);
                var height = MathUtils.Clamp01((place.Y - ground) / Ceiling);
                var angle = GeometryUtils.RotationFromUp(normal) + MathF.Min(wish,
                    MathUtils.Lerp(Climb, Dive, height * height)) + Whim * MathF.Sin(Time.Now * 6.3f);
                base.LiftInput = Math.Clamp(GeometryUtils.NormaliseAngle180(angle - Mover.Rotation) / 16, -1, 1);
            }
        }

        protected override void OnFixedStep()
        {
            base.OnFixedStep();
            if (IsDisabling) return;
            var isLow = TimeToLiveRatio < Low;
            model?.SetBool(Sputtering, isLow);
            jet!.Emission = !isLow || MathF.Sin(Time.Now * 23) + MathF.Sin(Time.Now * 37) > 0;
        }
    }

    internal static void Jet(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        p.rate = 90; p.maxParticles = 70; p.lifetime = (0.25f, 0.6f);
        p.size = (0.5f, 1.1f); p.scale = (0.5f, 1, 0); p.spin = 300;
        p.direction = -Vector3.UnitX; p.spread = 12; p.speed = (14, 30); p.inheritVelocity = 0.5f;
        (p.startColour, p.endColour) = (Flame, Ember); p.SharedMaterial = Make.Shining;
    }

    // ---- its looks ----

    [Asset("Figures/" + Name)]
    static SceneObject Figure()
    {
        var figure = Make.Template(Name);
        var all = figure.Node("all", new(0, 1, 0)).Mesh(DrawBody);
        all.Node("head", new(1.5f, 0, 0)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(1.25f, 0, 0), 0.58f, 0.05f, s_fin, 10);
            m.Limb(new(-0.1f, 0, 0), new(0.06f, 0, 0), 0.62f, 0.62f, s_brass, 10);

            // Eyes and teeth, painted by somebody who liked sharks.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Boulder(new(0.3f, 0.2f, side * 0.4f), new(0.18f, 0.2f, 0.12f), s_stripe, 1, 5, 8, 0);
                m.Boulder(new(0.36f, 0.2f, side * 0.48f), new(0.08f, 0.1f, 0.08f), Dark, 1, 4, 6, 0);
                for (var i = 0; i < 4; i++) m.Cone(new(0.14f + i * 0.17f, -0.12f, side * (0.5f - i * 0.07f)), 0.07f, -0.16f, s_stripe, 4);
            }
        });
        all.Node("saddle", new(-0.35f, 0.62f, 0));
        var flame = all.Node("flame", new(-1.75f, 0, 0)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(-1.5f, 0, 0), 0.42f, 0.02f, Ember, 7);
            m.Limb(new(0, 0, -0.1f), new(-0.9f, 0, -0.1f), 0.3f, 0.02f, Flame, 6);
        }, Make.Shining);
        return figure.AddMountParts(Name, MakeRules(), "rocket_whoop", "rocket_cough");
    }

    static AnimatorRules MakeRules()
    {
        var buck = new Clip("buck", 0.55f, loops: true).Turn("all", (0, -9), (0.14f, 8), (0.3f, -5), (0.42f, 11), (0.55f, -9))
            .Move("all", (0, Vector3.Zero), (0.2f, new(0, 0.3f, 0)), (0.4f, new(0, -0.05f, 0)), (0.55f, Vector3.Zero))
            .Scale("flame", (0, Vector3.One), (0.1f, new(1.4f, 0.9f, 1)), (0.22f, new(0.8f, 1.1f, 1)), (0.36f, new(1.3f, 1, 1)), (0.55f, Vector3.One));
        var cough = new Clip("cough", 0.5f, loops: true).Turn("all", (0, -4), (0.08f, 5), (0.12f, -8), (0.3f, -2), (0.36f, 7), (0.5f, -4))
            .Scale("flame", (0, Vector3.Zero), (0.06f, Vector3.One), (0.14f, Vector3.Zero), (0.3f, Vector3.Zero), (0.36f, new(0.7f, 1, 1)),
                (0.42f, Vector3.Zero));
        var roll = new Clip("trick", 0.6f).Ease(EaseKind.SineInOut).Turn("all", (0, Vector3.Zero), (0.6f, new(360, 0, 0)));
        return new AnimatorRules(Name).Parameter("speed").Parameter("rotation").State("buck", buck).State("cough", cough).State("trick", roll)
            .Go("buck", "trick", "trick", 0.05f).Go("cough", "trick", "trick", 0.05f).Go("trick", "buck", "!trick", 0.1f).Go("buck", "cough", Sputtering, 0.1f)
                .Go("cough", "buck", "!" + Sputtering, 0.1f);
    }

    /// <summary>Draws everything behind the nose. The middle of this part is at the origin, and it points along x.</summary>
    internal static void DrawBody(FacetMesh m) => DrawBody(m, s_paper, s_stripe, s_fin);

    static void DrawBody(FacetMesh m, Colour paper, Colour stripe, Colour fin)
    {
        for (var i = 0; i < 4; i++) m.Limb(new(-1.5f + i * 0.75f, 0, 0), new(-0.75f + i * 0.75f, 0, 0), 0.56f, 0.56f, i % 2 == 0 ? paper : stripe, 10);
        m.Limb(new(-1.8f, 0, 0), new(-1.5f, 0, 0), 0.42f, 0.5f, RockDark, 9);
        foreach (var (up, out_) in (ReadOnlySpan<(float, float)>)[(1, 0), (-1, 0), (0, 1), (0, -1)])
        {
            Vector3 way = new(0, up, out_), thick = new Vector3(0, MathF.Abs(out_), MathF.Abs(up)) * 0.06f;
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                m.Quad(new Vector3(-0.7f, 0, 0) + way * 0.5f + thick * side, new Vector3(-1.5f, 0, 0) + way * 0.5f + thick * side,
                    new Vector3(-2.1f, 0, 0) + way * 1.15f + thick * side, new Vector3(-1.5f, 0, 0) + way * 1.15f + thick * side, fin, thick * side);
        }
    }

    /// <summary>The burnt-out rocket, which falls behind, smoking.</summary>
    static SceneObject Spent() => Make.Template("rocket_spent").With<TimedDestroy>(end => end.duration = 2.2f).With<FXDebris>(fall =>
        (fall.initialVelocity, fall.rotationVelocity) = (new Vector3Range(10, 10, 2, 20, 16, 6), new Vector3Range(0, 0, -300, 0, 0, -180)))
        .Child("hull", Vector3.Zero, hull => hull.Mesh(DrawBody).Scaled(DrawnSize.Figure)).Particles("smoke", Vector3.Zero, Smoke);

    static void Smoke(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        p.rate = 26; p.maxParticles = 40; p.lifetime = (0.6f, 1.3f);
        p.size = (0.5f, 1.1f); p.scale = (0.4f, 1, 0); p.speed = (1, 3); p.spread = 60;
        (p.startColour, p.endColour) = (Dark, Rock);
    }

    [Asset("Effects/rocket_puff")]
    static SceneObject Puff() => Make.Template("rocket_puff").With<ParticleSystem>(p =>
    {
        Smoke(p);
        p.rate = 0; p.burst = p.maxParticles = 16; p.duration = 0.1f; p.spread = 180; p.speed = (3, 11);
    }).Sounds("rocket_cough");

    // ---- on the back ----

    /// <summary>The rider with a small, folded rocket on his back. It clacks open, takes a breath and goes.</summary>
    [Asset("Players/skier_rocket")]
    static SceneObject OnTheBack()
    {
        const float size = 0.8f;
        var player = SkierTemplates.OnFeet("skier_rocket");
        player.pushAccelerationSettings.airPushSpeed = 0.9f;

        // He cannot mount anything before the rocket fires: an animal that takes him along would leave it behind.
        player.mountSettings.delayBeforeCanMount = 0.5f;

        // The node is moved to his figure, so code that needs it keeps a reference.
        var back = player.Object.Node("back", Vector3.Zero).With<ModelExternalNode>(node => (node.model, node.nodeName) = (player.model, "torso"));
        var rocket = back.Node("rocket", new(-1.15f, 0.75f, 0));
        rocket.LocalEulerAngles = new(0, 0, 78);

        // Painted much like the rocket in the shop. Its body is not red like that of the large rocket, as the rider's usual coat is red already.
        var scaled = rocket.Node("folded", Vector3.Zero).Mesh(m =>
        {
            DrawBody(m, Snow, s_fin, Sun);
            m.Limb(new(1.5f, 0, 0), new(2.6f, 0, 0), 0.56f, 0.05f, Coat, 10);
        });
        scaled.Plays(new Clip("unfold", 0.4f).Ease(EaseKind.BackOut)
            .Scale("", (0, new(0.35f, 0.7f, 0.7f)), (0.12f, new(0.35f, 0.7f, 0.7f)), (0.3f, Vector3.One)));
        scaled.LocalScale = new(size);
        var effects = rocket.Node("effects", new(-1.5f, 0, 0));
        AddBlast(effects);

        player.Object.With<AudioSource>(source => source.group = Mixer.WorldGroup).With<PocketRocket>(pocket =>
            (pocket.playerSkier, pocket.rocketScaleNode, pocket.effects, pocket.unfoldSound) = (player, scaled, effects, SoundTemplates.Load("rocket_unfold")));
        return player.Object.With<Powder>(powder => (powder.player, powder.effects) = (player, effects));
    }

    /// <summary>A burning rider trails fire already, so the rocket's flame is white in the middle, and it leaves a cloud behind.</summary>
    static void AddBlast(SceneObject effects)
    {
        effects.Particles("jet", Vector3.Zero, Jet).Sounds("rocket", loop: true);
        effects.Node("flame", Vector3.Zero).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(-4.6f, 0, 0), 0.55f, 0.02f, Flame, 7);
            m.Limb(new(0, 0, -0.3f), new(-3, 0, -0.3f), 0.4f, 0.02f, Colour.White, 7);
        }, Make.Shining).Plays(new Clip("flicker", 0.2f, loops: true)
            .Scale("", (0, Vector3.One), (0.05f, new(1.25f, 0.9f, 1)), (0.11f, new(0.85f, 1.1f, 1)), (0.15f, new(1.15f, 1, 1)), (0.2f, Vector3.One)));
        effects.Particles("cloud", new(-2, 0, 0.4f), p =>
        {
            p.shape = ParticleShape.Lump;
            p.rate = 60; p.burst = 26; p.maxParticles = 90; p.lifetime = (0.6f, 1.3f);
            p.size = (1.1f, 2.4f); p.scale = (0.4f, 1, 0); p.spin = 90;
            p.direction = -Vector3.UnitX; p.spread = 40; p.speed = (3, 12);
            (p.startColour, p.endColour) = (Colour.White, SnowShade);
        });
        effects.Node("bang", Vector3.Zero).Sounds("rocket_bang");
        effects.Node("jolt", Vector3.Zero).With<FXCameraShake>(shake => (shake.magnitude, shake.duration, shake.radius) = (0.6f, 0.5f, 0));
    }

    /// <summary>The rocket's thrust, which lasts for a few seconds. Then he is a skier with something on his back.</summary>
    sealed class Powder : Component
    {
        const float TopSpeed = 84;

        public Player_Skier? player;
        public SceneObject? effects;

        float m_limit, m_left;

        protected override void OnCreated() => player!.Actor!.basePhysics.maxSpeed.multiplyCallback += Push;

        /// <summary>A rider who is faster already keeps his speed and, apart from the kick at the launch, gains none.</summary>
        float Limit => MathF.Max(TopSpeed, player!.Actor!.Velocity.Length());

        void Push(ref float speed)
        {
            if (m_left > 0) speed = m_limit > 0 ? m_limit : Limit;
        }

        protected override void OnEnabled() => (m_left, m_limit) = (BurnTime, 0);

        protected override void OnFixedStep()
        {
            if (m_left <= 0) return;
            m_left -= Time.FixedDelta;
            m_limit = Limit;
            if (m_left > 0) return;
            effects!.SetActive(false);
            player!.pushAccelerationSettings.maxSpeedForAirPush = 0;
        }
    }

    // ---- what it is called, and how it sounds ----

    [Asset("Stunts/mount_rocket")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Name, "STUNT_MOUNT_ROCKET");

    [Asset("Texts/rocket")]
    static TextTable Texts() => new("""
        STUNT_MOUNT_ROCKET | Rocket science! | Raketenforscher! | C’est pas sorcier ! | A razzo! | ¡Como un cohete! | 一飞冲天！
        STUNT_MOUNT_ROCKET_TRANSFER | Second stage! | Zweite Stufe! | Deuxième étage ! | Secondo stadio! | ¡Segunda fase! | 二级点火！
        STUNT_MOUNT_ROCKET_AIR | Special delivery! | Luftpost! | Par avion ! | Posta aerea! | ¡Correo aéreo! | 空中快递！
        STUNT_MOUNT_ROCKET_AIRTRANSFER | Docking complete! | Angedockt! | Arrimage réussi ! | Aggancio riuscito! | ¡Acoplamiento! | 对接成功！
        STUNT_TRICK_ROCKET | Corkscrew burn! | Feuerspirale! | Vrille de feu ! | Vite di fuoco! | ¡Espiral de fuego! | 烈焰螺旋！
        """);

    [Asset("Sounds/rocket")]
    static Sound Burning() => Track.Cook("rocket", 1.8f, -20, t =>
        t.Noise(0, 2.3f, 620, 620, 0.7f, 0.2f, 0, 0, 0.4f).Noise(0, 2.3f, 2600, 2600, 0.26f, 0.2f, 0, 0, 0.7f)
            .Tone(0, 2.3f, 74, 74, 0.4f, Wave.Saw, 0, 0, tremble: 0.08f), seam: 0.4f);

    [Asset("Sounds/rocket_whoop")]
    static Sound Whoop() => Track.Cook("rocket_whoop", 0.9f, -18, t => t.Tone(0, 0.8f, 380, 1900, 0.4f, Wave.Sine, 0.05f, 1.5f)
        .Noise(0, 0.8f, 900, 4200, 0.5f, 0.4f, 0.05f, 2));

    [Asset("Sounds/rocket_cough")]
    static Sound Cough() => Track.Cook("rocket_cough", 0.9f, -17, t =>
    {
        for (var i = 0; i < 4; i++)
            t.Noise(i * 0.19f, 0.14f, 700 - i * 90, 260, 0.8f - i * 0.12f, 0.3f, 0.003f, 6).Tone(i * 0.19f, 0.12f, 120, 60, 0.6f - i * 0.1f, fall: 6);
    });

    [Asset("Sounds/rocket_bang")]
    static Sound Bang() => Track.Cook("rocket_bang", 1.2f, -13, t => t.Tone(0, 0.5f, 130, 38, 0.9f, Wave.Sine, 0.003f, 4)
        .Noise(0, 0.25f, 1800, 300, 0.8f, 0.5f, 0.002f, 6).Noise(0.04f, 1.1f, 700, 3600, 0.5f, 0.5f, 0.06f, 2.5f));

    /// <summary>Four fins click open, one after the other.</summary>
    [Asset("Sounds/rocket_unfold")]
    static Sound Unfold() => Track.Cook("rocket_unfold", 0.5f, -18, t =>
    {
        for (var i = 0; i < 4; i++)
            t.Noise(0.05f + i * 0.06f, 0.05f, 2600 + i * 300, 1600, 0.6f, 0.6f, 0.001f, 7)
                .Note(0.05f + i * 0.06f, 0.16f, 900 + i * 180, 0.2f, Wave.Bell, 0.001f, 8);
        t.Tone(0.3f, 0.16f, 220, 150, 0.5f, Wave.Triangle, 0.001f, 7);
    });
}
