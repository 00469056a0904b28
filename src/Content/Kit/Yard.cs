using System.Numerics;

namespace Vornhale.Content;

/// <summary>Ground that somebody has levelled for a house: as high as the track in front of it, with soft edges.</summary>
sealed record Yard(float X, float Width, float Depth)
{
    const float Edge = 9;

    /// <summary>0 where the hillside is as it always was, 1 where it is level.</summary>
    public float ShareAt(float x, float depth)
    {
        var outside = MathF.Max(MathF.Abs(x - X) - Width / 2, depth - Depth);
        var share = MathUtils.Clamp01(1 - outside / Edge);
        return share * share * (3 - 2 * share);
    }

    /// <summary>Where there is a gap between the trees, in which the sun rises on the first morning.</summary>
    float Glade { get; init; } = float.MinValue;

    public bool IsOpen(float x, float depth) => MathF.Abs(x - Glade) < 5 + 0.07f * depth;

    // ---- the start ----

    /// <summary>Length of the yard, at whose end the riders set out.</summary>
    const float Length = 220;

    /// <summary>Place of the cabin's front, measured from where the riders set out.</summary>
    public const float CabinX = -21, CabinDepth = 6.5f;

    static readonly Yard s_lot = new(Length + CabinX, 27, 18) { Glade = Length };

    /// <summary>For the piece after the yard, which has the other half of the gap between the trees, but no level ground.</summary>
    static readonly Yard s_onlyGlade = new(0, -100, 0) { Glade = 0 };

    /// <summary>Place of the rider's bed, measured from where the riders set out.</summary>
    const float SleeperX = -2;

    /// <summary>How steeply the hillside climbs at the start: gently, so that players can see far.</summary>
    const float Rise = 0.09f;

    const float Fall = -0.06f;

    /// <summary>How most courses begin: an almost level yard with room for the cabin, and a gentle way down to the first slope.</summary>
    /// <param name="firsts">Pieces with what only this mountain has: everybody meets one of them early on.</param>
    /// <param name="before">See <see cref="Lead"/>.</param>
    public static Slope Start(ReadOnlySpan<Slope> firsts, float growth = 18, params ReadOnlySpan<Slope> before)
    {
        var way = new Slope("setting out").Begin(Fall).Growth(growth).Dress(land => land with { RiseBefore = Rise, InFront = [], Levelled = s_onlyGlade })
            .To(36, -3.6f, -0.16f).End(44, -14).Greeting(56);
        return WithCabin(new Slope("start").Growth(growth)
            .Dress(land => land with { Rise = Rise, InFront = [], Beside = [], Levelled = s_lot })
            .To(80, -28, -0.32f).To(90, -17, 0).To(44, -0.6f, -0.02f).To(6, -0.3f, Fall)).Then(Lead(way, firsts, before));
    }

    /// <summary>Like <see cref="Start"/>, for a place where the whole course is level.</summary>
    public static Slope LevelStart(ReadOnlySpan<Slope> firsts, params ReadOnlySpan<Slope> before) => WithCabin(new Slope("start")
        .Dress(land => land with { InFront = [], Beside = [], Levelled = s_lot }).End(Length, 0))
        .Then(Lead(new Slope("setting out").Dress(land => land with { InFront = [], Beside = [] }).End(80, 0).Greeting(34), firsts, before));

    /// <summary>
    /// Sets what may follow a piece near the start, such as the way out of the yard. Soon after it, everybody meets a piece with what only this mountain has,
    /// and not all rides begin alike.
    /// </summary>
    /// <param name="before">
    /// Plain pieces, some of which may come in between. Their <see cref="Slope.From"/> is ignored here. They must not be pieces of a stretch, as whatever
    /// follows them here would follow them there, too.
    /// </param>
    public static Slope Lead(Slope way, ReadOnlySpan<Slope> firsts, ReadOnlySpan<Slope> before)
    {
        foreach (var first in firsts) way.Then(first);
        for (var i = 0; i < before.Length; i++)
        {
            way.Then(before[i]);
            foreach (var first in firsts) before[i].Then(first);
            if (i + 1 < before.Length) before[i].Then(before[i + 1]);
        }
        return way;
    }

    static Slope WithCabin(Slope start) => start.Behind(Length + CabinX, CabinDepth, place => place.With<GUIWorldHubAnchor>().With<Push>())
            .Behind(Length + SleeperX, 0, place =>
            {
                Sleeper.AddBed(place);
                place.With<RandomPrefab>(only => only.prefabs = [AssetStore.Load<SceneObject>("Course/sleeper")!]);
            });

    /// <summary>The wind over the yard, with whatever it carries, until somebody sets out.</summary>
    public static SceneObject Wind(string name, float height, Action<ParticleSystem> tune)
    {
        var o = Make.Template(name).Particles("drift", new Vector3(-6, height, -1), p =>
        {
            // It blows to the left, like the snow in the air. It also sinks a little, or it would fly across the beds on the first morning.
            p.scale = (0, 1, 0); p.direction = new Vector3(-1, Fall, 0);
            tune(p);
        }).Sounds("wind", loop: true, volume: 0.35f);
        return o.With<DisableOnGameStart>(start => (start.particles, start.sounds) = ([o.Children[0].Get<ParticleSystem>()!], [o.Get<SoundEffect>()!]));
    }

    /// <summary>Gives each rider a push as he sets out, as nobody would get anywhere on level ground.</summary>
    sealed class Push : Component
    {
        const float Speed = 22;

        protected override void OnEnabled() => Mission.PlayerSpawned += Give;

        protected override void OnDisabled() => Mission.PlayerSpawned -= Give;

        static void Give(Player player)
        {
            if (player.Actor is { } body) body.Velocity += new Vector2(Speed, Speed * Fall);
        }
    }
}
