/*
 * Each fixed step first culls objects that are too far behind the view or beyond the terrain, then
 * moves the cursor towards a limit past the right edge of the view. At each position the ground is
 * sampled, then avoidances, queued objects and the available rules get their turn, in that order.
 * TrySpawn tests the last two and, on success, moves the cursor and m_minSpawnPosX past the new
 * object. ManualSpawn places objects outside this walk.
 */
using System.Numerics;

namespace Vornhale.Game;

// How the manager walks along the course: in fixed steps, and with a seed of its own.
public sealed partial class SpawnManager
{
    // The ground at the cursor. It is sampled once for all rules that are tried there.
    struct Ground
    {
        public float height, slope;

        /// <summary>Height of the water; far below everything if there is no sea.</summary>
        public float waterHeight;
        public Vector2 normal;
        public string curveCategory;
    }

    protected override void OnFixedStep()
    {
        if (Location.Instance is null || Terrain.Instance is not { } terrain || MainCamera.Instance is not { } camera) return;
        RandomUtils.BeginSeed(m_randomSeed, this);
        try
        {
            var depth = terrain.Object.Position.Z;
            var left = (int)camera.GetCameraLeftPosX(depth);
            UpdateCulling(terrain, left);
            UpdateSpawning(terrain, left, (int)camera.GetCameraRightPosX(depth));
        }
        finally
        {
            // The seed carries the random sequence over to the next step. It is taken in the
            // finally block so that EndSeed follows BeginSeed even after an exception.
            m_randomSeed = RandomUtils.EndSeed();
        }
    }

    void UpdateCulling(Terrain terrain, int left)
    {
        var bound = MathF.Ceiling(terrain.GetMaxBoundsX());
        foreach (var info in m_spawnInfoList)
        {
            foreach (var table in info.poolTables)
            {
                // Backwards, so that a removal does not shift the objects still to be visited.
                for (var i = table.ActiveObjects.Count - 1; i >= 0; i--)
                {
                    var spawned = table.ActiveObjects[i];
                    if (spawned == null) continue;
                    var x = spawned.Position.X;
                    if (x < left - info.spawnParams.cullBehindDistance || x > bound) table.Despawn(spawned);
                }
            }
        }
    }

    void UpdateSpawning(Terrain terrain, int left, int right)
    {
        if (m_currentPosX == NotStarted)
        {
            // The mark is set first, since FirstSeparation measures from it.
            m_minSpawnPosX = m_currentPosX = left - initialOffScreenSpawnOffset;
            foreach (var info in m_spawnInfoList)
            {
                info.lastSpawnPosX = m_minSpawnPosX;
                info.separation = FirstSeparation(info.spawnParams);
            }
        }
        // If the view has overtaken the cursor, the ground in between is skipped.
        m_currentPosX = Math.Max(m_currentPosX, left);
        var limit = right + spawnDistance;
        while (m_currentPosX < limit)
        {
            var ground = new Ground { normal = Vector2.UnitY, waterHeight = float.MinValue };
            if (PhysicsManager.Instance is not { } physics
                || !physics.GetDynamicHeightAndNormal(m_currentPosX, groundLayerMask, ref ground.height, ref ground.normal)) return;
            ground.slope = SignedSlope(ground.normal);
            ground.curveCategory = terrain.GetChunkCategory(m_currentPosX);
            Ocean.Instance?.GetHeight(m_currentPosX, out ground.waterHeight);

            // The cursor has jumped, so the ground sampled above no longer belongs to it.
            if (ConsumeAvoidances()) continue;
            var maxSpawnPosX = m_spawnAvoidances.Count > 0 ? (int)MathF.Round(m_spawnAvoidances[0].startPos.X) : int.MaxValue;
            if (TryQueued(terrain, ground, ref maxSpawnPosX, out var pendingPosX)) continue;
            if (pendingPosX != int.MaxValue)
            {
                // The space just short of a queued object is kept free for it.
                m_currentPosX = pendingPosX;
                continue;
            }

            // Rules that ignore their required distance are tried first: something has asked for their objects, and more common things would take their place.
            if (!TryRules(isAskedFor: true, terrain, ground, maxSpawnPosX) && !TryRules(isAskedFor: false, terrain, ground, maxSpawnPosX))
                m_currentPosX += spawnStepSize;
        }
    }

    bool TryRules(bool isAskedFor, Terrain terrain, in Ground ground, int maxSpawnPosX)
    {
        // The first rule that fits takes the position, so the order of the list is a priority.
        foreach (var rule in m_availableSpawnParams)
            if (rule.IgnoreRequiredDistance == isAskedFor && TrySpawn(rule, terrain, ground, maxSpawnPosX, SpawnFlags.None, null) is not null) return true;
        return false;
    }

