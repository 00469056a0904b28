using System.Numerics;

namespace Vornhale.Game;

/// <summary>A wall of snow or lava: a head that rolls along the ground and curls over ledges, and the long body that it leaves behind.</summary>
public sealed partial class Avalanche : Threat
{
    public new sealed class DistanceModifier : Threat.DistanceModifier
    {
        public float trailHeightIncrease = 1;

        /// <summary>How many seconds of the effects clip pass in this stage.</summary>
        public float effectsAnimDuration = 1;
    }

    public float gravity = -40;
    public float rotationFilter = 5;
    public LayerMask groundLayerMask = LayerMask.Of(Layers.Terrain);

    /// <summary>A point is caught only if it is at least this far below the avalanche's top.</summary>
    public float killGraceDistance = 0.25f;
    public DistanceModifier[] distanceModifiers = [new()];
    public SceneObject? effectsPrefab;
    public float effectsRotationFilter = 5;
    public bool launchDestroyables;
    public FloatRange launchAngle = new(60, 70), launchSpeed = new(50, 60), launchSpinSpeed = new(90, 360);
    public SceneObject? launchEffect;

    /// <summary>Flames that fly along with launched things which have no fire of their own.</summary>
    public SceneObject? launchFlames;

    static readonly Predicate<LavaFlowDebris> s_isGone = static debris => !debris.Update();

    ClipPlayer? m_effectsAnim;
    SceneObject? m_effectsNode;
    List<ParticleSystem> m_effectEmitters = [];
    Quaternion m_lastEffectsNodeRotation = Quaternion.Identity;
    float m_currentSpeed, m_initialTrailHeight, m_lastTerrainHeight;
    bool m_isOffScreen;
    readonly List<LavaFlowDebris> m_debrisList = new(16);

    protected override void OnCreated()
    {
        base.OnCreated();
        CreateTrail();
        if (effectsPrefab is not null)
        {
            m_effectsNode = effectsPrefab.Copy(Object);
            m_effectsAnim = m_effectsNode.GetBelow<ClipPlayer>(true);
            m_effectEmitters = m_effectsNode.GetAllBelow<ParticleSystem>(true);
        }
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        PlaceTrailAtHead();
        m_initialTrailHeight = trailHeight;
        SampleEffects(0);
    }

    protected override void OnDestroyed()
    {
        // Ends the flight of all debris, so that nothing stays hanging in the air.
        foreach (var debris in m_debrisList) debris.End();
        m_trail.OrNull()?.Destroy();
        base.OnDestroyed();
    }

    protected override void OnLocationOriginChanged(Vector3 offset)
    {
        base.OnLocationOriginChanged(offset);
        MoveTrail(offset);
    }

    protected override void OnFrame()
    {
        if (Time.Delta == 0) return;
        UpdateStage();
        UpdateMovement();
        UpdateDestruction();
        UpdateTrail();
        FadeSound();
    }

    protected override void OnAfterFrame()
    {
        if (m_effectsNode is null) return;
        m_lastEffectsNodeRotation = Quaternion.Lerp(m_lastEffectsNodeRotation, Object.Rotation, MathUtils.Clamp01(effectsRotationFilter * Time.Delta));
        m_effectsNode.Rotation = m_lastEffectsNodeRotation;
    }

    void UpdateStage()
    {
        var distance = Mission.Instance?.CurrentDistance ?? 0;
        UpdateDistanceModifiers(distanceModifiers, distance);
        if (distance > 0) Modifier_ThreatSpeed.Apply(ref closeSpeed, ref farSpeed);
        trailHeight = GetStagedValue(m_initialTrailHeight, distanceModifiers, static stage =>
            stage.trailHeightIncrease) + Modifier_ThreatSpeed.CombinedHeightIncrease;
        SampleEffects(GetStagedValue(0, distanceModifiers, static stage => stage.effectsAnimDuration));
    }

    void SampleEffects(float time)
    {
        if (m_effectsAnim is { clips.Count: > 0 }) m_effectsAnim.Sample(m_effectsAnim.clips[0].Name, time);
    }

