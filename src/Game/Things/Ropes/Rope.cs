using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// A rope, strung along the course, that can carry riders. The solid line, which carries them, never moves. The drawn line rests a little above it, and sags
/// under their feet. The points of both lines are relative to the rope's left end.
/// </summary>
public sealed partial class Rope : PassableCollisionHandler
{
    /// <summary>Somebody who stands on the rope.</summary>
    struct Weight
    {
        public Actor actor;

        /// <summary>The point of the solid line that is below the actor.</summary>
        public Vector2 interpolatedLocalPos;
        public float contactStartTime, contactDuration;
    }

    struct RopePoint
    {
        public Vector2 dynamicLocalPos;
        public float restingHeightAboveCollider;
    }

    /// <summary>How far the drawn line can sag, as a share of the way down to the feet.</summary>
    const float DeepestSag = 0.96f;

    /// <summary>A drawn point is not moved if the square of the distance to its target is no more than this.</summary>
    const float StillStep = 0.005f;

    public float distanceBetweenPoints = 5;

    /// <summary>Sag, as a percentage of the width.</summary>
    public float minSlackness = 2, maxSlackness = 10;
    public float thicknessAtEdge = 0.25f, thicknessAtCentre = 0.25f;
    public EaseKind thicknessEaseType;

    /// <summary>Greatest height of the drawn line above the solid one.</summary>
    public float maxRestingHeight = 0.75f;
    public float deformStrength = 150, deformSpeed = 30;

    /// <summary>What a rope must keep clear of, and how far; its ends may be closer.</summary>
    public LayerMask heightTestLayerMask;
    public float clearanceAbove = 4, clearanceBelow = 7, clearanceStartDistance = 10, clearanceEndDistance = 10;
    public float collisionDepth = -0.1f;
    public SurfaceMaterial? physicsMaterial;
    public Material? ropeMaterial;

    /// <summary>Colours of the rope's upper and lower edge.</summary>
    public Colour topColour = Colour.White, bottomColour = Colour.White;

    /// <summary>Memory for a rope of this width is allocated ahead of time, or the ride would have to wait for it when the first one is strung.</summary>
    public float usualWidth;

    /// <summary>Raised when the player has landed on the rope.</summary>
    public event Action? PlayerHitRope { add => m_hitListeners.Add(value!); remove => m_hitListeners.Remove(value!); }

    // A list, as it keeps its capacity: birds subscribe and unsubscribe with each rope of a run.
    readonly List<Action> m_hitListeners = [];
    readonly List<Weight> m_weights = [];
    EdgeCollider? m_edgeCollider;
    RopeHardpointMaster? m_master;
    Vector3? m_slavePositionRelative;
    float m_appliedSlackness;
    RopePoint[] m_ropePoints = [];
    SceneObject? m_visuals;
    Mesh? m_mesh;

    public float TotalWidth => m_master is not null && m_slavePositionRelative is { } slave ? -slave.X : 0;

    /// <summary>When the shape of the drawn line last changed.</summary>
    public float LastModifiedTime { get; private set; }

    public string Category => category;

    protected override bool CreateTriggerOnAwake => false;

    public int CalculateSegmentCount(float width) => (int)MathF.Floor(width / distanceBetweenPoints);

    public int CalculatePointCount(float width) => CalculateSegmentCount(width) + 1;

    protected override void OnCreated()
    {
        m_edgeCollider = Object.Get<EdgeCollider>() ?? Object.Add<EdgeCollider>();
        m_edgeCollider.material = physicsMaterial;
        base.OnCreated();
        var count = CalculatePointCount(usualWidth);
        if (count > 1) MakeRoom(count);
        m_attachments.EnsureCapacity((int)(usualWidth * maxAttachmentDensity / 100) + 1);
    }

    protected override void OnEnabled() => Forget();

    protected override void OnDisabled()
    {
        Forget();
        m_visuals?.SetActive(false);
        RemoveAttachments();
        RemoveNPCs();
    }

    void Forget()
    {
        m_master = null;
        m_slavePositionRelative = null;
        m_weights.Clear();
    }

    // ---- being strung ----

    static Vector2 CalculatePointLocalPosition(Vector2 startToEnd, int index, int count, float slackness)
    {
        var t = index / (count - 1f);
        return startToEnd * t - new Vector2(0, MathF.Sin(t * MathF.PI) * slackness);
    }

    float CalculateRestingHeight(int index, int count) => MathF.Sin(index * MathF.PI / (count - 1)) * MathF.Min(maxRestingHeight, m_appliedSlackness);

