namespace Vornhale.Game;

/// <summary>Plays the clips and the sound of a cut-scene at the same time.</summary>
public sealed class Timeline : Component
{
    /// <summary>Seconds until the scene is over.</summary>
    public float duration = 1;
    public ClipPlayer[] players = [];
    public string clip = "";
    public AudioSource? sound;

    public void Play()
    {
        foreach (var player in players) player.Play(clip.Length == 0 ? null : clip);
        sound.OrNull()?.Play();
    }
}
