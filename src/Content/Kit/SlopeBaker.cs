using System.Numerics;

namespace Vornhale.Content;

/// <summary>Makes a piece of the course from its line: the ground to ride on, the cut face in front of it and the hillside behind.</summary>
static class SlopeBaker
{
    /// <summary>Width of a column; lengths of lines are multiples of it.</summary>
    public const float Step = 2;

    const float Edge = SlopeSurface.Edge;

    const float SwellWidth = 9;

    /// <summary>A different ground fades in and out over this many units, but over no more than a sixth of its own length.</summary>
    const float CoverMargin = 18;

    /// <summary>
    /// Depth at which the track's ground begins to turn into that of the hill, and over how many units it does so. Here and there, this begins nearer to the
    /// track, or further from it.
    /// </summary>
    const float HillBegins = 9, HillMargin = 12;

    // How far below the line each layer of the cut face begins; the last one goes down to the bottom.
    static readonly float[] s_layers = [SlopeSurface.Brink, 2.8f, 7.2f, 14.5f, 25, 40];
    const float Bottom = 160;

    public static TerrainChunkVariant Bake(string name, SlopeLine line, Land land, Slope.Cover? cover)
    {
        if (line.Length % Step != 0) throw new ArgumentException($"\"{name}\" is {line.Length} long, which is no multiple of {Step}.");
        if (cover is { } whole) cover = whole with { To = MathF.Min(whole.To, line.Length) };
        var surface = new SlopeSurface(line, land);
        var variant = new TerrainChunkVariant
        {
            length = line.Length, heightDelta = line.Height, segmentWidth = Step,
            mesh = MakeObject(name, line, land, cover, surface)
        };
        variant.mesh.With<SlopePicture>(picture => picture.work = new(() => Task.Run(() => BuildMesh(name, line, land, cover, surface))));
        variant.localBounds = new Bounds(new Vector3(0, MathF.Min(0, line.Height), Edge), new Vector3(line.Length, MathF.Max(0, line.Height), Edge));
        for (var x = 0f; x <= line.Length; x += Step)
        {
            var along = line.Point(x + 0.1f) - line.Point(x - 0.1f);
            variant.segments.Add(new TerrainChunkSegment
            {
                position = new Vector3(line.Point(x), 0),
                normal = Vector3.Normalize(new Vector3(-along.Y, along.X, 0))
            });
        }
        return variant;
    }

    /// <summary>
    /// Things that rush past in front of the track stand lower where the ground within <see cref="CliffView"/> units of them is more than
    /// <see cref="CliffHeight"/> units lower, so that players see the cliff from which they jump.
    /// </summary>
    const float CliffView = 26, CliffHeight = 12;

    static SceneObject MakeObject(string name, SlopeLine line, Land land, Slope.Cover? cover, SlopeSurface surface)
    {
        var o = SceneObject.NewTemplate(name + " mesh");
        o.Layer = Layers.Terrain;
        var change = land.IsPassage ? Column(line.Length / 2) : line.Length;
        var (from, to) = cover is { } other ? (Column(other.From), Column(other.To)) : (change, change);
        AddEdge(0, from, land.At(0).Ground);
        if (cover is not null) AddEdge(from, to, cover.Value.Ground);
        AddEdge(to, line.Length, land.At(1).Ground);
        o.Add<MeshRenderer>().SharedMaterial = land.Paint;

        for (var i = 0; i < land.Beside.Length; i++) AddRow(land.Beside[i], i, (x, depth) => new Vector3(x, surface.At(x, depth), depth));
        foreach (var (row, x, depth) in land.PlacesBelow(line.Length))
        {
            var height = line.Lowest(x, row.Room) - depth;
            Add(row, new Vector3(x, height, FaceAt(line.At(x - row.Room) - height)));
        }
        for (var i = 0; i < land.InFront.Length; i++) AddRow(land.InFront[i], i + 13, (x, depth) =>
            new Vector3(x, MathF.Min(line.At(x), line.Lowest(x, CliffView) + CliffHeight), -depth));
        return o;

        void AddRow(Land.Row row, int seed, Func<float, float, Vector3> place)
        {
            foreach (var (x, depth) in row.Places(line.Length, seed)) Add(row, place(x, depth));
        }

        void Add(Land.Row row, Vector3 place) => o.Node("row", place).With<RandomPrefab>(one => (one.chance, one.prefabs) =
            (row.Chance, [.. row.Things.Select(path => AssetStore.Load<SceneObject>(path)!)]));

        static float Column(float x) => MathF.Round(x / Step) * Step;

        void AddEdge(float start, float end, Ground ground)
        {
            if (end <= start) return;
            var edge = o.Add<EdgeCollider>();
            edge.points = [.. Enumerable.Range((int)(start / Step), (int)((end - start) / Step) + 1).Select(i => line.Point(i * Step))];
            edge.material = ground.Surface;
        }
    }

