namespace Vornhale.Game;

// Music moves through three layers: next, current and last. A new piece is loaded into the next layer, which then becomes the current one. When another piece
// takes over, this layer becomes the last one and fades out.
public sealed partial class SoundManager
{
    public float musicVolume = 0.7f;
    public float stingVolume = 0.7f;

    /// <summary>Seconds for music to fade in from silence.</summary>
    public float fadeInDuration;
    public float fadeOutDuration = 1;

    /// <summary>Seconds for one piece of music to fade into the next.</summary>
    public float crossFadeDuration = 0.5f;
    public float stingFadeOutDuration = 0.5f;
    public MusicLayer? layerPrefab;
    public string musicLowpassParameter = "LowpassCutoff";
    public float musicLowpassDisabledValue = 22000;
    public float musicLowpassEnabledValue = 2000;
    public float musicLowpassTransitionDuration = 1;

    /// <summary>
    /// If the next music has to be in step with the current one, it starts this many samples ahead of it. This is 0, because the mixer starts music at once.
    /// </summary>
    public int syncDelaySamples;

    readonly HashSet<string> m_lowpassRequests = [];
    MusicLayer? m_stingLayer, m_currentLayer, m_nextLayer, m_lastLayer;
    SoundClip? m_rememberedClip;
    bool m_musicEnabled, m_syncNextLayer;
    float m_musicVolumeScale = 1, m_lastLowpassValue;
    int m_lastBeginning;

    void CreateMusicLayers()
    {
        m_stingLayer = MakeLayer();
        m_currentLayer = MakeLayer();
        m_nextLayer = MakeLayer();
        m_lastLayer = MakeLayer();

        MusicLayer? MakeLayer() => layerPrefab?.Object.Copy(Object).Get<MusicLayer>();
    }

    public bool MusicEnabled
    {
        get => m_musicEnabled;
        set
        {
            Preferences.SetInt(MusicDisabledKey, value ? 0 : 1, isChosen: true);
            m_musicEnabled = value;
        }
    }

    /// <summary>Silences the music without saving this as the player's choice.</summary>
    public void PauseMusic(bool pause) => m_musicEnabled = !pause;

    float LayerVolume => musicVolume * m_musicVolumeScale;

    /// <param name="sound">If it is already playing, it just goes on.</param>
    /// <param name="syncTime">Whether the music starts at the position that the current music has reached.</param>
    public void PlayMusic(Sound? sound, bool syncTime)
    {
        if (sound?.clip is not { } clip) return;
        if (!m_musicEnabled)
        {
            m_rememberedClip = clip;
            return;
        }
        if (m_currentLayer is not { } current || m_nextLayer is not { } next) return;
        if (current.IsFadingInOrPlaying() && current.GetClip() == clip)
        {
            // Cancels other music that is still waiting for its turn.
            if (next.IsWaitingToPlay()) next.Stop(0);
            current.SetVolume(LayerVolume);
            return;
        }
        if (next.IsWaitingToPlay() && next.GetClip() == clip) return;
        next.Preload(clip, true, LayerVolume);
        m_syncNextLayer = syncTime;
    }

    public void StopMusic()
    {
        m_nextLayer?.Stop(fadeOutDuration);
        m_currentLayer?.Stop(fadeOutDuration);
        m_rememberedClip = null;
    }

    public void SetMusicVolumeScale(float scale)
    {
        if (!m_musicEnabled) return;
        m_musicVolumeScale = scale;
        m_currentLayer?.SetVolume(LayerVolume);
        m_nextLayer?.SetVolume(LayerVolume);
        m_lastLayer?.SetVolume(LayerVolume);
    }

    /// <summary>Plays a short piece in place of the music, which starts again from the beginning afterwards.</summary>
    public void PlaySting(Sound? sound, bool loop)
    {
        if (m_musicEnabled && sound?.clip is { } clip) m_stingLayer?.Preload(clip, loop, stingVolume);
    }

