/*
 * Rides the same eight seconds twice, first in the window and then on a headless platform with the
 * same data folder, and compares the objects left. Ride takes the way of stepping time as its
 * argument, so all else is equal.
 */
using Vornhale.Content.Tests;

namespace Vornhale.Playthrough;

public sealed class SameRunScenes : SceneTest
{
    [Scene]
    public void A_run_is_the_same_with_and_without_a_window()
    {
        var seen = Ride(seconds => Stage.Step(seconds));
        Runtime.Stop();
        Runtime.Start(new HeadlessPlatform { DataPath = Runtime.Platform.System.DataPath }, ScriptOrder.Options);
        var unseen = Ride(seconds =>
        {
            // Whole frames are counted: 0.2 seconds give 12, one second gives 60.
            for (var frames = (int)Math.Round(seconds * 60); frames > 0; frames--) Runtime.Frame(1 / 60.0);
        });
        Assert.True(seen.Count > 100);
        Assert.Equal(seen, unseen);
    }

    static List<string> Ride(Action<double> step)
    {
        Rng.State = 5;
        PlaceRun.SetUp();
        step(0.2);
        PlaceRun.Start();
        for (var second = 0; second < 8; second++)
        {
            Player.Instance!.LiftInput = second % 2;
            step(1);
        }
        var states = new List<string>();
        foreach (var root in SceneRoots.All) Describe(root, states);
        return states;
    }

    /// <summary>
    /// Parents come before children, and a skipped object takes its whole subtree with it.
    /// </summary>
    static void Describe(SceneObject o, List<string> states)
    {
        // What merely floats for the eye has dice of its own.
        if (!o.ActiveSelf || o.Get<Hover>() is not null) return;
        states.Add($"{o.Name} {o.Position} {o.Rotation}");
        foreach (var child in o.Children) Describe(child, states);
    }
}
