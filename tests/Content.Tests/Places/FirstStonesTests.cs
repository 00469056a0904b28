namespace Vornhale.Content.Tests;

public sealed class FirstStonesTests : GameTest
{
    /// <summary>The first slopes are laid by hand, and each has several shapes: in none of them one is thrown onto a stone, or hops from one onto the
    /// next.</summary>
    [Theory]
    [InlineData("FossilValley", 10)]
    [InlineData("FossilValley", 2)]
    [InlineData("NorthPole", 1)]
    [InlineData("NorthPole", 3)]
    public void Whoever_looks_ahead_gets_past_the_first_stones(string place, int course)
    {
        Rng.State = (uint)course * 7919;
        OpenRide("Main_" + place);
        var (hand, sight) = (new CarefulHand { Delay = 0.18f }, new Sight());
        for (var time = 0f; Player.Instance!.Object.Position.X < 900; time += 1 / 60f)
        {
            sight.Look(Player.Instance, time);
            Platform.Devices.keys[(int)Key.Space] = hand.Holds(Player.Instance, sight, time);
            Frames(1);
            Assert.False(Player.Instance is Player_Tumble, $"He fell after {Player.Instance.Object.Position.X:0} m.");
        }
    }
}
