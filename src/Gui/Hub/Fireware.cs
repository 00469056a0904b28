namespace Vornhale.Gui;

/// <summary>The sound of rockets far off.</summary>
public sealed class Fireware : Component
{
    public AudioSource? audioSource;

    public void UpdateSoundAudio() { }

    public void PauseAudio() { }

    public void ResetAudio() { }
}
