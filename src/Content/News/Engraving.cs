using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// A picture as newspapers print it, made from the game's own figures. Light is paper, shade is ink, tones in between are dots, and one thing is red. The scene
/// is 20 units wide and 10 high, with 0 in the middle. The light falls hard from the upper left.
/// </summary>
sealed class Engraving
{
    public static readonly Colour Ink = Colour.Hex("#262B5E"), Red = Colour.Hex("#E23B36");

    /// <summary>Size of the printed half, in pixels. The texture itself is square, but papers only show the upper half of a picture.</summary>
    const int Width = 768, Height = Width / 2;

    /// <summary>Samples along each side of a pixel. <see cref="DotStep"/> is the distance from dot to dot in a row, in pixels.</summary>
    const int Fineness = 2;
    const float DotStep = 13;

    /// <summary>Below the first tone there is only ink, above the second only paper.</summary>
    const float Dark = 0.2f, Light = 0.56f;

    static readonly Vector3 s_sun = Vector3.Normalize(new(-0.55f, 0.62f, -0.56f));

    /// <param name="Tone">0 is ink, 1 is paper.</param>
    /// <param name="Thing">Number of the thing that the facet belongs to. Each thing has an edge of ink, except for 0.</param>
    readonly record struct Facet(Vector3 A, Vector3 B, Vector3 C, float Tone, bool IsRed, int Thing);

    readonly List<Facet> m_facets = [];
    int m_things;

    /// <summary>Adds the shapes of a figure to the picture. The figure itself is not needed afterwards.</summary>
    /// <param name="turn">In degrees; at 0, figures look to the right.</param>
    /// <param name="red">Paint that is printed in red; null if all of the figure is in ink.</param>
    public Engraving Add(SceneObject figure, Vector3 at, float scale = 1, Vector3 turn = default, Colour? red = null, bool hasEdge = true)
    {
        var place = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Rotations.FromEuler(turn.X, turn.Y,
            turn.Z)) * Matrix4x4.CreateTranslation(at);
        var (thing, redPaint) = (hasEdge ? ++m_things : 0, red?.ToRgba32() ?? 0);
        foreach (var part in figure.GetAllBelow<MeshRenderer>(includeInactive: true))
        {
            if (part.mesh is not { } mesh || part.SharedMaterial is { IsTransparent: true }) continue;
            var pose = part.Object.WorldMatrix * place;
            for (var i = 0; i < mesh.CornerCount; i += 3)
            {
                var normal = Vector3.Normalize(Vector3.TransformNormal(mesh.normals[mesh.Corner(i)], pose));
                if (normal.Z > 0.02f) continue;
                var paint = mesh.colours[mesh.Corner(i)];
                var bright = ((paint & 255) * 0.35f + ((paint >> 8) & 255) * 0.5f + ((paint >> 16) & 255) * 0.15f) / 255;
                var isRed = paint == redPaint;
                m_facets.Add(new Facet(Corner(i), Corner(i + 1), Corner(i + 2),
                    (isRed ? 0.9f : bright) * (0.12f + 1.05f * Math.Max(0, Vector3.Dot(normal, s_sun))), isRed, thing));
            }

            Vector3 Corner(int i) => Vector3.Transform(mesh.positions[mesh.Corner(i)], pose);
        }
        return this;
    }

    /// <summary>Adds a figure by name; its joints can be set before it is printed.</summary>
    public Engraving Add(string figure, Vector3 at, float scale = 1, Vector3 turn = default, Colour? red = null, Action<SceneObject>? pose = null)
    {
        var made = AssetStore.MakeAnother<SceneObject>("Figures/" + figure)!;
        pose?.Invoke(made);
        return Add(made, at, scale, turn, red);
    }

    /// <summary>Adds something that is drawn for this picture alone.</summary>
    public Engraving Draw(Action<FacetMesh> draw, Vector3 at = default, Colour? red = null, bool hasEdge = true) =>
        Add(Make.Template("drawing").Mesh(draw), at, red: red, hasEdge: hasEdge);

    /// <summary>Fills an outline with an even tone at this depth: sky, ground, rays and the like.</summary>
    public Engraving Fill(float tone, float depth, params ReadOnlySpan<Vector2> outline)
    {
        for (var i = 2; i < outline.Length; i++)
            m_facets.Add(new Facet(new(outline[0], depth), new(outline[i - 1], depth), new(outline[i], depth), tone, false, 0));
        return this;
    }

    /// <summary>Makes and prints the scene in the background: recipes may run on any thread.</summary>
    public static Texture Print(string name, Func<Engraving> scene) =>
        new PaintedTexture(name, Width, Width, () => Task.Run(() => scene().Press())) { isFinished = true };

    uint[] Press()
    {
        const int wide = Width * Fineness, high = Height * Fineness;
        var depths = Scratch<float>.Borrow(wide * high);
        Array.Fill(depths, float.MaxValue, 0, wide * high);
        var seen = Scratch<int>.Borrow(wide * high);
        for (var i = 0; i < m_facets.Count; i++)
            Likeness.Fill(ToPixels(m_facets[i].A), ToPixels(m_facets[i].B), ToPixels(m_facets[i].C), i + 1, depths, seen, wide, high);

        var pixels = new uint[Width * Width];
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
            {
                int ink = 0, red = 0;
                for (var i = 0; i < Fineness * Fineness; i++)
                {
                    var (isInked, isRed) = At(seen, x * Fineness + i % Fineness, y * Fineness + i / Fineness);
                    if (isInked) ink++;
                    else if (isRed) red++;
                }
                if (ink + red > 0)
                    pixels[y * Width + x] = Colour.Lerp(Red, Ink, ink / (float)(ink + red)).WithAlpha((ink + red) / (float)(Fineness * Fineness)).ToRgba32();
            }
        }
        Scratch<float>.Return(depths);
        Scratch<int>.Return(seen);
        return pixels;

        static Vector3 ToPixels(Vector3 p) => new((p.X + 10) * wide / 20, (5 - p.Y) * high / 10, p.Z);
    }

    (bool IsInked, bool IsRed) At(int[] seen, int x, int y)
    {
        const int wide = Width * Fineness, high = Height * Fineness, pen = 2;
        var here = Find(x, y);
        if (Find(x - pen, y).Thing != here.Thing || Find(x + pen, y).Thing != here.Thing || Find(x, y - pen).Thing != here.Thing || Find(x, y + pen)
            .Thing != here.Thing) return (true, false);

        // The darker the tone, the larger the dots of ink.
        var (a, b) = ((x + y) * MathF.Tau / (DotStep * Fineness / 1.41f) / 1.41f, (x - y) * MathF.Tau / (DotStep * Fineness / 1.41f) / 1.41f);
        var isInked = (here.Tone - Dark) / (Light - Dark) < 0.5f + 0.25f * (MathF.Cos(a) + MathF.Cos(b));
        return (isInked, here.IsRed);

        Facet Find(int atX, int atY) => (uint)atX < wide && (uint)atY < high && seen[atY * wide + atX] is > 0 and var number ? m_facets[number - 1]
            : new Facet(default, default, default, 1, false, 0);
    }
}
