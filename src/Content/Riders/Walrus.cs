using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The walrus as a mount, on its rubber belly: every landing throws it up again, and higher if the player presses right then. Once it is out of breath it stays
/// on the ground.
/// </summary>
static class Walrus
{
    public const string Name = "walrus";

    /// <summary>Makes its figure squash as it bounces.</summary>
    public const string Bounce = "bounce";

    const float Radius = 1.1f;

    [Asset("Traits/walrus")]
    static Traits About() => new() { Swims = true, IsLarge = true, BurstsBalls = true };

    [Asset("Players/walrus")]
    static SceneObject Ride()
    {
        var player = Mounts.Ride<Bouncer>(Name, Radius, 70, "STUNT_TRICK_WALRUS");
        var actor = player.Skier!;
        (actor.minJumpImpulse, actor.maxJumpImpulse) = (22, 26);

        // Its belly always faces down.
        actor.rotateTowardsVelocity = true;
        actor.airPhysics.airRotationFilter = 4;
        actor.waterPhysics = Swimming.OnBelly();
        actor.airPhysics.drag = 0.35f;
        actor.airPhysics.maxLateralDrag = actor.airPhysics.minLateralDrag = 0;
        (player.hardLandingSettings.angle, player.hardLandingSettings.speed) = (180, 1000);

        var ending = player.autoDismountSettings;
        (ending.delay, ending.onlyWhenStopped, ending.groundDragWhenSlowing) = (15, true, 1.6f);
        ending.stoppedAnimationBool = "stopped";

        // A rider who waited until it lay still would lose his lead.
        (ending.stoppedMinSpeed, ending.stoppedFallbackTimeout, ending.delayAfterStopped) = (22, 1.5f, 0.2f);
        player.dismountSettings.speedKick = 12;
        player.dismountSettings.offset = new(0, 1.2f);
        player.dismountSettings.mounteePrefab = Creatures.Make("walrus_breathless", "Figures/walrus", Radius, 2, 1, "stopped");
        player.highEffect = AssetStore.Load<SceneObject>("Effects/walrus_ring");
        return player.Object;
    }

    sealed class Bouncer : Player_Mounted
    {
        enum Throw { None, Usual, High }

        /// <summary>Seconds before and after the landing in which a press counts.</summary>
        const float Early = 0.2f, Late = 0.15f;

        /// <summary>A press counts only if there was no other in this many seconds before it: players who hammer away have not timed it.</summary>
        const float Rest = 0.4f;

        public SceneObject? highEffect;

        float m_pressTime, m_lastPressTime, m_landTime, m_fallSpeed;
        Throw m_given;
        bool m_hasLanded;

        protected override void OnEnabled()
        {
            base.OnEnabled();
            (m_pressTime, m_lastPressTime, m_given, m_hasLanded) = (float.MinValue, float.MinValue, Throw.High, false);
        }

        public override float LiftInput
        {
            get => base.LiftInput;
            set
            {
                if (value > 0 && base.LiftInput <= 0)
                {
                    if (Time.Now - m_lastPressTime > Rest) m_pressTime = Time.Now;
                    m_lastPressTime = Time.Now;
                }
                base.LiftInput = value;
            }
        }

        protected override void OnCollided(Actor.ContactInfo contact)
        {
            base.OnCollided(contact);

            // A walrus that just slides from one slope to the next has not landed.
            if (!IsDisabling && contact.isGroundContact && contact.normalSpeed > 4) Land(contact.normalSpeed);
        }

        void Land(float fallSpeed)
        {
            if (TimeToLiveRatio > 0) (m_landTime, m_fallSpeed, m_given, m_hasLanded) = (Time.Now, fallSpeed, Throw.None, true);
        }

        protected override void OnFixedStep()
        {
            base.OnFixedStep();
            if (IsDisabling) return;

            // Getting onto it while it is on the ground counts as a landing, too.
            if (!m_hasLanded && Mover.OnGround) Land(0);
            var due = m_pressTime > m_landTime - Early && m_pressTime < m_landTime + Late ? Throw.High : Throw.Usual;
            if (m_given >= due) return;
            m_given = due;
            ThrowUp(due == Throw.High);
        }

        void ThrowUp(bool isHigh)
        {
            // Throws the walrus up and always forward, never back the way it came. Otherwise it would soon bounce on the spot on level ground.
            var (normal, speed) = (Mover.LastGroundContactNormal, isHigh ? Math.Clamp(m_fallSpeed * 1.1f, 42, 60) : Math.Clamp(m_fallSpeed * 0.8f, 25, 38));
            var up = normal.X < 0 ? Vector2.UnitY : normal;
            var along = GeometryUtils.RotateRight(up);
            Mover.ApplyJumpImpulse(up * speed + along * MathF.Max(isHigh ? 42 : 34, Vector2.Dot(along, Mover.Velocity)) - Mover.Velocity);
            model?.SetTrigger(Bounce);
            SendVOEvent(isHigh ? VOEvent.BadLand : VOEvent.Land);
            if (isHigh && highEffect is not null)
                Pool.Spawn(highEffect, Object.Position - new Vector3(normal, 0) * Radius, GeometryUtils.QuaternionFromUp(normal));
        }
    }

    /// <summary>Splinters of ice in a ring around the place where the walrus struck.</summary>
    [Asset("Effects/walrus_ring")]
    static SceneObject Ring() => Make.Template("walrus_ring").With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        p.SharedMaterial = SnowEffects.Loose;
        p.rate = 0; p.burst = p.maxParticles = 40; p.duration = 0.1f; p.lifetime = (0.4f, 0.8f);
        p.size = (0.4f, 1); p.scale = (0.6f, 1, 0); p.stretch = 0.06f;
        p.direction = Vector3.UnitY; p.spread = 86; p.speed = (18, 34); p.gravity = 46; p.drag = 1;
        (p.startColour, p.endColour) = (Palette.FreshSnow, Palette.Ice); p.box = new Vector3(2.4f, 0.1f, 1);
    });

    [Asset("Creatures/walrus")]
    static SceneObject Alone() => Mounts.Alone(Name, Radius, 18);

    [Asset("Stunts/mount_walrus")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Name, "STUNT_MOUNT_WALRUS");

    [Asset("Texts/walrus")]
    static TextTable Texts() => new("""
        STUNT_MOUNT_WALRUS | Bouncy castle! | Hüpfburg! | Château gonflable ! | Castello gonfiabile! | ¡Castillo hinchable! | 充气城堡！
        STUNT_MOUNT_WALRUS_TRANSFER | Tusk force! | Zahnwechsel! | Bien défendu ! | Cambio dei denti! | ¡Cambio de colmillos! | 换牙啦！
        STUNT_MOUNT_WALRUS_AIR | Soft landing! | Weiche Landung! | Tout en douceur ! | Atterraggio morbido! | ¡Aterrizaje blando! | 软着陆！
        STUNT_MOUNT_WALRUS_AIRTRANSFER | Trampoline! | Trampolin! | Trampoline ! | Trampolino! | ¡Trampolín! | 蹦床！
        STUNT_TRICK_WALRUS | Belly dance! | Bauchtanz! | Danse du ventre ! | Danza del ventre! | ¡Danza del vientre! | 肚皮舞！
        """);
}