    /// <summary>Depth of the cut face this far below the track. Further down, the face is a little nearer to the viewer.</summary>
    public static float FaceAt(float below)
    {
        var layer = 0;
        while (layer + 1 < s_layers.Length && s_layers[layer + 1] < below) layer++;
        return Edge - 0.2f * (layer + 1);
    }

    static Mesh BuildMesh(string name, SlopeLine line, Land land, Slope.Cover? cover, SlopeSurface surface)
    {
        var mesh = new FacetMesh();
        for (var x = 0f; x < line.Length; x += Step)
        {
            var here = land.At((x + Step / 2) / line.Length);
            AddGround(mesh, line, surface, here, cover, x);
            AddFace(mesh, line, here, cover, x);
        }
        var face = new CutFace(mesh, line, land);
        land.Inside(face);
        land.Below(face);
        mesh.HasNoBack = true;
        land.Behind(new Hillside(mesh, line, land, surface));
        return mesh.Build(name);
    }

    /// <param name="here">What the land looks like in this column.</param>
    static void AddGround(FacetMesh mesh, SlopeLine line, SlopeSurface surface, Land here, Slope.Cover? cover, float x)
    {
        // Far up, the ground is paler than the track, and has a little of the air's colour.
        var pale = Colour.Lerp(here.Air, Colour.White, 0.62f);
        var column = (int)(x / Step);
        for (var i = 0; i < SlopeSurface.Rows; i++)
        {
            Vector3 a = surface.Corner(column, i), b = surface.Corner(column + 1, i), c = surface.Corner(column + 1, i + 1), d = surface.Corner(column, i + 1);
            var near = a.Z;
            var swell = Swell(line, x, near);
            var ground = here.Hill is { } hill ? Ground.Between(here.Ground, hill, MathUtils.Clamp01((near - HillBegins) / HillMargin + swell - 0.5f))
                : here.Ground;
            var colour = i == 0 ? ground.Lip : Colour.Lerp(Colour.Lerp(ground.Light, ground.Shade, 0.9f * swell), pale,
                0.8f * MathUtils.Clamp01((near - 10) / 45));
            var share = cover is { } other && i < 5 ? ShareOf(other, x, near) : 0;
            if (share <= 0)
            {
                mesh.Sheet(a, b, c, d, colour, Vector3.UnitY);
                continue;
            }
            mesh.Triangle(a, b, c, Covered(0), Vector3.UnitY);
            mesh.Triangle(a, c, d, Covered(1), Vector3.UnitY);

            // The other ground glints here and there, like facets that catch the light.
            Colour Covered(int half) => Colour.Lerp(colour,
                Colour.Lerp(cover!.Value.Ground.Light, cover.Value.Ground.Lip, FacetMesh.Hash(near, x + half) * 0.35f), share);
        }
    }

    /// <summary>How dark the ground is, from 0 to 1, as the wind has laid it in long shallow waves across the hillside.</summary>
    static float Swell(SlopeLine line, float x, float depth)
    {
        var at = (x + depth * 0.8f) / SwellWidth;
        var wave = MathF.Floor(at);
        var part = at - wave;
        var shade = MathUtils.Lerp(FacetMesh.Hash(wave, line.Length), FacetMesh.Hash(wave + 1, line.Length), part * part * (3 - 2 * part));

        // Neighbouring pieces meet in the same light.
        return MathUtils.Lerp(0.5f, shade, MathUtils.Clamp01(MathF.Min(x, line.Length - Step - x) / SwellWidth));
    }

    /// <summary>Share of the other ground at this point. Towards its ends, it only lies in patches on the usual ground, fewer and fewer.</summary>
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
            mesh.Quad(a, b, c, d, i == 0 && cover is { } other ? Colour.Lerp(land.Layers[0], other.Ground.Light, ShareOf(other, x, Edge)) : land.Layers[i],
                -Vector3.UnitZ);

            // The upper layers begin with an edge, as if they had been cut with a knife.
            if (i is 0 or > 3) continue;
            Vector3 down = new(0, 0.16f + 0.06f * i, 0), near = new(0, 0, -0.03f);
            mesh.Quad(a + near, b + near, b + near - down, a + near - down, Colour.Lerp(land.Layers[i], land.Layers[i - 1], 0.55f), -Vector3.UnitZ);
        }

        // The layers are wavy, with a whole number of waves in each piece.
        Vector3 Corner(float at, int layer)
        {
            var wave = layer == 0 ? 0 : MathF.Sin(at / line.Length * waves * MathF.Tau + layer * 2) * 0.35f * layer;
            return new Vector3(at, line.At(at) - (layer < land.Layers.Length ? s_layers[layer] : Bottom) - wave, Edge - 0.2f * layer);
        }
    }
}
