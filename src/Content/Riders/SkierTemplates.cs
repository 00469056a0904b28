using System.Numerics;

namespace Vornhale.Content;

/// <summary>The bodies of the rider on his own feet: on skis, tumbling, caught.</summary>
static class SkierTemplates
{
    public const float Radius = 0.75f;

    [Asset("Players/skier")]
    static SceneObject Skier() => OnFeet("skier").Object;

    /// <summary>The rider's usual body. On a board a few of its values differ.</summary>
    internal static Player_Skier OnFeet(string name)
    {
        var player = Make<Player_Skier>(name);
        var actor = player.Object.Get<Actor_Skier>()!;
        Slide(actor);

        (actor.waterPhysics, actor.waterEffectsPrefab) = (Swimming.OnSkis(), Swimming.Effects(isSwimmer: false));

        // Compared with what all sliding bodies share, he has a higher top speed, and snow slows him a little more.
        actor.basePhysics.maxSpeed = 66;
        actor.groundPhysics.drag = 0.5f;

        // Each press turns him slowly at first. New players do not know yet how long a press is too long, and their very first one must not end in the snow.
        actor.liftInputBlendDuration = 1.5f;
        player.hardLandingSettings.angle = 150;

        // One push of the poles takes as long as its animation.
        (actor.groundPhysics.pushSpeed, actor.groundPhysics.maxSpeedForPush, actor.groundPhysics.pushDuration) = (5, 24, 0.62f);
        actor.grindAnimationMaterials.Add(Surfaces.Wood);
        actor.modelEventSettings.jumpEvents = [new() { name = "jump" }];
        player.Object.With<FXArrival>(arrival => arrival.figure = player.model!.Object);
        player.Object.With<BoardParamAnimator>(lean => lean.model = player.model);
        player.playerPrefabs.collision = AssetStore.Load<Player>("Players/skier_tumble");
        Stuck.LetStick(player);
        player.playerPrefabs.snowball = AssetStore.Load<Player_Snowball>("Players/skier_rolled");
        player.playerPrefabs.frozen = AssetStore.Load<Player_Frozen>("Players/skier_frozen");

        // A crash slows him down, as nobody should gain anything by crashing.
        player.collisionSettings.kickSpeed = -27;
        player.collisionSettings.cameraShake = 0.6f;
        player.collisionSettings.effectPrefab = AssetStore.Load<SceneObject>("Effects/crash");
        player.invulnerabilitySettings.flamePowerupPrefab = AssetStore.Load<FlamePowerup>("Effects/flames");
        player.mountSettings.allowedCategories = Mounts.All();
        player.attachmentSettings.seats = Passengers.AddSeats(player.Object, player.Object.Get<Actor_Skier>()!.model!, Passengers.OnHisBack);
        ReindeerTemplates.LetHitch(player);
        player.tricks =
        [
            Trick(Player.TrickDirection.Up, "STUNT_TRICK_STAR", "trick_up"), Trick(Player.TrickDirection.Down, "STUNT_TRICK_TUCK", "trick_down"),
            Trick(Player.TrickDirection.Left, "STUNT_TRICK_TWIST", "trick_left"), Trick(Player.TrickDirection.Right, "STUNT_TRICK_SWAN", "trick_right"),
        ];

        // He holds his arms like wings, and as long as he does, they carry him.
        player.tricks[3].allowGlide = true;
        player.tricks[3].modifier = SceneObject.NewTemplate("swan").With<Modifier_PlayerGlide>(wings => wings.lateralDragToAdd = 12).Get<Modifier>();
        return player;
    }

    [Asset("Stunts/glide_skier")]
    static Stunt_Glide.GlideDescriptor Glide() => StuntTemplates.Glide(Kinds.Skier);

