/*
 * Moves a share of the full volume towards a target taken from the player's height, then sets the
 * source's volume from it and starts or stops the loop to match. No player or actor counts as
 * height 0.
 */
namespace Vornhale.Game;

/// <summary>Wind that gets louder the higher the player is above the ground.</summary>
public sealed class AmbienceWind : Component
{
    public AudioSourceSettings? audioSourceSettings;
    public Sound? windSound;

    /// <summary>The wind does not start below this height.</summary>
    public float activationHeight = 40;
    public FloatRange heightRange = new(30, 120);
    public float fadeInDuration = 3, fadeOutDuration = 2;

    AudioSource m_audio = null!;
    float m_maxVolume, m_share;

    protected override void OnCreated()
    {
        m_audio = SoundUtils.CreateSource(audioSourceSettings, Object);
        m_maxVolume = m_audio.volume;
        (m_audio.loop, m_audio.volume) = (true, 0);
    }

    protected override void OnFrame()
    {
        var height = Player.Instance?.Actor.OrNull()?.HeightAboveGround ?? 0;
        var target = heightRange.GetNormalisedValue(height);
        // Rising needs a playing loop or activationHeight, so at height 35 silent wind stays
        // silent, while wind that already plays goes on. The full way up takes 3 seconds, the way
        // down 2.
        if (target < m_share) m_share = MathF.Max(m_share - Time.Delta / fadeOutDuration, target);
        else if (m_audio.IsPlaying || height >= activationHeight) m_share = MathF.Min(m_share + Time.Delta / fadeInDuration, target);

        m_audio.volume = m_share * m_maxVolume;
        if (m_share > 0 == m_audio.IsPlaying) return;
        if (m_share > 0) SoundUtils.Play(m_audio, windSound);
        else m_audio.Stop();
    }
}
