/*
 * Records poses of its object in a ring buffer while Emit is set, and draws the mesh at each
 * stored pose every frame. Copies stay visible after Emit is cleared, until Clear or the next
 * enabling starts again with one segment.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Leaves copies of a shape along its way.</summary>
public sealed class FXMeshTrail : Component
{
    struct Segment
    {
        public Vector3 position;
        public Quaternion rotation;
    }

    public int maxSegments = 50;
    public float minSegmentDistance = 0.25f;
    public Mesh? mesh;
    public Material? material;

    // A ring buffer: once it is full, the newest segment replaces the oldest.
    Segment[] m_segments = [];
    int m_currentSegment, m_segmentCount;
    Vector3 m_lastPosition;

    public bool Emit { get; set; }

    /// <summary>
    /// At least one slot, as AddSegment takes the index modulo the length.
    /// </summary>
    protected override void OnCreated() => m_segments = new Segment[Math.Max(1, maxSegments)];

    protected override void OnEnabled()
    {
        Emit = false;
        Clear();
        Location.OriginChanged += OnOriginChanged;
    }

    protected override void OnDisabled() => Location.OriginChanged -= OnOriginChanged;

    public void Clear()
    {
        // AddSegment steps on before it stores, so -1 makes slot 0 the first.
        m_currentSegment = -1;
        m_segmentCount = 0;
        AddSegment();
    }

    void AddSegment()
    {
        m_segmentCount = Math.Min(m_segmentCount + 1, m_segments.Length);
        m_currentSegment = (m_currentSegment + 1) % m_segments.Length;
        StoreSegment();
        m_lastPosition = Object.Position;
    }

    void StoreSegment() => m_segments[m_currentSegment] = new Segment { position = Object.Position, rotation = Object.Rotation };

    protected override void OnAfterFrame()
    {
        if (Emit)
        {
            // Until the object is far enough from where the newest segment began, that segment
            // just follows it. m_lastPosition stays put meanwhile, so small steps add up.
            if (Vector3.DistanceSquared(m_lastPosition, Object.Position) >= minSegmentDistance * minSegmentDistance) AddSegment();
            else StoreSegment();
        }
        if (mesh is null || material is null) return;
        var scale = Matrix4x4.CreateScale(Object.WorldScale);
        // Slots fill from 0, so the count covers the used ones even before the ring is full.
        for (var i = 0; i < m_segmentCount; i++)
        {
            var world = scale * Matrix4x4.CreateFromQuaternion(m_segments[i].rotation);
            world.Translation = m_segments[i].position;
            Drawing.Mesh(mesh, material, world, Object.Layer);
        }
    }

    void OnOriginChanged(Vector3 offset)
    {
        for (var i = 0; i < m_segmentCount; i++) m_segments[i].position += offset;
        // Shifted too, or the jump would count as distance travelled and add a segment.
        m_lastPosition += offset;
    }
}
