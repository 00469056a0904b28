using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The body of the rider in a ball that grows. His head, his hands and the tips of his skis stick out of it, and move outwards with it. The place decides what
/// the ball is made of. Once it is large, it bursts on some of the mounts that it meets. If nothing else breaks it, it falls to pieces after a while.
/// </summary>
static class Rolled
{
    /// <summary>The ball's radius at first and in the end. The figures are made for a ball of radius 1.</summary>
    const float Small = DrawnSize.Figure, Large = 4.6f;

    /// <summary>The ball itself. The place fills this model with one of the shapes "Figures/ball_…".</summary>
    [Asset("Models/ball")]
    static Model Stuff() => new("ball") { usual = AssetStore.Load<ModelMesh>("Figures/ball_snow") };

    [Asset("Players/skier_rolled")]
    static SceneObject Body()
    {
        var player = Ball("skier_rolled", "Figures/rider_rolled", Kinds.Ball, Small);
        var ball = (Actor_Snowball)player.Actor!;
        ball.scaleNode = ball.rotationNode!.Node("size", Vector3.Zero);
        ball.scaleNode.Node("stuff", Vector3.Zero).With<ModelRenderer>(stuff => stuff.model = AssetStore.Load<Model>("Models/ball"));
        (ball.maxRadius, ball.growRate) = (Large, 0.55f);
        ball.expandNodes = [Picked("broom", 58, Snowman.Broom), Picked("mug", 140, Snowman.Mug), Picked("mitten", 305, Snowman.Mitten)];

        // The icon for the display that counts down how long the ball holds.
        var figure = player.model!.model!.mesh!;
        if (figure.iconName.Length == 0)
        {
            figure.iconName = "icon rolled";
            SpriteAtlas.Add(figure.iconName, Likeness.Of("rolled", () => AssetStore.MakeAnother<SceneObject>("Figures/ball_snow")!));
        }
        player.Object.With<LooksOut>(out_ => (out_.ball, out_.figure) = (ball, player.model));

        var end = player.breakSettings;
        (end.lifeTime, end.minSpeed) = (8, 9);
        (end.breakOnPassCategories, end.breakOnPassRadius) =
            ([.. Traits.NamesWhere(static other => other.BurstsBalls)], Large * 0.7f);
        end.breakOnCollisionAbortCategories = [Kinds.Roof];
        end.effect = AssetStore.Load<SceneObject>("Effects/ball_burst");
        return player.Object;

        // Things that lay on the slope stick to the ball, and stay on its surface while it grows.
        Actor_Snowball.ExpandNode Picked(string name, float angle, Action<FacetMesh> draw)
        {
            var thing = ball.rotationNode!.Node(name, Small * new Vector3(GeometryUtils.DirFromAngle(angle), -0.3f)).Mesh(draw);
            (thing.LocalScale, thing.LocalEulerAngles) = (new(1.9f), new(0, 0, angle - 90));
            return new() { node = thing, offsetAngle = angle, maxOffsetDistance = Large - Small };
        }
    }

