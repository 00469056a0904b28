using System.Numerics;

namespace Vornhale.Game;

/// <summary>A front of dust that no height escapes.</summary>
public sealed class DustStorm : Threat
{
    public sealed class DistanceModifier
    {
        public float distance = 5000;
        public float farSpeedIncrease = 5, closeSpeedIncrease = 5;
    }

    public float closeSpeed = 20, farSpeed = 40, farDistance = 100;

    /// <summary>How far behind its front it catches.</summary>
    public float destroyToleranceDistance = 2;
    public DistanceModifier[] distanceModifiers = [new()];

    public override bool Contains(Vector3 point) => false;
}
