using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The minecart as a mount: no other mount is faster, but it is fast only on rails. It never tips over, and it jumps from track to track. Any other ground
/// slows it down until it tips the rider out.
/// </summary>
static class Minecart
{
    public const string Name = "minecart";

    public const float Radius = 0.9f;

    [Asset("Players/minecart")]
    static SceneObject Ride()
    {
        var player = Mounts.Ride<Cart>(Name, Radius, 92, "STUNT_TRICK_MINECART");
        player.model!.initialEvents = [new() { name = "engine_start" }];
        player.model.Object.LocalPosition += new Vector3(0, 0, Tracks.Depth);
        var actor = player.Skier!;
        (actor.groundPhysics.minSpeed, actor.groundPhysics.acceleration, actor.groundPhysics.maxSpeedForAcceleration, actor.groundPhysics.drag) =
            (38, 30, 78, 0.05f);
        (actor.groundPhysics.rotationFilter, actor.groundPhysics.suction) = (20, 60);

        // So heavy that a jump is just as long as a gap.
        actor.basePhysics.gravityScale = 1.7f;
        (actor.minJumpImpulse, actor.maxJumpImpulse) = (18, 20);
        (actor.airPhysics.drag, actor.airPhysics.minLateralDrag, actor.airPhysics.maxLateralDrag) = (0, 0, 0);
        actor.rotateTowardsVelocity = true;
        actor.airPhysics.airRotationFilter = 7;
        (player.hardLandingSettings.angle, player.hardLandingSettings.speed) = (180, 1000);

        // It tips him out below this speed, as sand alone would never stop it on a steep slope.
        (player.autoDismountSettings.enableMinForwardSpeed, player.autoDismountSettings.minForwardSpeed) = (true, 21);
        (player.dismountSettings.speedKick, player.dismountSettings.offset) = (17, new(1, 1.6f));
        player.dismountSettings.effectPrefab = AssetStore.Load<SceneObject>("Effects/sand_puff");
        player.dismountSettings.mounteePrefab = Creatures.Make("minecart_stranded", "Figures/minecart", Radius, 1, 1, "stopped");
        player.Object.With<StingPlayer>(music => music.stings = [SoundTemplates.Load("music_minecart")]);
        return player.Object.With<MinecartVisuals>(tilt => (tilt.airTilt, tilt.airTiltFilter) = (new FloatRange(8, 14), 3));
    }

    [Asset("Common/Players/" + Name)]
    static PlayerReference Reference() => new(Name) { playerPrefab = AssetStore.Load<Player>("Players/" + Name) };

    sealed class Cart : Player_Mounted
    {
        /// <summary>Speed lost per second, for each unit of speed, once there are no rails under the wheels.</summary>
        const float Brake = 2.6f;

        /// <summary>Seconds on the ground without rails after which it can no longer jump. Until then, a late press at a gap still counts.</summary>
        const float Late = 0.13f;

        bool m_isOnTrack;
        float m_secondsBeside;

        protected override void OnCreated()
        {
            base.OnCreated();
            Skier!.groundPhysics.drag.addCallback += Dig;
            Skier.groundPhysics.minSpeed.multiplyCallback += Stop;
            Skier.groundPhysics.acceleration.multiplyCallback += Stop;
            Skier.maxJumpImpulse.multiplyCallback += Sink;
        }

        void Dig(ref float drag)
        {
            if (!m_isOnTrack) drag += Brake;
        }

        void Stop(ref float value)
        {
            if (!m_isOnTrack) value = 0;
        }

        void Sink(ref float value)
        {
            if (m_secondsBeside > Late) value = 0;
        }

        protected override void OnEnabled()
        {
            base.OnEnabled();
            (m_isOnTrack, m_secondsBeside) = (true, 0);
        }

        protected override void OnFixedStep()
        {
            base.OnFixedStep();
            if (IsDisabling || !Mover.OnGround) return;
            m_isOnTrack = Mover.LastGroundContactCollisionHandler is { category: Kinds.Track };
            m_secondsBeside = m_isOnTrack ? 0 : m_secondsBeside + Time.FixedDelta;
        }
    }

    /// <summary>An empty minecart, which waits on its track until somebody jumps in.</summary>
    [Asset("Creatures/minecart")]
    static SceneObject Alone()
    {
        var cart = Make.Template(Name, Layers.Trigger_Player).Circle(2.2f, isTrigger: true, at: new(0, 2.5f)).With<InteractionTrigger>(touch =>
        {
            (touch.category, touch.initialDelay) = (Name, 0);
            (touch.mountConfig.prefab, touch.mountConfig.usePlayerPosition, touch.mountConfig.usePlayerRotation) =
                (AssetStore.Load<Player>("Players/minecart"), false, false);
        });
        return cart.Child("figure", new(0, -Radius, Tracks.Depth), node =>
            node.With<ModelRenderer>(figure => (figure.model, figure.scale) = (Worn.ModelOf("Figures/minecart"), DrawnSize.Figure)))
            .With<ThreatDestroyable>(taken => taken.allowLavaBurn = true);
    }

    /// <summary>A tune that leaves nobody time to breathe, as long as the rails go on.</summary>
    [Asset("Sounds/music_minecart")]
    static Sound Music() => new("music_minecart", new Tune("music_minecart", 196,
    [
        new("00334400", "e-ede-b- e-ede-b- c-cbc-a- c-e-c-a- d-dcd-b- d-f-d-b- e-b-9-b- 7-7-7---", Instrument.Reed) { Bass = "0.4.0.4.", Figure = ".47..47.",
            Beat = new("x...x...", "..x...x.", "xxxxxxxx"), Fill = new("x.x.x.x.", "xxxxxxxx"), BeginsWithCymbal = true },
        new("55334400", "c-c-e-g- g-e-c-a- c-cbc-a- c-e-c-a- f-fef-d- f-d-b-d- e-b-9-b- e-e-e---", Instrument.Flute) { Bass = "0.4.0.4.", Figure = "047.047.",
            Beat = new("x.x.x.x.", "..x...x.", "xxxxxxxx"), Fill = new("x.x.x.x.", "xxxxxxxx"), Second = 0.6f },
    ])
    { Home = -2 }.Clip());

    [Asset("Stunts/mount_minecart")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Name, "STUNT_MOUNT_MINECART");

    [Asset("Texts/minecart")]
    static TextTable Texts() => new("""
        STUNT_MOUNT_MINECART | All aboard! | Alle einsteigen! | En voiture ! | In carrozza! | ¡Pasajeros al tren! | 请上车！
        STUNT_MOUNT_MINECART_TRANSFER | Change here! | Hier umsteigen! | Aiguillage ! | Si cambia qui! | ¡Transbordo! | 在此换乘！
        STUNT_MOUNT_MINECART_AIR | Mind the gap! | Vorsicht am Bahnsteig! | Attention à la marche ! | Attenti al gradino! | ¡Cuidado con el andén! | 小心空隙！
        STUNT_MOUNT_MINECART_AIRTRANSFER | Express service! | Schnellzug! | Service express ! | Servizio espresso! | ¡Servicio exprés! | 特快专线！
        STUNT_TRICK_MINECART | Turntable! | Drehscheibe! | Plaque tournante ! | Piattaforma girevole! | ¡Plataforma giratoria! | 转车盘！
        """);
}
