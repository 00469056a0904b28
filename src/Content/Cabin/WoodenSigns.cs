using System.Numerics;

namespace Vornhale.Content;

/// <summary>Carves any figure flat out of dark wood, for the signpost at the start: "Signs/penguin" and so on.</summary>
static class WoodenSigns
{
    /// <summary>Largest width and height of a carving, so that it fits on the board, and its thickness.</summary>
    static readonly Vector3 s_size = new(1.5f, 0.78f, 0.1f);

    static readonly Colour s_dark = Colour.Hex("#4A2C2E"), s_light = Colour.Hex("#B07850");

    [AssetForEach("Signs/", new[] { "Figures/" })]
    static Model Of(string figure) => new(figure) { usual = Carve(figure, AssetStore.Load<SceneObject>("Figures/" + figure)!).Get<ModelMesh>() };

    /// <summary>The rider on his skis, keeping his balance. He has no poles, as they would be nothing but thin lines.</summary>
    [Asset("Signs/skier")]
    static Model Skier()
    {
        const string name = "skier";
        var figure = RiderFigures.OnFeet(new Costume());
        foreach (var end in (ReadOnlySpan<string>)["l", "r"])
        {
            figure.FindBelow("arm_" + end)!.LocalEulerAngles = new(0, 0, end == "l" ? 70 : -70);
            figure.FindBelow("pole_" + end)!.Get<MeshRenderer>()!.mesh = null;
        }
        figure.Node("skis", Vector3.Zero).Mesh(static m =>
        {
            m.Box(new(0.1f, 0.08f, 0), new(3.4f, 0.16f, 1), Palette.Sun);
            m.Box(new(1.95f, 0.24f, 0), new(0.6f, 0.16f, 1), Palette.Sun, 0.7f);
        });
        return new(name) { usual = Carve(name, figure).Get<ModelMesh>() };
    }

    public static SceneObject Carve(string name, SceneObject figure)
    {
        var mesh = new Mesh("carved " + name) { isFinished = true };
        var parts = figure.GetAllBelow<MeshRenderer>(includeInactive: true);
        List<Vector3> positions = [], normals = [];
        List<uint> colours = [];
        foreach (var part in parts)
        {
            if (part.mesh is not { colours.Length: > 0, normals.Length: > 0 } shape || part.SharedMaterial is { IsTransparent: true }) continue;
            var place = part.Object.WorldMatrix;
            for (var i = 0; i < shape.CornerCount; i++)
            {
                var corner = shape.Corner(i);
                positions.Add(Vector3.Transform(shape.positions[corner], place));
                normals.Add(Vector3.Normalize(Vector3.TransformNormal(shape.normals[corner], place)));
                var paint = shape.colours[corner];
                var brightness = (0.3f * (paint & 255) + 0.59f * ((paint >> 8) & 255) + 0.11f * ((paint >> 16) & 255)) / 255;

                // The knife leaves every facet a little darker or lighter.
                colours.Add(Colour.Lerp(s_dark, s_light, MathUtils.Clamp01(brightness * 0.8f + 0.25f * normals[^1].Y)).ToRgba32());
            }
        }
        (mesh.positions, mesh.normals, mesh.colours) = ([.. positions], [.. normals], [.. colours]);
        mesh.RecalculateBounds();
        var (middle, size) = ((mesh.bounds.Min + mesh.bounds.Max) / 2, mesh.bounds.Max - mesh.bounds.Min);
        var scale = MathF.Min(s_size.X / MathF.Max(0.01f, size.X), s_size.Y / MathF.Max(0.01f, size.Y));
        for (var i = 0; i < mesh.positions.Length; i++)
            mesh.positions[i] = (mesh.positions[i] - middle) * new Vector3(scale, scale, s_size.Z / MathF.Max(0.01f, size.Z));
        mesh.RecalculateBounds();
        return Make.Template("carved " + name).Mesh(mesh, Make.Shining).With<ModelMesh>();
    }
}
