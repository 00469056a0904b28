/*
 * Holds the settings of one surface as plain data. SurfaceEffectInstance copies its three particle
 * systems for an actor, and goes back to it for the movement sound and the full sticky rate.
 */
namespace Vornhale.Game;

/// <summary>What moving over one surface looks and sounds like.</summary>
public sealed class SurfaceEffect
{
    public sealed class FootstepSoundConfig
    {
        public FootstepType footstepType;
        public Sound?[] sounds = [];
    }

    public SurfaceMaterial? material;
    public ParticleSystem? moveParticles;
    public ParticleSystem? stickyParticles;
    public ParticleSystem? hoverParticles;
    public Sound? moveSound;
    public Sound? jumpSound;
    public Sound?[] landSounds = [];
    public FootstepSoundConfig[] footstepSounds = [];
    public SceneObject? impactEffect;
}
