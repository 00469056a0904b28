using System.Numerics;

namespace Vornhale.Game;

/// <summary>A patrol car that stays behind the player, and a policeman who leaps from it.</summary>
public sealed class Police : Threat
{
    public sealed class VehicleStage
    {
        public SceneObject? prefab;
        public float gravity = 30;

        /// <summary>Where the policeman stands, as seen from the car.</summary>
        public Vector3 standPosition = new(1.6f, 1.2f, 0);
    }

    public Policeman? policemanPrefab;

    /// <summary>The first one drives.</summary>
    public VehicleStage[] vehicles = [];

    /// <summary>Leads at which the policeman leaps, and gives up.</summary>
    public float attackPlayerDistance = 6, forgetPlayerDistance = 16;

    /// <summary>Leads between which the car slows to a stop.</summary>
    public float slowDistance = 8, stopDistance = 3;
    public DistanceModifier[] distanceModifiers = [new()];

    public Police() => (closeSpeed, farSpeed) = (15, 30);

    public bool CanAttack => false;

    public override bool Contains(Vector3 point) => false;

    /// <summary>Puts the policeman back on the car.</summary>
    public void ResetPoliceman() { }
}
