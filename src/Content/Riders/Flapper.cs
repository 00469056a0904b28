namespace Vornhale.Content;

/// <summary>
/// The flapper as a mount: a leathery glider. One press is one wingbeat, and it has five of them between two landings; after the fifth it sinks and lets go.
/// </summary>
static class Flapper
{
    public const string Name = "flapper";

    /// <summary><see cref="Beat"/> makes its figure beat its wings once, <see cref="Spent"/> tells it that there are no wingbeats left.</summary>
    public const string Beat = "beat", Spent = "spent";

    const float Radius = 0.95f;
    const int Beats = 5;

    [Asset("Traits/flapper")]
    static Traits About() => new() { Flies = true };

    [Asset("Players/flapper")]
    static SceneObject Ride()
    {
        var player = Mounts.Ride<Glider>(Name, Radius, 62, "STUNT_TRICK_FLAPPER");
        var actor = player.Skier!;

        // Each beat lifts it by a few metres, and on its wings it comes down slowly.
        actor.basePhysics.gravityScale = 0.62f;
        (actor.minJumpImpulse, actor.maxJumpImpulse) = (19, 21);
        actor.airPhysics.timeBetweenAirJumps = 0.03f;
        (actor.airPhysics.minLateralDrag, actor.airPhysics.maxLateralDrag, actor.airPhysics.drag) = (14, 24, 0.12f);
        (actor.airPhysics.acceleration, actor.airPhysics.maxSpeedForAcceleration) = (22, 46);
        actor.rotateTowardsVelocity = actor.hasWings = true;
        actor.airPhysics.airRotationFilter = 5;

        // On its feet it is in a hurry to get off them.
        (actor.groundPhysics.minSpeed, actor.groundPhysics.acceleration, actor.groundPhysics.drag) = (22, 12, 0.8f);
        (player.hardLandingSettings.angle, player.hardLandingSettings.speed) = (180, 1000);
        (player.autoDismountSettings.jumps, player.autoDismountSettings.delayAfterMaxJumps) = (Beats, 1.3f);
        player.dismountSettings.speedKick = 8;
        player.dismountSettings.mounteePrefab = Creatures.MakeWinged("flapper_relieved", "Figures/flapper", Radius, 24).With<Beating>();
        return player.Object.FindsWarmAir();
    }

    sealed class Glider : Player_Mounted
    {
        int m_beatsLeft;

        /// <summary>The ring around its icon has a fifth for each beat.</summary>
        public override bool HasTimeToLive => true;

        public override float TimeToLiveRatio => m_beatsLeft / (float)Beats;

        protected override void OnCreated()
        {
            base.OnCreated();
            Skier!.maxJumpImpulse.multiplyCallback += Tire;
            Skier.basePhysics.gravityScale.multiplyCallback += Sink;
        }

        void Tire(ref float impulse)
        {
            if (m_beatsLeft == 0) impulse = 0;
        }

        void Sink(ref float gravity)
        {
            if (m_beatsLeft == 0) gravity *= 1.5f;
        }

        protected override void OnEnabled()
        {
            base.OnEnabled();
            m_beatsLeft = Beats;
        }

        protected override void OnFixedStep()
        {
            base.OnFixedStep();
            if (IsDisabling || !Mover.OnGround || m_beatsLeft == Beats) return;
            m_beatsLeft = Beats;
            model?.SetBool(Spent, false);
        }

        protected override void OnJump()
        {
            base.OnJump();
            m_beatsLeft--;
            model?.SetTrigger(Beat);
            if (m_beatsLeft == 0) model?.SetBool(Spent, true);
        }
    }

    [Asset("Creatures/flapper")]
    static SceneObject Alone() => Mounts.Alone(Name, Radius, 26).With<Beating>().With<Rescuer>();

    /// <summary>Makes a flapper without a rider beat its wings. It then has all the beats that it needs.</summary>
    sealed class Beating : Component
    {
        /// <summary>About the share of its full lift that keeps it at its height. It beats its wings if it needs this much or more.</summary>
        const float Effort = 0.46f;

        const float Pause = 0.8f;

        Actor m_actor = null!;
        float m_rest;

        protected override void OnCreated() => m_actor = Object.Get<Actor>()!;

        protected override void OnFixedStep()
        {
            m_rest -= Time.FixedDelta;
            if (m_rest > 0 || m_actor.LiftInput < Effort) return;
            m_rest = Pause;
            m_actor.model?.SetTrigger(Beat);
        }
    }

    [Asset("Stunts/mount_flapper")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Name, "STUNT_MOUNT_FLAPPER");

    [Asset("Texts/flapper")]
    static TextTable Texts() => new("""
        STUNT_MOUNT_FLAPPER | Wing it! | Auf Schwingen! | À tire-d’aile ! | Con le ali! | ¡Toma ala! | 展翅高飞！
        STUNT_MOUNT_FLAPPER_TRANSFER | Connecting flight! | Anschlussflug! | Correspondance ! | Volo in coincidenza! | ¡Vuelo de conexión! | 转机成功！
        STUNT_MOUNT_FLAPPER_AIR | Caught in flight! | Im Flug gefangen! | Attrapé au vol ! | Preso al volo! | ¡Cazado al vuelo! | 空中接驳！
        STUNT_MOUNT_FLAPPER_AIRTRANSFER | Flight upgrade! | Flug umgebucht! | Surclassé ! | Salto di classe! | ¡Mejora de vuelo! | 升舱！
        STUNT_TRICK_FLAPPER | Corkscrew! | Korkenzieher! | Tire-bouchon ! | Cavatappi! | ¡Sacacorchos! | 螺旋翻滚！
        """);
}
