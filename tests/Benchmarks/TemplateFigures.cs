/*
 * Builds one template tree by hand in a headless runtime, then times copying it and prints the
 * middle time.
 */
using Vornhale.Engine;

namespace Vornhale.Benchmarks;

static class TemplateFigures
{
    sealed class Part : Component
    {
        public SceneObject? node;
        public float[] values = new float[8];
        public Part? neighbour;

        protected override void OnFrame() => node!.LocalPosition += System.Numerics.Vector3.UnitX;
    }

    /// <summary>A figure of 40 nodes with 12 components.</summary>
    public static void Run()
    {
        Runtime.Start(new HeadlessPlatform());
        var figure = SceneObject.NewTemplate("figure");
        var node = figure;
        Part? last = null;
        for (var i = 1; i < 40; i++)
        {
            var child = SceneObject.NewTemplate("node" + i);
            // Nodes 8, 16, 24 and 32 hang from the root, the others from the node before, which
            // gives five chains: 1 to 7, 8 to 15 and so on up to 39.
            child.SetParent(i % 8 == 0 ? figure : node, keepWorldPose: false);
            node = child;
            // Multiples of 3 up to 36 pass, which makes the 12 components; each points to the root
            // and to the part before it, the first to null.
            if (i % 3 != 0 || i > 36) continue;
            var part = child.Add<Part>();
            part.node = figure;
            part.neighbour = last;
            last = part;
        }
        var copies = new List<SceneObject>();
        var times = Figure.Measure(2000, 2000, () => copies.Add(figure.Copy()));
        Figure.Print("template.copy.median", times[times.Length / 2], "ms");
        Runtime.Stop();
    }
}
