/*
 * Checks a clock that makes measured frame times even and decides when the next frame is due.
 * Watch and Tell feed the clock of the class with trembling times and keep account of the time it
 * has not yet told. Game plays before a simulated screen and driver, with a clock of its own. All
 * times are computed and the chance has a fixed seed, so the results do not depend on the speed of
 * the machine.
 */
using Vornhale.Engine.Desktop;

namespace Vornhale.Engine.Tests;

public sealed class FrameClockTests
{
    /// <summary>
    /// Half a millisecond: how far a time stamp may be off, and also how far a told time may be off
    /// before it counts as uneven.
    /// </summary>
    const double Tremble = 0.0005;

    readonly FrameClock m_clock = new();
    readonly Random m_chance = new(1);
    /// <summary>
    /// The sum of real time minus told time, and its largest size so far. Neither is reset between
    /// calls of Watch, so the time for getting used to a rate counts as well.
    /// </summary>
    double m_owed, m_mostOwed;

    [Theory]
    [InlineData(45), InlineData(47), InlineData(50), InlineData(55), InlineData(58), InlineData(59.94), InlineData(60), InlineData(62), InlineData(75)]
    public void Pictures_that_come_evenly_are_told_evenly(double rate)
    {
        // Gives the clock time to find the rate; uneven pictures are not counted yet.
        Watch(rate, seconds: 5);
        Assert.Equal(0, Watch(rate, seconds: 60));
        Assert.InRange(m_mostOwed, 0, 0.006);
    }

    [Theory]
    [InlineData(22), InlineData(30), InlineData(40), InlineData(50), InlineData(90), InlineData(144)]
    public void What_is_usual_comes_back_after_a_stretch_at_another_pace_and_no_time_is_lost(double rate)
    {
        Watch(60, seconds: 5);
        // Moves by one picture a second, half a second at each pace, and stops within 1 of the
        // goal: towards 90 the last pace here is 88.
        for (var pace = 60.0; Math.Abs(pace - rate) > 1; pace += Math.Sign(rate - pace)) Watch(pace, seconds: 0.5);
        Watch(rate, seconds: 20);
        // A long hitch and then frames that come much too fast. As at most 0.02 s may be owed, the
        // 0.3 s must be told almost in full.
        Tell(0.3);
        for (var i = 0; i < 5; i++) Tell(0.001);
        Watch(60, seconds: 8);
        Assert.Equal(0, Watch(60, seconds: 60));
        Assert.InRange(m_mostOwed, 0, 0.02);
    }

    [Theory]
    [InlineData(75, 0), InlineData(90, 1), InlineData(119.88, 2), InlineData(143.86, 0), InlineData(143.86, 3), InlineData(165, 1)]
    public void A_faster_screen_gets_a_frame_for_each_picture(double rate, int queue)
    {
        var game = new Game(rate, queue);
        game.Play(seconds: 5, work: 0.002);
        var (frames, uneven) = game.Play(seconds: 20, work: 0.002);
        Assert.InRange(frames, rate - 0.1, rate + 0.1);
        Assert.Equal(0, uneven);
    }

    [Fact]
    public void Who_is_too_slow_for_the_screen_keeps_to_60_and_tries_again_ever_more_seldom()
    {
        // 9 ms of work do not fit into the 6.9 ms between two pictures at 144, so the clock has to
        // settle for 60.
        var game = new Game(144, queue: 2);
        game.Play(seconds: 1, work: 0.009);
        Assert.InRange(game.Play(seconds: 5, work: 0.009).Frames, 59.5, 60.5);
        game.Play(seconds: 60, work: 0.009);
        Assert.InRange(game.Play(seconds: 30, work: 0.009).Frames, 59.5, 60.5);
        // Leaves time for the next attempt, which may be long in coming after so many failures.
        game.Play(seconds: 60, work: 0.002);
        Assert.InRange(game.Play(seconds: 5, work: 0.002).Frames, 143.5, 144.5);
    }

    [Theory]
    [InlineData(50, 60), InlineData(59.94, 60), InlineData(144, 144), InlineData(240, 60)]
    public void Where_the_driver_does_not_wait_the_clock_does(double rate, double expected)
    {
        // With such a queue the driver never makes the game wait, so only FindNextFrame holds it
        // back.
        var game = new Game(rate, queue: int.MaxValue);
        Assert.InRange(game.Play(seconds: 1, work: 0.0001).Frames, expected - 1, expected * 1.12);
        Assert.InRange(game.Play(seconds: 5, work: 0.0001).Frames, expected - 0.5, expected + 0.5);
    }

    /// <summary>Plays before a screen, with a driver that takes so many pictures before it waits until one was shown.</summary>
    sealed class Game(double rate, int queue)
    {
        /// <summary>
        /// The clock is told whole numbers only: 143.86 becomes 143, and it has to cope with the
        /// difference.
        /// </summary>
        readonly FrameClock m_clock = new(0) { ScreenRate = (int)rate };
        readonly List<double> m_errors = [];
        double m_now, m_told, m_lastShown;

        /// <summary>Frames a second, and how many of them were shown at another time than they tell of.</summary>
        public (double Frames, int Uneven) Play(double seconds, double work)
        {
            m_errors.Clear();
            for (var end = m_now + seconds; m_now < end;)
            {
                m_now += work;
                // The next picture after now, but never one that already has a frame. The small
                // addend keeps rounding from falling one picture short.
                m_lastShown = Math.Max(Math.Floor(m_now * rate + 1e-6), m_lastShown) + 1;
                m_errors.Add(m_lastShown / rate - m_told);
                // The driver waits until no more than the queue's number of pictures are still to
                // be shown.
                m_now = Math.Max(m_now, (m_lastShown - queue) / rate);
                m_now = Math.Max(m_now, m_clock.FindNextFrame(m_now));
                m_told += m_clock.Measure(m_now);
            }
            // A constant delay between told and shown time does no harm; only what departs from
            // the average is seen as uneven.
            var usual = m_errors.Average();
            return (m_errors.Count / seconds, m_errors.Count(error => Math.Abs(error - usual) > Tremble));
        }
    }

    /// <summary>A screen that shows so many pictures a second, seen by a clock that trembles. Returns how many were told clearly too long or short.</summary>
    int Watch(double rate, double seconds)
    {
        var (uneven, last) = (0, 0.0);
        for (var i = 1; i <= rate * seconds; i++)
        {
            // The error is added to the true time and not to the last stamp, so it does not grow.
            // Two stamps can still make a gap wrong by 1 ms, twice what is allowed for the told
            // time.
            var now = i / rate + (m_chance.NextDouble() * 2 - 1) * Tremble;
            if (Math.Abs(Tell(now - last) - 1 / rate) > Tremble) uneven++;
            last = now;
        }
        return uneven;
    }

    double Tell(double seconds)
    {
        var told = m_clock.Even(seconds);
        m_owed += seconds - told;
        m_mostOwed = Math.Max(m_mostOwed, Math.Abs(m_owed));
        return told;
    }
}
