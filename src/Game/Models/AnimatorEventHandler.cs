namespace Vornhale.Game;

/// <summary>Handles the steps, sounds and glances that a figure's animations call for.</summary>
public sealed class AnimatorEventHandler : Component
{
    public abstract class Event
    {
        public string name = "";
    }

    public sealed class SoundEvent : Event
    {
        public Sound[] sounds = [];

        /// <summary>Chance that the sound is heard at all, 0 to 1.</summary>
        public float chance = 1;

        /// <summary>Name of the animator's value that sets the volume; may be empty.</summary>
        public string volumeParameter = "";

        /// <summary>Name of the animator's flag that allows the sound; may be empty.</summary>
        public string enableParameter = "";
    }

    public sealed class FootstepEvent : Event
    {
        public FootstepType footstepType;
    }

    public sealed class ModelLookEvent : Event
    {
        public bool enabled;
    }

    public List<SoundEvent> soundEvents = [];
    public List<FootstepEvent> footstepEvents = [];
    public List<ModelLookEvent> modelLookEvents = [];
    public AudioSourceSettings? audioSourceSettings;

    Animator? m_animator;
    AudioSource? m_audio;
    string m_lastEventName = "";
    float m_lastEventTime = float.MinValue;

    public event Action<FootstepType>? Footstepped;

    public event Action<bool>? ModelLookChanged;

    protected override void OnCreated()
    {
        m_animator = Object.Get<Animator>();
        m_audio = audioSourceSettings?.CreateSource(Object);
    }

    /// <summary>Called by the animations. When two clips blend, both may call it for the same event in one frame; the second call is ignored.</summary>
    public void HandleEvent(string eventName)
    {
        if (eventName == m_lastEventName && Time.Now == m_lastEventTime) return;
        (m_lastEventName, m_lastEventTime) = (eventName, Time.Now);
        if (Find(soundEvents, eventName) is { sounds.Length: > 0 } sound
            && (m_animator is null || sound.enableParameter.Length == 0 || m_animator.GetBool(sound.enableParameter))
            && (sound.chance >= 1 || Random.Shared.NextSingle() < sound.chance))
            PlaySound(SoundUtils.Pick(sound.sounds)!, m_animator is null || sound.volumeParameter.Length == 0 ? 1
                : MathUtils.Clamp01(m_animator.GetFloat(sound.volumeParameter)));
        if (Find(footstepEvents, eventName) is { } step) Footstepped?.Invoke(step.footstepType);
        if (Find(modelLookEvents, eventName) is { } look) ModelLookChanged?.Invoke(look.enabled);
    }

    static T? Find<T>(List<T> events, string name) where T : Event
    {
        for (var i = 0; i < events.Count; i++)
            if (events[i].name == name) return events[i];
        return null;
    }

    public void PlaySound(Sound sound, float volume)
    {
        if (m_audio.OrNull() is not { } audio) return;
        audio.volume = volume;
        SoundUtils.Play(audio, sound);
    }
}
