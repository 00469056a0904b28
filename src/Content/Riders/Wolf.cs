using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The wolf as a mount. It sets off in flames and carries the rider for six seconds. A pack runs along: if he leaps, he lands on the back of the next wolf,
/// until there are none left.
/// </summary>
static class Wolf
{
    public const string Name = "wolf";

    const float Radius = 0.9f;

    [Asset("Traits/wolf")]
    static Traits About() => new() { BurstsBalls = true, TopplesTowers = true };

    [Asset("Players/wolf")]
    static SceneObject Ride()
    {
        var player = Mounts.Ride(Name, Radius, 70, "STUNT_TRICK_WOLF");
        Footprints.Behind(player, 0.3f);
        player.mountSettings.allowedCategories.Add(Name);
        var actor = player.Skier!;
        (actor.groundPhysics.minSpeed, actor.groundPhysics.acceleration, actor.groundPhysics.maxSpeedForAcceleration) = (24, 16, 42);
        (actor.minJumpImpulse, actor.maxJumpImpulse) = (26, 32);
        actor.airPhysics.maxInputRotationSpeed = 240;
        player.autoDismountSettings.delay = 6;
        player.dismountSettings.speedKick = 6;
        player.dismountSettings.offset = new(0, 1);
        player.dismountSettings.mounteePrefab = Creatures.Make("wolf_done", "Figures/wolf", Radius, 24);
        return player.Object.With<Pack>(pack =>
        {
            // A wolf of the pack has to keep up with a rider in flames.
            var another = Met(player, 100);
            another.Name = "wolf_of_the_pack";
            another.Get<Actor_Skier>()!.rotateTowardsVelocity = true;
            pack.wolf = another.With<PackRunner>(runner => runner.touch = Touch(another));
        });
    }

    [Asset("Creatures/wolf")]
    static SceneObject Alone() => Met(AssetStore.Load<Player>("Players/wolf")!, 34).With<Rescuer>();

    static SceneObject Met(Player ride, float speed)
    {
        var wolf = Mounts.Alone(ride, Radius, speed);
        Touch(wolf).mountConfig.startIgnited = true;
        return wolf;
    }

    static InteractionTrigger Touch(SceneObject wolf) => wolf.GetBelow<InteractionTrigger>(includeInactive: true)!;

    /// <summary>Sends a pack after the rider when he gets on a wolf, unless he comes from another wolf.</summary>
    sealed class Pack : Component
    {
        const int Size = 4;

        public SceneObject? wolf;

        protected override void OnCreated() => PlayerManager.PlayerAdded += Gather;

        protected override void OnDestroyed() => PlayerManager.PlayerAdded -= Gather;

        void Gather(Player rider, Player? before)
        {
            if (!ReferenceEquals(rider.Object, Object) || before?.Category == Wolf.Name || PhysicsManager.Instance is not { } physics) return;
            for (var i = 0; i < Size; i++)
            {
                // At the start of a run there is no ground behind him: then the pack waits ahead of him.
                var x = Object.Position.X - 34 - 5 * i;
                if (!physics.GetGroundHeight(x, out var ground)) physics.GetGroundHeight(x += 100, out ground);
                Pool.Spawn(wolf, new Vector3(x, ground + Radius, 0), Quaternion.Identity);
            }
        }
    }

    /// <summary>Keeps its place beside a rider on a wolf. The first runner is below him when he leaps.</summary>
    sealed class PackRunner : AI
    {
        /// <summary>For the first runner, the second and so on: metres ahead of the rider, and how far into the screen.</summary>
        static readonly (float Ahead, float Beside)[] s_places = [(13, 1), (-8, 2.5f), (21, 3.5f), (-16, 1.5f)];

        static readonly List<PackRunner> s_pack = [];

        public InteractionTrigger? touch;

        Actor_Skier m_actor = null!;

        protected override void OnCreated() => m_actor = Object.Get<Actor_Skier>()!;

        protected override void OnEnabled() => s_pack.Add(this);

        protected override void OnDisabled() => s_pack.Remove(this);

        protected override void OnFixedStep()
        {
            if (!m_actor.Enabled || Player.Instance is not { Actor: { } leader } rider) return;
            var away = rider.Object.Position.X - Object.Position.X;
            if (rider.Category != Wolf.Name)
            {
                // To the pack, a rider without a wolf is nobody.
                touch!.Enabled = false;
                RunAt(0.6f * leader.Velocity.X);
                return;
            }
            var place = s_places[Math.Min(s_pack.IndexOf(this), s_places.Length - 1)];

            // Every bump throws him up a little; that is no leap.
            var isAwaited = place == s_places[0] && !leader.OnGround && leader.HeightAboveGround > 2.5f;

            // The wolves do not carry off a rider whom they overtake on the ground.
            touch!.Enabled = isAwaited;
            RunAt(leader.Velocity.X + Math.Clamp((away + (isAwaited ? 0 : place.Ahead)) * 4, -26, 26));

            var figure = m_actor.model!.Object;
            figure.LocalPosition = figure.LocalPosition with { Z = MathUtils.Lerp(figure.LocalPosition.Z, isAwaited ? 0 : place.Beside, 0.1f) };
        }

        /// <summary>Sets its speed along x: on the ground it follows the slope, in the air it rises and falls as before.</summary>
        void RunAt(float speed)
        {
            var velocity = m_actor.Velocity;
            if (!m_actor.OnGround) m_actor.Velocity = velocity with { X = speed };
            else if (GeometryUtils.RotateRight(m_actor.LastGroundContactNormal) is { X: > 0.3f } along)
                m_actor.Velocity += along * (speed / along.X - Vector2.Dot(along, velocity));
        }
    }

    /// <summary>Pays less than other mounts, as riders mount wolves so often.</summary>
    [Asset("Stunts/mount_wolf")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Name, "STUNT_MOUNT_WOLF", 20);

    [Asset("Stunts/glide_wolf")]
    static Stunt_Glide.GlideDescriptor Glide() => StuntTemplates.Glide(Name);

    [Asset("Texts/wolf")]
    static TextTable Texts() => new("""
        STUNT_MOUNT_WOLF | Joined the pack! | Im Rudel! | Dans la meute ! | Nel branco! | ¡En la manada! | 加入狼群！
        STUNT_MOUNT_WOLF_TRANSFER | Next wolf! | Nächster Wolf! | Loup suivant ! | Avanti un altro! | ¡El siguiente! | 换一匹狼！
        STUNT_MOUNT_WOLF_AIR | Thrown to the wolves! | Unter die Wölfe! | Jeté aux loups ! | In bocca al lupo! | ¡A los lobos! | 与狼共舞！
        STUNT_MOUNT_WOLF_AIRTRANSFER | Leapwolf! | Wolfssprung! | Saute-loup ! | Saltalupo! | ¡Salto del lobo! | 跳狼背！
        STUNT_TRICK_WOLF | Howl at the moon! | Mondgeheul! | Hurle à la lune ! | Ululato alla luna! | ¡Aullido a la luna! | 对月长嚎！
        """);
}
