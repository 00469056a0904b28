/*
 * Draws a row of segments, each made of the meshes in the configuration, and lets the threat break
 * some of them. OnCreated makes one instance per mesh, OnEnabled works out their world placement
 * once, and Draw submits them each frame from those stored values. Moving the object while it is
 * enabled therefore does not move the fence; only a shift of the world's origin does. Destruction
 * walks through the segments by index, so their order in the list decides which can break next.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// A fence or a railing along a curve. It is drawn without an object for each of its parts, and the threat destroys some of them as it passes.
/// </summary>
public sealed class MeshSpline : Component
{
    public sealed class Segment
    {
        public sealed class MeshInstance
        {
            public Vector3 worldPos;
            public Quaternion worldRot;
            public Vector3 worldScale;
        }

        public Vector3 pos;
        public Quaternion rot = Quaternion.Identity;
        public Vector3 scale = Vector3.One;

        public bool IsDestroyed { get; set; }

        public Vector3 WorldPos { get; set; }

        public Quaternion WorldRot { get; set; }

        /// <summary>One for each mesh of the configuration.</summary>
        public List<MeshInstance> MeshInstances { get; set; } = [];
    }

    public MeshSplineConfig? config;

    /// <summary>Once the threat has destroyed one or two parts in a row, the next one that it destroys is this many parts further on.</summary>
    public IntRange destroySegmentSkip = new(3, 5);
    public SceneObject? destroyEffectPrefab;

    // These settings have no effect on the fence, which consists of the segments listed below. Only Length reads the nodes.
    public float segmentWidth = 1, collisionSegmentWidth = 1;
    public int randomSeed;
    public bool stretchFinalSegment = true;
    public List<Spline.Node> splineNodes = [];

    public List<Segment> segments = [];

    bool m_isDestroyable;
    /// <summary>
    /// Index of the only segment that is tested against the threat, and how many are still to break
    /// in the current run, that one included.
    /// </summary>
    int m_nextDestroyed, m_runLeft;

    public float Length => splineNodes.Count > 0 ? splineNodes[^1].pos.X : 0;

    protected override void OnCreated()
    {
        if (config is null) return;
        m_isDestroyable = config.meshes.Exists(mesh => mesh.destroyable);
        // Instances are matched to config.meshes by index, so a mesh added to the configuration
        // after this point would have no instance in OnEnabled and Draw.
        foreach (var segment in segments) segment.MeshInstances = config.meshes.ConvertAll(_ => new Segment.MeshInstance());
    }

    protected override void OnEnabled()
    {
        Location.OriginChanged += OnOriginChanged;
        (m_nextDestroyed, m_runLeft) = (m_isDestroyable ? destroySegmentSkip.GetRandomValue() : 0, 1);
        var (place, turn) = (Object.Position, Object.Rotation);
        foreach (var segment in segments)
        {
            segment.IsDestroyed = false;
            segment.WorldPos = place + Vector3.Transform(segment.pos, turn);
            segment.WorldRot = turn * segment.rot;
            for (var i = 0; config is not null && i < config.meshes.Count; i++)
            {
                var mesh = config.meshes[i];
                var instance = segment.MeshInstances[i];
                var reach = mesh.randomAngleOffset;
                var lean = new Vector3(Rng.Range(-reach.X, reach.X), Rng.Range(-reach.Y, reach.Y), Rng.Range(-reach.Z, reach.Z));
                instance.worldPos = segment.WorldPos + Vector3.Transform(mesh.position * segment.scale, segment.WorldRot);
                // The rightmost rotation applies first: the random lean, then the mesh's own
                // rotation, then that of the segment.
                instance.worldRot = segment.WorldRot * Rotations.FromEuler(mesh.rotation) * Rotations.FromEuler(lean);
                instance.worldScale = segment.scale * mesh.scale;
            }
        }
    }

    protected override void OnDisabled() => Location.OriginChanged -= OnOriginChanged;

    void OnOriginChanged(Vector3 offset)
    {
        foreach (var segment in segments)
        {
            // World positions are stored rather than read from the object, so they must be shifted
            // along with the origin or the fence would be drawn in its old place.
            segment.WorldPos += offset;
            foreach (var instance in segment.MeshInstances) instance.worldPos += offset;
        }
    }

    protected override void OnFrame()
    {
        // At most one segment breaks per frame, and once the index has passed the end of the list
        // none do until the next enabling.
        if (m_isDestroyable && m_nextDestroyed < segments.Count && Threat.Instance is { } threat && threat.Contains(segments[m_nextDestroyed].WorldPos))
            Destroy(segments[m_nextDestroyed]);
        Draw();
    }

    void Destroy(Segment segment)
    {
        segment.IsDestroyed = true;
        Pool.Spawn(destroyEffectPrefab, segment.WorldPos, segment.WorldRot);
        if (--m_runLeft > 0)
        {
            m_nextDestroyed++;
            return;
        }
        // With a start at 4, a skip of 3 and a new run of two, segment 4 breaks, then 7 and 8; a
        // skip of 4 then leads to 12. The step is at least 1, or the same segment would be
        // destroyed again.
        m_nextDestroyed += Math.Max(1, destroySegmentSkip.GetRandomValue());
        m_runLeft = Rng.Range(1, 3);
    }

    void Draw()
    {
        if (config is null) return;
        foreach (var segment in segments)
        {
            for (var i = 0; i < config.meshes.Count; i++)
            {
                var (mesh, instance) = (config.meshes[i], segment.MeshInstances[i]);
                // A destroyed segment loses only its destroyable meshes; the others, such as a
                // base, are still drawn.
                if (mesh.mesh is null || mesh.material is null || (segment.IsDestroyed && mesh.destroyable)) continue;
                var world = Matrix4x4.CreateScale(instance.worldScale) * Matrix4x4.CreateFromQuaternion(instance.worldRot);
                // Set after scale and rotation are combined, so that neither of them alters the
                // position.
                world.Translation = instance.worldPos;
                Drawing.Mesh(mesh.mesh, mesh.material, world, Object.Layer);
            }
        }
    }
}
