/*
 * Answers the events of Player and PlayerManager with sounds from one source. When a trick starts,
 * the first config that fits sets the volume, and one of its sounds replaces what is playing. A
 * failed trick or a removed player stops the sound, while a successful trick lets it run out.
 */
namespace Vornhale.Game;

/// <summary>The sounds of tricks.</summary>
public sealed class TrickSoundEffect : Component
{
    public sealed class TrickConfig
    {
        /// <summary>If empty, the sounds are for bodies of any category.</summary>
        public string playerCategory = "";
        public string playerSubcategory = "";
        public Player.TrickDirectionMask trickDirectionMask;
        public Sound?[] sounds = [];
        public float volume = 1;

        /// <summary>
        /// Each direction is one bit of the mask: a direction of value 2 needs the bit 1 &lt;&lt; 2
        /// = 4.
        /// </summary>
        public bool Fits(Player player, Player.Trick trick) =>
            ((int)trickDirectionMask & (1 << (int)trick.direction)) != 0
            && (playerCategory.Length == 0 || playerCategory == player.category)
            && (playerSubcategory.Length == 0 || playerSubcategory == player.subCategory);
    }

    public AudioSourceSettings? audioSourceSettings;
    public TrickConfig[] trickConfigs = [];

    AudioSource m_audio = null!;
    /// <summary>
    /// Each trick starts from this value, so that config volumes do not pile up: 0.5 with a config
    /// of 0.8 gives 0.4 every time.
    /// </summary>
    float m_baseVolume = 1;

    protected override void OnCreated()
    {
        m_audio = SoundUtils.CreateSource(audioSourceSettings, Object);
        m_baseVolume = m_audio.volume;
        Object.Add<PlayerFollower>();
    }

    protected override void OnEnabled()
    {
        SoundManager.StopSFX += StopSound;
        Player.TrickStarted += OnTrickStarted;
        Player.TrickFinished += OnTrickFinished;
        PlayerManager.PlayerRemoved += OnPlayerRemoved;
    }

    protected override void OnDisabled()
    {
        StopSound();
        SoundManager.StopSFX -= StopSound;
        Player.TrickStarted -= OnTrickStarted;
        Player.TrickFinished -= OnTrickFinished;
        PlayerManager.PlayerRemoved -= OnPlayerRemoved;
    }

    void OnTrickStarted(Player player, Player.Trick trick)
    {
        foreach (var config in trickConfigs)
        {
            // Order matters: where directions overlap, a config with empty categories hides the
            // narrower ones after it.
            if (!config.Fits(player, trick)) continue;
            m_audio.volume = m_baseVolume * config.volume;
            PlayRandomSound(config.sounds);
            return;
        }
    }

    void OnTrickFinished(Player player, Player.Trick trick, bool success)
    {
        if (!success) StopSound();
    }

    void OnPlayerRemoved(Player player) => StopSound();

    public void PlaySound(Sound? soundInstance) => SoundUtils.Play(m_audio, soundInstance);

    public void PlayRandomSound(Sound?[] sounds)
    {
        // An empty array leaves the current sound running, whereas a null sound would stop it.
        if (sounds.Length > 0) PlaySound(SoundUtils.Pick(sounds));
    }

    public void StopSound() => m_audio.Stop();
}
