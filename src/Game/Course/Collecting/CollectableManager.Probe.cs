using System.Numerics;

namespace Vornhale.Game;

// The probe: an imaginary skier ahead of the view, along whose path the chains are hung. The positions it keeps are measured from the start of the course, so
// that the same seed hangs the same chains for everybody, no matter when the world is shifted.
public sealed partial class CollectableManager
{
    const int MaxProbeSteps = 10;

    /// <summary>
    /// If the ground is closer than this to the stored line of the course, the line is used instead: shifts of the world do not change it, not even by
    /// rounding.
    /// </summary>
    const float LineTolerance = 0.25f;

    Vector3 m_currentPosition, m_currentVelocity;
    float m_currentAngle, m_lastGroundDistance, m_checkInsideCaveTimer;
    PositionNode[] m_positionHistory = [];
    int m_positionHistoryIndex, m_positionHistoryCount;

    public Vector3 CurrentPosition => m_currentPosition + Offset;

    /// <summary>Gravity of this place as a share of the usual one, so that the imaginary skier falls more slowly where everything does.</summary>
    float GravityScale => usualGravity == 0 ? 1 : Physics.Gravity.Y / usualGravity;

    /// <summary>What has to be added to a position on the course to get the position in the world as it is now.</summary>
    static Vector3 Offset => new(Location.Instance?.AccumulatedOriginOffset ?? Vector2.Zero, 0);

    void ResetProbe(Vector3 position, Vector3 velocity)
    {
        m_currentPosition = position;
        m_currentAngle = 0;
        m_currentVelocity = velocity;
        m_lastGroundDistance = 0;
        ClearHistory();
    }

    void PutProbeOntoPlayer(Player player)
    {
        m_currentPosition = player.Object.Position - Offset;
        var velocity = player.Actor?.Velocity ?? Vector2.Zero;
        m_currentVelocity = new Vector3(MathF.Max(velocity.X, minVelocityX), velocity.Y, 0);
        m_lastGroundDistance = 0;
        ClearHistory();
    }

    void ClearHistory()
    {
        m_positionHistoryIndex = m_positionHistoryCount = 0;
        foreach (var state in m_spawnStateList) state.nextSpawnNodeCount = 0;
    }

    /// <summary>Moves the probe to the player if one of them is in a cave and the other above it, as they would never meet again.</summary>
    void UpdateCaveState()
    {
        if (Player.Instance is not { } player || PhysicsManager.Instance is not { } physics) return;
        m_checkInsideCaveTimer = MathF.Max(0, m_checkInsideCaveTimer - Time.Delta);
        if (m_checkInsideCaveTimer > 0) return;
        m_checkInsideCaveTimer = insideCaveCheckPeriod;

        var position = player.Object.Position;
        var isPlayerInside = physics.IsPointInCave(new Vector2(position.X, position.Y));
        var isProbeInside = physics.IsPointInCave(new Vector2(CurrentPosition.X, CurrentPosition.Y));
        if (isPlayerInside != isProbeInside && physics.IsPointAboveCave(isPlayerInside ? CurrentPosition : position)) PutProbeOntoPlayer(player);
    }

    void UpdateMovement(float left, float right)
    {
        (left, right) = (left - Offset.X, right - Offset.X);

        // A gap or a high step can stop the probe for good. Once the view has passed the probe, it starts again from the player.
        if (m_currentPosition.X < left && Player.Instance is { } player) PutProbeOntoPlayer(player);

        var windowStart = MathF.Ceiling(right + minSpawnAheadDistance);
        var windowEnd = MathF.Ceiling(right + maxSpawnAheadDistance);
        if (m_currentPosition.X < windowStart) ClearHistory();

        // A chain is placed as soon as it is ready, so that neither its place nor anything after it depends on how fast the view moves.
        for (var i = 0; i < MaxProbeSteps && m_currentPosition.X < windowEnd; i++)
            if (!MoveProbe(windowStart) || TrySpawn()) return;
    }

    bool MoveProbe(float windowStart)
    {
        var seconds = stepDistance / speed;
        var velocity = m_currentVelocity + new Vector3(0, gravity * GravityScale * seconds, 0);
        var position = m_currentPosition + velocity * seconds;
        if (!FindGround(position, out var groundHeight, out var groundNormal)) return false;

        var height = position.Y - groundHeight;
        Vector3 normal;
        if (height > 0)
        {
            var direction = Vector3.Normalize(position - m_currentPosition);
            normal = new Vector3(-direction.Y, direction.X, 0);
        }
        else
        {
            if (-height > minHeightStepDistance) ClearHistory();
            position.Y = groundHeight;
            velocity = new Vector3(speed * groundNormal.Y, -speed * groundNormal.X, velocity.Z);
            normal = new Vector3(groundNormal, 0);
            m_lastGroundDistance = 0;
            height = 0;
        }

        var travelled = Vector3.Distance(m_currentPosition, position);
        if (height > 0) m_lastGroundDistance += travelled;
        var angle = MathF.Atan2(normal.Y, normal.X) * 180 / MathF.PI;
        if (!validAngleRange.IsInRange(GeometryUtils.NormaliseAngle180(angle - m_currentAngle))) ClearHistory();
        m_currentAngle = angle;
        m_currentPosition = position;
        m_currentVelocity = velocity;

        if (position.X < MathF.Max(windowStart, m_firstX)) return true;
        if (IsInClearRegion(position))
        {
            ClearHistory();
            return true;
        }
        var place = position + Offset;
        if (!PhysicsManager.Instance!.GetDistanceToCeiling(new Vector2(place.X, place.Y + 0.1f), out var ceiling)) ceiling = float.MaxValue;
        AddPositionToHistory(position, normal, height, ceiling, travelled);
        return true;
    }

