namespace Vornhale.Game;

/// <summary>One of the game's sounds. Bundles can change the clip behind it.</summary>
public sealed class Sound(string name) : Asset(name)
{
    public SoundClip? clip;

    /// <summary>More recordings, so that a sound which is heard all the time does not always sound the same.</summary>
    public SoundClip[] others = [];

    public Sound(string name, SoundClip? clip) : this(name) => this.clip = clip;

    /// <summary>One of its recordings, at random.</summary>
    public SoundClip? AnyClip
    {
        get
        {
            var choice = others.Length == 0 ? 0 : Random.Shared.Next(others.Length + 1);
            return choice == 0 ? clip : others[choice - 1];
        }
    }
}
