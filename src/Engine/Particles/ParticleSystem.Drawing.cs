using System.Numerics;

namespace Vornhale.Engine;

// All particles of a system share one mesh, which is rewritten when a camera sees it. The system borrows that mesh and its array of particles, and keeps them
// only while it has particles: of a hundred systems, few have any.
public sealed partial class ParticleSystem
{
    // Six sides with four corners each. Sides share no corners, as their tones can differ.
    const int LumpCorners = 24;

    static readonly Material s_snow = new("Particles", Shading.Unlit) { IsTwoSided = true };

    // A block with every corner a little off, or the snow would look like dice; two triangles a side.
    static readonly Vector3[] s_block =
    [
        new(-0.72f, -0.3f, -0.5f), new(0.45f, -0.72f, -0.45f), new(0.82f, 0.42f, -0.5f), new(-0.35f, 0.72f, -0.55f),
        new(-0.42f, -0.75f, 0.5f), new(0.78f, -0.36f, 0.55f), new(0.4f, 0.78f, 0.5f), new(-0.8f, 0.3f, 0.5f),
    ];

    // The corners of each side. Two sides at a time have the same tone: top and front, right and left, back and bottom.
    static readonly byte[] s_lump = [7, 6, 2, 3, 3, 2, 1, 0, 1, 2, 6, 5, 4, 7, 3, 0, 4, 5, 6, 7, 0, 1, 5, 4];

    // Steps from the first colour to the last. Each has three tones: lit, half lit, in the shade.
    const int Steps = 64;

    sealed class Cloud(ParticleShape shape, int room)
    {
        public readonly Mesh mesh = NewMesh(shape, room);
        public readonly uint[] tones = new uint[3 * Steps];
        public (Colour Start, Colour End) tonesOf;
    }

    static readonly Dictionary<(ParticleShape Shape, int Room), Stack<Cloud>> s_spareClouds = [];
    static readonly Dictionary<int, Stack<Particle[]>> s_spareParticles = [];

    Cloud? m_cloud;
    (ParticleShape Shape, int Room) m_cloudIsFor;

    /// <summary>The kind of mesh that this system needs. There are few sizes, so that many systems can take turns with the same meshes.</summary>
    (ParticleShape Shape, int Room) CloudWanted => (shape, Room);

    int Room => (int)BitOperations.RoundUpToPowerOf2((uint)maxParticles);

    /// <summary>How many meshes, or arrays of particles, of one size are made together: small systems come in crowds, large ones alone.</summary>
    static int ReadyOf(int room) => Math.Clamp(768 / Math.Max(1, room), 1, 12);

    public override Bounds Bounds => m_bounds;

    internal override Matrix4x4 DrawMatrix => worldSpace ? Matrix4x4.Identity : Object.WorldMatrix;

    // A copy of a live system starts without particles. Spare meshes and arrays of its size are made here, or the first system on screen would have to allocate
    // them.
    protected override void OnCreated()
    {
        m_cloud = null;
        m_particles = [];
        m_count = 0;
        if (!s_spareClouds.ContainsKey(CloudWanted)) s_spareClouds[CloudWanted] = new(Enumerable.Range(0, ReadyOf(Room)).Select(_ => new Cloud(shape, Room)));
        if (!s_spareParticles.ContainsKey(Room)) s_spareParticles[Room] = new(Enumerable.Range(0, ReadyOf(Room)).Select(_ => new Particle[Room]));
        if (materials.Length == 0) materials = [s_snow];
    }

    void LendParticles()
    {
        m_count = Math.Min(m_count, maxParticles);
        if (m_particles.Length == Room) return;
        var before = m_particles;
        m_particles = s_spareParticles.TryGetValue(Room, out var spare) && spare.TryPop(out var particles) ? particles : new Particle[Room];
        Array.Copy(before, m_particles, m_count);
        Return(before);
    }

    static void Return(Particle[] particles)
    {
        if (particles.Length == 0) return;
        if (!s_spareParticles.TryGetValue(particles.Length, out var spare)) s_spareParticles[particles.Length] = spare = [];
        spare.Push(particles);
    }

    Cloud LendCloud()
    {
        var wanted = CloudWanted;
        if (m_cloud is not null && m_cloudIsFor == wanted) return m_cloud;
        ReturnCloud();
        m_cloudIsFor = wanted;
        return m_cloud = s_spareClouds.TryGetValue(wanted, out var spare) && spare.TryPop(out var cloud) ? cloud : new Cloud(shape, wanted.Room);
    }

    void ReturnCloud()
    {
        if (m_cloud is null) return;
        if (!s_spareClouds.TryGetValue(m_cloudIsFor, out var spare)) s_spareClouds[m_cloudIsFor] = spare = [];
        spare.Push(m_cloud);
        m_cloud = null;
    }

    void ReturnAll()
    {
        ReturnCloud();
        Return(m_particles);
        m_particles = [];
        m_count = 0;
    }

    void Measure()
    {
        if (m_count == 0)
        {
            ReturnAll();
            m_bounds = new Bounds(m_lastPosition, m_lastPosition);
            return;
        }
        Vector3 min = m_particles[0].position, max = min;
        foreach (ref var p in m_particles.AsSpan(1, m_count - 1)) (min, max) = (Vector3.Min(min, p.position), Vector3.Max(max, p.position));
        var margin = new Vector3(size.Max * MathF.Max(1, MathF.Max(scale.Middle, scale.End)) * (1 + stretch * speed.Max));
        var bounds = new Bounds(min - margin, max + margin);
        m_bounds = worldSpace ? bounds : bounds.Transformed(Object.WorldMatrix);
    }

