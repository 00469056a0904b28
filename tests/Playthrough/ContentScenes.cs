/*
 * Shows each asset outside Scenes/ by itself and gathers the faults, so that one run names all
 * broken pieces instead of stopping at the first. Faults come in two ways, as error lines in the
 * log and as exceptions, and both are marked with the path in hand. A second scene starts the ride
 * and lights the rider with a key.
 */
using Vornhale.Desktop;

namespace Vornhale.Playthrough;

public sealed class ContentScenes : SceneTest
{
    /// <summary>A missing reference, a hook that throws or a shader that fails shows here, with the name of the piece.</summary>
    [Scene]
    public void Every_piece_of_content_can_be_shown_alone()
    {
        var path = "";
        var faults = new List<string>();
        void Hear(LogKind kind, string text)
        {
            // Keeps the first line of the text, so that repeated faults of one piece fall together
            // in Distinct.
            if (kind is LogKind.Exception or LogKind.Error) faults.Add($"{path}: {text.Split('\n')[0]}");
        }

        Log.Line += Hear;
        foreach (var next in AssetStore.Paths.Order(StringComparer.Ordinal))
        {
            // Whole games, which would go on behind everything that follows.
            if (next.StartsWith("Scenes/", StringComparison.Ordinal)) continue;
            path = next;
            try
            {
                if (Showcase.Place(path) is not { } subject) continue;
                var showcase = Showcase.Open(subject);
                Stage.Step(0.1);
                showcase.Object.DestroyNow();
            }
            catch (Exception e)
            {
                faults.Add($"{path}: {e.Message}");
            }
        }
        Log.Line -= Hear;
        Assert.True(faults.Count == 0, string.Join("\n", faults.Distinct()));
    }
    [Scene]
    public void The_scene_for_trying_the_ride_begins_on_the_slope_with_fire_on_a_key()
    {
        Showcase.Place("Scenes/Ride");
        // Gives the rider at most ten seconds of game time to appear.
        for (var i = 0; i < 100 && Player.Instance is null; i++) Stage.Step(0.1);
        Stage.Step(1.2);
        Picture("ride");
        Assert.IsType<Player_Skier>(Player.Instance);
        Stage.Hands.Plan("0 key F");
        Stage.Step(0.3);
        Assert.NotEqual(FlamePowerup.Level.None, Player.Instance.IgnitionLevel);
    }
}
