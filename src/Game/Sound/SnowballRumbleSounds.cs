/*
 * Keeps one looping clip running while enabled and changes only its volume. Other code sets
 * IsOnGround and GrowPercentage, and OnFixedStep moves the volume towards the target they give.
 * Only OnEnabled starts the loop, so after StopSFX it stays silent until the next enabling.
 */
namespace Vornhale.Game;

/// <summary>The rumble of a rolling snowball: silent in the air, louder the bigger it grows.</summary>
public sealed class SnowballRumbleSounds : Component
{
    public AudioSourceSettings? audioSourceSettings;
    public Sound? rumbleSound;
    public float minVolumeOnGround = 0.2f, maxVolumeOnGround = 1;
    public float volumeInAir;
    /// <summary>
    /// Seconds for a volume change of 1, not for the whole fade: rising from 0.2 to 1 takes 0.8 *
    /// 0.4 = 0.32 seconds.
    /// </summary>
    public float increaseVolumeDuration = 0.4f, decreaseVolumeDuration = 1;

    AudioSource m_audio = null!;
    bool m_snapVolume;

    public float GrowPercentage { get; set; }

    public bool IsOnGround { get; set; }

    protected override void OnCreated()
    {
        m_audio = SoundUtils.CreateSource(audioSourceSettings, Object);
        m_audio.loop = true;
    }

    protected override void OnEnabled()
    {
        SoundManager.StopSFX += Stop;
        GrowPercentage = 0;
        IsOnGround = false;
        // Lets the first fixed step jump to its target instead of fading up from 0.
        m_snapVolume = true;
        m_audio.volume = 0;
        m_audio.clip = rumbleSound?.clip;
        if (m_audio.clip is not null) m_audio.Play();
    }

    protected override void OnDisabled()
    {
        Stop();
        SoundManager.StopSFX -= Stop;
    }

    void Stop() => m_audio.Stop();

    protected override void OnFixedStep()
    {
        var target = IsOnGround ? MathUtils.Lerp(minVolumeOnGround, maxVolumeOnGround, GrowPercentage) : volumeInAir;
        var volume = m_audio.volume;
        if (m_snapVolume) m_audio.volume = target;
        else if (volume < target) m_audio.volume = MathF.Min(target, volume + Time.FixedDelta / increaseVolumeDuration);
        else m_audio.volume = MathF.Max(target, volume - Time.FixedDelta / decreaseVolumeDuration);
        m_snapVolume = false;
    }
}