    int FirstSeparation(SpawnParams rule)
    {
        if (rule.firstSpread <= 0) return 0;
        // The result counts from m_minSpawnPosX, where the first step also puts lastSpawnPosX.
        // With a required distance of 500, a draw of 120, no origin offset and the mark at -25, it
        // is 645, which leads to position 620.
        var first = m_originOffsetX + (rule.IgnoreRequiredDistance ? 0 : rule.requiredDistance) + (int)Rng.Range(0,
            rule.firstSpread * rule.SeparationMultiplier);
        return Math.Max(0, first - m_minSpawnPosX);
    }

    static float SignedSlope(Vector2 normal)
    {
        // Rounding can push the Y of a unit normal just past 1, where Acos gives NaN. A normal of
        // (0.5, 0.866) gives 30 degrees, one of (-0.5, 0.866) gives -30.
        var slope = MathF.Acos(Math.Clamp(normal.Y, -1f, 1f)) * 180 / MathF.PI;
        return normal.X < 0 ? -slope : slope;
    }

    /// <summary>
    /// Returns true once a queued object is placed. With minPosX 500 and a left clearance of 3, the
    /// ordinary rules get 497 as their limit while the cursor is before it. From 497 on,
    /// pendingPosX is 500 and the cursor jumps there. From 500 on, the object is tried at each
    /// position, and ordinary rules may use those where it fails.
    /// </summary>
    bool TryQueued(Terrain terrain, in Ground ground, ref int maxSpawnPosX, out int pendingPosX)
    {
        pendingPosX = int.MaxValue;
        for (var i = 0; i < m_queuedSpawns.Count; i++)
        {
            var queued = m_queuedSpawns[i];
            var start = queued.minPosX - queued.spawnParams.leftClearance;
            if (m_currentPosX >= queued.minPosX)
            {
                if (TrySpawn(queued.spawnParams, terrain, ground, int.MaxValue, queued.spawnFlags, queued.onSpawn) is null) continue;
                m_queuedSpawns.RemoveAt(i);
                return true;
            }
            if (m_currentPosX >= start) pendingPosX = Math.Min(pendingPosX, queued.minPosX);
            else maxSpawnPosX = Math.Min(maxSpawnPosX, start);
        }
        return false;
    }

    /// <summary>
    /// Null means that the rule does not fit or the pool gave nothing. The cursor then stays, so
    /// that the next rule can be tried at the same place.
    /// </summary>
    SceneObject? TrySpawn(SpawnParams rule, Terrain terrain, in Ground ground, int maxSpawnPosX, SpawnFlags flags, OnSpawnDelegate? onSpawn)
    {
        var x = m_currentPosX;
        var info = RegisterSpawnParams(rule);
        var cosSlope = MathF.Cos(ground.slope * MathF.PI / 180);
        var ignoresSlope = (flags & SpawnFlags.IgnoreSlope) != 0;

        var widthAngle = 0f;
        // The width lies along the slope, so the cosine gives its horizontal reach: a width of 4
        // on a slope of 60 degrees is measured 1 to either side.
        if (rule.useWidthCheck && !MeasureWidthAngle(MathF.Abs(rule.spawnWidth * cosSlope) / 2, ground.normal, out widthAngle)) return null;
        if (rule.PreventSpawning) return null;
        if (!ignoresSlope && (ground.slope < rule.minSlope || ground.slope > rule.maxSlope)) return null;
        if (rule.useWidthCheck && widthAngle > rule.SlopDelta) return null;
        if (!CheckDistance(rule, flags)) return null;
        if (rule.checkElevation && (ground.height < rule.minElevation || ground.height > rule.maxElevation)) return null;
        if (rule.avoidsWater && ground.waterHeight > ground.height) return null;

        // In 64 bits, as "no limit" is the largest number, and x may be negative.
        if (x - m_minSpawnPosX < rule.leftClearance || (long)maxSpawnPosX - x < rule.rightClearance) return null;
        if (info.grouping)
        {
            // Within a group the separation is not tested. With a Radius of 2 and the last object
            // at 100, the next can stand at 104 at the latest; at 105 the group ends, and the
            // separation applies from the next try.
            if (x - info.lastSpawnPosX > 2 * rule.Radius)
            {
                info.grouping = false;
                return null;
            }
        }
        else if (x - info.lastSpawnPosX < info.separation && rule.SantaYeti)
        {
            return null;
        }
        if (!CheckActiveCount(info, flags)) return null;

        if (rule.blackListCurves.Count > 0 && (rule.blackListCurveDistance != 0
            ? terrain.ContainsAnyChunkCategories(x, rule.blackListCurveDistance, rule.blackListCurves)
            : rule.blackListCurves.Contains(ground.curveCategory))) return null;
        if (rule.whiteListCurves.Count > 0 && !rule.whiteListCurves.Contains(ground.curveCategory)) return null;
        if (!ignoresSlope && rule.checkHeightDelta)
        {
            if (!PhysicsManager.Instance!.GetDynamicHeight(x + rule.rightClearance, groundLayerMask, out var ahead)) return null;
            // For an object that tilts with the ground, the drop is scaled by the cosine: a fall
            // of 4 on a slope of 60 degrees counts as -2.
            var delta = (ahead - ground.height) * (rule.matchSlopeRotation ? cosSlope : 1);
            if (delta < rule.minHeightDelta || delta > rule.maxHeightDelta) return null;
        }

        var y = rule.terrainHeightOffset + Rng.Value * rule.randomTerrainHeightOffset;
        if (rule.offsetHeightFromOcean && ground.waterHeight > ground.height) y += ground.waterHeight;
        else if (rule.matchTerrainHeight) y += ground.height;
        var rotation = rule.matchSlopeRotation ? GeometryUtils.QuaternionFromUp(ground.normal) : Quaternion.Identity;
        var spawned = Place(rule, x, y, terrain.Object.Position.Z, rotation);
        if (spawned is null) return null;

        info.lastSpawnPosX = x;
        // With the object at 100 and clearances of 1 and 1, the mark moves to 102 and the cursor
        // to 103 for a step size of 1, or to 104 in a group.
        m_minSpawnPosX = x + rule.Radius;
        info.grouping = rule.groupable && Rng.Value <= rule.groupChance;
        m_currentPosX = m_minSpawnPosX + (info.grouping ? rule.Radius : spawnStepSize);
        DrawSeparation(info);
        // Called last, so that the callback finds the cursor and the separation ready for the next
        // object.
        onSpawn?.Invoke(spawned);
        return spawned;
    }

