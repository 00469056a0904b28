/*
 * Starts trial scenes by copying them and checks that the game screen comes up without further
 * input, with the expected player, hunter and place. It then restarts the mission and checks the
 * same again, so that what the scene asked for must outlast a restart.
 */
namespace Vornhale.Content.Tests;

/// <summary>Runs for a look begin at once, with what they are called after.</summary>
public sealed class TrialTests : GameTest
{
    /// <summary>
    /// The content assembly is loaded by name and registered before a test asks the store for a
    /// scene.
    /// </summary>
    public TrialTests() => AssetStore.Register(System.Reflection.Assembly.Load("Vornhale.Content"));

    static void Begin()
    {
        for (var i = 0; i < 600 && GUIScreenManager.CurrentScreen is not GUIScreen_Game { IsTransitioning: false }; i++) Frames(1);
        Assert.IsType<GUIScreen_Game>(GUIScreenManager.CurrentScreen);
    }

    /// <summary>
    /// Looks just among the direct children of the manager's first child, and ignores those that
    /// are switched off.
    /// </summary>
    static bool IsThere(SpawnLayer layer, string name) => SpawnManager.GetInstance(layer)!.Object.Children[0].Children.Any(o => o.IsActive && o.Name == name);

    [Theory]
    [InlineData("avalanche", "skier", "avalanche", "location_trial")]
    [InlineData("broad_spruce", "skier", null, "location_trial")]
    [InlineData("yeti", "yeti", null, "location_trial")]
    [InlineData("Main_FrostPeaks", "skier", "avalanche", "location_frost_peaks")]
    public void One_thing_is_met_in_this_run_and_in_the_next(string name, string body, string? hunter, string place)
    {
        AssetStore.Load<SceneObject>("Scenes/Ride/" + name)!.Copy();
        for (var run = 0; run < 2; run++)
        {
            Begin();
            Seconds(3);
            // Where no hunter is expected, a missing Threat.Instance gives null and fits the null
            // in the data.
            Assert.Equal((body, hunter, place), (Player.Instance!.Name, Threat.Instance?.Name, Location.Instance!.Name));
            Assert.Equal(name == "broad_spruce", IsThere(SpawnLayer.Game, "broad_spruce"));
            Assert.Equal(name == "yeti", IsThere(SpawnLayer.NPCs, "yeti"));
            Mission.Instance!.Restart();
            // Gives the restart time to take hold, so that Begin does not mistake the screen of
            // the last run for that of the next.
            Frames(30);
        }
    }
}
