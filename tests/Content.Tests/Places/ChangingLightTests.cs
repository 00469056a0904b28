/*
 * Rides through StormCanyon until the sky has another colour, then restarts the mission and wants
 * the first colour back. The colour one second into the first ride is the measure for both
 * comparisons.
 */
namespace Vornhale.Content.Tests;

public sealed class ChangingLightTests : GameTest
{
    [Fact]
    public void The_light_changes_with_the_stretch_and_the_next_ride_begins_in_the_first_hour()
    {
        AssetStore.Load<SceneObject>("Scenes/Ride/Main_StormCanyon")!.Copy();
        WaitFor<GUIScreen_Game>(10);
        Seconds(1);
        var dusk = SkyDome.Instance!.light!.skyTop;
        Census.Take(2200);
        Assert.NotEqual(dusk, SkyDome.Instance.light.skyTop);

        // At once: the stars of goals reached would come first.
        foreach (var goal in ChallengeManager.Instance!.GetAllUnfinalisedObjectives()) goal.IsFinalised = true;
        Mission.Instance!.Restart();
        Seconds(3);
        WaitFor<GUIScreen_Game>(10);
        Assert.Equal(dusk, SkyDome.Instance!.light!.skyTop);
    }
}
