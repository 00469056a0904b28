using System.Numerics;

namespace Vornhale.Content;

/// <summary>Lays sidings where a run begins, and lifts him onto them: on bare snow a minecart would tip him out at once.</summary>
sealed class LaysRails : Modifier_OnArrival
{
    const int Sidings = 5;

    /// <summary>Between them one has to jump.</summary>
    const float Gap = 8;

    /// <summary>How far behind him the first one begins, and how high he has to be to come down on it.</summary>
    const float Behind = 4, Lift = 2;

    protected override void Act(Player player)
    {
        if (PhysicsManager.Instance is not { } physics) return;
        var from = player.Object.Position.X - Behind;
        for (var i = 0; i < Sidings; i++, from += Tracks.SidingLength + Gap) Lay(physics, from);
        player.Object.Position += new Vector3(0, Lift, 0);
    }

    /// <summary>As the slope runs from its beginning to its end, but above all bumps between them.</summary>
    static void Lay(PhysicsManager physics, float from)
    {
        const int steps = 12;
        if (!physics.GetGroundHeight(from, out var first) || !physics.GetGroundHeight(from + Tracks.SidingLength, out var last)) return;
        var bump = 0f;
        for (var i = 1; i < steps; i++)
            if (physics.GetGroundHeight(from + Tracks.SidingLength * i / steps, out var ground))
                bump = MathF.Max(bump, ground - MathUtils.Lerp(first, last, (float)i / steps));
        var angle = MathF.Atan2(last - first, Tracks.SidingLength) * 180 / MathF.PI;
        Pool.Spawn(AssetStore.Load<SceneObject>("Course/track"), new(from + Tracks.SidingLength / 2, (first + last) / 2 + bump, 0), Rotations.AboutZ(angle));
    }
}
