/*
 * Gives an object a fresh random position, turn, size or texture each time it is switched on. The
 * components that move, turn or scale it store its local value in OnCreated, and OnEnabled
 * combines that value with a new draw.
 */
using System.Numerics;

namespace Vornhale.Game;

// Poses vary from the one that the object was created with, not from the last one, so that pooled objects do not drift.

public sealed class RandomOffset : Component
{
    public Vector3Range offsetRange = new();

    Vector3 m_initial;

    protected override void OnCreated() => m_initial = Object.LocalPosition;

    protected override void OnEnabled() => Object.LocalPosition = m_initial + offsetRange.GetRandomValue();
}

public sealed class RandomRotation : Component
{
    public Vector3 axis = Vector3.UnitY;
    public float minRotation, maxRotation = 360;

    Quaternion m_initial;

    protected override void OnCreated() => m_initial = Object.LocalRotation;

    /// <summary>
    /// The range is in degrees and is converted to radians here, so 90 becomes about 1.57. The
    /// random turn stands on the left and so acts after the initial one, about an axis in the
    /// parent's space. The axis may have any length but zero, which cannot be normalised.
    /// </summary>
    protected override void OnEnabled() =>
        Object.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), Rng.Range(minRotation, maxRotation) * MathF.PI / 180) * m_initial;
}

public sealed class RandomEulerRotation : Component
{
    public Vector3Range rotationRange = new(0, -180, 0, 0, 180, 0);

    Quaternion m_initial;

    protected override void OnCreated() => m_initial = Object.LocalRotation;

    protected override void OnEnabled() => Object.LocalRotation = Rotations.FromEuler(rotationRange.GetRandomValue()) * m_initial;
}

public sealed class RandomScale : Component
{
    public FloatRange scale = new(1, 1.25f);

    Vector3 m_initial;

    protected override void OnCreated() => m_initial = Object.LocalScale;

    /// <summary>
    /// One factor serves all three axes, which keeps the proportions: 1.25 turns (2, 2, 1) into
    /// (2.5, 2.5, 1.25).
    /// </summary>
    protected override void OnEnabled() => Object.LocalScale = m_initial * scale.GetRandomValue();
}

public sealed class RandomTexture : Component
{
    public List<Texture> textures = [];

    protected override void OnEnabled()
    {
        if (textures.Count > 0 && Object.Get<Renderer>()?.OwnMaterial is { } material) material.MainTexture = textures[Rng.Range(0, textures.Count)];
    }
}
