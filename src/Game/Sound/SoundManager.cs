namespace Vornhale.Game;

/// <summary>
/// Plays short sounds through shared sources, and remembers whether the player has switched them off. The other half of this class plays the music.
/// </summary>
public sealed partial class SoundManager : Component
{
    const string SFXDisabledKey = "SFXDisabled", MusicDisabledKey = "MusicDisabled";

    /// <summary>Sounds that are turned down together.</summary>
    public sealed class DuckGroupConfig
    {
        public DuckGroup duckGroup;

        /// <summary>Name of the group's volume in the mixer.</summary>
        public string volumeParameter = "";
    }

    sealed class DuckGroupInstance(DuckGroupConfig config)
    {
        public readonly DuckGroupConfig config = config;
        public float targetVolume = 1, currentVolume = 1;
        public readonly Dictionary<string, float> requests = [];
    }

    static SoundManager? s_instance;

    public AudioSourceSettings[] allAudioSourceSettings = [];
    public DuckGroupConfig[] duckGroupConfigs = [];

    /// <summary>Seconds from silence to full volume.</summary>
    public float duckDuration = 1;
    public Sound? enableSfxSound;
    public List<ButtonSoundMapping> buttonSounds = [];
    public List<TransitionSoundMapping> transitionSounds = [];
    public CaveReverb? caveReverb;

    readonly Dictionary<SoundGroup, AudioSource> m_soundGroups = [];
    readonly List<DuckGroupInstance> m_duckGroups = [];
    readonly List<string> m_frameUniqueGroups = [];
    bool m_sfxEnabled;

    /// <summary>Raised when all sound effects have to stop.</summary>
    public static event Action? StopSFX { add => s_effects.Add(value!); remove => s_effects.Remove(value!); }

    // A list, as there are hundreds of handlers and some come and go all the time: a delegate would be copied each time.
    static readonly List<Action> s_effects = [];

    /// <summary>Raised when sound effects are switched on or off.</summary>
    public static event Action? SFXUpdate;

    public static SoundManager? Instance => s_instance.OrNull();

    protected override void OnCreated()
    {
        s_instance = this;
        foreach (var settings in allAudioSourceSettings)
            m_soundGroups[settings.soundGroup] = settings.CreateSource(new SceneObject("SoundGroup_" + settings.soundGroup, Object));
        foreach (var config in duckGroupConfigs)
        {
            Mixer.AddGroup(config.duckGroup.ToString(), config.volumeParameter);
            m_duckGroups.Add(new DuckGroupInstance(config));
        }
        CreateMusicLayers();
        Preferences.Returned += ReadSwitches;
    }

    protected override void OnDestroyed() => Preferences.Returned -= ReadSwitches;

    protected override void OnStarted()
    {
        // Moves along with the camera, as shared sounds must be heard wherever it goes.
        if (MainCamera.Instance is { } camera) Object.SetParent(camera.Object, keepWorldPose: false);
        ReadSwitches();
        UpdateDucking(duckDuration);
        m_lastLowpassValue = musicLowpassDisabledValue;
        caveReverb?.Init();
    }

    void ReadSwitches()
    {
        m_sfxEnabled = Preferences.GetInt(SFXDisabledKey) == 0 && OrvikSDKManager.getIsMusic();
        m_musicEnabled = Preferences.GetInt(MusicDisabledKey) == 0 && OrvikSDKManager.getIsMusic();
        UpdateDuckTargets();
    }

    protected override void OnFrame()
    {
        UpdateMusic();
        UpdateDucking(Time.RealDelta);
        UpdateLowpass(Time.RealDelta);
        caveReverb?.UpdateCaveReverb(Time.Delta);
    }

    protected override void OnAfterFrame() => m_frameUniqueGroups.Clear();

    public bool SFXEnabled
    {
        get => m_sfxEnabled;
        set
        {
            var wasOff = !m_sfxEnabled;
            Preferences.SetInt(SFXDisabledKey, value ? 0 : 1, isChosen: true);
            m_sfxEnabled = value;
            UpdateDuckTargets();
            if (value && wasOff)
            {
                UpdateDucking(duckDuration);
                PlaySound(enableSfxSound, SoundGroup.UI);
            }
            SFXUpdate?.Invoke();
        }
    }

    // ---- short sounds ----

    public void PlaySound(Sound? sound, SoundGroup group) => PlaySound(sound?.AnyClip, group);

    public void PlaySound(SoundClip? clip, SoundGroup group)
    {
        if (clip is null || !m_soundGroups.TryGetValue(group, out var source)) return;
        source.loop = false;
        source.PlayOnce(clip);
    }

    public void PlayRandomSound(Sound?[] sounds, SoundGroup group) => PlaySound(SoundUtils.Pick(sounds), group);

    public void PlayRandomSound(SoundClip?[] clips, SoundGroup group) => PlaySound(SoundUtils.Pick(clips), group);

    public void StopAllSFX()
    {
        foreach (var stop in s_effects.ToArray()) stop();
    }

    /// <summary>Returns true only for the first caller in each frame that asks for this name, as ten identical sounds at once would just be loud.</summary>
    public bool ReserveFrameUniqueGroup(string groupName)
    {
        if (m_frameUniqueGroups.Contains(groupName)) return false;
        m_frameUniqueGroups.Add(groupName);
        return true;
    }

    ButtonSoundMapping? Find(ButtonSoundType type)
    {
        foreach (var mapping in buttonSounds)
            if (mapping.type == type) return mapping;
        return null;
    }

    TransitionSoundMapping? Find(TransitionSoundType type)
    {
        foreach (var mapping in transitionSounds)
            if (mapping.type == type) return mapping;
        return null;
    }

    public Sound? GetButtonPressSound(ButtonSoundType type) => Find(type)?.onPress;

    public Sound? GetButtonReleaseSound(ButtonSoundType type) => Find(type)?.onRelease;

    public Sound? GetTransitionShowSound(TransitionSoundType type) => Find(type)?.onShow;

    public Sound? GetTransitionHideSound(TransitionSoundType type) => Find(type)?.onHide;

    // ---- ducking ----

    /// <summary>Requests a volume from 0 to 1 for the group, under a name. The lowest request wins, and 1 withdraws the request of that name.</summary>
    public void DuckChannel(DuckGroup duckGroup, string requestId, float volume)
    {
        foreach (var group in m_duckGroups)
        {
            if (group.config.duckGroup != duckGroup) continue;
            // A request of 1 limits nothing.
            if (volume >= 1) group.requests.Remove(requestId);
            else group.requests[requestId] = volume;
            UpdateDuckTargets();
            return;
        }
    }

    void UpdateDuckTargets()
    {
        foreach (var group in m_duckGroups)
        {
            // Music has a switch of its own.
            group.targetVolume = m_sfxEnabled || group.config.duckGroup == DuckGroup.Music ? 1 : 0;
            foreach (var request in group.requests.Values) group.targetVolume = Math.Min(group.targetVolume, request);
        }
    }

    void UpdateDucking(float seconds)
    {
        foreach (var group in m_duckGroups)
        {
            if (group.currentVolume == group.targetVolume) continue;
            group.currentVolume = Approach(group.currentVolume, group.targetVolume, seconds / duckDuration);
            Mixer.Set(group.config.volumeParameter, 20 * MathF.Log10(Math.Clamp(group.currentVolume, 0.0001f, 1)));
        }
    }

    static float Approach(float value, float target, float step) =>
        value < target ? Math.Min(value + step, target) : Math.Max(value - step, target);
}