    bool FindGround(Vector3 position, out float height, out Vector2 normal)
    {
        (height, normal) = (0, Vector2.UnitY);
        var place = position + Offset;
        if (PhysicsManager.Instance?.GetDynamicHeightAndNormal(new Vector2(place.X, place.Y + maxHeightStepDistance), collisionLayerMask, ref height,
            ref normal) != true) return false;
        height -= Offset.Y;
        if (Terrain.Instance!.GetCourseLine(position.X, out var line, out var lineNormal) && MathF.Abs(line - height) < LineTolerance)
            (height, normal) = (line, lineNormal);
        return true;
    }

    bool IsInClearRegion(Vector3 p)
    {
        p += Offset;
        foreach (var region in m_clearRegions)
        {
            var box = region.WorldBounds;
            if (p.X >= box.Min.X && p.X <= box.Max.X && p.Y >= box.Min.Y && p.Y <= box.Max.Y && p.Z == box.Min.Z) return true;
        }
        return false;
    }

    void AddPositionToHistory(Vector3 position, Vector3 normal, float heightAboveGround, float distanceToCeiling, float distanceSinceLast)
    {
        if (m_positionHistory.Length == 0) m_positionHistory = new PositionNode[Math.Max(1, (int)MathF.Ceiling(maxHistoryDistance / stepDistance))];
        m_positionHistory[m_positionHistoryIndex] = new PositionNode { position = position, normal = normal, heightAboveGround = heightAboveGround };
        m_positionHistoryIndex = (m_positionHistoryIndex + 1) % m_positionHistory.Length;
        m_positionHistoryCount = Math.Min(m_positionHistoryCount + 1, m_positionHistory.Length);

        foreach (var state in m_spawnStateList)
        {
            if (!state.enabled) continue;
            state.distanceSinceLastSpawn += distanceSinceLast;
            var settings = state.chainPrefab.spawnSettings;
            var hasRoom = heightAboveGround >= settings.minHeightAboveGround && distanceToCeiling >= settings.minDistanceToCeiling;
            var point = position + new Vector3(0, state.chainPrefab.height, 0);
            if (state.nextSpawnNodeCount >= state.chainPrefab.NodeCount)
            {
                if (hasRoom) state.endClearanceDistance += Vector3.Distance(point, state.betweenSpawnPosition);
                else state.nextSpawnNodeCount = 0;
                continue;
            }
            if (!hasRoom || state.distanceSinceLastSpawn < state.distanceToNextSpawn * state.separationMultiplier
                || m_lastGroundDistance < settings.minDistanceAfterLaunch || m_lastGroundDistance > settings.maxDistanceAfterLaunch) continue;
            Gather(state, point, normal, heightAboveGround);
        }
    }

    static void Gather(CollectableSpawnState state, Vector3 point, Vector3 normal, float heightAboveGround)
    {
        if (state.nextSpawnNodeCount == 0)
        {
            if (heightAboveGround > state.chainPrefab.spawnSettings.maxInitialHeightAboveGround) return;
            state.nextSpawnNodes[0] = new PositionNode { position = point, normal = normal, heightAboveGround = heightAboveGround };
            state.nextSpawnNodeCount = 1;
            state.betweenSpawnPosition = point;
            state.betweenSpawnDistance = state.endClearanceDistance = 0;
            return;
        }

        var radius = state.chainPrefab.radius;
        var step = point - state.betweenSpawnPosition;
        var length = step.Length();
        var total = length + state.betweenSpawnDistance;
        if (total >= 2 * radius)
        {
            state.nextSpawnNodeCount = 0;
        }
        else if (total < radius || length == 0)
        {
            state.betweenSpawnPosition = point;
            state.betweenSpawnDistance = total;
        }
        else
        {
            var direction = step / length;
            var node = state.betweenSpawnPosition + direction * (radius - state.betweenSpawnDistance);
            state.nextSpawnNodes[state.nextSpawnNodeCount++] = new PositionNode
            {
                position = node, normal = new Vector3(-direction.Y, direction.X, 0),
                heightAboveGround = heightAboveGround
            };
            state.betweenSpawnPosition = node;
            state.betweenSpawnDistance = 0;
        }
    }
}
