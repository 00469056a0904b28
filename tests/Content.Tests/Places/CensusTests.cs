namespace Vornhale.Content.Tests;

public sealed class CensusTests : GameTest
{
    /// <summary>The first rule that fits a spot has it: what comes behind greedy ones is built, and nobody ever meets it.</summary>
    [Theory]
    [InlineData("FrostPeaks")]
    [InlineData("FossilValley")]
    [InlineData("StormCanyon")]
    [InlineData("BeastMountain")]
    [InlineData("NorthPole")]
    [InlineData("Moon")]
    public void Everything_that_a_mountain_has_is_met_within_30_kilometres(string place)
    {
        OrvikTutorialManager.Step = OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_EAGLEDone;
        OpenRide("Main_" + place);
        Assert.Empty(Census.Take(30_000, stopsWhenComplete: true).Missing.Select(rule => rule.Name));
    }
}
