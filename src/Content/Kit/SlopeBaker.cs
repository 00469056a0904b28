using System.Numerics;

namespace Vornhale.Content;

/// <summary>Makes a piece of the course from its line: the ground to ride on, the cut face before it and the hillside behind.</summary>
static class SlopeBaker
{
    /// <summary>Width of a column; lengths of lines are multiples of it.</summary>
    public const float Step = 2;

    /// <summary>The front edge of the course.</summary>
    const float Edge = -5;

    /// <summary>The ground of the hillside lies in drifts about this wide.</summary>
    const float DriftWidth = 7;

    const float SwellWidth = 9;

    /// <summary>Another ground takes this long to begin and to end, or a sixth of its length.</summary>
    const float CoverMargin = 18;

    // Depths of the ground from the edge to where the backdrop takes over.
    static readonly float[] s_depths = [Edge, -3.6f, -1.5f, 1, 4, 8, 13, 19, 27, 38, 52, 75];

    // How far below the line each layer of the cut face begins; the last one goes down to the bottom.
    static readonly float[] s_layers = [0.75f, 2.2f, 5.5f, 11, 20, 34];
    const float Bottom = 160;

    static readonly Material s_material = new("Slope");

    // The pictures of all pieces are made side by side, which the start of the game has to wait for.
    static readonly List<(Task<Mesh> Mesh, TerrainChunkVariant Variant)> s_underWay = [];

    /// <summary>Every baked piece has to pass here before it is used.</summary>
    public static void Finish()
    {
        foreach (var (building, variant) in s_underWay)
        {
            var mesh = building.Result;
            variant.mesh!.Get<MeshRenderer>()!.mesh = mesh;
            variant.localBounds = new Bounds(mesh.bounds.Min with { X = 0 }, mesh.bounds.Max with { X = variant.length });
        }
        s_underWay.Clear();
    }

    public static TerrainChunkVariant Bake(string name, SlopeLine line, Land land, Slope.Cover? cover)
    {
        if (cover is { } whole) cover = whole with { To = MathF.Min(whole.To, line.Length) };
        var variant = new TerrainChunkVariant { length = line.Length, heightDelta = line.Height, segmentWidth = Step, mesh = MakeObject(name, line, land, cover) };
        s_underWay.Add((Task.Run(() => BuildMesh(name, line, land, cover)), variant));
        for (var x = 0f; x <= line.Length; x += Step)
        {
            var along = line.Point(x + 0.1f) - line.Point(x - 0.1f);
            variant.segments.Add(new TerrainChunkSegment { position = new Vector3(line.Point(x), 0), normal = Vector3.Normalize(new Vector3(-along.Y, along.X, 0)) });
        }
        return variant;
    }

    static SceneObject MakeObject(string name, SlopeLine line, Land land, Slope.Cover? cover)
    {
        var o = SceneObject.NewTemplate(name + " mesh");
        o.Layer = Layers.Terrain;
        var (from, to) = cover is { } other ? (Column(other.From), Column(other.To)) : (line.Length, line.Length);
        AddEdge(0, from, land.Ground);
        if (cover is not null) AddEdge(from, to, cover.Value.Ground);
        AddEdge(to, line.Length, land.Ground);
        o.Add<MeshRenderer>().SharedMaterial = s_material;

        for (var i = 0; i < land.Beside.Length; i++) AddRow(land.Beside[i], i, (x, depth) => new Vector3(x, Surface(line, land, x, depth), depth));
        for (var i = 0; i < land.Buried.Length; i++) AddRow(land.Buried[i], i + 7, (x, depth) => new Vector3(x, line.At(x) - depth, FaceAt(depth)));
        return o;

        void AddRow(Land.Row row, int seed, Func<float, float, Vector3> place)
        {
            for (var x = MathF.Ceiling(row.Gap.min / 2) + 1; x < line.Length - 4; x += MathUtils.Lerp(row.Gap.min, row.Gap.max, FacetMesh.Hash(x, line.Length + seed)))
                o.Node("row", place(x, MathUtils.Lerp(row.Depth.min, row.Depth.max, FacetMesh.Hash(line.Length, x)))).With<RandomPrefab>(one =>
                    (one.chance, one.prefabs) = (row.Chance, [.. row.Things.Select(path => AssetStore.Load<SceneObject>(path)!)]));
        }

        static float Column(float x) => MathF.Round(x / Step) * Step;

        void AddEdge(float start, float end, Ground ground)
        {
            if (end <= start) return;
            var edge = o.Add<EdgeCollider>();
            edge.points = [.. Enumerable.Range((int)(start / Step), (int)((end - start) / Step) + 1).Select(i => line.Point(i * Step))];
            edge.material = ground.Surface;
        }
    }

    /// <summary>The cut face leans a little towards the viewer.</summary>
    static float FaceAt(float below)
    {
        var layer = 0;
        while (layer + 1 < s_layers.Length && s_layers[layer + 1] < below) layer++;
        return Edge - 0.2f * (layer + 1);
    }

    static Mesh BuildMesh(string name, SlopeLine line, Land land, Slope.Cover? cover)
    {
        var mesh = new FacetMesh();
        for (var x = 0f; x < line.Length; x += Step)
        {
            AddGround(mesh, line, land, cover, x);
            AddFace(mesh, line, land, cover, x);
        }
        mesh.HasNoBack = true;
        land.Behind(new Hillside(mesh, line, land));
        return mesh.Build(name);
    }

