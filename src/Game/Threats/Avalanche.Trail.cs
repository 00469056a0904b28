using System.Numerics;

namespace Vornhale.Game;

// The body: the segments that the head drops as it moves, and the mesh through them. Segment 0 is the newest.
public sealed partial class Avalanche
{
    struct Segment
    {
        public Vector3 position, dir;

        /// <summary>Height of this segment, as a share of the trail's.</summary>
        public float heightRatio;

        /// <summary>Height above the ground at which the segment was dropped, and how far its bottom edge has fallen since.</summary>
        public float terrainOffset, fallHeight;
    }

    public Material? trailMaterial;
    public float trailHeight = 10;
    public int trailHeadSegmentCount = 20, trailSegmentCount = 100;
    public float trailSegmentSeparation = 0.5f;
    public float trailSegmentDepth = 4.9f;
    public float tailFallGrowthSpeed = 5;
    public Vector2 uvScrollSpeed = new(-0.2f, 0);
    public float uTileDistance = 20;

    /// <summary>These multiply the colours of the trail's material. The defaults are for snow: cool shade at the foot, white at the crest.</summary>
    public Colour footColour = Colour.Hex("#CFD0F6"), crestColour = Colour.Hex("#FFFCFD"), backColour = Colour.Hex("#F4EEFC");

    SceneObject? m_trail;
    Mesh m_mesh = null!;
    Segment[] m_segments = [];
    Vector3 m_lastHead;
    float m_headU;

    void CreateTrail()
    {
        var count = trailSegmentCount;
        m_segments = new Segment[count];
        m_mesh = new Mesh("Avalanche Trail")
        {
            positions = new Vector3[3 * count], texCoords = new Vector2[3 * count], colours = new uint[3 * count],
            normals = new Vector3[3 * count], triangles = new int[12 * (count - 1)],
        };
        var (foot, crest, back) = (footColour.ToRgba32(), crestColour.ToRgba32(), backColour.ToRgba32());
        for (var k = 0; k < count; k++)
        {
            var v = 3 * k;
            for (var i = 0; i < 3; i++) m_mesh.texCoords[v + i] = new Vector2(-k * trailSegmentSeparation / uTileDistance, i / 2f);
            (m_mesh.colours[v], m_mesh.colours[v + 1], m_mesh.colours[v + 2]) = (foot, crest, back);
            (m_mesh.normals[v], m_mesh.normals[v + 1], m_mesh.normals[v + 2]) = (-Vector3.UnitZ, Vector3.UnitY, Vector3.UnitY);
            if (k == count - 1) break;
            ReadOnlySpan<int> corners = [v, v + 3, v + 1, v + 1, v + 3, v + 4, v + 1, v + 4, v + 2, v + 2, v + 4, v + 5];
            corners.CopyTo(m_mesh.triangles.AsSpan(12 * k));
        }
        m_trail = new SceneObject("Avalanche Trail") { Layer = Object.Layer };
        var renderer = m_trail.Add<MeshRenderer>();
        renderer.mesh = m_mesh;
        renderer.SharedMaterial = trailMaterial ?? new Material("Avalanche Trail") { IsTwoSided = true };
        var scroller = m_trail.Add<UVScroller>();
        scroller.material = renderer.OwnMaterial;
        scroller.speed = uvScrollSpeed;
    }

    void PlaceTrailAtHead()
    {
        m_trail!.SetParent(Object.Parent, keepWorldPose: true);
        var head = m_lastHead = Object.Position;
        for (var k = 0; k < m_segments.Length; k++)
        {
            m_segments[k] = new Segment { position = head, dir = Object.Up };
            WriteVertices(k);
        }
        FinishMesh();
    }

    /// <summary>Moves everything at once: a mesh that followed piece by piece would cross the screen as a streak.</summary>
    void MoveTrail(Vector3 offset)
    {
        for (var k = 0; k < m_segments.Length; k++) m_segments[k].position += offset;
        for (var i = 0; i < m_mesh.positions.Length; i++) m_mesh.positions[i] += offset;
        m_lastHead += offset;
        FinishMesh();
    }

    void FinishMesh()
    {
        m_mesh.RecalculateBounds();
        m_mesh.MarkChanged();
    }

    void WriteVertices(int k)
    {
        ref var segment = ref m_segments[k];
        var depth = new Vector3(0, 0, trailSegmentDepth);
        var top = segment.position + segment.dir * (trailHeight * segment.heightRatio);
        m_mesh.positions[3 * k] = Bottom(segment);
        m_mesh.positions[3 * k + 1] = top - depth;
        m_mesh.positions[3 * k + 2] = top + depth;
    }

    Vector3 Bottom(in Segment segment) => segment.position - new Vector3(0, segment.fallHeight, trailSegmentDepth);