    /// <summary>Stops this short piece if it is playing; null stops any short piece.</summary>
    public void StopSting(Sound? sound)
    {
        if (sound?.clip is { } clip && clip != m_stingLayer?.GetClip()) return;
        m_stingLayer?.Stop(stingFadeOutDuration);
    }

    /// <summary>Also true while the short piece is still being made.</summary>
    public bool IsPlayingSting() => m_stingLayer is { } sting && !sting.IsStopped();

    public MusicLayer? GetCurrentMusicLayer() => m_currentLayer;

    void UpdateMusic()
    {
        if (m_stingLayer is not { } sting) return;
        if (sting.IsWaitingToPlay())
        {
            m_currentLayer!.Pause(0);
            m_nextLayer!.Pause(0);
            m_lastLayer!.Mute();
            sting.Play(0, 0);
        }
        else if (!sting.IsFadingInOrPlaying())
        {
            UpdateLayers(m_currentLayer!, m_nextLayer!);
        }
        else if (!m_musicEnabled)
        {
            sting.Stop(fadeOutDuration);
        }
    }

    void UpdateLayers(MusicLayer current, MusicLayer next)
    {
        if (!m_musicEnabled)
        {
            if (!current.IsFadingInOrPlaying()) return;
            m_rememberedClip = current.GetClip();
            current.Stop(fadeOutDuration);
        }
        else if (next.IsWaitingToPlay())
        {
            var position = m_syncNextLayer && current.GetClip() is not null ? current.SamplePosition + syncDelaySamples : NextBeginning(next.GetClip());
            var fade = fadeInDuration;
            if (current.IsFadingInOrPlaying())
            {
                fade = crossFadeDuration;
                current.Stop(crossFadeDuration);
            }
            else if (current.IsWaitingToPlay())
            {
                current.Stop(0);
            }
            next.Play(fade, position);
            (m_currentLayer, m_nextLayer, m_lastLayer) = (next, m_lastLayer, current);
        }
        else if (current.IsWaitingToPlay())
        {
            current.Play(fadeInDuration, 0);
        }
        else if (m_rememberedClip is not null)
        {
            next.Preload(m_rememberedClip, true, LayerVolume);
            m_rememberedClip = null;
        }
    }

    /// <summary>
    /// Chooses where the music begins: at random, but never at the same place twice in a row. This does not use Rng, so that the same seed still gives the same
    /// course. In a match, all players get the same beginning, as they may hear each other's music.
    /// </summary>
    int NextBeginning(SoundClip? clip)
    {
        if (clip?.Score?.Beginnings is not { Length: > 1 } beginnings) return 0;
        if (Mission.Instance is { IsMultiplayer: true, IsRunning: true }) return beginnings[(uint)RandomUtils.InitialSeed % (uint)beginnings.Length];
        m_lastBeginning = (m_lastBeginning + Random.Shared.Next(1, beginnings.Length)) % beginnings.Length;
        return beginnings[m_lastBeginning];
    }

    // ---- the muffled music of menus ----

    /// <summary>Muffles the music, or withdraws the request of this name. The music stays muffled as long as there is any request.</summary>
    public void SetMusicLowpass(string requestId, bool enableLowpass, bool snapToValue)
    {
        if (enableLowpass) m_lowpassRequests.Add(requestId);
        else m_lowpassRequests.Remove(requestId);
        if (snapToValue) UpdateLowpass(musicLowpassTransitionDuration);
    }

    void UpdateLowpass(float seconds)
    {
        var target = m_lowpassRequests.Count > 0 ? musicLowpassEnabledValue : musicLowpassDisabledValue;
        if (m_lastLowpassValue == target) return;
        var step = (musicLowpassDisabledValue - musicLowpassEnabledValue) * seconds / musicLowpassTransitionDuration;
        m_lastLowpassValue = Approach(m_lastLowpassValue, target, step);
        Mixer.Set(musicLowpassParameter, m_lastLowpassValue);
    }

    public float GetMixerParameter(string parameterName) => Mixer.Get(parameterName);

    public void SetMixerParameter(string parameterName, float value) => Mixer.Set(parameterName, value);
}
