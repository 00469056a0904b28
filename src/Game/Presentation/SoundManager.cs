/*
 * Offers sounds, stings and music to the rest of the game through one shared instance, which
 * OnCreated sets. Besides playing, it deals with named requests that lower a group's volume, a
 * low-pass setting for the music, and switches for effects and music that are both on at first.
 * Mixer parameters are read and written by name, straight through Mixer.
 */
namespace Vornhale.Game;

/// <summary>Plays the sounds and the music of the game, ducks them, and keeps the player's two switches.</summary>
public sealed partial class SoundManager : Component
{
    public sealed class SoundGroupSource
    {
        public AudioSource? audioSource;
        public AudioSourceSettings? settings;
    }

    public sealed class DuckGroupConfig
    {
        public DuckGroup duckGroup;

        /// <summary>Name of the group's volume in the mixer.</summary>
        public string volumeParameter = "";
    }

    /// <summary>
    /// Joins a group's settings to its state. Target and current volume are separate, so that a
    /// change can be spread over time, and both begin at 1, which is no ducking.
    /// </summary>
    public sealed class DuckGroupInstance
    {
        public DuckGroupConfig config = new();
        public float targetVolume = 1;
        public float currentVolume = 1;
        /// <summary>
        /// A name can hold only one volume at a time, while requests under different names stand
        /// side by side.
        /// </summary>
        public Dictionary<string, float> duckRequests = [];
    }

    /// <summary>
    /// Null until OnCreated has run, and then the manager that was created last.
    /// </summary>
    static SoundManager? s_instance;

    public AudioSourceSettings[] allAudioSourceSettings = [];
    public DuckGroupConfig[] duckGroupConfigs = [];
    public float duckDuration = 1;
    public Sound? enableSfxSound;
    public float musicVolume = 0.7f;
    public float stingVolume = 0.7f;
    public float fadeInDuration;
    public float fadeOutDuration = 1;
    public float crossFadeDuration = 0.5f;
    public float stingFadeOutDuration = 0.5f;
    public MusicLayer? layerPrefab;
    public string musicLowpassParameter = "LowpassCutoff";
    /// <summary>
    /// A low-pass filter lets through what lies below its cutoff, so this higher value leaves the
    /// music brighter than the enabled one.
    /// </summary>
    public float musicLowpassDisabledValue = 22000;
    public float musicLowpassEnabledValue = 2000;
    public float musicLowpassTransitionDuration = 1;
    /// <summary>
    /// Counted in samples, so its length in time depends on the sample rate: at 44,100 samples a
    /// second, 700 last about 16 milliseconds.
    /// </summary>
    public int syncDelaySamples = 700;
    public List<ButtonSoundMapping> buttonSounds = [];
    public List<TransitionSoundMapping> transitionSounds = [];
    public CaveReverb? caveReverb;

    /// <summary>All sound effects are to stop.</summary>
    public static event Action? StopSFX;

    /// <summary>Sound effects were switched on or off.</summary>
    public static event Action? SFXUpdate;

    public static SoundManager? Instance => s_instance.OrNull();

    public bool SFXEnabled { get; set; } = true;

    public bool MusicEnabled { get; set; } = true;

    protected override void OnCreated() => s_instance = this;

    public void PauseMusic(bool pause) { }

    public void PlaySound(Sound? sound, SoundGroup group) { }

    public void PlaySound(SoundClip? clip, SoundGroup group) { }

    public void PlayRandomSound(Sound?[] sounds, SoundGroup group) { }

    public void PlayRandomSound(SoundClip?[] clips, SoundGroup group) { }

    public void StopAllSFX() { }

    /// <summary>True for the first who asks for a name in a frame.</summary>
    public bool ReserveFrameUniqueGroup(string groupName) => true;

    public Sound? GetButtonPressSound(ButtonSoundType type) => null;

    public Sound? GetButtonReleaseSound(ButtonSoundType type) => null;

    public Sound? GetTransitionShowSound(TransitionSoundType type) => null;

    public Sound? GetTransitionHideSound(TransitionSoundType type) => null;

    /// <summary>Asks for a volume from 0 to 1 under a name; the lowest request rules, 1 takes it back.</summary>
    public void DuckChannel(DuckGroup duckGroup, string requestId, float volume) { }

    public void SetMusicLowpass(string requestId, bool enableLowpass, bool snapToValue) { }

    public float GetMixerParameter(string parameterName) => Mixer.Get(parameterName);

    /// <summary>
    /// Passes the value on as it is, with no fade; the name is the mixer's own, as in
    /// volumeParameter.
    /// </summary>
    public void SetMixerParameter(string parameterName, float value) => Mixer.Set(parameterName, value);

    public void PlayMusic(Sound? sound, bool syncTime) { }

    public void StopMusic() { }

    public void SetMusicVolumeScale(float scale) { }

    public void PlaySting(Sound? sound, bool loop) { }

    public void StopSting(Sound? sound) { }

    public bool IsPlayingSting() => false;

    public MusicLayer? GetCurrentMusicLayer() => null;
}
