/*
 * Holds the sound, fade time and cooldown of a jetpack's thrust, and receives the actor's lift
 * input from outside.
 */
namespace Vornhale.Game;

/// <summary>The thrust of the jetpack.</summary>
public sealed class JetpackSounds : Component
{
    public enum State { Idle = 0, Accelerating = 1, Falling = 2 }

    public AudioSourceSettings? audioSourceSettings;
    public Sound? accelSound;
    public float accelSoundFadeTime = 0.4f;
    public float accelSoundCooldown = 0.8f;

    public float ActorLiftInput { get; set; }
}
