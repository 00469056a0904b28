using System.Numerics;

namespace Vornhale.Game;

/// <summary>A round maw that bounds down the course and swallows what it overtakes.</summary>
public sealed class Chomper : Threat
{
    public new sealed class DistanceModifier : Threat.DistanceModifier
    {
        public float radiusIncrease = 1;
    }

    public float radius = 3;

    /// <summary>Share of the radius that catches.</summary>
    public float coreRatio = 0.5f;

    /// <summary>How far below its middle it still catches.</summary>
    public float height = 6;

    /// <summary>How quickly it brakes once the player is behind it.</summary>
    public float stopSpeedFilter = 4;
    public float gravity = -40;
    public LayerMask groundLayerMask;
    public DistanceModifier[] distanceModifiers = [new()];

    /// <summary>Head and body, turned towards the player.</summary>
    public SceneObject? rotationPivot;
    public float rotationFilter = 5;

    /// <summary>Told "near_player".</summary>
    public Animator? animator;
    public float nearPlayerDistance = 15, nearPlayerHeight = 30;

    public override bool Contains(Vector3 point) => false;
}
