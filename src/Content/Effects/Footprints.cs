using System.Numerics;

namespace Vornhale.Content;

/// <summary>Paws and hooves leave prints behind them, where skis leave a line.</summary>
sealed class Footprints : Component
{
    const int Kept = 16;

    /// <summary>Distance from one pair of prints to the next.</summary>
    const float Stride = 2.2f;

    Actor m_actor = null!;
    FXMeshTrail m_prints = null!;

    /// <param name="ride">The mount that leaves the prints.</param>
    /// <param name="size">Radius of one foot.</param>
    public static void Behind(Player ride, float size)
    {
        ride.Object.Get<ActorEffects>()!.moveTrail = null;
        ride.Object.Node("prints", Vector3.Zero).With<Footprints>().With<FXMeshTrail>(trail =>
            (trail.maxSegments, trail.minSegmentDistance, trail.mesh, trail.material) = (Kept, Stride, Pair(size), RideEffects.TrackShade));
    }

    /// <summary>
    /// The prints of two feet, one of them half a stride ahead of the other. Each print is three times as long into the screen as along the slope. Otherwise it
    /// would not look round, as the camera is so low.
    /// </summary>
    static Mesh Pair(float size)
    {
        var pair = new FacetMesh();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var i = 0; i < 8; i++) pair.Triangle(Edge(side, 0, 0), Edge(side, i, 1), Edge(side, i + 1, 1), Colour.White, Vector3.UnitY);
        return pair.Build("prints");

        Vector3 Edge(int side, int corner, float radius)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / 8);
            return new(side * Stride / 4 + cos * radius * size, 0.08f, (side * 1.5f + sin * radius * 3) * size);
        }
    }

    protected override void OnCreated()
    {
        m_actor = Object.GetAbove<Actor>()!;
        m_prints = Object.Get<FXMeshTrail>()!;
    }

    // The trail begins where it is switched on, which must not be in the air.
    protected override void OnEnabled() => m_prints.Enabled = false;

    protected override void OnFrame()
    {
        // There are no prints on rails, roofs or ice.
        var material = m_actor.LastGroundContactMaterial;
        var treads = m_actor.OnGround && (material == Surfaces.Snow || material == Surfaces.Sand || material == Surfaces.Mud || material == Surfaces.Dust);
        if (treads)
        {
            Object.SetPose(new Vector3(m_actor.LastGroundContactPosition, 0), GeometryUtils.QuaternionFromUp(m_actor.LastGroundContactNormal));
            m_prints.Enabled = true;
        }
        m_prints.Emit = treads;
    }
}
