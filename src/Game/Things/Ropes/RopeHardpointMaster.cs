using System.Numerics;

namespace Vornhale.Game;

/// <summary>The right end of a rope. It strings the rope to a free left end behind it.</summary>
public sealed class RopeHardpointMaster : Component
{
    /// <summary>Only ends of the same kind are joined; an empty kind fits any.</summary>
    public string ropeCategory = "";
    public float minDistance = 10, maxDistance = 80;

    /// <summary>Greatest difference in height between the two ends, when they are far apart and when they are close together.</summary>
    public float verticalToleranceFar = 20, verticalToleranceNear = 4;
    public float spawnChance = 1;
    public Rope? ropePrefab;

    Action? m_tryAttach;
    Rope? m_rope;

    public bool IsAttached { get; private set; }

    // Looks for the rope's other end a moment later, when everything that was placed with it exists.
    protected override void OnEnabled()
    {
        IsAttached = false;
        CallLater(m_tryAttach ??= TryAttach, 0);
    }

    protected override void OnDisabled()
    {
        CancelCall(m_tryAttach!);
        Pool.Despawn(m_rope);
        m_rope = null;
    }

    public void TryAttach()
    {
        if (Rng.Value > spawnChance || FindAvailableSlave() is not { } slave) return;
        m_rope = Pool.Spawn(ropePrefab, slave.Object.Position, Quaternion.Identity);
        if (m_rope is null) return;
        m_rope.Attach(this, slave);
        IsAttached = true;
    }

    /// <summary>Returns a free left end that fits this one, at random if there are several.</summary>
    public RopeHardpointSlave? FindAvailableSlave()
    {
        RopeHardpointSlave? chosen = null;
        var count = 0;
        foreach (var slave in RopeHardpointSlave.availableHardpoints)
            if (Suits(slave) && Rng.Range(0, ++count) == 0) chosen = slave;
        return chosen;
    }

    bool Suits(RopeHardpointSlave slave)
    {
        if (!slave.CanAttach || (slave.ropeCategory != "" && ropeCategory != "" && slave.ropeCategory != ropeCategory)) return false;
        var toSlave = slave.Object.Position - Object.Position;
        var (distance, height) = (-toSlave.X, MathF.Abs(toSlave.Y));
        if (distance < minDistance || distance > maxDistance || height > verticalToleranceFar) return false;
        if (height > MathUtils.Lerp(verticalToleranceNear, verticalToleranceFar, Math.Clamp(distance / (maxDistance - minDistance), 0, 1))) return false;
        return ropePrefab is not null && !ropePrefab.WouldCollide(Object.Position, slave.Object.Position);
    }
}
