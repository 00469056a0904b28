using System.Numerics;

namespace Vornhale.Content;

/// <summary>Makes a piece of the course from its line: the ground to ride on, the cut face before it and the wooded hillside behind.</summary>
static class SlopeBaker
{
    /// <summary>Width of a column; lengths of lines are multiples of it.</summary>
    public const float Step = 2;

    /// <summary>The front edge of the course.</summary>
    const float Edge = -5;

    /// <summary>Snow on the hillside lies in drifts about this wide.</summary>
    const float DriftWidth = 7;

    const float SwellWidth = 9;

    /// <summary>Ice takes this long to begin and to end.</summary>
    const float IceMargin = 18;

    // Depths of the snow from the edge to where the ridges take over.
    static readonly float[] s_depths = [Edge, -3.6f, -1.5f, 1, 4, 8, 13, 19, 27, 38, 52, 75];

    // How far below the line each layer of the cut face begins.
    static readonly float[] s_layers = [0.75f, 2.2f, 5.5f, 11, 160];
    static readonly Colour[] s_layerColours = [Colour.Hex("#DEE8FF"), Colour.Hex("#96B2EC"), Colour.Hex("#708CD6"), Colour.Hex("#566CB8")];

    static readonly Colour s_lip = Colour.Hex("#FAF8FF"), s_snow = Colour.Hex("#ECEEFC"), s_snowShade = Colour.Hex("#CDD6F6"), s_ice = Colour.Hex("#9FD4F2");
    static readonly Material s_material = new("Slope");

    static readonly string[] s_marks = ["Course/pole", "Course/pole", "Course/arrow"];

    static readonly string[] s_growth = ["Course/young_spruce", "Course/young_spruce", "Course/broad_spruce"];

    // The pictures of all pieces are made side by side, which the start of the game has to wait for.
    static readonly List<(Task<Mesh> Mesh, TerrainChunkVariant Variant)> s_underWay = [];

    /// <summary>Every baked piece has to pass here before it is used.</summary>
    public static T Finished<T>(T pieces)
    {
        foreach (var (building, variant) in s_underWay)
        {
            var mesh = building.Result;
            variant.mesh!.Get<MeshRenderer>()!.mesh = mesh;
            variant.localBounds = new Bounds(mesh.bounds.Min with { X = 0 }, mesh.bounds.Max with { X = variant.length });
        }
        s_underWay.Clear();
        return pieces;
    }

    /// <param name="trees">Trees for a hundred units of hillside.</param>
    /// <param name="isIcy">The track is blue ice.</param>
    public static TerrainChunk Bake(string name, SlopeLine line, float trees = 26, Action<TerrainChunkSpawnSettings>? setUp = null, bool isIcy = false)
    {
        var template = SceneObject.NewTemplate(name);
        var chunk = template.Add<TerrainChunk>();
        chunk.settings.segmentWidth = Step;
        chunk.spawnSettings.chunkCategory = name;
        setUp?.Invoke(chunk.spawnSettings);
        return chunk.Or(line, trees, isIcy);
    }

    /// <summary>Another shape of the same kind of piece, as likely as the others.</summary>
    public static TerrainChunk Or(this TerrainChunk chunk, SlopeLine line, float trees = 26, bool isIcy = false)
    {
        var name = chunk.Name;
        var variant = new TerrainChunkVariant
        {
            length = line.Length, heightDelta = line.Height, segmentWidth = Step,
            mesh = MakeObject(name, line, isIcy ? Surfaces.Ice : Surfaces.Snow),
        };
        s_underWay.Add((Task.Run(() => BuildMesh(name, line, trees, isIcy)), variant));
        for (var x = 0f; x <= line.Length; x += Step)
        {
            var along = line.Point(x + 0.1f) - line.Point(x - 0.1f);
            variant.segments.Add(new TerrainChunkSegment { position = new Vector3(line.Point(x), 0), normal = Vector3.Normalize(new Vector3(-along.Y, along.X, 0)) });
        }
        chunk.variants.Add(variant);
        return chunk;
    }

    static SceneObject MakeObject(string name, SlopeLine line, SurfaceMaterial surface)
    {
        var o = SceneObject.NewTemplate(name + " mesh");
        o.Layer = Layers.Terrain;
        var edge = o.Add<EdgeCollider>();
        edge.points = [.. Enumerable.Range(0, (int)(line.Length / Step) + 1).Select(i => line.Point(i * Step))];
        edge.material = surface;
        o.Add<MeshRenderer>().SharedMaterial = s_material;

        // Now and then somebody has marked the way.
        for (var x = 24f; x < line.Length - 10; x += 45 + 40 * FacetMesh.Hash(x, line.Length))
            o.Node("mark", new Vector3(line.Point(x), 4.3f)).With<RandomPrefab>(mark => (mark.chance, mark.prefabs) = (0.55f, [.. s_marks.Select(path => AssetStore.Load<SceneObject>(path)!)]));

        // What grows near the track, not so near that it seems to stand in the way, is another each time, so that nobody knows a piece by heart.
        for (var x = 12f; x < line.Length - 4; x += 22 + 26 * FacetMesh.Hash(x, line.Length + 1))
        {
            var depth = 12 + 4 * FacetMesh.Hash(line.Length, x);
            o.Node("growth", new Vector3(x, Surface(line, x, depth), depth)).With<RandomPrefab>(growth => (growth.chance, growth.prefabs) = (0.6f, [.. s_growth.Select(path => AssetStore.Load<SceneObject>(path)!)]));
        }
        return o;
    }

