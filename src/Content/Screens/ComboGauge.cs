/*
 * Builds the gauge from sprites and from one ready-made liquid mesh for each step. Build arranges
 * glass, marks, liquid and flames around one pivot and returns what may have to change later as
 * Parts. It picks neither a step nor a colour: the liquid's materials get no texture here. Easy
 * and Hard offer the two fills, each painted on first use and then kept.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>A thermometer that shows how high combos may grow. It is on fire if the game is set to hard.</summary>
static class ComboGauge
{
    const int Count = 13;

    static Texture? s_easy, s_hard;

    public readonly record struct Parts(Renderer?[] Steps, SceneObject Pivot, SceneObject Flames);

    public static Texture Easy => s_easy ??= Fill("easy", "#A4E88A", "#3FA86B");

    public static Texture Hard => s_hard ??= Fill("hard", "#FFC24A", "#E8382E");

    static Texture Fill(string name, string top, string bottom) => new Painting(8, 128).Paint(Shape.Box(4, 64, 40, 128), Colour.Hex(top), Colour.Hex(bottom))
        .Texture("combo " + name);

    public static Parts Build(SceneObject parent, float x, float y, float height)
    {
        const float Tube = 40, Bulb = 200;
        var pivot = parent.AddNode("Gauge", x, y);
        // Middle of the bulb, placed so that the bulb's lower edge is at -height / 2. For a height
        // of 1000, that is -400.
        var foot = -height / 2 + Bulb / 2;
        Glass(0, Quiet, 3);
        Glass(16, Paper, 4);
        for (var i = 1; i < 8; i++)
        {
            var length = i % 2 == 0 ? 60 : 38;
            pivot.AddBox("pill", 54 + length / 2, foot + 60 + i * (height - Bulb - 10) / 8, length, 12, Quiet, "Mark").depth = 3;
        }
        // Invisible. The liquid takes its place in the drawing order from this box: over the glass
        // at 3 and 4, under the flames at 6 and 7.
        var before = pivot.AddBox("pill", 0, 30, Tube + 60, height - 40, Colour.White.WithAlpha(0), "Before");
        before.depth = 5;

        var steps = new Renderer?[Count];
        for (var i = 0; i < Count; i++)
        {
            var step = pivot.AddNode("Step");
            // For a height of 1000, the tops go from -330 to 450 in steps of 65. The lowest is 70
            // above the bulb's middle, within its radius of 72, so that step shows hardly more
            // than the bulb.
            step.Mesh(Column(Tube, foot, foot + 70 + (height - Bulb - 20) * i / (Count - 1), Bulb - 56),
                new Material("combo", Shading.Plain) { IsTwoSided = true, IsTransparent = true });
            step.Add<SetUIRenderQueue>().m_target = before;
            steps[i] = step.Get<MeshRenderer>();
        }

        var flames = pivot.AddGroup("Flames", 0, height / 2 - 10).Object;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) flames.AddSprite("flame red", side * 56, 34, 116, 136).depth = 6;
        flames.AddSprite("flame yellow", 0, 66, 164, 196).depth = 7;
        return new Parts(steps, pivot, flames);

        void Glass(float inset, Colour colour, int depth)
        {
            pivot.AddBox("pill", 0, 30, Tube + 60 - inset, height - 40 - inset, colour, "Glass").depth = depth;
            pivot.AddSprite("disc", 0, foot, Bulb - inset, Bulb - inset, colour, "Glass bulb").depth = depth;
        }
    }

    /// <summary>The liquid in the gauge: the bulb and the column in the tube above it, in one piece.</summary>
    static Mesh Column(float width, float foot, float top, float bulb)
    {
        const int sides = 28;
        var (positions, triangles) = (new List<Vector3>(), new List<int>());
        // Here the texture coordinate is 0. A vertex 320 higher gets 0.5, and from 640 on it stays
        // 1.
        var low = foot - bulb / 2;
        positions.Add(new Vector3(0, foot, 0));
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            positions.Add(new Vector3(cos * bulb / 2, foot + sin * bulb / 2, 0));
            // The remainder closes the circle: the last triangle is 0, 28, 1.
            triangles.AddRange([0, 1 + i, 1 + (i + 1) % sides]);
        }
        var first = positions.Count;
        positions.AddRange([new(-width / 2, foot, 0), new(width / 2, foot, 0), new(width / 2, top, 0), new(-width / 2, top, 0)]);
        triangles.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        var mesh = new Mesh("combo")
        {
            positions = [.. positions], triangles = [.. triangles], isFinished = true,
            normals = [.. positions.Select(_ => -Vector3.UnitZ)], colours = [.. positions.Select(_ => uint.MaxValue)],
            texCoords = [.. positions.Select(p => new Vector2(0.5f, MathUtils.Clamp01((p.Y - low) / 640)))],
        };
        mesh.RecalculateBounds();
        return mesh;
    }
}
