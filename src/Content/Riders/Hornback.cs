using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The hornback as a mount: slow at first, ever faster, and whatever stands in its way flies aside. If something slows it down too much, it is offended and the
/// ride is over. It is soon out of breath, too.
/// </summary>
static class Hornback
{
    public const string Name = "hornback";

    /// <summary>Tells its figure how far it has worked itself up, 0 to 1, so that it lowers its horns.</summary>
    public const string Fury = "fury";

    /// <summary>Tells its figure that it is nearly out of breath.</summary>
    public const string Winded = "winded";

    const float Radius = 1.2f, TopSpeed = 72;

    [Asset("Traits/hornback")]
    static Traits About() => new() { IsLarge = true, BurstsBalls = true, Tramples = true, Seats = Seating.None };

    [Asset("Players/hornback")]
    static SceneObject Ride()
    {
        var player = Mounts.Ride<Charge>(Name, Radius, TopSpeed, "STUNT_TRICK_HORNBACK");
        Footprints.Behind(player, 0.46f);
        var actor = player.Skier!;
        (actor.groundPhysics.acceleration, actor.groundPhysics.maxSpeedForAcceleration, actor.groundPhysics.drag) = (30, TopSpeed, 0);
        actor.airPhysics.drag = 0;

        // Too heavy for more than a small jump, and for turning over.
        actor.basePhysics.gravityScale = 1.8f;
        (actor.minJumpImpulse, actor.maxJumpImpulse) = (12, 15);
        actor.rotateTowardsVelocity = true;
        actor.airPhysics.airRotationFilter = 5;
        (player.hardLandingSettings.angle, player.hardLandingSettings.speed) = (180, 1000);
        player.invulnerabilitySettings.hazardImmunities =
            [.. AssetStore.LoadAll<Stunt_SmashHazard.HazardDescriptor>("Stunts/").Select(row => row.hazardCategory), Kinds.Spikes];
        actor.basePhysics.breakOnTouchCategories = [Kinds.Rock];

        player.ShakesTheGround(0.12f);

        // It does not stop to let him change to another mount.
        player.mountSettings.allowedCategories = [];
        player.tossed = Make.Template("tossed").With<MeshRenderer>().With<Tossed>();
        (player.autoDismountSettings.delay, player.autoDismountSettings.warnAtTimeRemaining) = (8, Panting);
        player.dismountSettings.speedKick = 14;
        player.dismountSettings.offset = new(0, 1.5f);
        player.dismountSettings.mounteePrefab = Creatures.Make("hornback_puzzled", "Figures/hornback", Radius, 4, 1, "stopped");
        return player.Object;
    }

    /// <summary>Seconds before the end of the ride at which it begins to pant.</summary>
    const float Panting = 2;

    sealed class Charge : Player_Mounted
    {
        const float FirstSpeed = 34, Gain = 4.5f;

        /// <summary>Share of its pace below which it is offended, once it has found that pace.</summary>
        const float Patience = 0.88f;

        /// <summary>After a flight, it has this many seconds to find its pace again, so that geysers and ledges give no offence.</summary>
        const float Landing = 0.5f;

        /// <summary>Height from which it counts as flying. Anything lower still counts as being on the ground.</summary>
        const float Flying = 0.5f;

        public SceneObject? tossed;

        float m_pace, m_secondsOnGround;
        bool m_isUnderWay;

        protected override void OnCreated()
        {
            base.OnCreated();
            Mover.basePhysics.maxSpeed.addCallback += HoldBack;
        }

        void HoldBack(ref float speed) => speed -= TopSpeed - m_pace;

        protected override void OnEnabled()
        {
            base.OnEnabled();
            (m_pace, m_secondsOnGround) = (FirstSpeed, 0);
            m_isUnderWay = false;
        }

        protected override void OnFixedStep()
        {
            base.OnFixedStep();
            if (IsDisabling) return;
            m_pace = MathF.Min(TopSpeed, m_pace + Gain * Time.FixedDelta);
            model?.SetFloat(Fury, (m_pace - FirstSpeed) / (TopSpeed - FirstSpeed));
            model?.SetBool(Winded, TimeToLiveRatio < Panting / autoDismountSettings.delay);
            var speed = Mover.Velocity.Length();
            if (speed > 0.95f * m_pace) m_isUnderWay = true;
            m_secondsOnGround = Mover.HeightAboveGround < Flying ? m_secondsOnGround + Time.FixedDelta : 0;
            if (!m_isUnderWay || m_secondsOnGround < Landing || speed > Patience * m_pace) return;
            SayGoodbye(Dismount(false, false, true));
        }

        protected override bool OnHit(Hazard hazard)
        {
            if (!IsImmuneToHazard(hazard)) return base.OnHit(hazard);
            if (PlayerManager.IsHumanPlayer(this)) MainCamera.Instance?.Shake(0.25f, 0.4f);
            if (hazard.Object.GetBelow<MeshRenderer>() is { } shape) Pool.Spawn(tossed)?.Get<Tossed>()!.Fly(shape, Mover.Velocity);
            return false;
        }
    }

    /// <summary>A thing that stood in the hornback's way. It flies in a high arc, far into the screen, where it hides nobody.</summary>
    sealed class Tossed : Component
    {
        const float Gravity = 60, Seconds = 1.6f;

        Vector3 m_velocity;
        float m_timeLeft;

        public void Fly(MeshRenderer shape, Vector2 push)
        {
            var renderer = Object.Get<MeshRenderer>()!;
            (renderer.mesh, renderer.materials) = (shape.mesh, shape.materials);
            Object.SetPose(shape.Object.Position, shape.Object.Rotation);
            Object.LocalScale = shape.Object.WorldScale;
            (m_velocity, m_timeLeft) = (new(push.X * 1.2f + 10, push.Y * 0.4f + 36, 18), Seconds);
        }

        protected override void OnFrame()
        {
            m_timeLeft -= Time.Delta;
            if (m_timeLeft <= 0)
            {
                Pool.Despawn(Object);
                return;
            }
            m_velocity.Y -= Gravity * Time.Delta;
            Object.Position += m_velocity * Time.Delta;
            Object.Rotation *= Rotations.FromEuler(260 * Time.Delta, 0, -420 * Time.Delta);
        }
    }

    [Asset("Creatures/hornback")]
    static SceneObject Alone() => Mounts.Alone(Name, Radius, 16).With<Rescuer>();

    [Asset("Stunts/mount_hornback")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Name, "STUNT_MOUNT_HORNBACK");

    [Asset("Texts/hornback")]
    static TextTable Texts() => new("""
        STUNT_MOUNT_HORNBACK | By the horns! | Bei den Hörnern! | Par les cornes ! | Per le corna! | ¡Por los cuernos! | 抓住犄角！
        STUNT_MOUNT_HORNBACK_TRANSFER | Heavy traffic! | Schwerverkehr! | Poids lourd ! | Mezzo pesante! | ¡Peso pesado! | 重型座驾！
        STUNT_MOUNT_HORNBACK_AIR | Out of the blue! | Aus allen Wolken! | Tombé du ciel ! | Piovuto dal cielo! | ¡Caído del cielo! | 从天而降！
        STUNT_MOUNT_HORNBACK_AIRTRANSFER | Horn of plenty! | Füllhorn! | Corne d’abondance ! | Cornucopia! | ¡Cornucopia! | 丰饶之角！
        STUNT_TRICK_HORNBACK | Horn section! | Blechbläser! | Cors de chasse ! | Assolo di corni! | ¡Sección de viento! | 三角齐鸣！
        """);
}
