using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Something that cameras draw. Switch the component off to hide it.</summary>
public abstract class Renderer : Component
{
    /// <summary>
    /// Shared with all renderers that use them. <see cref="OwnMaterial"/> replaces the first by a copy. The mesh is drawn once with each material.
    /// </summary>
    public Material?[] materials = [];

    /// <summary>Multiplies every colour.</summary>
    public Colour tint = Colour.White;

    internal int m_drawIndex;

    // Id of the component that OwnMaterial was made for. A copy of the component has a different id, and makes its own material.
    int m_ownerId;

    public Material? SharedMaterial
    {
        get => materials.Length > 0 ? materials[0] : null;
        set
        {
            m_ownerId = 0;
            if (materials.Length == 0) materials = [value];
            else materials[0] = value;
        }
    }

    /// <summary>The first material as this renderer's own copy, made when first asked for.</summary>
    public Material? OwnMaterial
    {
        get
        {
            if (SharedMaterial is { } shared && m_ownerId != Id)
            {
                materials = [.. materials];
                materials[0] = shared.MakeCopy();
                m_ownerId = Id;
            }
            return SharedMaterial;
        }
    }

    /// <summary>Box around what is drawn, in the world.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>What to draw for this camera; null for nothing.</summary>
    internal abstract Mesh? MeshFor(Camera camera);

    internal virtual Matrix4x4 DrawMatrix => Object.WorldMatrix;

    protected override void OnEnabled() => Drawing.Add(this);

    protected override void OnDisabled() => Drawing.Remove(this);
}

public sealed class MeshRenderer : Renderer
{
    public Mesh? mesh;

    // The last box is kept, as most of a scene stands still. A copy of the component has a different id, and measures its own.
    Bounds m_meshBounds, m_worldBounds;
    int m_poseVersion, m_measuredId;

    public override Bounds Bounds
    {
        get
        {
            if (mesh is null) return new Bounds(Object.Position, Object.Position);
            if (m_measuredId == Id && m_poseVersion == Object.PoseVersion && m_meshBounds == mesh.bounds) return m_worldBounds;
            (m_measuredId, m_poseVersion, m_meshBounds) = (Id, Object.PoseVersion, mesh.bounds);
            return m_worldBounds = mesh.bounds.Transformed(Object.WorldMatrix);
        }
    }

    internal override Mesh? MeshFor(Camera camera) => mesh;
}

/// <summary>A strip through a list of points in the world. Its width and colour change evenly from the first point to the last.</summary>
public sealed class RibbonRenderer : Renderer
{
    public int maxPoints = 50;
    public float startWidth = 1, endWidth = 1;
    public Colour startColour = Colour.White, endColour = Colour.White;

    // Spare meshes. A ribbon borrows one when it is first drawn, and returns it when switched off: of a hundred trails, few are drawn.
    static readonly Dictionary<int, Stack<Mesh>> s_spareStrips = [];

    Vector3[] m_points = [];
    Mesh? m_strip;

    public int Count { get; private set; }

    /// <summary>The points in use, to be changed in place. No call is needed afterwards, as the strip is built when drawn.</summary>
    public Span<Vector3> Points
    {
        get
        {
            if (m_points.Length < maxPoints) Array.Resize(ref m_points, maxPoints);
            return m_points.AsSpan(0, Count);
        }
    }

    public void SetCount(int count) => Count = Math.Clamp(count, 0, maxPoints);

    public override Bounds Bounds
    {
        get
        {
            var points = Points;
            if (points.Length == 0) return new Bounds(Object.Position, Object.Position);
            var bounds = Bounds.Around(points);
            var margin = new Vector3(Math.Max(startWidth, endWidth) / 2);
            return new Bounds(bounds.Min - margin, bounds.Max + margin);
        }
    }

    internal override Matrix4x4 DrawMatrix => Matrix4x4.Identity;

    // A copy made of a live ribbon must not draw into the original's strip.
    protected override void OnCreated()
    {
        m_strip = null;
        MakeRoom();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ReturnStrip();
    }

    /// <summary>Allocates room for <see cref="maxPoints"/> points ahead of time, rather than when the first ribbon is drawn.</summary>
    public void MakeRoom()
    {
        Array.Resize(ref m_points, maxPoints);
        if (!s_spareStrips.ContainsKey(maxPoints)) s_spareStrips[maxPoints] = new([NewStrip(maxPoints)]);
    }

    Mesh LendStrip()
    {
        if (m_strip is not null && m_strip.positions.Length == maxPoints * 2) return m_strip;
        ReturnStrip();
        return m_strip = s_spareStrips.TryGetValue(maxPoints, out var spare) && spare.TryPop(out var strip) ? strip : NewStrip(maxPoints);
    }

    void ReturnStrip()
    {
        if (m_strip is null) return;
        var room = m_strip.positions.Length / 2;
        if (!s_spareStrips.TryGetValue(room, out var spare)) s_spareStrips[room] = spare = [];
        spare.Push(m_strip);
        m_strip = null;
    }

    internal override Mesh? MeshFor(Camera camera)
    {
        var points = Points;
        if (points.Length < 2) return null;
        var mesh = LendStrip();

        var eye = camera.Object.Position;
        var flat = camera.orthographic ? camera.Object.Forward : Vector3.Zero;
        var side = Vector3.UnitY;
        for (var i = 0; i < points.Length; i++)
        {
            var t = i / (float)(points.Length - 1);
            var along = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            var across = Vector3.Cross(along, camera.orthographic ? flat : points[i] - eye);
            if (across.LengthSquared() > 1e-12f) side = Vector3.Normalize(across);
            var half = side * (startWidth + (endWidth - startWidth) * t) / 2;
            mesh.positions[i * 2] = points[i] + half;
            mesh.positions[i * 2 + 1] = points[i] - half;
            mesh.normals[i * 2] = mesh.normals[i * 2 + 1] = Vector3.Normalize(eye - points[i]);
            mesh.texCoords[i * 2] = new Vector2(t, 1);
            mesh.texCoords[i * 2 + 1] = new Vector2(t, 0);
            mesh.colours[i * 2] = mesh.colours[i * 2 + 1] = Colour.Lerp(startColour, endColour, t).ToRgba32();
        }
        mesh.vertexCount = points.Length * 2;
        mesh.indexCount = (points.Length - 1) * 6;
        mesh.MarkChanged();
        return mesh;
    }

    static Mesh NewStrip(int room)
    {
        var mesh = new Mesh("Ribbon")
        {
            positions = new Vector3[room * 2],
            normals = new Vector3[room * 2],
            texCoords = new Vector2[room * 2],
            colours = new uint[room * 2],
            triangles = new int[Math.Max(0, room - 1) * 6],
        };
        for (int i = 0, k = 0; i < room - 1; i++)
        {
            var v = i * 2;
            mesh.triangles[k++] = v;
            mesh.triangles[k++] = v + 2;
            mesh.triangles[k++] = v + 3;
            mesh.triangles[k++] = v;
            mesh.triangles[k++] = v + 3;
            mesh.triangles[k++] = v + 1;
        }
        return mesh;
    }
}
