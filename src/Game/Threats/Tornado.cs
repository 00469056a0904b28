using System.Numerics;

namespace Vornhale.Game;

/// <summary>A funnel of wind, dancing on its foot, that lifts what it catches and flings it out.</summary>
public sealed partial class Tornado : WallThreat
{
    public sealed class SpineNode
    {
        /// <summary>Relative to the cone.</summary>
        public Vector3 position;

        /// <summary>Radius of the funnel here.</summary>
        public float size;
    }

    /// <summary>The wind column shows when the tornado is higher than this above the ground.</summary>
    public float windMinHeightAboveGround = 1;
    public ParticleSystem? windParticles;

    /// <summary>Acceleration with which everybody behind the tornado is pushed forwards.</summary>
    public float windPushAcceleration = 50;
    public SceneObject? cone;
    public float coneHeightMin = 20, coneHeightDefault = 25, coneHeightMax = 40;
    public float coneHeightAcceleration = 20;

    /// <summary>Original height of the model.</summary>
    public float coneVisualHeight = 25;
    public SceneObject? coneGroundEffects;

    /// <summary>The middle of the funnel, from its foot up.</summary>
    public SpineNode[] spineNodes = [];

    /// <summary>Degrees a second.</summary>
    public float rotationSpeed = -180;
    public Renderer? coneRenderer;
    public Vector2 coneTextureSpeed = new(-1.5f, -0.5f);
    public TornadoWhirl? whirlPrefab;
    public float whirlIntervalMin = 0.25f, whirlIntervalMax = 0.5f;

    PoolList<TornadoWhirl>? m_whirls;
    float m_timeToNextWhirl;
    Vector3[] m_spineWorldPositions = [];
    float m_coneHeight, m_coneHeightSpeed;
    Material? m_coneMaterial;

    public static new Tornado? Instance => Threat.Instance as Tornado;

    public float ConeHeight => m_coneHeight;

    /// <summary>Whether a point is in the column that catches things.</summary>
    public override bool Contains(Vector3 point)
    {
        var offset = point - Object.Position;
        return MathF.Abs(offset.X) <= destroyDistanceTolerance && offset.Y >= -destroyHeightBelowTolerance
            && offset.Y <= m_coneHeight + destroyHeightAboveTolerance;
    }

