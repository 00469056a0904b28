namespace Vornhale.Game;

// Music flows through layers: what is asked for is loaded into the next one, becomes the current one, and fades out as the last one.
public sealed partial class SoundManager
{
    public float musicVolume = 0.7f;
    public float stingVolume = 0.7f;

    /// <summary>Seconds in which music that begins in silence gets loud.</summary>
    public float fadeInDuration;
    public float fadeOutDuration = 1;

    /// <summary>Seconds from one music to the next.</summary>
    public float crossFadeDuration = 0.5f;
    public float stingFadeOutDuration = 0.5f;
    public MusicLayer? layerPrefab;
    public string musicLowpassParameter = "LowpassCutoff";
    public float musicLowpassDisabledValue = 22000;
    public float musicLowpassEnabledValue = 2000;
    public float musicLowpassTransitionDuration = 1;

    /// <summary>Lead of music that begins in step with the one before.</summary>
    public int syncDelaySamples = 700;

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

    /// <summary>Silences the music without changing the player's choice.</summary>
    public void PauseMusic(bool pause) => m_musicEnabled = !pause;

    float LayerVolume => musicVolume * m_musicVolumeScale;

    /// <param name="sound">Nothing happens when it is already to be heard.</param>
    /// <param name="syncTime">Begins where the present music is.</param>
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
            // Another music may still be waiting for its turn.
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

    /// <summary>A short piece that the music makes way for; afterwards it begins anew.</summary>
    public void PlaySting(Sound? sound, bool loop)
    {
        if (m_musicEnabled && sound?.clip is { } clip) m_stingLayer?.Preload(clip, loop, stingVolume);
    }

    /// <summary>Ends a short piece; without a sound, whichever plays.</summary>
    public void StopSting(Sound? sound)
    {
        if (sound?.clip is { } clip && clip != m_stingLayer?.GetClip()) return;
        m_stingLayer?.Stop(stingFadeOutDuration);
    }

    /// <summary>Also while it is still being made.</summary>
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

    /// <summary>Never the same one twice in a row. Chance here is never the game's own. In a match all play the same one, for they hear each other.</summary>
    int NextBeginning(SoundClip? clip)
    {
        if (clip?.Score?.Beginnings is not { Length: > 1 } beginnings) return 0;
        if (Mission.Instance is { IsMultiplayer: true, IsRunning: true }) return beginnings[(uint)RandomUtils.InitialSeed % (uint)beginnings.Length];
        m_lastBeginning = (m_lastBeginning + Random.Shared.Next(1, beginnings.Length)) % beginnings.Length;
        return beginnings[m_lastBeginning];
    }

    // ---- the muffled music of menus ----

    /// <summary>Muffles the music under a name until that name takes it back.</summary>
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
