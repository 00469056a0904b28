using System.Numerics;

namespace Vornhale.Game;

/// <summary>A front of dust that no height escapes.</summary>
public sealed class DustStorm : Threat
{

    /// <summary>How far behind its front it catches.</summary>
    public float destroyToleranceDistance = 2;
    public DistanceModifier[] distanceModifiers = [new()];

    public override bool Contains(Vector3 point) => false;
}