    public override Vector3 GetCameraTarget() => cone?.Position ?? Object.Position;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_spineWorldPositions = new Vector3[spineNodes.Length];
        m_coneHeight = coneHeightDefault;
        m_coneMaterial = coneRenderer?.OwnMaterial;
        if (whirlPrefab is not null && cone is not null)
            m_whirls = new PoolList<TornadoWhirl>(whirlPrefab, cone, (int)MathF.Ceiling(whirlPrefab.lifetimeMax / whirlIntervalMin) + 1);
        UpdateSpine();
    }

    protected override void OnDestroyed()
    {
        LetGo();
        base.OnDestroyed();
    }

    protected override void OnLocationOriginChanged(Vector3 offset)
    {
        base.OnLocationOriginChanged(offset);
        for (var i = 0; i < m_spineWorldPositions.Length; i++) m_spineWorldPositions[i] += offset;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Time.Delta == 0) return;
        UpdateCone(Time.Delta);
        SpawnWhirls(Time.Delta);
        UpdateSpine();
        UpdateWindColumn();
        TakeRider();
        UpdateDebris();
    }

    /// <summary>Pushes everybody who has got behind the tornado back into it, unless they are higher than its funnel.</summary>
    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        var actors = Actor.AllActors;
        for (var i = 0; i < actors.Count; i++)
        {
            var offset = actors[i].Object.Position - Object.Position;
            if (offset.X < 0 && offset.Y < m_coneHeight) actors[i].Velocity += new Vector2(windPushAcceleration * Time.FixedDelta, 0);
        }
    }

    protected override void OnAfterFrame()
    {
        if (Time.Delta == 0) return;
        if (m_coneMaterial is not null) m_coneMaterial.MainTextureOffset = Wrap(m_coneMaterial.MainTextureOffset + coneTextureSpeed * Time.Delta);
        if (m_whirls is null) return;
        for (var i = m_whirls.Count - 1; i >= 0; i--)
            if (!m_whirls[i].Climb(this)) m_whirls.Despawn(m_whirls[i]);
    }

    /// <summary>Keeps a texture offset between 0 and 1, as large ones would make the texture tremble.</summary>
    static Vector2 Wrap(Vector2 offset) => new(offset.X - MathF.Floor(offset.X), offset.Y - MathF.Floor(offset.Y));

    /// <summary>If the ground falls away below its foot, the funnel stretches. Then it returns to its normal height.</summary>
    void UpdateCone(float seconds)
    {
        m_coneHeight -= m_lastHeightDelta;
        if (m_coneHeight < coneHeightMin) (m_coneHeight, m_coneHeightSpeed) = (coneHeightMin, MathF.Max(m_coneHeightSpeed, 0));
        if (m_coneHeight > coneHeightMax) (m_coneHeight, m_coneHeightSpeed) = (coneHeightMax, MathF.Min(m_coneHeightSpeed, 0));
        var side = MathF.Sign(m_coneHeight - coneHeightDefault);
        m_coneHeightSpeed -= side * coneHeightAcceleration * seconds;
        m_coneHeight += m_coneHeightSpeed * seconds;
        if (side == 0 || MathF.Sign(m_coneHeight - coneHeightDefault) != side) (m_coneHeight, m_coneHeightSpeed) = (coneHeightDefault, 0);

        if (coneGroundEffects is not null) coneGroundEffects.Position = Object.Position;
        if (cone is null) return;
        cone.Position = Object.Position;
        cone.LocalScale = new Vector3(1, m_coneHeight / coneVisualHeight, 1);
        cone.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, rotationSpeed * seconds * MathF.PI / 180);
    }

    void SpawnWhirls(float seconds)
    {
        m_timeToNextWhirl -= seconds;
        if (m_timeToNextWhirl > 0 || m_whirls is null) return;
        m_whirls.Spawn();
        m_timeToNextWhirl = Rng.Range(whirlIntervalMin, whirlIntervalMax);
    }

    void UpdateSpine()
    {
        for (var i = 0; i < spineNodes.Length; i++) m_spineWorldPositions[i] = (cone ?? Object).TransformPoint(spineNodes[i].position);
    }

    /// <summary>Shows the wind that still reaches down to the ground when the tornado has moved off a ledge.</summary>
    void UpdateWindColumn()
    {
        if (windParticles is null) return;
        var ground = Object.Position.Y;
        PhysicsManager.Instance?.GetLowestDynamicHeight(Object.Position.X, ref ground);
        var height = Object.Position.Y - ground;
        windParticles.Emission = height > windMinHeightAboveGround;
        if (!windParticles.Emission) return;
        windParticles.Object.LocalPosition = new Vector3(0, -height / 2, 0);
        windParticles.Object.LocalScale = new Vector3(1, height, 1);
    }

    /// <summary>Middle and radius of the funnel at 0 (foot) to 1 (top), relative to the cone.</summary>
    public void GetSpineLocalPositionAndSize(float progress, out Vector3 position, out float size)
    {
        var place = progress * (spineNodes.Length - 1);
        var i = (int)place;
        if (i >= spineNodes.Length - 1)
        {
            (position, size) = (spineNodes[^1].position, spineNodes[^1].size);
            return;
        }
        position = Vector3.Lerp(spineNodes[i].position, spineNodes[i + 1].position, place - i);
        size = MathUtils.Lerp(spineNodes[i].size, spineNodes[i + 1].size, place - i);
    }

    /// <summary>Middle of the funnel at this height, in world space.</summary>
    public Vector3 GetSpineIntersectPosition(float y)
    {
        var nodes = m_spineWorldPositions;
        for (var i = 0; i + 1 < nodes.Length; i++)
            if (nodes[i + 1].Y >= y) return Vector3.Lerp(nodes[i], nodes[i + 1], MathUtils.Ratio(y - nodes[i].Y, nodes[i + 1].Y - nodes[i].Y));
        return nodes[^1] with { Y = y };
    }
}