    static Mesh BuildMesh(string name, SlopeLine line, float trees, bool isIcy)
    {
        var mesh = new FacetMesh();
        for (var x = 0f; x < line.Length; x += Step)
        {
            AddSnow(mesh, line, x, isIcy);
            AddFace(mesh, line, x, isIcy);
        }
        Hillside.Dress(mesh, line, trees);
        return mesh.Build(name);
    }

    /// <summary>Height of the snow. Further back the hillside forgets the jumps of the course.</summary>
    static float Snow(SlopeLine line, float x, float depth)
    {
        var height = line.At(x);
        if (depth <= Edge) return height - s_layers[0];
        if (depth <= 4) return height;
        var calm = MathUtils.Clamp01((depth - 4) / 45);
        var far = depth - 3;
        height = MathUtils.Lerp(height, line.Height * x / line.Length, calm * calm * (3 - 2 * calm)) + MathF.Pow(far, 1.18f) * 0.2f;

        // Neighbouring pieces meet at their ends, which lie flat for that.
        var column = MathF.Floor(x / DriftWidth);
        var drift = MathUtils.Lerp(FacetMesh.Hash(column, depth), FacetMesh.Hash(column + 1, depth), x / DriftWidth - column) - 0.5f;
        var share = MathUtils.Clamp01(MathF.Min(x, line.Length - x) / DriftWidth);
        return height + drift * share * 2 * MathF.Min(1, far / 12);
    }

    /// <summary>Height of the facet that is drawn there; the snow between its corners is flat.</summary>
    public static float Surface(SlopeLine line, float x, float depth)
    {
        var row = 0;
        while (row < s_depths.Length - 2 && s_depths[row + 1] < depth) row++;
        float near = s_depths[row], far = s_depths[row + 1], column = MathF.Min(MathF.Floor(x / Step) * Step, line.Length - Step);
        var (u, v) = ((x - column) / Step, (depth - near) / (far - near));
        float a = Snow(line, column, near), c = Snow(line, column + Step, far);
        return u >= v
            ? a + u * (Snow(line, column + Step, near) - a) + v * (c - Snow(line, column + Step, near))
            : a + v * (Snow(line, column, far) - a) + u * (c - Snow(line, column, far));
    }

    static void AddSnow(FacetMesh mesh, SlopeLine line, float x, bool isIcy)
    {
        for (var i = 0; i + 1 < s_depths.Length; i++)
        {
            float near = s_depths[i], far = s_depths[i + 1];
            var a = new Vector3(x, Snow(line, x, near), near);
            var b = new Vector3(x + Step, Snow(line, x + Step, near), near);
            var c = new Vector3(x + Step, Snow(line, x + Step, far), far);
            var d = new Vector3(x, Snow(line, x, far), far);
            var colour = i == 0 ? s_lip : Colour.Lerp(s_snow, s_snowShade, 0.5f * Swell(line, x, near));
            var ice = isIcy && i < 5 ? Ice(line, x, near) : 0;
            if (ice <= 0)
            {
                mesh.Sheet(a, b, c, d, colour, Vector3.UnitY);
                continue;
            }
            mesh.Triangle(a, b, c, Colour.Lerp(colour, Colour.Lerp(s_ice, s_lip, FacetMesh.Hash(near, x) * 0.35f), ice), Vector3.UnitY);
            mesh.Triangle(a, c, d, Colour.Lerp(colour, Colour.Lerp(s_ice, s_lip, FacetMesh.Hash(near, x + 1) * 0.35f), ice), Vector3.UnitY);
        }
    }

    /// <summary>The wind has laid the snow in long shallow waves across the hillside: 0 where it is bright, 1 in the shade.</summary>
    static float Swell(SlopeLine line, float x, float depth)
    {
        var at = (x + depth * 0.8f) / SwellWidth;
        var wave = MathF.Floor(at);
        var part = at - wave;
        var shade = MathUtils.Lerp(FacetMesh.Hash(wave, line.Length), FacetMesh.Hash(wave + 1, line.Length), part * part * (3 - 2 * part));

        // Neighbouring pieces meet in the same light.
        return MathUtils.Lerp(0.5f, shade, MathUtils.Clamp01(MathF.Min(x, line.Length - Step - x) / SwellWidth));
    }

    /// <summary>How much of the snow is ice there. Towards the ends of a piece floes of it lie in the snow, fewer and fewer.</summary>
    static float Ice(SlopeLine line, float x, float depth)
    {
        var inside = MathF.Min(x, line.Length - Step - x) / IceMargin;
        return MathUtils.Clamp01(1.6f * inside - 0.6f * FacetMesh.Hash(x, depth + 9));
    }

    static void AddFace(FacetMesh mesh, SlopeLine line, float x, bool isIcy)
    {
        var waves = MathF.Round(line.Length / 20);
        for (var i = 0; i + 1 < s_layers.Length; i++)
        {
            Vector3 a = Corner(x, i), b = Corner(x + Step, i), c = Corner(x + Step, i + 1), d = Corner(x, i + 1);
            mesh.Quad(a, b, c, d, isIcy && i == 0 ? Colour.Lerp(s_layerColours[0], s_ice, Ice(line, x, Edge)) : s_layerColours[i], -Vector3.UnitZ);
        }

        // The layers wave, by whole periods within each piece.
        Vector3 Corner(float at, int layer)
        {
            var wave = layer == 0 ? 0 : MathF.Sin(at / line.Length * waves * MathF.Tau + layer * 2) * 0.35f * layer;
            return new Vector3(at, line.At(at) - s_layers[layer] - wave, Edge - 0.2f * layer);
        }
    }
}
