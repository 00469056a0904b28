/*
 * Tests how a rope is strung from a master on the right to a slave on the left, and how it behaves
 * under a rider. The constructor prepares a rope template with one kind of attachment; Slave and
 * Master spawn the two ends from fresh templates. Stringing happens in the frames after the spawn,
 * so the tests run Frames before they look. Ropes and pieces come from the pool, and its tables
 * are searched by prefab name to find them.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class RopeTests : RideTest
{
    readonly Rope m_line;

    public RopeTests()
    {
        Layers.SetUp();
        Make<PhysicsManager>();
        var piece = SceneObject.NewTemplate("piece").Add<RopeAttachment>();
        piece.detachReplacementPrefab = SceneObject.NewTemplate("falling");
        m_line = SceneObject.NewTemplate("line").Add<Rope>();
        m_line.Object.Layer = Layers.Platform_Player;
        m_line.attachmentPrefabs = [piece];
        (m_line.evenlySpaceAttachments, m_line.attachmentStartEndPadding) = (true, 4);
        (m_line.minAttachmentDensity, m_line.maxAttachmentDensity) = (12.6f, 12.6f);
    }

    static RopeHardpointSlave Slave(float x, float y = 0, string category = "")
    {
        var slave = SceneObject.NewTemplate("slave").Add<RopeHardpointSlave>();
        slave.ropeCategory = category;
        return Pool.Spawn(slave, new Vector3(x, y, 0), Quaternion.Identity)!;
    }

    RopeHardpointMaster Master(float x, string category = "")
    {
        var master = SceneObject.NewTemplate("master").Add<RopeHardpointMaster>();
        (master.ropePrefab, master.ropeCategory) = (m_line, category);
        return Pool.Spawn(master, new Vector3(x, 0, 0), Quaternion.Identity)!;
    }

    /// <summary>
    /// The master stands at x = 0, so x is the slave's offset from it. The slave must be to the
    /// left and at least 10 away: -10 passes, while -9.9 and 20 do not. At 35 units across, a rise
    /// of 11.9 still passes and 12.1 does not. A "vine" end does not join a "wire" one.
    /// </summary>
    [Theory]
    [InlineData(-10, 0, "", true)]
    [InlineData(-9.9f, 0, "", false)]
    [InlineData(20, 0, "", false)]
    [InlineData(-35, 11.9f, "", true)]
    [InlineData(-35, 12.1f, "", false)]
    [InlineData(-20, 0, "vine", false)]
    [InlineData(-20, 0, "wire", true)]
    public void A_line_is_strung_to_ends_that_suit_it(float x, float y, string category, bool isStrung)
    {
        var (slave, master) = (Slave(x, y, category), Master(0, "wire"));
        Frames(2);
        Assert.Equal((isStrung, isStrung), (slave.IsAttached, master.IsAttached));
    }

    [Fact]
    public void Each_end_is_used_once_and_whoever_is_gone_at_once_strings_nothing()
    {
        var slave = Slave(-40);
        // The master is gone before any frame has run, so the slave must stay free for the next
        // one.
        Pool.Despawn(Master(0));
        Frames(2);
        Assert.False(slave.IsAttached);

        // Both masters could use the slave at -40, but it serves only one, so the second is left
        // without a rope.
        RopeHardpointMaster first = Master(0), second = Master(10);
        var cull = Make<RopeAutoCullDetached>();
        cull.ropeMasters = [second];
        Frames(2);
        Assert.Equal((true, false), (first.IsAttached, second.IsAttached));
        cull.OnBecameVisible();
        Frames(1);
        // The local still holds a reference, so this counts on the component's own == operator,
        // which equates a destroyed one with null. Assert.Null would test the bare reference and
        // fail.
        Assert.True(cull == null);

        // It goes with its right end, and all that hangs on it goes along.
        Pool.Despawn(first);
        Frames(2);
        Assert.DoesNotContain(Pool.Tables, table => table.Prefab!.Name is "line" or "piece" && table.ActiveCount > 0);
    }

    [Fact]
    public void It_sags_below_whoever_lands_and_what_hung_there_falls_behind_him()
    {
        Slave(-40);
        Master(0);
        Frames(2);
        var rope = Pool.Tables.Single(table => table.Prefab!.Name == "line").ActiveObjects[0].Get<Rope>()!;
        var landings = 0;
        rope.PlayerHitRope += () => landings++;
        Assert.Single(rope.Object.GetAllBelow<MeshRenderer>());
        Assert.Equal((40, 9), (rope.TotalWidth, rope.Object.Get<EdgeCollider>()!.points.Length));
        Assert.InRange(rope.InterpolateColliderHeightLocal(0.5f), -4, -0.8f);
        // At rest the drawn line lies 0.75 above the collider; under a rider this gap all but
        // closes, as the later check shows.
        Assert.Equal(0.75f, rope.InterpolateDynamicHeightLocal(0.5f) - rope.InterpolateColliderHeightLocal(0.5f), 3);

        var skier = Skier();
        skier.Object.Layer = Layers.Actor_Player;
        var rider = Spawn(skier, -34, 1.5f).Actor!;
        rider.Velocity = new Vector2(14, 0);
        Seconds(1.1f);
        // Turns his x into a share of the rope's width, counted from the left end at -40: x = -20
        // gives 0.5.
        var under = (rider.Object.Position.X + 40) / 40;
        Assert.Equal(1, landings);
        Assert.InRange(rope.InterpolateDynamicHeightLocal(under) - rope.InterpolateColliderHeightLocal(under), -0.1f, 0.3f);
        // Evenly spaced with a padding of 4, the pieces hang at -36, -28, -20, -12 and -4. From
        // -34, at 14 units a second, 1.1 seconds bring him to about -18.6, so he has passed -28
        // and -20 and not yet reached the rest.
        var left = Pool.Tables.Single(table => table.Prefab!.Name == "piece").ActiveObjects.Select(piece => MathF.Round(piece.Position.X)).ToList();

        // The one at which he came down held for that moment.
        Assert.Equal([-36, -28, -12, -4], left.Order());
    }
}
