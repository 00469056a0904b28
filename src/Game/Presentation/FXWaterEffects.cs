/*
 * Holds the particles, trail and sounds of a body in water and takes reports of what the body
 * does. Skims and splashes come with a point and a normal of the water in two dimensions, a
 * landing only with its speed.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Splashes and bubbles of a body in water.</summary>
public sealed class FXWaterEffects : Component
{
    /// <summary>
    /// Disabled is zero and so the value of a field that nobody has set.
    /// </summary>
    public enum State { Disabled = 0, Surface = 1, Underwater = 2 }

    public float radius = 1;
    public ParticleSystem? underwaterParticles;
    public FXTrail? underwaterTrail;
    public float underwaterSubmergedRatio = 0.5f;
    public ParticleSystem? skimParticles, enterSplashParticles, exitSplashParticles, dripParticles;
    public SceneObject? surfacePivot;
    public AudioSourceSettings? audioSourceSettings;
    public Sound? jumpSound, landSound, skimSound, splashSound;
    public float minTimeBetweenLands = 0.5f;
    public Sound? underwaterSound;

    public Actor? Actor { get; set; }

    public void Jump() { }

    public void Land(float speedTowardsContact) { }

    public void Skim(Vector2 waterPosition, Vector2 waterNormal) { }

    public void Splash(Vector2 waterPosition, Vector2 waterNormal, float normalSpeed) { }

    public void PlayLoopingSound(Sound? loopingSound) { }
}
