/*
 * Tests how a wire's arc seizes a rider, doubles his weight and lets him go, and how lamps follow
 * the arcs. The rider's body is not simulated, so WeightAt moves him by hand, lets time pass and
 * reads his gravity scale. What it returns depends on where he stood before, so the order of the
 * calls matters.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class ElectricityTests : RideTest
{
    readonly Actor m_rider;
    int m_zaps;

    public ElectricityTests()
    {
        Layers.SetUp();
        Make<PhysicsManager>();
        // Begin adds one and end takes one away, so the field tells how many arcs hold him at the
        // moment.
        FXElectricityArc.PlayerZapBegin += (_, _) => m_zaps++;
        FXElectricityArc.PlayerZapEnd += (_, _) => m_zaps--;
        m_rider = Spawn(Skier(), -100).Actor!;
        m_rider.Object.Get<Body>()!.Simulated = false;
        m_rider.basePhysics.groundRaycastLayerMask = LayerMask.None;
    }

    static ElectricityTrigger Wire(float x)
    {
        var wire = SceneObject.NewTemplate("wire").Add<ElectricityTrigger>();
        wire.arcPrefab = SceneObject.NewTemplate("arc").Add<FXElectricityArc>();
        wire.arcPrefab.root = new SceneObject("root", wire.arcPrefab.Object);
        wire.arcPrefab.electricityRenderer = wire.arcPrefab.root.Add<LightningBolt>();
        return Pool.Spawn(wire, new Vector3(x, 0, 0), Quaternion.Identity)!;
    }

    /// <summary>His weight there, after a while.</summary>
    float WeightAt(float x, float seconds = 0.1f)
    {
        m_rider.Object.Position = new Vector3(x, 0, 0);
        Seconds(seconds);
        return m_rider.basePhysics.gravityScale;
    }

    [Fact]
    public void An_arc_takes_hold_later_than_it_lets_go_and_the_weight_eases_off()
    {
        var wire = Wire(0);
        // The tuple is evaluated from left to right: at 17 units he is not yet seized, at 15 he
        // is, and back at 17 he stays held. At 19 he is let go, and half a second later his weight
        // is still on its way from 2 to 1.
        Assert.Equal((1, 2, 2), (WeightAt(-17), WeightAt(-15), WeightAt(-17)));
        Assert.InRange(WeightAt(-19, 0.5f), 1.2f, 1.8f);

        // Back in time, the same arc holds on again.
        Assert.Equal((2, 1), (WeightAt(-10), m_zaps));
        Assert.True(All<LightningBolt>(includeInactive: false).Single().Enabled);
        Assert.Equal((1, 0), (WeightAt(-30, 1.2f), m_zaps));
        WeightAt(3);
        // No frame runs between the despawn and the check, so the wire must restore the weight and
        // end the zap as it goes.
        Pool.Despawn(wire);
        Assert.Equal((1, 0), (m_rider.basePhysics.gravityScale.Value, m_zaps));
    }

    [Fact]
    public void It_reaches_into_no_cave_and_lets_go_of_whoever_is_carried_off()
    {
        Wire(0);
        var roof = Ground(_ => 8, -20, 0);
        roof.Object.Layer = Layers.Cave;
        // The roof covers x = -20 to 0, so of two places equally far from the wire only the open
        // one is reached.
        Assert.Equal((1, 2), (WeightAt(-6), WeightAt(6)));
        Assert.Equal(1, WeightAt(-6, 1.2f));
        WeightAt(5);
        m_rider.Enabled = false;
        Seconds(0.1f);
        Assert.Equal(0, m_zaps);
    }

    [Fact]
    public void Lamps_burn_until_two_seconds_after_the_last_arc()
    {
        var lamps = Make<ElectricityListener>();
        lamps.effects = new SceneObject("glow");
        lamps.effects.SetActive(false);
        Wire(0);
        Wire(20);
        WeightAt(10);
        Assert.Equal(2, m_zaps);
        // At 30 the wire at 20 still holds him, so the lamps stay lit although the other arc ended
        // long before.
        WeightAt(30, 3.5f);
        Assert.True(lamps.effects.IsActive);
        WeightAt(60, 2.5f);
        Assert.True(lamps.effects.IsActive);
        Seconds(1);
        Assert.False(lamps.effects.IsActive);
    }
}
