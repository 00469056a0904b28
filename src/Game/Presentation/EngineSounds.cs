/*
 * Holds the settings for a vehicle's two engine loops and registers as an audio decoration through
 * Category. The ground loop has ranges for volume and pitch; the air loop has a delay, a pitch
 * range and a height range.
 */
namespace Vornhale.Game;

/// <summary>The engine of a vehicle, on the ground and in the air.</summary>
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
    public float airPitchFilter = 5;
    public string modelEventEngineStart = "engine_start";

    public override ModelDecorationCategory Category => ModelDecorationCategory.Audio;
}
