/*
 * Drives the scale of the spring nodes from model events and a clock. OnModelEvent starts the
 * clock at a jump and clears it for the shop pose, while OnAfterFrame takes it through punch,
 * pause and retraction. With no clock running, the springs keep the last scale they were given.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Springs below a board that shoot out at a jump, tremble, and creep back.</summary>
public sealed class BoardSpringAnimation : Component
{
    public SceneObject[] springNodes = [];
    public Vector3 punchBaseScale = Vector3.One, punchExtendedScale = new(1, 1, 4);
    public float punchScaleDuration = 0.5f;
    public Vector3 retractScale = new(1, 1, 0);
    public float retractDelay = 0.5f, retractDuration = 1;
    public string jumpModelEvent = "jump", shopModelEvent = "shop";
    public AudioSourceSettings? audioSourceSettings;
    public Sound[] jumpSounds = [];
    public FloatRange jumpSoundVolume = new(0.7f, 1);

    AudioSource? m_audio;

    /// <summary>Seconds since the jump, or null.</summary>
    float? m_time;

    protected override void OnCreated() => m_audio = SoundUtils.CreateSource(audioSourceSettings, Object);

    protected override void OnEnabled()
    {
        m_time = null;
        Scale(retractScale);
    }

    protected override void OnDisabled() => m_audio.OrNull()?.Stop();

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
    {
        if (modelEvent.name == jumpModelEvent)
        {
            m_time = 0;
            Scale(punchBaseScale);
            // The springs have been set off by now, so returning here skips only the sound.
            if (jumpSounds.Length == 0 || m_audio.OrNull() is not { } audio) return;
            audio.volume = jumpSoundVolume.GetValue(Random.Shared.NextSingle());
            SoundUtils.Play(audio, SoundUtils.Pick(jumpSounds));
        }
        else if (modelEvent.name == shopModelEvent)
        {
            m_time = null;
            Scale(punchBaseScale);
        }
    }

    protected override void OnAfterFrame()
    {
        if (m_time is not { } time) return;
        time += Time.Delta;
        m_time = time;
        if (time < punchScaleDuration)
        {
            var share = time / punchScaleDuration;
            // A decaying sine that swings to both sides of the base scale. With the default
            // values, a share of 0.075 gives a factor of about 0.59 and a Z scale of 2.8; at 0.225
            // the factor is -0.21 and Z is 0.37.
            Scale(punchBaseScale + (punchExtendedScale - punchBaseScale) * (MathF.Pow(2, -10 * share) * MathF.Sin(MathF.Tau * share / 0.3f)));
            return;
        }
        // Negative during the delay, which the clamp turns into a pause at the base scale. By
        // default the springs retract from 1 to 2 seconds after the jump.
        var back = MathUtils.Clamp01((time - punchScaleDuration - retractDelay) / retractDuration);
        Scale(Vector3.Lerp(punchBaseScale, retractScale, back));
        if (back >= 1) m_time = null;
    }

    void Scale(Vector3 scale)
    {
        foreach (var spring in springNodes) spring.LocalScale = scale;
    }
}