    /// <summary>The body of a rider who tumbles. It becomes the usual one again when he gets up.</summary>
    [Asset("Players/skier_tumble")]
    static SceneObject Tumble()
    {
        var player = Make<Player_Tumble>("skier_tumble", flags: "tumble");
        var actor = player.Object.Get<Actor_Skier>()!;
        Slide(actor);
        player.model!.initialEvents = [new() { name = "crash" }];
        actor.minJumpImpulse = actor.maxJumpImpulse = 0;
        actor.basePhysics.maxSpeed = 55;

        // A rider who tumbles into the sea turns to ice, too.
        (actor.waterPhysics, actor.waterEffectsPrefab) = (Swimming.OnSkis(), Swimming.Effects(isSwimmer: false));
        player.playerPrefabs.frozen = AssetStore.Load<Player_Frozen>("Players/skier_frozen");

        // His arms and legs fly wide, so he rolls past rails, on the viewer's side of them.
        actor.basePhysics.collideWithRails = false;
        player.model!.Object.LocalPosition -= new Vector3(0, 0, 1.2f);

        // Keeps him rolling, as a fall in a hollow must not be the end of the run.
        actor.groundPhysics.minSpeed = 20;
        actor.groundPhysics.acceleration = 0;
        actor.groundPhysics.drag = 1.2f;

        // With a limit of 90 degrees, no backflips are counted: rolling over is none.
        actor.airPhysics.maxInputRotation = 90;
        player.Object.Layer = Layers.Actor_PlayerTumble;
        Passengers.HoldTight(player);

        // Lets him land on mounts, as an animal that waits for a fallen rider is below him sooner or later.
        player.mountSettings.allowedCategories = Mounts.All();
        player.Object.Particles("flying_snow", Vector3.Zero, SnowEffects.Churn);
        player.tumbleSettings.initialTangentKickSpeed = 5;

        // Getting up takes so long that whatever hunts him can catch up. Players who tap quickly are up much sooner.
        player.getUpSettings.maxDelay = 5.5f;
        player.getUpSettings.minSpeedOnGround = 5;
        player.getUpSettings.decayPerTap = 1.5f;
        player.getUpSettings.delayBetweenTaps = 0.4f;
        player.getUpSettings.animationDuration = 0.7f;
        return player.Object;
    }

    [Asset("Players/skier_dead")]
    static SceneObject Dead()
    {
        var player = Hunter.Holds("skier_dead", "Figures/skier_caught");
        var snow = player.Object.Add<SnowedUnder>();
        snow.sound = SoundTemplates.Load("buried");
        snow.diveEffect = AssetStore.Load<SceneObject>("Effects/powder");
        (snow.diveTime, snow.divePlace) = (SkierCaught.DiveTime, new Vector3(2.5f, 0, -11));
        return player.Object.Particles("struck", new(0, 1, -10), SnowEffects.Wave);
    }

    internal static T Make<T>(string name, string figurePath = "Figures/skier", float radius = Radius, params string[] flags) where T : Player, new() =>
        Make<T, Actor_Skier>(name, figurePath, radius, flags);

    /// <typeparam name="TActor">What moves the body: skis, wings, a ball, or nothing of its own.</typeparam>
    internal static T Make<T, TActor>(string name, string figurePath, float radius, params string[] flags) where T : Player, new() where TActor : Actor, new()
    {
        var template = SceneObject.NewTemplate(name);
        template.Layer = Layers.Actor_Player;
        var circle = template.Add<CircleCollider>();
        circle.radius = radius;
        circle.material = figurePath == "Figures/skier" ? Surfaces.Skis : Surfaces.Snow;
        if (typeof(TActor) != typeof(Actor)) template.Add<Body>();
        template.Add<TActor>().basePhysics.groundRaycastLayerMask = Layers.Underfoot;
        var player = template.Add<T>();
        player.category = Kinds.Skier;

        // The figure is a child node, since the body turns about its middle and the figure stands on its soles.
        var figure = template.Node("figure", new Vector3(0, 0.08f - radius, 0)).Add<ModelRenderer>();
        figure.model = Worn.ModelOf(figurePath);
        figure.scale = DrawnSize.Figure;
        figure.initialBooleans = Array.ConvertAll(flags, flag => new ModelMesh.InitialBoolean { name = flag, value = true });
        template.Get<Actor>()!.model = player.model = figure;
        template.With<ActorEffects>(effects =>
        {
            effects.surfaceEffectSet = AssetStore.Load<SurfaceEffectSet>("Effects/surfaces");
            effects.audioSourceSettings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider");
            effects.blobShadow = AssetStore.Load<MeshRenderer>("Effects/shadow");
            effects.moveTrail = AssetStore.Load<FXTrail>("Effects/track");
            effects.burnEffectsPrefab = AssetStore.Load<FXBurnEffects>("Effects/burning");
        });
        if (player is not Player_Skier skier) return player;
        skier.invulnerabilitySettings.glowPrefab = AssetStore.Load<ParticleSystem>("Effects/untouchable");

        // Nobody lands well on his head.
        (skier.hardLandingSettings.angle, skier.hardLandingSettings.speed) = (100, 55);
        var lines = template.Node("speed_lines", Vector3.Zero).Add<ParticleSystem>();
        RideEffects.SpeedLines(lines);
        template.Add<FXSpeedLines>().lines = lines;
        skier.effectsSettings.airEffectPrefab = AssetStore.Load<FXAirEffect>("Effects/glide");
        skier.effectsSettings.glideTrailTransitionDuration = 0.6f;
        skier.effectsSettings.airEffectTrailNode = template.Node("glide", new Vector3(-1.2f, 2.2f, 0));
        skier.effectsSettings.backflipEffectPrefab = AssetStore.Load<FXBackflipEffect>("Effects/backflip");
        return player;
    }

