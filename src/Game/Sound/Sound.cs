namespace Vornhale.Game;

/// <summary>A sound of the game. Bundles can change the clip behind it.</summary>
public sealed class Sound(string name) : Asset(name)
{
    public SoundClip? clip;

    public Sound(string name, SoundClip? clip) : this(name) => this.clip = clip;
}