    void UpdateMovement()
    {
        if (MainCamera.Instance is not { Camera: { } camera } mainCamera)
        {
            SetOffScreen(true);
            return;
        }
        var player = Player.Instance;
        var isMirrored = mainCamera.FlipHorizontal;
        var front = m_segments[trailHeadSegmentCount].position;
        var top = camera.WorldToViewport(front + new Vector3(0, trailHeight, 0));
        if ((isMirrored ? top.X < -1 : top.X > 1) || (top.Y < 0 && player is null))
        {
            // The avalanche waits while it is ahead of the view or, if nobody is playing, below it.
            SetOffScreen(true);
            return;
        }
        var frontX = camera.WorldToViewport(front).X;
        SetOffScreen(isMirrored ? frontX > 2 : frontX < -1);

        // Most of the time the avalanche is only heard, and then its front needs no effects.
        var tipX = camera.WorldToViewport(Object.Position).X;
        m_effectsNode?.SetActive(isMirrored ? tipX < 1.05f : tipX > -0.05f);

        var seconds = Time.Delta;
        var head = Object.Position;
        var prey = player?.Object.Position ?? mainCamera.Object.Position;
        m_currentSpeed = GetSpeedForLead(prey.X - head.X);
        var velocity = Object.Right * m_currentSpeed;
        var next = head + velocity * seconds;
        var rotation = Object.Rotation;
        var height = 0f;
        var normal = Vector2.UnitY;
        if (FindGround(next, ref height, ref normal))
        {
            if (next.Y > height)
            {
                // Adds the fall of a sixtieth of a second, however long the frame is, as this only decides in which direction the head turns. How far it turns
                // in this frame is decided below.
                velocity.Y += gravity * seconds / (60 * Time.RealDelta);
                rotation = GeometryUtils.QuaternionFromUp(new Vector2(-velocity.Y, velocity.X));
            }
            else
            {
                next.Y = height;
                rotation = GeometryUtils.QuaternionFromUp(normal);
            }
            m_lastTerrainHeight = height;
        }
        else if (player is not null and not Player_Dead)
        {
            var way = new Vector2(prey.X - head.X, prey.Y - head.Y);
            rotation = GeometryUtils.QuaternionFromUp(new Vector2(-way.Y, way.X));
            m_lastTerrainHeight = next.Y;
        }
        else
        {
            m_lastTerrainHeight = 0;
        }
        Object.SetPose(next, Quaternion.Slerp(Object.Rotation, rotation, MathUtils.Clamp01(rotationFilter * seconds)));
    }

    /// <summary>
    /// Looks for the ground below a point just above the head. If there is none, the head may have come back to the course from below. It is then lifted onto
    /// the surface.
    /// </summary>
    bool FindGround(Vector3 position, ref float height, ref Vector2 normal)
    {
        if (Terrain.Instance is not { } terrain || !terrain.IsPositionInBounds(position.X) || PhysicsManager.Instance is not { } physics) return false;
        return physics.GetDynamicHeightAndNormal(new Vector2(position.X, position.Y + 2), groundLayerMask, ref height, ref normal)
            || physics.GetDynamicHeightAndNormal(position.X, groundLayerMask, ref height, ref normal);
    }

    void SetOffScreen(bool isOffScreen)
    {
        if (m_isOffScreen == isOffScreen) return;
        m_isOffScreen = isOffScreen;
        foreach (var emitter in m_effectEmitters) emitter.Emission = !isOffScreen;
    }

    /// <summary>
    /// Added to the position of a thing before the trail is asked whether it contains that point. Where the ground slopes down, no part of the trail reaches
    /// down to a thing's feet.
    /// </summary>
    static readonly Vector3 s_aboveFeet = new(0, 2, 0);

    void UpdateDestruction()
    {
        if (Mission.Instance is not { CurrentDistance: > 0 }) return;
        var free = ThreatDestroyable.FreeInstances;
        for (var i = 0; i < free.Count;)
        {
            var destroyable = free[i];
            if (!Contains(destroyable.TargetPos + s_aboveFeet))
            {
                i++;
                continue;
            }
            destroyable.ContainByThreat(true);
            if (launchDestroyables && destroyable.allowLavaBurn) Launch(destroyable);
            else destroyable.Despawn();
        }
        m_debrisList.RemoveAll(s_isGone);
    }

    void Launch(ThreatDestroyable destroyable)
    {
        var way = GeometryUtils.DirFromAngle(launchAngle.GetRandomValue());
        var velocity = new Vector3(way * launchSpeed.GetRandomValue(), 0);
        m_debrisList.Add(new LavaFlowDebris(destroyable, velocity, launchSpinSpeed.GetRandomValue(), launchFlames));
        if (launchEffect is not null) Pool.Spawn(launchEffect, destroyable.TargetPos, GeometryUtils.QuaternionFromUp(way));
    }
}
