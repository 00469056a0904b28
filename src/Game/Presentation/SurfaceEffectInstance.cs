/*
 * Ties one SurfaceEffect to the movement and height of an actor. Initialise replaces the empty
 * effect that stands there from the start, so SurfaceConfig can be read before it.
 */
namespace Vornhale.Game;

/// <summary>One surface at work under one actor.</summary>
public sealed class SurfaceEffectInstance
{
    const float MaxHoverDistance = 7;

    SurfaceEffect m_surfaceEffect = new();

    public SurfaceEffect SurfaceConfig => m_surfaceEffect;

    public bool IsMovingOnSurface { get; set; }

    public float HeightAboveGround { get; set; }

    /// <summary>
    /// The limit itself counts as hovering: 7 gives true and 7.1 false, and 0 gives true as well.
    /// </summary>
    public bool IsHovering => HeightAboveGround <= MaxHoverDistance;

    public void Initialise(SurfaceEffect surfaceEffect, AudioSource? audio, SceneObject moveEffectsTransform, SceneObject hoverEffectsTransform) =>
        m_surfaceEffect = surfaceEffect;

    public void UpdateEffects(float deltaTime) { }

    public void Deactivate() { }

    public void Clear() { }

    public void OnStopSFX() { }
}
