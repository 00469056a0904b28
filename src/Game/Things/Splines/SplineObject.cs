using System.Numerics;

namespace Vornhale.Game;

/// <summary>Something that stands in a row along a spline.</summary>
public sealed class SplineObject : Component
{
    /// <summary>How often this thing appears, compared with the others in the row.</summary>
    public int occurances = 1;

    /// <summary>Distance from the previous thing in the row.</summary>
    public FloatRange separation;
    public bool matchSplineRotation = true;

    /// <summary>Has no effect.</summary>
    public Vector3 randomRotationOffset;

    public event Action<SplineObject>? Despawned;

    /// <summary>Called by the pool.</summary>
    public void OnDespawn() => Despawned?.Invoke(this);
}
