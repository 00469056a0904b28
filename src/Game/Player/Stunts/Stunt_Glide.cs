/*
 * Times a player's glide in fixed steps and turns it into flames and score. Each gliding step goes
 * through Glide, which adds to m_glideTimer, shows the progress with PreIgnite and, once the
 * duration for the current ignition level is reached, calls Ignite and reports the score. Steps
 * without gliding go through MissGlide, which forgives short gaps before it clears the timer.
 * Landing, damage, dismounting, an ignored freeze, some mounts and a skier's jump end the glide at
 * once through ResetGlide.
 */
namespace Vornhale.Game;

/// <summary>Long gliding heats the player up until the next flame lights.</summary>
public sealed class Stunt_Glide : Stunt
{
    public sealed class GlideLevel
    {
        public string description = "Re-entry!";

        /// <summary>Seconds of gliding until the flame lights; 0 for never.</summary>
        public ModifiableFloat minGlideDuration = 0;
        public ModifiableFloat score = 200;
    }

    public sealed class GlideDescriptor
    {
        public string category = "";

        /// <summary>One entry for each level at which the body may already be burning, starting with none.</summary>
        public GlideLevel[] glideLevels = [];
    }

    public GlideDescriptor[] descriptors = [];

    /// <summary>Gaps of up to this many seconds do not interrupt a glide.</summary>
    public float glideMissToleranceDuration = 0.25f;

    /// <summary>Raised with the level before the ignition.</summary>
    public static event Action<Player, FlamePowerup.Level>? Ignited;

    static Stunt_Glide? s_instance;

    float m_glideTimer, m_missTimer;
    Player? m_lastPlayer;
    /// <summary>
    /// Entry for the category of m_lastPlayer, or null if there is none; then that body earns
    /// nothing by gliding.
    /// </summary>
    GlideDescriptor? m_descriptor;

    public static Stunt_Glide? Instance => s_instance.OrNull();

    protected override void OnCreated() => s_instance = this;

    protected override void OnEnabled()
    {
        Player.Landed += ResetGlide;
        Player.DamageTaken += OnBodyChanged;
        Player.Mounted += OnMounted;
        Player.Dismounted += OnBodyChanged;
        Player.IgnoredFreeze += OnIgnoredFreeze;
        Actor.ActorJumped += OnActorJumped;
    }

    protected override void OnDisabled()
    {
        Player.Landed -= ResetGlide;
        Player.DamageTaken -= OnBodyChanged;
        Player.Mounted -= OnMounted;
        Player.Dismounted -= OnBodyChanged;
        Player.IgnoredFreeze -= OnIgnoredFreeze;
        Actor.ActorJumped -= OnActorJumped;
    }

    void ResetGlide(Player player)
    {
        m_glideTimer = 0;
        // A full miss timer keeps OnFixedStep out of MissGlide, as there is no glide left to
        // forgive.
        m_missTimer = glideMissToleranceDuration;
        player.PreIgnite(0);
    }

    void OnBodyChanged(Player previous, Player player) => ResetGlide(player);

    void OnMounted(Player previous, Player mounted, Actor? source, bool wasDamageDone)
    {
        // A change to a body of the same category keeps the glide time already earned.
        if (mounted.Category != previous.Category) ResetGlide(mounted);
    }

    void OnIgnoredFreeze(Player player)
    {
        ResetGlide(player);
        player.Douse();
    }

    void OnActorJumped(Actor actor)
    {
        // Other actors raise this event too, so only the jump of the skier being played counts.
        if (Player.Instance is Player_Skier player && ReferenceEquals(player.Actor, actor)) ResetGlide(player);
    }

    protected override void OnFixedStep()
    {
        var player = Player.Instance;
        if (player is { IsGliding: true }) Glide(player);
        else if (m_missTimer < glideMissToleranceDuration) MissGlide(player);
    }

    void MissGlide(Player? player)
    {
        // The glide time stands still during the gap. With a tolerance of 0.25, a glide of 2 s, a
        // gap of 0.1 s and a further 1 s make 3 s.
        m_missTimer += Time.FixedDelta;
        if (m_missTimer <= glideMissToleranceDuration) return;
        m_glideTimer = 0;
        player?.PreIgnite(0);
    }

    void Glide(Player player)
    {
        m_glideTimer += Time.FixedDelta;
        m_missTimer = 0;
        if (!ReferenceEquals(player, m_lastPlayer))
        {
            m_lastPlayer = player;
            m_descriptor = Find(descriptors, player.Category, static d => d.category);
        }

        var level = player.IgnitionLevel;
        // The current level is the index, so the entry at 0 leads to level 1. Past the end of the
        // array there is nothing more to light.
        if (m_descriptor is null || (int)level >= m_descriptor.glideLevels.Length || !player.CanIgniteToLevel(level + 1)) return;
        var glide = m_descriptor.glideLevels[(int)level];
        float duration = glide.minGlideDuration;
        if (duration <= 0) return;
        if (m_glideTimer < duration)
        {
            // Gliding 1.5 s of a required 3 s shows as 0.5.
            player.PreIgnite(MathUtils.Clamp01(m_glideTimer / duration));
            return;
        }

        var ignited = player.Ignite();
        if (ignited)
        {
            // Only the time used is taken off, so the surplus counts towards the next level: 3.02
            // s with a duration of 3 leaves 0.02 s.
            m_glideTimer -= duration;
            Ignited?.Invoke(player, level);
        }
        float score = glide.score;
        if (score > 0) Report((int)MathF.Round(score), glide.description, ignited: ignited);
    }
}
