/*
 * Runs tweens on a scene object frame by frame and compares its position, scale or rotation with
 * where the tween should be by then. A frame counts as 1/60 s, so a number of frames stands for a
 * stretch of time. The easing curves are checked directly, without any frames.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vornhale.Engine.Tests;

public sealed class TweenTests : EngineTest
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so every test starts with an
    /// untouched object.
    /// </summary>
    readonly SceneObject m_object = new("target");

    /// <summary>
    /// The extra frame makes sure that the time has passed despite rounding: 0.25 s gives 15 + 1 =
    /// 16 frames.
    /// </summary>
    static void Seconds(float seconds) => Frames((int)MathF.Ceiling(seconds * 60) + 1);

    [Fact]
    public void A_tween_arrives_exactly_and_in_real_time()
    {
        // Game time stands still, yet the tween has to run. After 15 of its 30 frames it is
        // halfway, near 5; at the end it must be exactly 10, without a rounding rest.
        Time.Scale = 0;
        var done = 0;
        var tween = Tween.LocalPosition(m_object, new Vector3(10, 0, 0), 0.5f).Then(() => done++);
        Frames(15);
        Assert.InRange(m_object.LocalPosition.X, 4.9f, 5.1f);
        Seconds(0.25f);
        Assert.Equal((10f, 1, true), (m_object.LocalPosition.X, done, tween.IsDone));
    }

    [Fact]
    public void An_old_tween_has_no_hold_on_a_later_one()
    {
        var old = Tween.Scale(m_object, Vector3.Zero, 0.1f);
        Seconds(0.2f);
        var later = Tween.Scale(m_object, new Vector3(2), 0.1f);
        // The old tween has already ended, so stopping it must not touch the one that now drives
        // the same scale.
        old.Stop();
        Assert.False(later.IsDone);
        Seconds(0.2f);
        Assert.Equal(2, m_object.LocalScale.X);
    }

    [Fact]
    public void Game_time_delay_and_no_duration()
    {
        Time.Scale = 0;
        Tween.LocalPosition(m_object, Vector3.One, 0.1f).UseGameTime();
        Seconds(0.2f);
        Assert.Equal(Vector3.Zero, m_object.LocalPosition);

        // Without a duration the value jumps, but only once the delay is over: nothing after 2
        // frames, 3 after 9. Without a delay it jumps in the next frame.
        Tween.Scale(m_object, new Vector3(3), 0).Delay(0.1f);
        Frames(2);
        Assert.Equal(Vector3.One, m_object.LocalScale);
        Seconds(0.1f);
        Assert.Equal(new Vector3(3), m_object.LocalScale);
        Tween.Scale(m_object, Vector3.One, 0);
        Frames(1);
        Assert.Equal(Vector3.One, m_object.LocalScale);
    }

    [Fact]
    public void A_chain_goes_on_from_where_the_first_tween_ended()
    {
        // Seconds(0.15f) runs 10 frames and so ends within the pause, with x at 1. The second move
        // must take its start when its turn comes; taken at creation, it would end at 1 again
        // instead of 2.
        Tween.LocalMove(m_object, new Vector3(1, 0, 0), 0.1f).Then(Tween.Pause(m_object, 0.1f)).Then(Tween.LocalMove(m_object, new Vector3(1, 0, 0), 0.1f));
        Seconds(0.15f);
        Assert.Equal(1, m_object.LocalPosition.X);
        Seconds(0.2f);
        Assert.Equal(2, m_object.LocalPosition.X);
    }

    [Fact]
    public void What_waited_for_a_stopped_tween_is_let_go()
    {
        var target = Wait();
        Frames(3);
        GC.Collect();
        Assert.False(target.IsAlive);

        // Apart, so that no register keeps the object.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Wait()
        {
            var target = new SceneObject("waiting");
            // The two followers never get their turn once the first is stopped. If anything still
            // held them, they would keep the destroyed target in memory.
            var first = Tween.Pause(target, 1);
            first.Then(Tween.Pause(target, 1)).Then(Tween.Pause(target, 1));
            first.Stop();
            target.DestroyNow();
            return new WeakReference(target);
        }
    }

    [Fact]
    public void There_and_back_ends_where_it_began()
    {
        var highest = 0f;
        // Two legs of 0.1 s are over after 0.4 s, while PingPong without a number still runs.
        // StopAll leaves the object where it is at that moment.
        var tween = Tween.Value(m_object, 0, 1, 0.1f, v => highest = Math.Max(highest, v)).PingPong(2);
        var position = Tween.LocalPosition(m_object, Vector3.One, 0.1f).PingPong();
        Seconds(0.4f);
        Assert.True(tween.IsDone && highest > 0.9f && !position.IsDone);
        Tween.StopAll(m_object);
        var stopped = m_object.LocalPosition;
        Frames(5);
        Assert.Equal(stopped, m_object.LocalPosition);
    }

    [Fact]
    public void Full_turns_small_turns_and_destroyed_targets()
    {
        m_object.LocalEulerAngles = new Vector3(0, 0, 350);
        // From 350 to 0 the short way leads up through 360, so about 355 is passed. A target of
        // 360 from 0 must not be folded to no turn at all: half the time gives 180.
        Tween.LocalRotation(m_object, Vector3.Zero, 0.2f);
        Frames(7);
        Assert.InRange(m_object.LocalEulerAngles.Z, 354, 356);
        Seconds(0.2f);
        Tween.LocalRotation(m_object, new Vector3(0, 0, 360), 0.2f);
        Frames(6);
        Assert.InRange(m_object.LocalEulerAngles.Z, 178, 182);

        var tween = Tween.Scale(m_object, Vector3.Zero, 1);
        m_object.DestroyNow();
        Frames(1);
        Assert.True(tween.IsDone);
    }

    [Fact]
    public void Every_curve_begins_at_0_and_ends_at_1()
    {
        foreach (var kind in Enum.GetValues<EaseKind>())
        {
            // Punch swings back to 0 at its end, so the rule for the other curves does not hold
            // for it.
            if (kind == EaseKind.Punch) continue;
            Assert.Equal((0f, 1f), (Easing.Evaluate(kind, 0), Easing.Evaluate(kind, 1)));
            Assert.InRange(Easing.Evaluate(kind, 0.001f), -0.01f, 0.06f);
            Assert.InRange(Easing.Evaluate(kind, 0.999f), 0.94f, 1.01f);
        }
        // Pins the number behind the name; a member inserted before it would fail here.
        Assert.Equal(31, (int)EaseKind.BounceInOut);
        Assert.Equal(0.25f, Easing.Evaluate(EaseKind.QuadIn, 0.5f));
        Assert.Equal(0.75f, Easing.Evaluate(EaseKind.QuadOut, 0.5f));
        Assert.True(Easing.Evaluate(EaseKind.BackIn, 0.3f) < 0 && Easing.Evaluate(EaseKind.Punch, 0.08f) > 0.5f);
        Assert.Equal(0, Easing.Evaluate(EaseKind.Punch, 1));
    }
}
