using Vornhale.Engine.Desktop;

namespace Vornhale.Engine.Tests;

public sealed class FrameClockTests
{
    const double Tremble = 0.0005;

    readonly FrameClock m_clock = new();
    readonly Random m_chance = new(1);
    double m_owed, m_mostOwed;

    [Theory]
    [InlineData(45), InlineData(47), InlineData(50), InlineData(55), InlineData(58), InlineData(59.94), InlineData(60), InlineData(62), InlineData(75)]
    public void Pictures_that_come_evenly_are_told_evenly(double rate)
    {
        Watch(rate, seconds: 5);
        Assert.Equal(0, Watch(rate, seconds: 60));
        Assert.InRange(m_mostOwed, 0, 0.006);
    }

    [Theory]
    [InlineData(22), InlineData(30), InlineData(40), InlineData(50), InlineData(90), InlineData(144)]
    public void What_is_usual_comes_back_after_a_stretch_at_another_pace_and_no_time_is_lost(double rate)
    {
        Watch(60, seconds: 5);
        for (var pace = 60.0; Math.Abs(pace - rate) > 1; pace += Math.Sign(rate - pace)) Watch(pace, seconds: 0.5);
        Watch(rate, seconds: 20);
        Tell(0.3);
        for (var i = 0; i < 5; i++) Tell(0.001);
        Watch(60, seconds: 8);
        Assert.Equal(0, Watch(60, seconds: 60));
        Assert.InRange(m_mostOwed, 0, 0.02);
    }

    /// <summary>A screen that shows so many pictures a second, seen by a clock that trembles. Returns how many were told clearly too long or short.</summary>
    int Watch(double rate, double seconds)
    {
        var (uneven, last) = (0, 0.0);
        for (var i = 1; i <= rate * seconds; i++)
        {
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
