/*
 * Measures frames of a crowded scene built by hand, without the game's own content. Run starts the
 * runtime, fills it with tiles, balls, particles and widgets, and then times 3,000 frames after
 * 300 for warming up. The objects stay until the runtime stops, so all frames carry the same load.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Benchmarks;

static class SceneFigures
{
    /// <summary>
    /// Swings its object between -1 and 1, whatever x it was placed at. The height is added to the
    /// time, so the rows move out of step with each other.
    /// </summary>
    sealed class Mover : Component
    {
        protected override void OnFrame() => Object.LocalPosition = new Vector3(MathF.Sin(Time.Now + Object.LocalPosition.Y), Object.LocalPosition.Y, 0);
    }

    /// <summary>Far more than any run shows at once: 2,000 things of which 400 move, 60 balls on a course, 30 sources of particles, 200 widgets.</summary>
    public static void Run()
    {
        Runtime.Start(new HeadlessPlatform());
        new SceneObject("camera") { Position = new Vector3(0, 20, -120) }.Add<Camera>();
        Canvas.MakeCamera(new SceneObject("Canvas"));

        var mesh = new Mesh("tile")
        {
            positions = [new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)],
            normals = [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
            triangles = [0, 1, 2, 0, 2, 3],
        };
        mesh.RecalculateBounds();
        var material = new Material("tile");
        for (var i = 0; i < 2000; i++)
        {
            // A grid of 50 columns and 40 rows: thing 0 stands at (-100, -20), thing 1999 at (96,
            // 58).
            var thing = new SceneObject("thing") { Position = new Vector3(i % 50 * 4 - 100, i / 50 * 2 - 20, 10) };
            var look = thing.Add<MeshRenderer>();
            (look.mesh, look.SharedMaterial) = (mesh, material);
            if (i % 5 == 0) thing.Add<Mover>();
        }

        Scene.Course(300);
        Scene.Balls(60);
        for (var i = 0; i < 30; i++)
        {
            var snow = new SceneObject("snow") { Position = new Vector3(i * 4 - 60, 10, 0) }.Add<ParticleSystem>();
            (snow.rate, snow.SharedMaterial) = (30, material);
        }

        var screen = new SceneObject("Screen") { Layer = Canvas.Layer };
        screen.Add<Panel>();
        // Ten rows of ten buttons, each with a label: 200 widgets.
        for (var i = 0; i < 100; i++) screen.AddBox("button usual", i % 10 * 190, i / 10 * 100, 180, 90).Object.AddLabel("Glacier " + i, 60);

        var frame = 0;
        var allocated = 0L;
        var times = Figure.Measure(300, 3000, () =>
        {
            // Call 301 is the first after the warm-up, so the count starts there. This number and
            // the 3000.0 below must follow the arguments of Measure.
            if (++frame == 301) allocated = GC.GetAllocatedBytesForCurrentThread();
            Runtime.Frame(1 / 60.0);
        });
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Figure.Print("scene.frame.median", times[times.Length / 2], "ms");
        Figure.Print("scene.frame.p99", times[times.Length * 99 / 100], "ms");
        Figure.Print("scene.frame.allocated", allocated / 3000.0, "bytes");
        Runtime.Stop();
    }
}
