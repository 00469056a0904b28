using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vornhale.Content;

/// <summary>
/// Lamp light, soft shadows and one bounce, baked into the colours of a static room. Worked out once, in the background; until then the lamps shine through
/// everything. All copies of the room share the result.
/// </summary>
sealed class LampLight(string name) : Asset(name)
{
    /// <param name="Reach">Distance at which half of the light is left.</param>
    /// <param name="Size">Size of the lamp itself: the larger it is, the softer the shadows.</param>
    public readonly record struct Lamp(Vector3 At, Vector3 Colour, float Reach, float Size);

    /// <param name="OwnLight">Share of the surface's colour that shows even in the dark.</param>
    readonly record struct Surface(Mesh Mesh, Mesh Plain, Matrix4x4 Place, float OwnLight);

    record struct Facet(Vector3 A, Vector3 B, Vector3 C, Vector3 Normal, Vector3 Paint)
    {
        public readonly Vector3 Middle => (A + B + C) / 3;
    }

    readonly record struct Painted(Vector3[] Positions, Vector3[] Normals, uint[] Colours);

    /// <summary>For surfaces that show only the light that has been painted on them.</summary>
    static readonly Material s_material = new("Lamp light", Shading.Unlit);

    public Lamp[] lamps = [];

    /// <summary>The light that comes in through the open front.</summary>
    public Vector3 skyBelow, skyAbove;

    /// <summary>Points from which the room is seen. Triangles that show their back to all of these are left out.</summary>
    public Vector3[] eyes = [];

    /// <summary>Large triangles are split until no edge is longer than this.</summary>
    public float grain = 1;

    readonly List<Surface> m_surfaces = [];
    readonly List<Facet> m_shades = [];
    Task<Painted[]>? m_work;
    int m_shown;

    /// <summary>Adds a part that has to be painted, and gives it a mesh of its own.</summary>
    public void Add(MeshRenderer part, float ownLight = 0)
    {
        if (part.mesh is not { } mesh) return;
        part.mesh = new Mesh(mesh.Name) { positions = mesh.positions, normals = mesh.normals, colours = [.. mesh.colours], bounds = mesh.bounds };
        part.SharedMaterial = s_material;
        var surface = new Surface(part.mesh, mesh, part.Object.WorldMatrix, ownLight);
        Sketch(surface);
        m_surfaces.Add(surface);
    }

    /// <summary>A first idea of the light, without any shadows.</summary>
    void Sketch(Surface surface)
    {
        var (mesh, colours) = (surface.Plain, surface.Mesh.colours);
        for (var i = 0; i < colours.Length; i++)
        {
            var normal = Vector3.Normalize(Vector3.TransformNormal(mesh.normals[i], surface.Place));
            var paint = PaintOf(mesh.colours[i]);
            var light = paint * (FromLamps(Vector3.Transform(mesh.positions[i], surface.Place), normal, null) + new Vector3(0.27f, 0.2f, 0.2f));
            light = Vector3.Lerp(light, paint, surface.OwnLight);
            colours[i] = new Colour(light.X, light.Y, light.Z).ToRgba32();
        }
    }

    static Vector3 PaintOf(uint colour) => new Vector3(colour & 255, (colour >> 8) & 255, (colour >> 16) & 255) / 255;

    /// <summary>Adds things that are not painted themselves, but cast shadows into the room.</summary>
    public void AddShade(SceneObject part)
    {
        if (part.Get<MeshRenderer>() is { mesh: { } mesh, SharedMaterial.Shading: Shading.Lit }) m_shades.AddRange(FacetsOf(mesh, part.WorldMatrix));
        foreach (var child in part.Children) AddShade(child);
    }

    /// <summary>Shows the finished light, on a few surfaces at a time. Call this once a frame until it returns true.</summary>
    public bool Show()
    {
        m_work ??= Task.Run(Paint);
        if (!m_work.IsCompleted) return false;
        for (var i = 0; i < 4 && m_shown < m_surfaces.Count; i++, m_shown++)
        {
            var (mesh, painted) = (m_surfaces[m_shown].Mesh, m_work.Result[m_shown]);
            (mesh.positions, mesh.normals, mesh.colours) = (painted.Positions, painted.Normals, painted.Colours);
            mesh.isFinished = true;
            mesh.MarkChanged();
        }
        return m_shown == m_surfaces.Count;
    }

    static IEnumerable<Facet> FacetsOf(Mesh mesh, Matrix4x4 place)
    {
        for (var i = 0; i < mesh.positions.Length; i += 3)
        {
            Vector3 a = Vector3.Transform(mesh.positions[i], place), b = Vector3.Transform(mesh.positions[i + 1], place),
                c = Vector3.Transform(mesh.positions[i + 2], place);
            var normal = Vector3.Cross(b - a, c - a);
            if (normal.LengthSquared() < 1e-12f) continue;
            normal = Vector3.Normalize(normal);
            if (Vector3.Dot(normal, Vector3.TransformNormal(mesh.normals[i], place)) < 0) normal = -normal;
            yield return new Facet(a, b, c, normal, PaintOf(mesh.colours[i]));
        }
    }