    SceneObject? Place(SpawnParams rule, float x, float y, float z, Quaternion rotation)
    {
        z += depthOffset + rule.depthOffset.GetRandomValue();
        var template = rule.prefabs[Rng.Range(0, rule.prefabs.Length)];
        var spawned = Pool.Spawn(template, new Vector3(x, y, z), rotation);
        spawned?.SetParent(m_container);
        return spawned;
    }

    /// <summary>
    /// Gives the greatest angle, in degrees, between the normal at the centre and those at both
    /// ends, or false if either end has no ground.
    /// </summary>
    bool MeasureWidthAngle(float half, Vector2 centre, out float angle)
    {
        angle = 0;
        var physics = PhysicsManager.Instance!;
        for (var side = -1; side <= 1; side += 2)
        {
            var height = 0f;
            var normal = Vector2.UnitY;
            if (!physics.GetDynamicHeightAndNormal(m_currentPosX + side * half, groundLayerMask, ref height, ref normal)) return false;
            angle = MathF.Max(angle, MathF.Acos(Math.Clamp(Vector2.Dot(centre, normal), -1f, 1f)) * 180 / MathF.PI);
        }
        return true;
    }

    bool CheckDistance(SpawnParams rule, SpawnFlags flags)
    {
        if ((flags & SpawnFlags.IgnoreDistance) != 0 || rule.IgnoreRequiredDistance) return true;
        // Counted from the start of the run: with the cursor at 50 and the origin offset at -1000,
        // the distance is 1050.
        var distance = m_currentPosX - m_originOffsetX;
        return distance >= rule.requiredDistance && (!rule.checkMaxDistance || distance <= rule.maxDistance);
    }

    /// <summary>
    /// Spawns one of a rule's objects at any position. Of the rule's limits, only the number, the distance and the kinds of slope are checked, the last two at
    /// the cursor instead of that position.
    /// </summary>
    public SceneObject? ManualSpawn(SpawnParams rule, Vector3 position, Quaternion rotation, SpawnFlags flags)
    {
        // Registering lets the object count towards the rule's limit and be culled later. The
        // cursor, the separation and the grouping stay as they are.
        if (rule.PreventSpawning || !CheckActiveCount(RegisterSpawnParams(rule), flags) || !CheckDistance(rule, flags)) return null;
        if (Terrain.Instance is { } terrain)
        {
            if (rule.blackListCurves.Count > 0 && terrain.ContainsAnyChunkCategories(m_currentPosX, rule.blackListCurveDistance, rule.blackListCurves))
                return null;
            if (rule.whiteListCurves.Count > 0 && !terrain.ContainsAnyChunkCategories(m_currentPosX, rule.blackListCurveDistance, rule.whiteListCurves))
                return null;
        }
        var y = position.Y + rule.terrainHeightOffset + Rng.Value * rule.randomTerrainHeightOffset;
        var spawned = Place(rule, position.X, y, position.Z, rotation);
        if (spawned is not null && spawned.Get<Body>() is null && rule.Radius >= 1)
        {
            // Things that do not move keep some room around them free.
            var radius = new Vector3(rule.Radius, 0, 0);
            AddSpawnAvoidance(spawned.Position - radius, spawned.Position + radius);
        }
        return spawned;
    }
}