    /// <summary>Height of the ground. Further back the hillside forgets the jumps of the course.</summary>
    static float Height(SlopeLine line, Land land, float x, float depth)
    {
        var height = line.At(x);
        if (depth <= Edge) return height - s_layers[0];
        if (depth <= 4) return height;
        var calm = MathUtils.Clamp01((depth - 4) / 45);
        var far = depth - 3;
        height = MathUtils.Lerp(height, line.Height * x / line.Length, calm * calm * (3 - 2 * calm)) + MathF.Pow(far, 1.18f) * land.Rise;

        // Neighbouring pieces meet at their ends, which lie flat for that.
        var column = MathF.Floor(x / DriftWidth);
        var drift = MathUtils.Lerp(FacetMesh.Hash(column, depth), FacetMesh.Hash(column + 1, depth), x / DriftWidth - column) - 0.5f;
        var share = MathUtils.Clamp01(MathF.Min(x, line.Length - x) / DriftWidth);
        return height + drift * share * 2 * MathF.Min(1, far / 12);
    }

    /// <summary>Height of the facet that is drawn there; the ground between its corners is flat.</summary>
    public static float Surface(SlopeLine line, Land land, float x, float depth)
    {
        var row = 0;
        while (row < s_depths.Length - 2 && s_depths[row + 1] < depth) row++;
        float near = s_depths[row], far = s_depths[row + 1], column = MathF.Min(MathF.Floor(x / Step) * Step, line.Length - Step);
        var (u, v) = ((x - column) / Step, (depth - near) / (far - near));
        float a = Height(line, land, column, near), c = Height(line, land, column + Step, far);
        return u >= v
            ? a + u * (Height(line, land, column + Step, near) - a) + v * (c - Height(line, land, column + Step, near))
            : a + v * (Height(line, land, column, far) - a) + u * (c - Height(line, land, column, far));
    }

    static void AddGround(FacetMesh mesh, SlopeLine line, Land land, Slope.Cover? cover, float x)
    {
        var ground = land.Ground;
        for (var i = 0; i + 1 < s_depths.Length; i++)
        {
            float near = s_depths[i], far = s_depths[i + 1];
            var a = new Vector3(x, Height(line, land, x, near), near);
            var b = new Vector3(x + Step, Height(line, land, x + Step, near), near);
            var c = new Vector3(x + Step, Height(line, land, x + Step, far), far);
            var d = new Vector3(x, Height(line, land, x, far), far);
            var colour = i == 0 ? ground.Lip : Colour.Lerp(ground.Light, ground.Shade, 0.5f * Swell(line, x, near));
            var share = cover is { } other && i < 5 ? ShareOf(other, x, near) : 0;
            if (share <= 0)
            {
                mesh.Sheet(a, b, c, d, colour, Vector3.UnitY);
                continue;
            }
            mesh.Triangle(a, b, c, Covered(0), Vector3.UnitY);
            mesh.Triangle(a, c, d, Covered(1), Vector3.UnitY);

            // It glints where the facets catch the light.
            Colour Covered(int half) => Colour.Lerp(colour, Colour.Lerp(cover!.Value.Ground.Light, cover.Value.Ground.Lip, FacetMesh.Hash(near, x + half) * 0.35f), share);
        }
    }

    /// <summary>The wind has laid the ground in long shallow waves across the hillside: 0 where it is bright, 1 in the shade.</summary>
    static float Swell(SlopeLine line, float x, float depth)
    {
        var at = (x + depth * 0.8f) / SwellWidth;
        var wave = MathF.Floor(at);
        var part = at - wave;
        var shade = MathUtils.Lerp(FacetMesh.Hash(wave, line.Length), FacetMesh.Hash(wave + 1, line.Length), part * part * (3 - 2 * part));

        // Neighbouring pieces meet in the same light.
        return MathUtils.Lerp(0.5f, shade, MathUtils.Clamp01(MathF.Min(x, line.Length - Step - x) / SwellWidth));
    }

    /// <summary>How much of the other ground is there. Towards its ends floes of it lie in the usual one, fewer and fewer.</summary>
    static float ShareOf(in Slope.Cover cover, float x, float depth)
    {
        var inside = MathF.Min(x - cover.From, cover.To - Step - x) / MathF.Min(CoverMargin, (cover.To - cover.From) / 6);
        return MathUtils.Clamp01(1.6f * inside - 0.6f * FacetMesh.Hash(x, depth + 9));
    }

    static void AddFace(FacetMesh mesh, SlopeLine line, Land land, Slope.Cover? cover, float x)
    {
        var waves = MathF.Round(line.Length / 20);
        for (var i = 0; i < land.Layers.Length; i++)
        {
            Vector3 a = Corner(x, i), b = Corner(x + Step, i), c = Corner(x + Step, i + 1), d = Corner(x, i + 1);
            mesh.Quad(a, b, c, d, i == 0 && cover is { } other ? Colour.Lerp(land.Layers[0], other.Ground.Light, ShareOf(other, x, Edge)) : land.Layers[i], -Vector3.UnitZ);
        }

        // The layers wave, by whole periods within each piece.
        Vector3 Corner(float at, int layer)
        {
            var wave = layer == 0 ? 0 : MathF.Sin(at / line.Length * waves * MathF.Tau + layer * 2) * 0.35f * layer;
            return new Vector3(at, line.At(at) - (layer < land.Layers.Length ? s_layers[layer] : Bottom) - wave, Edge - 0.2f * layer);
        }
    }
}
