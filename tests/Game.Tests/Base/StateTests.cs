/*
 * Checks what depends on time and order: state machines, waiting routines, the time scale,
 * timestamps and singletons. Several tests set Time.Scale to 0, which stops game time while real
 * time runs on, to tell the two clocks apart. Frames and Seconds move time forward, so no test
 * waits for the wall clock.
 */
using System.Collections;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class StateTests : GameTest
{
    enum Weather { Sun, Snow }

    [Fact]
    public void A_state_machine_tells_of_every_change_and_keeps_two_clocks()
    {
        var log = new List<string>();
        var machine = new SimpleStateMachine<Weather>();
        machine.StateEntered += s => log.Add("in " + s);
        machine.StateExited += (from, to) => log.Add($"{from} to {to}");
        // Before the first SetState there is no state to update, and nothing may be reported.
        machine.UpdateState();
        machine.SetState(Weather.Sun, false);
        machine.SetState(Weather.Sun, false);
        // The flag forces a change to the same state, which then is left and entered again;
        // without it the call above did nothing.
        machine.SetState(Weather.Sun, true);
        machine.SetState(Weather.Snow, false);
        Assert.Equal(["in Sun", "Sun to Sun", "in Sun", "Sun to Snow", "in Snow"], log);

        Time.Scale = 0;
        for (var i = 0; i < 60; i++)
        {
            Frames(1);
            machine.UpdateState();
        }
        // Sixty frames make one second of real time. It is rounded because it is a sum of
        // fractions that a float cannot hold exactly.
        Assert.Equal((1f, 0f), (MathF.Round(machine.StateRealTime, 3), machine.StateGameTime));
        machine.ResetStartTime();
        Assert.Equal(0, machine.StateRealTime);
    }

    sealed class Waiter : Component
    {
        public int frames;
        public bool realTimeIsOver;

        public IEnumerator Wait(int count)
        {
            yield return new WaitForFrames(count);
            frames = Time.FrameCount;
        }

        public IEnumerator WaitReal()
        {
            yield return new WaitForRealtimeSeconds(0.5f);
            realTimeIsOver = true;
        }
    }

    [Fact]
    public void Routines_wait_for_frames_and_for_real_time()
    {
        var waiter = Make<Waiter>();
        Frames(3);
        waiter.StartRoutine(waiter.Wait(0));
        // A wait of 0 frames goes on within StartRoutine: the frame count is noted as 3 though no
        // frame has run since.
        Assert.Equal(3, waiter.frames);
        waiter.StartRoutine(waiter.Wait(2));
        Frames(5);
        // Started at frame 3, a wait of 2 ends at 5, although the test runs on to 8.
        Assert.Equal(5, waiter.frames);

        Time.Scale = 0;
        waiter.StartRoutine(waiter.WaitReal());
        Seconds(0.4f);
        Assert.False(waiter.realTimeIsOver);
        Seconds(0.2f);
        Assert.True(waiter.realTimeIsOver);
    }

    [Fact]
    public void The_slowest_request_rules_the_time()
    {
        Make<TimeScaleManager>();
        TimeScaleManager.SetTimeScale("game_pause", 0);
        TimeScaleManager.SetTimeScale("game_dead", 0.3f);
        Assert.Equal(0, Time.Scale);
        // A request for 1 no longer slows anything, so the next slowest, 0.3, takes over.
        TimeScaleManager.SetTimeScale("game_pause", 1);
        Assert.Equal(0.3f, Time.Scale);
        // Values below zero count as 0.
        TimeScaleManager.SetTimeScale("game_dead", -3);
        Assert.Equal(0, Time.Scale);
        TimeScaleManager.Reset();
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Dates_count_whole_seconds_downwards()
    {
        Assert.Equal(0, TimeUtils.ConvertToUnixTimestamp(DateTime.UnixEpoch));
        // Half a second before the epoch is rounded down to -1; cutting off the fraction would
        // give 0.
        Assert.Equal(-1, TimeUtils.ConvertToUnixTimestamp(DateTime.UnixEpoch.AddSeconds(-0.5)));
        var now = DateTime.Now;
        Assert.Equal(TimeUtils.ConvertToUnixTimestamp(now), TimeUtils.ConvertToUnixTimestamp(now.ToUniversalTime()));
    }

    [Fact]
    public void The_singleton_made_last_wins()
    {
        var first = Make<TimeScaleManager>();
        var second = Make<TimeScaleManager>();
        // The older one is no longer the instance, so its end must not clear the reference to the
        // newer one.
        first.Object.DestroyNow();
        Assert.Same(second, TimeScaleManager.Instance);
        second.Object.DestroyNow();
        Assert.Null(TimeScaleManager.Instance);
    }
}
