/*
 * Counts the successful tricks of one jump and uses the count to choose a ConsecutiveTrickConfig.
 * OnTrickFinished then plays its sound, spawns its effect, lights its flames if the player can
 * take them, and reports the score. Landing, damage, a failed trick or a reset starts the count
 * again.
 */
namespace Vornhale.Game;

/// <summary>Scores every finished trick. Each further trick in the same jump can have its own sound, effect and flames.</summary>
public sealed class Stunt_Trick : Stunt
{
    public sealed class ConsecutiveTrickConfig
    {
        public Sound? sound;
        public SceneObject? effect;
        public FlamePowerup.Level ignitionLevel;
        public int comboIncrease;
    }

    public ModifiableFloat scoreMultiplier = 1;

    /// <summary>One for each trick of a jump, in order; the last also serves for all that follow.</summary>
    public ConsecutiveTrickConfig[] consecutiveTricks = [];

    static Stunt_Trick? s_instance;

    /// <summary>
    /// Tricks already finished in this jump, and so the index for the next one.
    /// </summary>
    int m_consecutiveAirTricks;

    public static Stunt_Trick? Instance => s_instance.OrNull();

    protected override void OnCreated() => s_instance = this;

    protected override void OnEnabled()
    {
        Player.Landed += OnLanded;
        Player.Mounted += OnMounted;
        Player.DamageTaken += OnDamageTaken;
        Player.TrickFinished += OnTrickFinished;
    }

    protected override void OnDisabled()
    {
        Player.Landed -= OnLanded;
        Player.Mounted -= OnMounted;
        Player.DamageTaken -= OnDamageTaken;
        Player.TrickFinished -= OnTrickFinished;
    }

    public override void OnReset() => m_consecutiveAirTricks = 0;

    void OnLanded(Player player) => m_consecutiveAirTricks = 0;

    void OnDamageTaken(Player previous, Player player) => m_consecutiveAirTricks = 0;

    void OnMounted(Player previous, Player mounted, Actor? source, bool wasDamageDone)
    {
        // Mounting in mid-air keeps the count, so the series goes on with the new body.
        if (mounted.Actor is { OnGroundRightNow: true }) m_consecutiveAirTricks = 0;
    }

    void OnTrickFinished(Player player, Player.Trick trick, bool success)
    {
        if (!success)
        {
            m_consecutiveAirTricks = 0;
            return;
        }
        // With three entries, successive tricks take 0, 1, 2, 2 and so on. There must be at least
        // one entry for the index to be valid.
        var config = consecutiveTricks[Math.Min(consecutiveTricks.Length - 1, m_consecutiveAirTricks)];
        m_consecutiveAirTricks++;
        SoundManager.Instance?.PlaySound(config.sound, SoundGroup.UI);
        var current = Player.Instance;
        if (config.effect is not null && current is not null) TransformUtils.Instantiate(config.effect, current.Object, linkParent: false, pooled: true);

        // The flag passed to Report rests on CanIgniteToLevel, so it is asked before Ignite
        // changes the level.
        var ignited = config.ignitionLevel != FlamePowerup.Level.None && current is not null && current.CanIgniteToLevel(config.ignitionLevel);
        if (ignited) current!.Ignite(config.ignitionLevel);
        // A trick worth 0 still counts towards the series and has its sound and effect, but is not
        // reported.
        if (trick.score > 0) Report((int)MathF.Round(trick.score * scoreMultiplier), trick.description, config.comboIncrease, ignited);
    }
}