    /// <summary>Any ball with somebody in it.</summary>
    /// <param name="figure">The figure that turns with the ball.</param>
    public static Player_Snowball Ball(string name, string figure, string category, float radius)
    {
        var player = SkierTemplates.Make<Player_Snowball, Actor_Snowball>(name, figure, radius);
        player.category = category;
        player.Object.Get<CircleCollider>()!.material = Surfaces.Snow;
        var ball = (Actor_Snowball)player.Actor!;
        ball.growOffsetNode = player.Object.Node("middle", Vector3.Zero);
        ball.rotationNode = ball.growOffsetNode.Node("turning", Vector3.Zero);
        player.model!.Object.SetParent(ball.rotationNode);
        player.model.Object.LocalPosition = Vector3.Zero;
        ball.minRadius = ball.maxRadius = radius;
        (ball.basePhysics.maxSpeed, ball.basePhysics.initialVelocity) = (70, new(15, 0));
        ball.basePhysics.sweepTestLayerMask = LayerMask.Of(Layers.Platform_Player, Layers.Platform_Actor, Layers.Hazard);
        (ball.groundAcceleration, ball.groundSuction, ball.maxRotationSpeed) = (15, 20, 700);
        (ball.minJumpImpulse, ball.maxJumpImpulse) = (20, 28);

        ball.rumbleSounds = player.Object.Add<SnowballRumbleSounds>();
        (ball.rumbleSounds.rumbleSound, ball.rumbleSounds.audioSourceSettings) =
            (SoundTemplates.Load("ball_rumble"), AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider"));
        player.snowballEffectsSettings.cameraShake = player.Object.Node("tremble", Vector3.Zero).Add<FXCameraShake>();
        (player.snowballEffectsSettings.cameraShake.magnitude, player.snowballEffectsSettings.cameraShake.duration) = (0.16f, 0.1f);
        (player.snowballEffectsSettings.cameraShake.radius, player.snowballEffectsSettings.cameraShake.persistent) = (0, true);
        player.snowballEffectsSettings.ballTrail = RideEffects.AddFurrow(player.Object.Node("furrow", new(0, 0.1f - radius, 0)));
        player.Object.With<Furrow>(furrow => (furrow.ball, furrow.trail) = (ball, player.snowballEffectsSettings.ballTrail.Object));
        return player;
    }

    /// <summary>Hides the furrow while the ball is in the air.</summary>
    sealed class Furrow : Component
    {
        public Actor? ball;
        public SceneObject? trail;

        protected override void OnFrame() => trail!.SetActive(ball!.OnGround);
    }

    /// <summary>Pushes whatever sticks out of a ball outwards as the ball grows, each piece in its own direction.</summary>
    sealed class LooksOut : Component
    {
        public Actor_Snowball? ball;
        public ModelRenderer? figure;

        protected override void OnAfterFrame()
        {
            if (figure!.Mesh is not { } shown || figure.model?.mesh is not { } template) return;
            var growth = ball!.CurrentRadius / ball.minRadius - 1;
            for (var i = 0; i < shown.nodes.Length; i++)
                if (template.nodes[i].transform is { } rest && ReferenceEquals(rest.Parent, template.Object))
                    shown.nodes[i].transform!.LocalPosition = rest.LocalPosition + Vector3.Normalize(rest.LocalPosition) * growth;
        }
    }

    /// <summary>Lumps of whatever the place is made of.</summary>
    [Asset("Effects/ball_burst")]
    static SceneObject Burst() => Make.Template("ball_burst").With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        p.SharedMaterial = SnowEffects.Loose;
        p.rate = 0; p.burst = p.maxParticles = 70; p.duration = 0.1f; p.lifetime = (0.5f, 1.3f);
        p.size = (0.5f, 2.4f); p.scale = (1, 0.9f, 0);
        p.direction = new Vector3(0.7f, 1, 0); p.spread = 100; p.speed = (8, 32); p.gravity = 34; p.spin = 300;
        (p.startColour, p.endColour) = (Palette.FreshSnow, Palette.SnowShade); p.box = new Vector3(5, 5, 3);
    }).Shakes(0.75f, 90).Sounds("ball_burst");

    [Asset("Sounds/ball_rumble")]
    static Sound Rumble() => Track.Cook("ball_rumble", 3, -19, t =>
    {
        t.Noise(0, 3.8f, 95, 95, 0.6f, 0.4f, 0, 0, 0.4f).Noise(0, 3.8f, 420, 420, 0.25f, 0.2f, 0, 0, 0.6f);
        for (var i = 0; i < 13; i++) t.Tone(i * 0.29f, 0.2f, 96 + i * 31 % 40, 48, 0.3f, fall: 5);
    }, seam: 0.8f);

    [Asset("Sounds/ball_burst")]
    static Sound Thud() => Track.Cook("ball_burst", 1, -15.5f, t => t.Tone(0, 0.4f, 120, 42, 0.7f, fall: 5).Noise(0, 0.5f, 900, 400, 0.7f, 0.2f, 0.002f, 5)
        .Noise(0.05f, 0.8f, 2600, 1200, 0.3f, 0.1f, 0.03f, 5));

    [Asset("Stunts/break_snowball")]
    static Stunt_BreakSnowball.SnowballDescriptor Strike() => new() { category = Kinds.Ball, description = "STUNT_BREAK_SNOWBALL", score = 500 };

    [Asset("Texts/snowball")]
    static TextTable Texts() => new("""
        STUNT_BREAK_SNOWBALL | Strike! | Alle neune! | Strike ! | Strike! | ¡Pleno! | 全中！
        """);
}
