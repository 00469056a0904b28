/*
 * Gathers the particles, ribbon trail and sounds of one sliding contact, and is steered from
 * outside by a switch, a trail scale and calls for jumps and landings.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Spray, trail and sound of something that slides.</summary>
public sealed class FXSurfaceEffect : Component
{
    public ParticleSystem? particles;
    public ParticleSystem? trailParticles;
    public float trailParticlesDisableDelay = 1;
    public FXTrail? trail;
    public float trailMaxStartWidth = 2;
    public AudioSourceSettings? audioSourceSettings;
    public Sound? moveSound, jumpSound, landSound;
    public float minTimeBetweenLands = 0.5f;

    public bool Active { get; set; }

    public float TrailScale { set { } }

    /// <summary>
    /// No copy is kept: writing moves the scene object itself, and reading sees moves made
    /// elsewhere.
    /// </summary>
    public Vector3 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    public void Jump() { }

    public void Land(float speedTowardsContact) { }

    public void DisableTrailParticles() { }
}
