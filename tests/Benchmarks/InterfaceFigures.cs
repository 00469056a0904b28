/*
 * Builds one canvas by hand, without the game's scenes, and times whole frames of it in three
 * states. They run in order on the same widgets and share one frame counter, which only picks the
 * next text or position.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Benchmarks;

static class InterfaceFigures
{
    /// <summary>A screen of 200 widgets: at rest, with a number that counts, and sliding as a whole.</summary>
    public static void Run()
    {
        Runtime.Start(new HeadlessPlatform());
        Canvas.MakeCamera(new SceneObject("Canvas"));
        var screen = new SceneObject("Screen") { Layer = Canvas.Layer };
        Label? counter = null;
        for (var panel = 0; panel < 5; panel++)
        {
            var group = screen.AddNode("panel" + panel);
            group.Add<Panel>();
            for (var i = 0; i < 20; i++)
            {
                group.AddBox("button usual", i * 100, panel * 200, 250, 150).Object.Add<TouchArea>();
                // Overwritten in each pass, so the last label made is the one that counts, while
                // the other widgets stay as they are.
                counter = group.AddLabel("Glacier Suit " + i, 70, i * 100, panel * 200);
            }
        }
        // Made beforehand, so that formatting numbers is not measured along with the label.
        var texts = Enumerable.Range(0, 100).Select(i => (48_000 + i).ToString("N0")).ToArray();
        var frame = 0;
        Print("still", () => Runtime.Frame(1 / 60.0));
        Print("counting", () =>
        {
            counter!.text = texts[frame++ % texts.Length];
            Runtime.Frame(1 / 60.0);
        });
        Print("sliding", () =>
        {
            // Goes from 0 to 49 and jumps back, so the screen has moved in each frame.
            screen.LocalPosition = new Vector3(frame++ % 50, 0, 0);
            Runtime.Frame(1 / 60.0);
        });
        Runtime.Stop();
    }

    static void Print(string name, Action action)
    {
        var times = Figure.Measure(2000, 2000, action);
        Figure.Print($"interface.{name}.median", times[times.Length / 2], "ms");
    }
}