    internal override Mesh? MeshFor(Camera camera)
    {
        if (m_count == 0) return null;
        var cloud = LendCloud();
        var mesh = cloud.mesh;
        var right = camera.Object.Right;
        var up = camera.Object.Up;
        if (!worldSpace) (right, up) = (Object.InverseTransformDirection(right), Object.InverseTransformDirection(up));
        if (cloud.tonesOf != (startColour, endColour)) MixTones(cloud);
        var streak = Streak;
        var (start, middle, end) = scale;

        for (var i = 0; i < m_count; i++)
        {
            ref var p = ref m_particles[i];
            var t = p.age / p.lifetime;
            var factor = t < 0.5f ? start + (middle - start) * t * 2 : middle + (end - middle) * (t * 2 - 1);
            var tones = cloud.tones.AsSpan(3 * (int)(t * (Steps - 1)), 3);
            if (shape == ParticleShape.Lump) WriteLump(mesh, i * LumpCorners, p, p.size * factor, tones, streak);
            else WriteQuad(mesh, i * 4, p, p.size * factor, tones[0], right, up, streak);
        }
        mesh.vertexCount = m_count * (shape == ParticleShape.Lump ? LumpCorners : 4);
        mesh.indexCount = mesh.vertexCount / 4 * 6;
        mesh.MarkChanged();
        return mesh;
    }

    void MixTones(Cloud cloud)
    {
        cloud.tonesOf = (startColour, endColour);
        for (var i = 0; i < Steps; i++)
        {
            var colour = Colour.Lerp(startColour, endColour, i / (Steps - 1f));
            (cloud.tones[3 * i], cloud.tones[3 * i + 1], cloud.tones[3 * i + 2]) = (colour.ToRgba32(), Shade(colour, 0.94f), Shade(colour, 0.86f));
        }
    }

    /// <summary>How much speed stretches a flake now. While time stands still, as for a photo, the flake has its own shape.</summary>
    float Streak => realTime ? stretch : stretch * MathF.Min(1, Time.Scale);

    static void WriteQuad(Mesh mesh, int at, in Particle p, float size, uint colour, Vector3 right, Vector3 up, float streak)
    {
        // A particle points in the direction in which the camera sees it fly. Without a streak, it is turned by its own angle.
        float half = size / 2, length = half, x, y;
        var flight = new Vector2(Vector3.Dot(p.velocity, right), Vector3.Dot(p.velocity, up));
        if (streak > 0 && flight.Length() is > 0.01f and var speed)
        {
            (x, y) = (flight.X / speed, flight.Y / speed);
            length += streak * speed / 2;
        }
        else
        {
            (y, x) = MathF.SinCos(p.angle);
        }
        Vector3 u = (right * x + up * y) * length, v = (up * x - right * y) * half;
        mesh.positions[at] = p.position - u - v;
        mesh.positions[at + 1] = p.position - u + v;
        mesh.positions[at + 2] = p.position + u + v;
        mesh.positions[at + 3] = p.position + u - v;
        mesh.colours.AsSpan(at, 4).Fill(colour);
    }

    static void WriteLump(Mesh mesh, int at, in Particle p, float size, ReadOnlySpan<uint> tones, float streak)
    {
        var (sin, cos) = MathF.SinCos(p.angle);
        var half = size / 2;
        Vector3 across = new(cos * half, sin * half, 0), up = new(-sin * half, cos * half, 0), deep = new(0, 0, half);

        // The block has eight corners, the mesh has four for each side: work them out once.
        Span<Vector3> corners = stackalloc Vector3[8];
        for (var i = 0; i < 8; i++)
        {
            var c = s_block[i];
            var corner = across * c.X + up * c.Y + deep * c.Z;
            if (streak > 0) corner += p.velocity * MathF.CopySign(streak / 2, Vector3.Dot(corner, p.velocity));
            corners[i] = p.position + corner;
        }
        var positions = mesh.positions.AsSpan(at, LumpCorners);
        for (var i = 0; i < LumpCorners; i++) positions[i] = corners[s_lump[i]];

        var colours = mesh.colours.AsSpan(at, LumpCorners);
        colours[..8].Fill(tones[0]);
        colours.Slice(8, 8).Fill(tones[1]);
        colours[16..].Fill(tones[2]);
    }

    static uint Shade(Colour c, float shade) => new Colour(c.R * shade, c.G * shade, c.B * (0.7f + shade * 0.3f), c.A).ToRgba32();

    static Mesh NewMesh(ParticleShape shape, int room)
    {
        var corners = room * (shape == ParticleShape.Lump ? LumpCorners : 4);
        var mesh = new Mesh("Particles")
        {
            positions = new Vector3[corners],
            colours = new uint[corners],
            texCoords = shape == ParticleShape.Quad ? new Vector2[corners] : [],
            triangles = new int[corners / 4 * 6],
        };
        for (int i = 0, k = 0; i < corners; i += 4)
        {
            if (shape == ParticleShape.Quad)
            {
                mesh.texCoords[i + 1] = new Vector2(0, 1);
                mesh.texCoords[i + 2] = new Vector2(1, 1);
                mesh.texCoords[i + 3] = new Vector2(1, 0);
            }
            mesh.triangles[k++] = i;
            mesh.triangles[k++] = i + 1;
            mesh.triangles[k++] = i + 2;
            mesh.triangles[k++] = i;
            mesh.triangles[k++] = i + 2;
            mesh.triangles[k++] = i + 3;
        }
        return mesh;
    }
}
