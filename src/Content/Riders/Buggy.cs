using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The buggy as a mount: it pulls well uphill and from a standstill. Hold, and it rears up on its back wheels and pulls harder; let go, and it leaps. Four soft
/// springs forgive the hardest landing, unless the buggy is upside down. In the end it runs out of fuel.
/// </summary>
static class Buggy
{
    public const string Name = "buggy";

    /// <summary>Tells the buggy's figure how far it has reared up, 0 to 1.</summary>
    public const string Rearing = "rearing";

    const float Radius = 1.05f;

    [Asset("Traits/buggy")]
    static Traits About() => new() { BurstsBalls = true };

    [Asset("Players/buggy")]
    static SceneObject Ride()
    {
        var player = Mounts.Ride<Driver>(Name, Radius, 72, "STUNT_TRICK_BUGGY");
        player.model!.initialEvents = [new() { name = "engine_start" }];
        var actor = player.Skier!;
        (actor.groundPhysics.minSpeed, actor.groundPhysics.acceleration, actor.groundPhysics.maxSpeedForAcceleration, actor.groundPhysics.drag) =
            (0, 40, 52, 0.25f);
        (actor.minJumpImpulse, actor.maxJumpImpulse) = (24, 28);

        // Its nose is light, and sinks slowly in the air.
        (actor.airPhysics.maxInputRotationSpeed, actor.airPhysics.minGravityRotation) = (260, -38);
        (actor.airPhysics.minGravityRotationSpeed, actor.airPhysics.maxGravityRotationSpeed) = (36, 50);
        (player.hardLandingSettings.angle, player.hardLandingSettings.speed) = (120, 1000);

        var ending = player.autoDismountSettings;
        (ending.delay, ending.onlyWhenStopped, ending.groundDragWhenSlowing, ending.stoppedFallbackTimeout, ending.delayAfterStopped) =
            (16, true, 1.5f, 3, 0.6f);
        (ending.slowAnimationBool, ending.stoppedAnimationBool) = ("stopped", "stopped");
        (player.dismountSettings.speedKick, player.dismountSettings.offset) = (14, new(0, 1.6f));
        player.dismountSettings.mounteePrefab = Creatures.Make("buggy_empty", "Figures/buggy", Radius, 1, 1, "stopped");
        return player.Object;
    }

    sealed class Driver : Player_Mounted
    {
        /// <summary>Seconds until it has reared up all the way.</summary>
        const float FullPull = 0.7f;

        const float MorePush = 30, HigherLeap = 0.45f;

        float m_pull;
        bool m_isHeld, m_leaps;

        protected override void OnCreated()
        {
            base.OnCreated();
            Skier!.groundPhysics.acceleration.addCallback += Push;
            Skier.maxJumpImpulse.multiplyCallback += Leap;
        }

        void Push(ref float acceleration) => acceleration += MorePush * m_pull;

        void Leap(ref float impulse) => impulse *= 1 + HigherLeap * m_pull;

        /// <summary>On the ground it does not leap before the player lets go.</summary>
        public override float LiftInput
        {
            get => m_isHeld ? 1 : 0;
            set
            {
                var wasHeld = m_isHeld;
                m_isHeld = value > 0;
                if (Mover.OnGround && TimeToLiveRatio > 0)
                {
                    if (wasHeld && !m_isHeld) m_leaps = true;
                    else if (!m_leaps) base.LiftInput = 0;
                }
                else
                {
                    base.LiftInput = value;
                }
            }
        }

        protected override void OnEnabled()
        {
            base.OnEnabled();
            (m_pull, m_isHeld, m_leaps) = (0, false, false);
        }

        protected override void OnFixedStep()
        {
            base.OnFixedStep();
            if (IsDisabling) return;
            if (m_leaps)
            {
                // Feigns a new press, so that it leaps in this very step.
                base.LiftInput = 0;
                base.LiftInput = 1;
                m_leaps = false;
                return;
            }
            var isPulling = m_isHeld && Mover.OnGround && TimeToLiveRatio > 0;
            m_pull = isPulling ? MathF.Min(1, m_pull + Time.FixedDelta / FullPull) : MathF.Max(0, m_pull - 4 * Time.FixedDelta / FullPull);
            model?.SetFloat(Rearing, m_pull);
        }
    }

    /// <summary>An empty buggy whose brake has come loose. Nobody has started the engine, but its wheels turn.</summary>
    [Asset("Creatures/buggy")]
    static SceneObject Alone()
    {
        var buggy = Mounts.Alone(Name, Radius, 16);
        buggy.GetBelow<InteractionTrigger>(includeInactive: true)!.FromAbove(3.6f, 1.8f);
        return buggy.With<CarVisuals>(wheels =>
            (wheels.frontWheelNodes, wheels.rearWheelNodes, wheels.wheelRadius, wheels.rotationAxis) =
                (["front_wheels"], ["rear_wheels"], BuggyFigure.Wheel * DrawnSize.Figure, -Vector3.UnitZ));
    }

    [Asset("Stunts/mount_buggy")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Name, "STUNT_MOUNT_BUGGY");

    [Asset("Stunts/glide_buggy")]
    static Stunt_Glide.GlideDescriptor Glide() => StuntTemplates.Glide(Name);

    [Asset("Texts/buggy")]
    static TextTable Texts() => new("""
        STUNT_MOUNT_BUGGY | Moon buggy! | Mondauto! | Buggy lunaire ! | Buggy lunare! | ¡Todoterreno lunar! | 月球车！
        STUNT_MOUNT_BUGGY_TRANSFER | Trade-in! | In Zahlung gegeben! | Reprise de l’ancien ! | Permuta! | ¡Viejo por nuevo! | 以旧换新！
        STUNT_MOUNT_BUGGY_AIR | Drive-in! | Fliegender Start! | Départ lancé ! | Partenza lanciata! | ¡Salida lanzada! | 从天而驾！
        STUNT_MOUNT_BUGGY_AIRTRANSFER | Overtaking lane! | Überholspur! | Voie rapide ! | Corsia di sorpasso! | ¡Carril rápido! | 超车道！
        STUNT_TRICK_BUGGY | Doughnut! | Donut! | Un tour pour rien ! | Testacoda! | ¡Trompo! | 原地漂移！
        """);
}
