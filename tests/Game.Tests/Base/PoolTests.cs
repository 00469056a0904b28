/*
 * Checks the object pool, which lends copies of a template and takes them back, and PoolList,
 * which does so for the elements of one parent. Pool.Despawn switches a copy off at once, but the
 * copy is free for lending only after the next frame, so most tests run Frames(1) between
 * returning and lending. Guest counts in static fields how often copies are enabled and returned;
 * the constructor resets these before each test and makes the pool.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class PoolTests : GameTest
{
    sealed class Guest : Component
    {
        public static int s_enabled, s_despawned;
        public SceneObject? friend;

        protected override void OnEnabled() => s_enabled++;

        /// <summary>
        /// Returns its friend from within its own return, so the pool is called again before the
        /// first call has ended. Without a friend it passes null, which the pool must accept.
        /// </summary>
        public void OnDespawn()
        {
            s_despawned++;
            Pool.Despawn(friend);
        }
    }

    readonly SceneObject m_template = SceneObject.NewTemplate("guest");

    public PoolTests()
    {
        Guest.s_enabled = Guest.s_despawned = 0;
        m_template.Add<Guest>();
        // A scale other than 1 shows whether a lent copy keeps that of its template.
        m_template.LocalScale = new Vector3(2);
        Make<Pool>();
    }

    SceneObject Spawn(float x = 0) => Pool.Spawn(m_template, new Vector3(x, 0, 0), Quaternion.Identity)!;

    [Fact]
    public void Copies_come_back_in_the_order_in_which_they_were_returned()
    {
        SceneObject[] first = [Spawn(), Spawn(), Spawn()];
        Assert.Equal("guest", first[0].Name);
        foreach (var copy in first) Pool.Despawn(copy);
        Assert.False(first[0].IsActive);

        // Until the next frame they count as lent.
        Assert.Equal(3, Pool.Instance!.GetActiveCount(m_template));
        // The three are still waiting for the frame, so a fourth copy has to be made.
        Assert.NotSame(first[0], Spawn());
        Frames(1);
        // First returned, first lent: the pool works as a queue.
        Assert.Equal(first, [Spawn(5), Spawn(), Spawn()]);
        Assert.Equal((new Vector3(5, 0, 0), new Vector3(2), true), (first[0].Position, first[0].WorldScale, first[0].IsActive));
    }

    [Fact]
    public void A_copy_returns_once_whoever_asks()
    {
        var heard = 0;
        Pool.Despawned += _ => heard++;
        SceneObject a = Spawn(), b = Spawn();
        // The two point at each other. Returning a returns b, which asks for a again; only a pool
        // that marks a copy before telling it gets out of this circle.
        a.Get<Guest>()!.friend = b;
        b.Get<Guest>()!.friend = a;
        Pool.Despawn(a);
        Pool.Despawn(a);
        Frames(1);
        // By now b is free, no longer just on its way back, and must be ignored in that state too.
        Pool.Despawn(b);
        Assert.Equal((2, 2, 2), (Guest.s_despawned, heard, Pool.GetTable(m_template)!.FreeCount));
        Pool.DespawnAll();
        Assert.Equal(2, Guest.s_despawned);

        // What the view has left behind is sent back through its table.
        var passed = Spawn();
        Frames(1);
        Pool.GetTable(m_template)!.Despawn(passed);
        Frames(1);
        Assert.Equal((3, 0), (heard, Pool.Instance!.GetActiveCount(m_template)));
    }

    [Fact]
    public void Destroyed_copies_are_forgotten_and_strangers_destroyed()
    {
        var lost = Spawn();
        var free = Spawn();
        Pool.Despawn(free);
        Frames(1);
        // One copy is destroyed while lent, the other while free. The next Spawn must pass over
        // the free one, and the lent one must drop out of the active count.
        lost.DestroyNow();
        free.DestroyNow();
        var next = Spawn();
        Assert.False(next.IsDestroyed);
        Frames(1);
        Assert.Equal(1, Pool.GetTable(m_template)!.ActiveCount);

        var stranger = new SceneObject("stranger");
        Pool.Despawn(stranger);
        Frames(1);
        Assert.True(stranger.IsDestroyed);
    }

    [Fact]
    public void Preallocated_copies_sleep_until_they_are_needed()
    {
        Spawn();
        Guest.s_enabled = 0;
        Pool.Instance!.DoPreallocate(m_template, 5);
        // The number is a total that includes lent copies: 5 wanted less 1 lent leaves 4 to make,
        // and none of them is enabled.
        Assert.Equal((4, 0), (Pool.GetTable(m_template)!.FreeCount, Guest.s_enabled));
        Spawn();
        Assert.Equal(1, Guest.s_enabled);
        Pool.Instance.DoPreallocate(m_template, 3);
        // Two are lent and three free, which is already more than 3, so nothing is made and
        // nothing thrown away.
        Assert.Equal(3, Pool.GetTable(m_template)!.FreeCount);
    }

    [Fact]
    public void Letting_go_of_everything_ends_every_copy()
    {
        SceneObject lent = Spawn(), free = Spawn();
        Pool.Despawn(free);
        Frames(1);
        Pool.ReleaseAll();
        Assert.True(lent.IsDestroyed && free.IsDestroyed);
        // One call for the copy returned earlier and one for the copy still lent; release does not
        // tell the free one again.
        Assert.Equal(2, Guest.s_despawned);
        Assert.Empty(Pool.Tables);
    }

    [Fact]
    public void Lending_and_returning_allocates_nothing_once_under_way()
    {
        // The first rounds make the copy and let the lists grow to their size, so that the
        // measured rounds show only the steady cost.
        for (var i = 0; i < 20; i++) Cycle();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 50; i++) Cycle();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Cycle()
        {
            Pool.Despawn(Spawn());
            // Stands in for a frame, so that the rest of the engine's work is not measured.
            Pool.Instance!.UpdateTables();
        }
    }

    [Fact]
    public void The_world_shifts_under_the_lent_copies()
    {
        Pool.Instance!.Object.Position = new Vector3(3, 0, 0);
        var copy = Pool.Spawn(m_template, new Vector3(10005, 2, 0), Quaternion.Identity)!;
        TransformUtils.MoveChildren(Pool.Instance.Object, new Vector3(-10000, 0, 0));
        // Only the children move: 10005 - 10000 = 5, while the pool stays at 3.
        Assert.Equal((new Vector3(5, 2, 0), new Vector3(3, 0, 0)), (copy.Position, Pool.Instance.Object.Position));
    }

    [Fact]
    public void A_pooled_list_shows_its_used_elements()
    {
        var made = 0;
        var parent = new SceneObject("parent");
        var list = new PoolList<Guest>(m_template.Get<Guest>()!, parent, 3, _ => made++);
        // The three elements made in advance are free, and Count covers only those in use.
        Assert.Equal((0, 3, 3), (list.Count, list.FreeCount, parent.ChildCount));
        Guest a = list.Spawn(), b = list.Spawn();
        list.Spawn();
        list.Spawn();
        Assert.Equal((4, true), (made, a.Object.IsActive));
        list.Despawn(a);
        list.Despawn(b);
        // The second return of the same element must not enter it twice, or FreeCount would be 3
        // and two callers could get it.
        list.Despawn(b);
        Assert.Equal((2, false), (list.FreeCount, b.Object.IsActive));
        // Last returned, first lent, unlike the pool above.
        Assert.Same(b, list.Spawn());
        var walked = new List<Guest>();
        foreach (var element in list) walked.Add(element);
        Assert.Equal(list.Count, walked.Count);
        list.DespawnAll();
        Assert.Equal(4, list.FreeCount);
        Assert.Throws<NotImplementedException>(() => list.Add(a));
    }
}
