namespace Vornhale.Game;

/// <summary>A loop that a figure makes while it is started.</summary>
public sealed class ModelIdleSound : ModelDecoration
{
    public AudioSourceSettings? audioSourceSettings;
    public Sound? sound;
    public float volume = 1;
    public string modelEventIdleStart = "engine_start";

    public override ModelDecorationCategory Category => ModelDecorationCategory.Audio;
}
