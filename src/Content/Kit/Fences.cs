using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// Fences that follow the track for a while, behind it: <c>new Slope("meadow").To(...).End(...).Fenced("Fences/pickets", 20, 90)</c>. Most hunters tear pieces
/// out of them.
/// </summary>
static class Fences
{
    /// <param name="fence">Path of one part of the fence.</param>
    /// <param name="depth">How far behind the line of the course; the track reaches back to 4.</param>
    public static Slope Fenced(this Slope slope, string fence, float from, float to, float depth = 5) => slope.Along((piece, line) =>
    {
        var part = AssetStore.Load<MeshSplineConfig>(fence)!;
        piece.Node("fence", Vector3.Zero).With<MeshSpline>(spline =>
        {
            (spline.config, spline.destroyEffectPrefab, spline.destroySegmentSkip) =
                (part, AssetStore.Load<SceneObject>("Effects/splinters"), new IntRange(1, 2));
            var count = (int)MathF.Round((MathF.Min(to, line.Length) - from) / PartLength);
            for (var i = 0; i < count; i++)
            {
                Vector2 a = line.Point(from + i * PartLength), b = line.Point(from + (i + 1) * PartLength);
                spline.segments.Add(new()
                {
                    pos = new Vector3((a + b) / 2, depth) + new Vector3(0, SlopeSurface.Climb(depth, 0.2f), 0),
                    rot = Rotations.AboutZ(GeometryUtils.RotationFromRight(b - a)),
                    scale = new Vector3(Vector2.Distance(a, b) / PartLength, 1, 1),
                });
            }
        });
    });

    const float PartLength = 2.4f;

    /// <summary>Two boards, and pickets that have never stood quite straight.</summary>
    [Asset("Fences/pickets")]
    static SceneObject Pickets() => Part("pickets", 4, m =>
    {
        for (var i = 0; i < 3; i++)
        {
            var x = -0.8f + 0.8f * i;
            var colour = i == 1 ? Cream : Colour.Hex("#E9D6C2");
            m.Box(new(x, 0.9f, 0), new(0.34f, 2.6f, 0.12f), colour);
            m.Cone(new(x, 2.2f, 0), 0.24f, 0.34f, colour, 4, MathF.PI / 4);
        }
    }, m =>
    {
        foreach (var y in (ReadOnlySpan<float>)[0.7f, 1.6f]) m.Box(new(0, y, 0.12f), new(PartLength, 0.2f, 0.1f), Colour.Hex("#D8BFA8"));
    });

    /// <summary>Black iron. Only every second tip still has its gilding.</summary>
    [Asset("Fences/railings")]
    static SceneObject Railings() => Part("railings", 2, m =>
    {
        Colour iron = Colour.Hex("#241C40"), tip = Colour.Hex("#D8A24A");
        for (var i = 0; i < 4; i++)
        {
            var x = -0.9f + 0.6f * i;
            m.Limb(new(x, -0.5f, 0), new(x, 2.6f, 0), 0.07f, 0.07f, iron, 4);
            m.Cone(new(x, 2.6f, 0), 0.16f, 0.5f, i % 2 == 0 ? tip : iron, 4);
        }
    }, m =>
    {
        foreach (var y in (ReadOnlySpan<float>)[0.4f, 2.2f]) m.Box(new(0, y, 0), new(PartLength, 0.12f, 0.12f), Colour.Hex("#241C40"));
    });

    /// <param name="lean">Degrees by which the uprights of each part may stand askew.</param>
    static SceneObject Part(string name, float lean, Action<FacetMesh> upright, Action<FacetMesh> along) => Make.Template(name)
        .With<MeshSplineConfig>(part => part.meshes =
    [
        new() { mesh = Draw(name, upright), material = Make.Lit, destroyable = true, randomAngleOffset = new Vector3(lean, 0, lean) },
        new() { mesh = Draw(name + " rails", along), material = Make.Lit, destroyable = true },
    ]);

    static Mesh Draw(string name, Action<FacetMesh> draw)
    {
        var mesh = new FacetMesh();
        draw(mesh);
        return mesh.Build(name);
    }
}
