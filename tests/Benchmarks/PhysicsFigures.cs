using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Benchmarks;

static class PhysicsFigures
{
    /// <summary>60 balls roll and bounce down a course of 300 segments.</summary>
    public static void Run()
    {
        Runtime.Start(new HeadlessPlatform());
        Scene.Course(300);
        Scene.Balls(60);
        // A frame as long as a step holds one step and hardly anything else.
        var times = Figure.Measure(2000, 2000, () => Runtime.Frame(1 / 30.0));
        Figure.Print("physics.step.median", times[times.Length / 2], "ms");
        Runtime.Stop();
    }
}

/// <summary>Pieces that several figures are measured on.</summary>
static class Scene
{
    /// <summary>A bowl, so that whatever rolls stays on it.</summary>
    public static void Course(int segments)
    {
        var course = new SceneObject("course");
        course.SetActive(false);
        var edge = course.Add<EdgeCollider>();
        edge.points = [.. Enumerable.Range(0, segments + 1).Select(i => new Vector2((i - segments / 2) * 4, MathF.Pow((i - segments / 2) / 30f, 2) * 4))];
        edge.material = new SurfaceMaterial("snow");
        course.SetActive(true);
    }

    public static void Balls(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var ball = new SceneObject("ball") { Position = new Vector3((i - count / 2) * 12, 80 + i % 7, 0) };
            ball.Add<CircleCollider>().radius = 0.75f;
            ball.Add<Body>();
        }
    }
}
