using System.Numerics;

namespace Vornhale.Game;

/// <summary>Something that stands in a row along a spline.</summary>
public sealed class SplineObject : Component
{
    /// <summary>How often it comes, compared with the others of the row.</summary>
    public int occurances = 1;

    /// <summary>Room to the next one.</summary>
    public FloatRange separation;
    public bool matchSplineRotation = true;

    /// <summary>Of no effect.</summary>
    public Vector3 randomRotationOffset;

    public event Action<SplineObject>? Despawned;

    /// <summary>The pool tells it.</summary>
    public void OnDespawn() => Despawned?.Invoke(this);
}
