namespace Vornhale.Game;

/// <summary>The right end of a rope: strings one to a free end behind it.</summary>
public sealed class RopeHardpointMaster : Component
{
    /// <summary>Only ends of the same kind are joined; an empty one suits all.</summary>
    public string ropeCategory = "";
    public float minDistance = 10, maxDistance = 80;

    /// <summary>Difference in height that is allowed far away and close by.</summary>
    public float verticalToleranceFar = 20, verticalToleranceNear = 4;
    public float spawnChance = 1;
    public Rope? ropePrefab;

    public bool IsAttached => false;

    public void TryAttach() { }

    public RopeHardpointSlave? FindAvailableSlave() => null;
}
