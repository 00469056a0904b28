namespace Vornhale.Game;

/// <summary>Tells of the steps, sounds and glances in a figure's animations.</summary>
public sealed class AnimatorEventHandler : Component
{
    public abstract class Event
    {
        public string name = "";
    }

    public sealed class SoundEvent : Event
    {
        public Sound[] sounds = [];

        /// <summary>A value of the animator that sets how loud, or nothing.</summary>
        public string volumeParameter = "";

        /// <summary>A switch of the animator that allows the sound, or nothing.</summary>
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

    public event Action<FootstepType>? Footstepped;

    public event Action<bool>? ModelLookChanged;

    /// <summary>Called by the animations.</summary>
    public void HandleEvent(string eventName) { }

    public void PlaySound(Sound sound, float volume) { }
}
