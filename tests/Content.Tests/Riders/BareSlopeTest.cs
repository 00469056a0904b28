using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>An even slope with nothing on it, for bodies and what they meet.</summary>
public abstract class BareSlopeTest : RideTest
{
    protected const float Slope = 0.4f;

    /// <summary>All that he has been.</summary>
    private protected readonly List<string> m_bodies = [];

    private protected readonly EdgeCollider m_ground;

    protected BareSlopeTest()
    {
        Layers.SetUp();
        Make<PhysicsManager>();
        m_ground = Ground(x => -Slope * x, from: -400, to: 8000);
        m_ground.Object.Layer = Layers.Terrain;
        PlayerManager.PlayerAdded += (body, _) => m_bodies.Add(body.Name);
    }

    protected static Player Rider => Player.Instance!;

    protected static SceneObject Meet(string path, float ahead)
    {
        var x = Rider.Object.Position.X + ahead;
        return Pool.Spawn(AssetStore.Load<SceneObject>(path)!, new(x, -Slope * x, 0), Quaternion.Identity)!;
    }

    protected static void MeetHoopOfCoins(float ahead)
    {
        var hoop = Meet("Chains/coins_hoop", ahead);
        hoop.Get<CollectableChain>()!.SpawnChain([new() { position = hoop.Position, normal = Vector3.UnitY }]);
    }

    /// <summary>Rides up to a beast and takes off in time to come down on its back.</summary>
    protected static void LeapOnto(SceneObject beast)
    {
        for (var frame = 0; frame < 600 && beast.IsActive; frame++)
        {
            var (way, speed) = (beast.Position.X - Rider.Object.Position.X, Rider.Actor!.Velocity.X - beast.Get<Actor>()!.Velocity.X);
            Rider.LiftInput = way < 0.4f * speed ? 1 : 0;
            Frames(1);
        }
        Rider.LiftInput = 0;
    }
}