    void UpdateTrail()
    {
        var growth = tailFallGrowthSpeed * Time.Delta;
        for (var k = 0; k < m_segments.Length; k++)
        {
            ref var segment = ref m_segments[k];
            if (segment.fallHeight >= segment.terrainOffset) continue;
            segment.fallHeight = MathF.Min(segment.terrainOffset, segment.fallHeight + growth);
            m_mesh.bounds.Add(m_mesh.positions[3 * k] = Bottom(segment));
        }

        var head = Object.Position;
        m_headU += Vector3.Distance(head, m_lastHead) / uTileDistance;
        m_lastHead = head;
        var moved = Vector3.Distance(head, m_segments[0].position);
        if (moved >= trailSegmentSeparation)
        {
            DropSegment(head);
        }
        else
        {
            RoundFront(moved / trailSegmentSeparation);
        }

        var depth = new Vector3(0, 0, trailSegmentDepth);
        m_mesh.positions[0] = m_mesh.positions[1] = head - depth;
        m_mesh.positions[2] = head + depth;

        // The texture coordinate grows with the distance covered, which keeps the pattern in place on the ground. Only the UVScroller makes it move.
        for (var i = 0; i < 3; i++) m_mesh.texCoords[i].X = m_headU;
        if (moved >= trailSegmentSeparation)
        {
            FinishMesh();
            return;
        }

        // Adds only the front to the bounds: until the next segment is dropped, nothing else moves except the falling bottom edges, and those were added above.
        for (var i = 3 * trailHeadSegmentCount - 1; i >= 0; i--) m_mesh.bounds.Add(m_mesh.positions[i]);
        m_mesh.MarkChanged();
    }

    void DropSegment(Vector3 head)
    {
        Array.Copy(m_segments, 0, m_segments, 1, m_segments.Length - 1);
        m_segments[0] = new Segment { position = head, dir = Object.Up, terrainOffset = head.Y - m_lastTerrainHeight };
        Array.Copy(m_mesh.texCoords, 0, m_mesh.texCoords, 3, m_mesh.texCoords.Length - 3);
        for (var k = m_segments.Length - 1; k >= trailHeadSegmentCount; k--)
        {
            m_segments[k].heightRatio = 1;
            WriteVertices(k);
        }
        RoundFront(0);
    }

    /// <summary>Rounds the front, from nothing at the tip to full height at the body. This shape slides forwards until the next segment is dropped.</summary>
    void RoundFront(float share)
    {
        for (var k = trailHeadSegmentCount - 1; k >= 1; k--)
        {
            var s = (trailHeadSegmentCount - k - share) / (trailHeadSegmentCount - 1);
            m_segments[k].heightRatio = MathF.Sqrt(MathF.Max(0, 1 - s * s));
            WriteVertices(k);
        }
    }

    /// <summary>
    /// Finds the lower and the upper edge of the body on the viewer's side, this many units behind the tip, for things that ride on it. The distance is
    /// measured, not counted in segments: the faster the avalanche is, the further apart these are, and riders would be jerked to and fro whenever one is
    /// dropped.
    /// </summary>
    public void GetSection(float behind, out Vector3 foot, out Vector3 crest)
    {
        var s = 1 - MathUtils.Ratio(behind, Vector3.Distance(m_segments[0].position, m_segments[trailHeadSegmentCount].position));
        var height = trailHeight * MathF.Sqrt(1 - s * s);
        var (k, length) = (0, Vector3.Distance(Object.Position, m_segments[0].position));
        for (; behind > length && k + 1 < m_segments.Length; k++)
        {
            behind -= length;
            length = Vector3.Distance(m_segments[k].position, m_segments[k + 1].position);
        }
        var (from, to) = (k > 0 ? m_segments[k - 1] : new Segment { position = Object.Position, dir = Object.Up }, m_segments[k]);
        var share = MathUtils.Ratio(behind, length);
        foot = Vector3.Lerp(Bottom(from), Bottom(to), share);
        crest = Vector3.Lerp(from.position, to.position, share) + Vector3.Lerp(from.dir, to.dir, share) * height - new Vector3(0, 0, trailSegmentDepth);
    }

    public override bool Contains(Vector3 point)
    {
        var box = m_mesh.bounds;
        if (point.X < box.Min.X || point.Y < box.Min.Y || point.Z < box.Min.Z || point.X > box.Max.X || point.Y > box.Max.Y || point.Z > box.Max.Z)
            return false;
        foreach (ref readonly var segment in m_segments.AsSpan())
        {
            var from = segment.position;
            if (point.X < from.X || point.X > from.X + trailHeight || point.Y < from.Y || point.Y > from.Y + trailHeight) continue;
            var height = Vector3.Dot(point - from, segment.dir);
            if (height > 0 && height <= trailHeight * segment.heightRatio - killGraceDistance) return true;
        }
        return false;
    }
}

/// <summary>Scrolls a texture.</summary>
public sealed class UVScroller : Component
{
    public Vector2 speed = new(1, 0);
    public bool useRealTime;
    public bool wrap = true;
    public Material? material;

    protected override void OnFrame()
    {
        if (material is null) return;
        var offset = material.MainTextureOffset + speed * (useRealTime ? Time.RealDelta : Time.Delta);
        if (wrap) offset -= new Vector2(MathF.Floor(offset.X), MathF.Floor(offset.Y));
        material.MainTextureOffset = offset;
    }
}