    internal static void Slide(Actor_Skier actor)
    {
        actor.basePhysics.maxSpeed = 45;
        actor.basePhysics.initialVelocity = new Vector2(15, 0);
        actor.basePhysics.collideWithRails = true;
        actor.basePhysics.sweepTestLayerMask = LayerMask.Of(Layers.Platform_Player, Layers.Platform_PlayerRail, Layers.Platform_Actor, Layers.Hazard);
        actor.minJumpImpulse = 23;
        actor.maxJumpImpulse = 31;
        actor.groundPhysics.minSpeed = 12;
        actor.groundPhysics.acceleration = 13.5f;
        actor.groundPhysics.maxSpeedForAcceleration = 35;
        actor.groundPhysics.suction = 25;
        actor.groundPhysics.drag = 0.4f;
        actor.groundPhysics.rotationFilter = 12;
        actor.groundPhysics.rotationOffset = 0;

        (actor.waterPhysics, actor.waterEffectsPrefab) = (Swimming.OnPaws(), Swimming.Effects(isSwimmer: true));

        // A press may last half a second without harm, and anyone who wants to turn over has to mean it.
        actor.airPhysics.minInputRotationSpeed = 60;
        actor.airPhysics.maxInputRotationSpeed = 320;
        actor.liftInputBlendDuration = 1;

        // The nose sinks faster than the flight path: only a rider who keeps it up glides.
        actor.airPhysics.minGravityRotationSpeed = 75;
        actor.airPhysics.minGravityRotation = -50;

        // The air carries him less than gravity pulls him down, or a player with a steady hand would never have to land.
        actor.airPhysics.maxLateralDrag = 30;

        // Speed comes from snow, not from staying up.
        actor.airPhysics.drag = 0.6f;
        actor.burnSettings.launchVelocity = new Vector2(40, 16);
    }

    internal static Player.Trick Trick(Player.TrickDirection direction, string description, string flag = "") =>
        new() { direction = direction, description = description, boolean = flag, duration = 0.6f, crashOnGround = true, applyToAttachments = true };

    /// <summary>The flames, which are the same for all bodies that can burn.</summary>
    [Asset("Effects/flames")]
    static SceneObject Flames()
    {
        var flames = SceneObject.NewTemplate("flames").Add<FlamePowerup>();

        // Each flame starts with a push, then holds a good pace even where it is flat. Time in the air does not make it last longer.
        Burn(flames.yellowFlame, 5, 25);
        Burn(flames.redFlame, 8, 29);
        Burn(flames.blueFlame, 12, 34);
        Burn(flames.superBlueFlame, 20, 42);
        flames.superBlueFlame.duration = 5;
        RideEffects.Fire(flames);
        return flames.Object;

        static void Burn(FlamePowerup.Flame flame, float speed, float minSpeed) =>
            (flame.speedIncrease, flame.minSpeedIncrease, flame.minSpeedRatioOnIgnite, flame.duration, flame.douseImmediately) =
                (speed, minSpeed, 0.85f, 2.5f, true);
    }
}