    /// <summary>Strings the rope between two ends, unless they are too close together.</summary>
    public void Attach(RopeHardpointMaster master, RopeHardpointSlave slave)
    {
        var toMaster = master.Object.Position - slave.Object.Position;
        Vector2 startToEnd = new(toMaster.X, toMaster.Y);
        var count = CalculatePointCount(startToEnd.X);
        if (count < 2) return;

        m_appliedSlackness = startToEnd.X * Rng.Range(minSlackness, maxSlackness) / 100;
        MakeRoom(count);
        var points = m_edgeCollider!.points;
        for (var i = 0; i < count; i++)
        {
            points[i] = CalculatePointLocalPosition(startToEnd, i, count, m_appliedSlackness);
            var resting = CalculateRestingHeight(i, count);
            m_ropePoints[i] = new() { restingHeightAboveCollider = resting, dynamicLocalPos = points[i] + new Vector2(0, resting) };
        }
        m_master = master;
        m_slavePositionRelative = -toMaster;
        m_visuals!.SetActive(true);
        UpdateMesh(force: true);
        Object.Position = Object.Position with { Z = collisionDepth };
        m_edgeCollider.Rebuild();
        m_trigger!.Rebuild();
        slave.OnAttached();
        CreateAttachments();
        CreateNPCs();
    }

    /// <summary>Whether this rope would come too close to the ground if it were strung between these two points. This also works on a template.</summary>
    public bool WouldCollide(Vector3 masterPos, Vector3 slavePos)
    {
        if (Terrain.Instance is null || PhysicsManager.Instance is not { } physics) return false;
        Vector2 start = new(slavePos.X, slavePos.Y), startToEnd = new Vector2(masterPos.X, masterPos.Y) - start;
        var count = CalculateSegmentCount(startToEnd.X);
        for (var i = 1; i < count - 1; i++)
        {
            var point = CalculatePointLocalPosition(startToEnd, i, count, startToEnd.X * maxSlackness / 100);
            if (point.X <= clearanceStartDistance || point.X >= startToEnd.X - clearanceEndDistance) continue;
            var above = start + point + new Vector2(0, clearanceAbove);
            if (physics.GetDynamicHeight(above, heightTestLayerMask, out var height) && above.Y - height <= clearanceAbove + clearanceBelow) return true;
        }
        return false;
    }

    // ---- its line ----

    /// <summary>Makes the arrays of the rope's outline, trigger and mesh. They are kept until the rope needs a different number of points.</summary>
    void MakeRoom(int count)
    {
        if (m_ropePoints.Length == count) return;
        m_ropePoints = new RopePoint[count];
        m_edgeCollider!.points = new Vector2[count];
        GetOrCreateTrigger<EdgeCollider>(m_edgeCollider).points = m_edgeCollider.points;

        if (m_mesh is null)
        {
            m_mesh = new Mesh("rope");
            m_visuals = new SceneObject("Rope Mesh", Object) { Layer = Object.Layer };
            var renderer = m_visuals.Add<MeshRenderer>();
            (renderer.mesh, renderer.SharedMaterial) = (m_mesh, ropeMaterial);
        }
        var corners = 4 * (count - 1);
        (m_mesh.positions, m_mesh.normals, m_mesh.texCoords, m_mesh.colours) =
            (new Vector3[corners], new Vector3[corners], new Vector2[corners], new uint[corners]);
        m_mesh.triangles = new int[6 * (count - 1)];
        for (var i = 0; i < count - 1; i++)
        {
            // Corners of the segment: top left, bottom left, top right, bottom right.
            var first = 4 * i;
            ReadOnlySpan<int> triangles = [first, first + 2, first + 1, first + 1, first + 2, first + 3];
            triangles.CopyTo(m_mesh.triangles.AsSpan(6 * i));
            for (var corner = 0; corner < 4; corner++)
            {
                m_mesh.normals[first + corner] = -Vector3.UnitZ;
                m_mesh.texCoords[first + corner] = new Vector2(corner / 2, 1 - corner % 2);
                m_mesh.colours[first + corner] = (corner % 2 == 0 ? topColour : bottomColour).ToRgba32();
            }
        }
    }

    /// <summary>Height of the solid line.</summary>
    public float InterpolateColliderHeightLocal(float xPercent)
    {
        var points = m_edgeCollider?.points ?? [];
        if (points.Length < 2 || TotalWidth <= 0) return 0;
        var x = TotalWidth * xPercent;
        var from = Math.Clamp((int)MathF.Floor(x * (points.Length - 1) / TotalWidth), 0, points.Length - 2);
        return Blend(points[from], points[from + 1], x);
    }

