namespace Vornhale.Game;

/// <summary>Wind that swells the higher the player is above the ground.</summary>
public sealed class AmbienceWind : Component
{
    public AudioSourceSettings? audioSourceSettings;
    public Sound? windSound;

    /// <summary>Lower than this it does not start.</summary>
    public float activationHeight = 40;
    public FloatRange heightRange = new(30, 120);
    public float fadeInDuration = 3, fadeOutDuration = 2;
}
