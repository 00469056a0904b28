/*
 * Picks a loop, pitch and volume for one AudioSource in each frame, once the model event named by
 * modelEventEngineStart has started the engine. On the ground the ground loop plays; for the first
 * airLoopDelay seconds of a flight it goes on with changing pitch and volume; then
 * SoundInLongFlight takes over. m_lastGroundLoopSamples remembers where the ground loop left off,
 * so that landing resumes it there.
 */
namespace Vornhale.Game;

/// <summary>
/// The sound of a vehicle's engine or wheels. Its pitch rises once the vehicle leaves the ground. In a long flight it follows the height. Vehicles without an
/// <see cref="airLoopSound"/> fall silent instead.
/// </summary>
public sealed class EngineSounds : ModelDecoration
{
    public AudioSourceSettings? audioSourceSettings;
    public Sound? groundLoopSound;
    public Sound? airLoopSound;
    public float groundVolumeFilter = 30;
    public float groundPitchMin = 1;
    public float groundPitchMax = 1.5f;
    public float groundVolumeMin = 0.55f;
    public float groundVolumeMax = 0.85f;
    public float airLoopDelay = 2;
    public float airPitchMin = 0.75f;
    public float airPitchMax = 1.1f;
    public float airHeightMin = 10;
    public float airHeightMax = 100;

    /// <summary>How much of the way to the wanted pitch is covered in each frame; 1 or more is all of it.</summary>
    public float airPitchFilter = 5;
    public string modelEventEngineStart = "engine_start";

    AudioSource m_audio = null!;
    readonly List<ModelPhysics> m_modelPhysicsList = [];
    float m_airTimer;
    int m_lastGroundLoopSamples;
    bool m_isEngineStarted;

    public override ModelDecorationCategory Category => ModelDecorationCategory.Audio;

    protected override void OnCreated()
    {
        m_audio = SoundUtils.CreateSource(audioSourceSettings, Object);
        m_audio.loop = true;
        Object.GetAll(m_modelPhysicsList);
    }

    protected override void OnEnabled()
    {
        m_airTimer = 0;
        m_lastGroundLoopSamples = 0;
        SoundManager.StopSFX += StopSound;
    }

    protected override void OnDisabled()
    {
        StopSound();
        // Once enabled again, the engine stays silent until the start event comes anew.
        m_isEngineStarted = false;
        SoundManager.StopSFX -= StopSound;
    }

    void StopSound() => m_audio.Stop();

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
    {
        if (modelEvent.name == modelEventEngineStart) m_isEngineStarted = true;
    }

    bool IsOnGround
    {
        get
        {
            // One part on the ground is enough; with no ModelPhysics the vehicle counts as flying.
            for (var i = 0; i < m_modelPhysicsList.Count; i++)
                if (m_modelPhysicsList[i].IsOnGround) return true;
            return false;
        }
    }

    protected override void OnFrame()
    {
        if (SoundManager.Instance is null || !m_isEngineStarted)
        {
            m_audio.Stop();
            return;
        }
        var groundLoop = groundLoopSound?.clip;
        if (IsOnGround)
        {
            if (!m_audio.IsPlaying || m_audio.clip != groundLoop) PlayLoop(groundLoop, m_lastGroundLoopSamples);
            m_airTimer = 0;
            m_audio.pitch = groundPitchMin;
            // Closes part of the gap in each frame: at 60 frames per second, 30 / 60 is half of
            // it.
            m_audio.volume = MathUtils.Lerp(m_audio.volume, groundVolumeMax, groundVolumeFilter * Time.Delta);
            return;
        }
        m_airTimer += Time.Delta;
        if (m_airTimer < airLoopDelay)
        {
            if (!m_audio.IsPlaying) PlayLoop(groundLoop, m_lastGroundLoopSamples);
            // One second into a flight with a delay of 2, t is 0.5: the pitch is 1.25 and the
            // volume 0.775, halfway to groundPitchMax and groundVolumeMin.
            var t = m_airTimer / airLoopDelay;
            m_audio.pitch = MathUtils.Lerp(1, groundPitchMax, t);
            m_audio.volume = MathUtils.Lerp(1, groundVolumeMin, t);
            return;
        }
        SoundInLongFlight(groundLoop);
    }

    void SoundInLongFlight(SoundClip? groundLoop)
    {
        var airLoop = airLoopSound?.clip;
        if (airLoop is null)
        {
            // Saves the position only while the loop still plays, as the later frames of the
            // flight find the source stopped.
            if (m_audio.IsPlaying) m_lastGroundLoopSamples = m_audio.SamplePosition;
            m_audio.Stop();
            return;
        }
        if (m_audio.clip == groundLoop || !m_audio.IsPlaying)
        {
            // An air loop that merely needs restarting must not overwrite the position of the
            // ground loop.
            if (m_audio.clip == groundLoop) m_lastGroundLoopSamples = m_audio.SamplePosition;
            PlayLoop(airLoop, 0);
            m_audio.pitch = m_audio.volume = 1;
        }
        var position = Object.Position;
        // Without physics or a known ground height, the pitch stays as it was.
        if (PhysicsManager.Instance is not { } physics || !physics.GetGroundHeight(position.X, out var ground)) return;
        // At 55 above the ground, (55 - 10) / 90 is 0.5, which asks for a pitch of 0.925.
        var height = MathUtils.Clamp01((position.Y - ground - airHeightMin) / (airHeightMax - airHeightMin));
        m_audio.pitch = MathUtils.Lerp(m_audio.pitch, MathUtils.Lerp(airPitchMin, airPitchMax, height), airPitchFilter);
    }

    void PlayLoop(SoundClip? clip, int samplePosition)
    {
        m_audio.clip = clip;
        if (clip is null) return;
        m_audio.Play();
        m_audio.SamplePosition = samplePosition;
    }
}