    /// <summary>Height of the drawn line.</summary>
    public float InterpolateDynamicHeightLocal(float xPercent)
    {
        if (m_ropePoints.Length < 2) return 0;
        var x = TotalWidth * xPercent;
        var to = 0;
        while (to < m_ropePoints.Length - 1 && m_ropePoints[to].dynamicLocalPos.X < x) to++;
        return Blend(m_ropePoints[Math.Max(0, to - 1)].dynamicLocalPos, m_ropePoints[to].dynamicLocalPos, x);
    }

    static float Blend(Vector2 from, Vector2 to, float x) => MathUtils.Lerp(from.Y, to.Y, Math.Clamp((x - from.X) / MathF.Max(0.01f, to.X - from.X), 0, 1));

    protected override void OnAfterFrame()
    {
        if (TotalWidth <= 0) return;
        UpdateWeights();
        UpdateMesh(force: false);
        UpdateAttachments();
        UpdateAttachedNPCs();
    }

    void UpdateMesh(bool force)
    {
        var points = m_edgeCollider!.points;
        var share = MathF.Min(1, deformSpeed * Time.Delta);
        var isChanged = force;
        for (var i = 1; i < points.Length - 1; i++)
        {
            var target = points[i] + new Vector2(0, m_ropePoints[i].restingHeightAboveCollider);
            if (FindNearestWeight(target) is { } weight)
                target += (weight - target) * MathF.Min(DeepestSag, deformStrength / MathF.Max(Vector2.DistanceSquared(weight, target), 1));
            ref var drawn = ref m_ropePoints[i].dynamicLocalPos;
            if (Vector2.DistanceSquared(target, drawn) <= StillStep) continue;
            drawn += (target - drawn) * share;
            isChanged = true;
        }
        if (!isChanged) return;

        var mesh = m_mesh!;
        for (var i = 0; i < points.Length - 1; i++)
        {
            for (var end = 0; end < 2; end++)
            {
                var point = m_ropePoints[i + end].dynamicLocalPos;
                mesh.positions[4 * i + 2 * end] = new Vector3(point, 0);
                mesh.positions[4 * i + 2 * end + 1] = new Vector3(point.X, point.Y - ThicknessAt(point.X), 0);
            }
        }
        mesh.RecalculateBounds();
        mesh.MarkChanged();
        LastModifiedTime = Time.Now;
    }

    float ThicknessAt(float x)
    {
        var fromEdge = x / MathF.Max(TotalWidth, 1);
        if (fromEdge > 0.5f) fromEdge = 1 - fromEdge;
        return MathUtils.Lerp(thicknessAtEdge, thicknessAtCentre, Easing.Evaluate(thicknessEaseType, fromEdge * 2));
    }

    // ---- who stands on it ----

    Vector2? FindNearestWeight(Vector2 place)
    {
        Vector2? nearest = null;
        var least = float.MaxValue;
        foreach (var weight in m_weights)
        {
            var distance = Vector2.DistanceSquared(weight.interpolatedLocalPos, place);
            if (distance >= least) continue;
            (nearest, least) = (weight.interpolatedLocalPos, distance);
        }
        return nearest;
    }

    void UpdateWeights()
    {
        for (var i = m_weights.Count - 1; i >= 0; i--)
        {
            var weight = m_weights[i];

            // This body is gone: its rider may have changed to another one.
            if (weight.actor == null || !weight.actor.Object.IsActive)
            {
                m_weights.RemoveAt(i);
                continue;
            }
            var x = weight.actor.Object.Position.X - Object.Position.X;
            weight.interpolatedLocalPos = new Vector2(x, InterpolateColliderHeightLocal(x / TotalWidth));
            weight.contactDuration = Time.Now - weight.contactStartTime;
            m_weights[i] = weight;
        }
    }

    int FindWeight(Actor actor)
    {
        for (var i = 0; i < m_weights.Count; i++)
            if (m_weights[i].actor == actor) return i;
        return -1;
    }

    bool AddWeight(Actor actor, Actor.ContactInfo contactInfo)
    {
        if (!contactInfo.isGroundContact || TotalWidth <= 0 || FindWeight(actor) >= 0) return false;
        m_weights.Add(new() { actor = actor, contactStartTime = Time.Now });
        return true;
    }

    public override void CollisionEnter(Actor actor, Actor.ContactInfo contactInfo)
    {
        if (!AddWeight(actor, contactInfo) || actor.Object.Get<Player>() is null) return;
        for (var i = m_hitListeners.Count - 1; i >= 0; i--) m_hitListeners[i]();
    }

    public override void CollisionStay(Actor actor, Actor.ContactInfo contactInfo) => AddWeight(actor, contactInfo);

    public override void CollisionExit(Actor actor, Actor.ContactInfo contactInfo)
    {
        if (FindWeight(actor) is >= 0 and var place) m_weights.RemoveAt(place);
    }
}