    Painted[] Paint()
    {
        var facets = m_surfaces.ConvertAll(surface => FacetsOf(surface.Plain, surface.Place).ToList());
        var tree = new FacetTree([.. facets.SelectMany(part => part), .. m_shades]);
        var painted = new Painted[m_surfaces.Count];

        // Uses only half of the processor, as the game goes on meanwhile.
        var workers = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };
        Parallel.For(0, painted.Length, workers, i => painted[i] = Paint(m_surfaces[i], facets[i], tree));
        return painted;
    }

    Painted Paint(Surface surface, List<Facet> facets, FacetTree tree)
    {
        List<Vector3> positions = [], normals = [];
        List<uint> colours = [];
        Matrix4x4.Invert(surface.Place, out var back);
        var (parts, known) = (new List<Facet>(), new Dictionary<Vector3, Vector3>());
        foreach (var facet in facets)
        {
            if (!Array.Exists(eyes, eye => Vector3.Dot(facet.Normal, eye - facet.Middle) > 0)) continue;
            parts.Clear();
            known.Clear();
            Split(facet, parts);
            foreach (var part in parts)
            {
                foreach (var corner in (ReadOnlySpan<Vector3>)[part.A, part.B, part.C])
                {
                    // Large facets are split, and blend from one shared corner to the next. Small facets keep one colour each, as facets do.
                    var at = parts.Count == 1 ? part.Middle : corner;
                    if (!known.TryGetValue(at, out var light))
                        known[at] = light = Vector3.Lerp(LightAt(Vector3.Lerp(at, facet.Middle, 0.02f), part, tree), part.Paint, surface.OwnLight);
                    positions.Add(Vector3.Transform(corner, back));
                    normals.Add(Vector3.TransformNormal(part.Normal, back));
                    colours.Add(new Colour(light.X, light.Y, light.Z).ToRgba32());
                }
            }
        }
        return new Painted([.. positions], [.. normals], [.. colours]);
    }

    void Split(Facet facet, List<Facet> into)
    {
        float ab = Vector3.Distance(facet.A, facet.B), bc = Vector3.Distance(facet.B, facet.C), ca = Vector3.Distance(facet.C, facet.A);
        var longest = MathF.Max(ab, MathF.Max(bc, ca));
        if (longest <= grain)
        {
            into.Add(facet);
            return;
        }
        var (a, b, c) = longest == ab ? (facet.A, facet.B, facet.C) : longest == bc ? (facet.B, facet.C, facet.A) : (facet.C, facet.A, facet.B);
        var middle = (a + b) / 2;
        Split(facet with { A = a, B = middle, C = c }, into);
        Split(facet with { A = middle, B = b, C = c }, into);
    }

    // ---- light ----

    static readonly Vector3[] s_ways = [.. Enumerable.Range(0, 14).Select(i =>
    {
        var (share, (sin, cos)) = ((i + 0.5f) / 14, MathF.SinCos(i * 2.399963f));
        return new Vector3(MathF.Sqrt(share) * cos, MathF.Sqrt(share) * sin, MathF.Sqrt(1 - share));
    })];

    Vector3 LightAt(Vector3 point, Facet facet, FacetTree tree)
    {
        var normal = facet.Normal;
        var from = point + normal * 0.025f;
        var direct = FromLamps(from, normal, tree);
        var u = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
        var v = Vector3.Cross(normal, u);
        var soft = Vector3.Zero;
        foreach (var way in s_ways)
        {
            var direction = u * way.X + v * way.Y + normal * way.Z;
            if (tree.Hit(from, direction, 60, out var hit, out var distance))
                soft += 0.75f * hit.Paint * FromLamps(from + direction * distance, Vector3.Dot(hit.Normal, direction) > 0 ? -hit.Normal : hit.Normal, null);
            else
                soft += Vector3.Lerp(skyBelow, skyAbove, MathUtils.Clamp01(direction.Y * 0.8f + 0.3f)) * (direction.Y < -0.1f ? 0.5f : 1);
        }
        var light = facet.Paint * (direct + soft / s_ways.Length);

        // Tones down very bright light, so that it does not turn white.
        return light / (1 + 0.85f * MathF.Max(0, MathF.Max(light.X, MathF.Max(light.Y, light.Z)) - 0.85f));
    }

    /// <param name="tree">Null if the light should pass through whatever is in the way.</param>
    Vector3 FromLamps(Vector3 point, Vector3 normal, FacetTree? tree)
    {
        var sum = Vector3.Zero;
        foreach (var lamp in lamps)
        {
            var way = lamp.At - point;
            var distance = way.Length();
            var strength = Vector3.Dot(way, normal) / distance / (1 + distance * distance / (lamp.Reach * lamp.Reach));
            if (strength < 0.01f) continue;
            if (tree is not null)
            {
                const int samples = 3;
                var seen = 0;
                for (var i = 0; i < samples; i++)
                {
                    var to = way + (i == 0 ? Vector3.Zero : new Vector3(MathF.Cos(i * 2.4f), MathF.Sin(i * 3.9f), MathF.Sin(i * 2.4f)) * lamp.Size);
                    var far = to.Length();
                    if (tree.IsFree(point, to / far, far - 0.05f)) seen++;
                }
                strength *= seen / (float)samples;
            }
            sum += lamp.Colour * strength;
        }
        return sum;
    }

    /// <summary>Boxes within boxes, so that a ray meets few facets.</summary>
    sealed class FacetTree
    {
        /// <param name="Count">
        /// Number of facets; 0 if the box is divided. Then its first half is the next box, and the second half is number <paramref name="From"/>.
        /// </param>
        readonly record struct Box(Vector3 Min, Vector3 Max, int From, int Count);

        readonly record struct Corner(Vector3 A, Vector3 ToB, Vector3 ToC);

        readonly Facet[] m_facets;
        readonly Corner[] m_corners;
        readonly Box[] m_boxes;

        public FacetTree(Facet[] facets)
        {
            m_facets = facets;
            var boxes = new List<Box>();
            Divide(0, facets.Length, boxes);
            m_boxes = [.. boxes];
            m_corners = Array.ConvertAll(facets, facet => new Corner(facet.A, facet.B - facet.A, facet.C - facet.A));
        }

        int Divide(int from, int count, List<Box> boxes)
        {
            Vector3 min = new(float.MaxValue), max = new(float.MinValue);
            foreach (var facet in m_facets.AsSpan(from, count))
            {
                min = Vector3.Min(min, Vector3.Min(facet.A, Vector3.Min(facet.B, facet.C)));
                max = Vector3.Max(max, Vector3.Max(facet.A, Vector3.Max(facet.B, facet.C)));
            }
            var index = boxes.Count;
            boxes.Add(new Box(min, max, from, count));
            if (count <= 4) return index;
            var size = max - min;
            var axis = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
            m_facets.AsSpan(from, count).Sort((a, b) => a.Middle[axis].CompareTo(b.Middle[axis]));
            Divide(from, count / 2, boxes);
            boxes[index] = new Box(min, max, Divide(from + count / 2, count - count / 2, boxes), 0);
            return index;
        }

        public bool IsFree(Vector3 from, Vector3 way, float most) => Find(from, way, ref most, isAnyEnough: true) < 0;

        public bool Hit(Vector3 from, Vector3 way, float most, out Facet hit, out float distance)
        {
            distance = most;
            var found = Find(from, way, ref distance, isAnyEnough: false);
            hit = found < 0 ? default : m_facets[found];
            return found >= 0;
        }

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        int Find(Vector3 from, Vector3 way, ref float distance, bool isAnyEnough)
        {
            var found = -1;
            Span<int> open = stackalloc int[64];
            var count = 1;
            open[0] = 0;
            var inverse = Vector3.One / way;
            while (count > 0)
            {
                var index = open[--count];
                ref readonly var box = ref m_boxes[index];
                Vector3 a = (box.Min - from) * inverse, b = (box.Max - from) * inverse, low = Vector3.Min(a, b), high = Vector3.Max(a, b);
                if (!(MathF.Max(MathF.Max(low.X, low.Y), MathF.Max(low.Z, 0)) <= MathF.Min(MathF.Min(high.X, high.Y), MathF.Min(high.Z, distance)))) continue;
                if (box.Count == 0)
                {
                    open[count++] = index + 1;
                    open[count++] = box.From;
                    continue;
                }
                for (var i = box.From; i < box.From + box.Count; i++)
                {
                    ref readonly var corner = ref m_corners[i];
                    var p = Vector3.Cross(way, corner.ToC);
                    var size = Vector3.Dot(corner.ToB, p);
                    if (MathF.Abs(size) < 1e-9f) continue;
                    var s = from - corner.A;
                    var u = Vector3.Dot(s, p) / size;
                    if (u is < 0 or > 1) continue;
                    var q = Vector3.Cross(s, corner.ToB);
                    var v = Vector3.Dot(way, q) / size;
                    if (v < 0 || u + v > 1) continue;
                    var at = Vector3.Dot(corner.ToC, q) / size;
                    if (at < 0.001f || at >= distance) continue;
                    (distance, found) = (at, i);
                    if (isAnyEnough) return found;
                }
            }
            return found;
        }
    }
}
