using System.Numerics;

namespace Vornhale.Gui;

// The camera during a run. It looks ahead along the rider's flight, and blends the location's presets by his height above the ground and his distance from the
// hunter.
public sealed partial class GUIScreen_Game
{
    public EaseKind cameraEaseType = EaseKind.SineInOut;
    public float cameraEaseDuration = 0.5f;
    public float positionYFilter = 12, zoomFilter = 4;

    /// <summary>
    /// How fast the camera's offset and centre follow the wanted ones, per second. Both pass two filters of this rate in a row, so that the view sets off gently
    /// when the wanted one leaps, as it does when a flight begins.
    /// </summary>
    public float offsetFilter = 10, centreFilter = 10;
    public float playerChangeOffsetFilter = 4;
    public FloatRange aspectRatioRange = new(4 / 3f, 16 / 9f);
    public FloatRange zoomRatioRange = new(1, 0.85f);

    /// <summary>Fraction of the window's height to keep free below the track under the rider.</summary>
    public float lowestPointInView = 0.2f;

    /// <summary>
    /// The point of the track ahead that stays in view on steep slopes: how far ahead of the rider, as a fraction of the window's width, and how far above the
    /// lower edge, as a fraction of its height.
    /// </summary>
    public float slopeAhead = 0.53f, lowestSlopeInView = 0.06f;

    /// <summary>
    /// Minimum fraction of the window's width that stays free behind a team when the team is moved back to show more of what is in front of it.
    /// </summary>
    public float leastBehindTeam = 0.15f;

    /// <summary>How much further ahead the slope is kept in view, for each member of a team behind its leader.</summary>
    public float aheadOfTeam = 14;

    /// <summary>
    /// To keep the slope in view, the framed point may be as high as this fraction of the window's height. If that is not enough, the camera backs off, at most
    /// to the distance in the second value.
    /// </summary>
    public float highestCentre = 0.74f, furthestDistance = 121;

    /// <summary>
    /// A rider on level ground is no higher in the window than the first value. The steeper the ground ahead falls, the higher he may be; if it falls by the
    /// second value per unit, this no longer limits him.
    /// </summary>
    public float centreOnLevel = 0.47f, fallOfSlopes = 0.3f;

    /// <summary>
    /// A hunter is kept in view on steep slopes, too, once it is this close behind the rider. The second value is how many units earlier the camera begins to
    /// back off, the third is how far away it may go.
    /// </summary>
    public float hunterInView = 28, hunterComing = 10, furthestForHunter = 200;

    /// <summary>Fraction of the window's height to keep free above the hunter's face.</summary>
    public float aboveHunter = 0.07f;

    /// <summary>How many seconds ahead the camera looks for the place where a flying rider will land.</summary>
    public float landingAhead = 1.5f;

    /// <summary>
    /// Limits for keeping the landing place in view. The rider may be this far back and this high up in the window, the camera this far away, and the landing
    /// place this low and this far ahead in the window.
    /// </summary>
    public float leastBehindFlight = 0.2f, highestInFlight = 0.78f, furthestInFlight = 160, lowestLanding = 0.07f, furthestLanding = 0.94f;

    /// <summary>
    /// In a wide window, a caught rider is kept at least this far to the left and this far up while he is offered a second chance. The rest of the window
    /// belongs to the offer.
    /// </summary>
    public Vector2 caughtCentre = new(0.36f, 0.77f);
    public Vector2 eventCameraCentreOffset, multiplayerChallengeCameraCentreOffset, multiplayerScoresOnlyCameraCentreOffset;

    CameraSettings? m_cameraSettings;
    float m_filteredHeightAboveFloor, m_filteredThreatDistance;
    bool m_snapNextCameraUpdate = true;
    readonly CameraTarget m_cameraTarget = new(), m_filteredCameraTarget = new();

    // What the offset and the centre are after the first of their two filters.
    Vector3 m_halfwayOffset;
    Vector2 m_halfwayCentre;
    Vector3 m_playerChangeOffset;
    CameraTarget? m_overrideCameraTarget;
    readonly CameraTargetSettings m_groundTargetSettings = new(), m_airTargetSettings = new();

    /// <summary>Keeps the view where it was when the rider's body is swapped or suddenly moved. From there, the view glides to the new place.</summary>
    public void AddPlayerChangeOffset(Vector3 offset) => m_playerChangeOffset -= offset;

    public void SnapNextCameraUpdate() => m_snapNextCameraUpdate = true;

    public void SetOverrideCameraTarget(CameraTarget? target) => m_overrideCameraTarget = target;

    public override void OnLocationOriginChanged(Vector3 offset)
    {
        m_cameraTarget.pos += offset;
        m_filteredCameraTarget.pos += offset;
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        m_cameraSettings = Location.Instance?.environmentSettings.cameraSettings;
        if (m_cameraSettings is null || Mission.Instance is not { } mission) return false;

        // MainCamera.Snap calls this once more within a frame, with a deltaTime of 0. No time passes for the view then.
        var gameSeconds = deltaTime > 0 ? Time.Delta : 0;
        MeasureHeightAhead(m_cameraSettings, gameSeconds);
        UpdateFilteredTarget(m_cameraSettings, mission, deltaTime, gameSeconds);
        var target = m_filteredCameraTarget;
        if (m_overrideCameraTarget is not null)
        {
            target = m_overrideCameraTarget;
            if (Player.Instance is { } player) target.pos = player.LookAtPos;
        }
        if (elapsedTime < cameraEaseDuration)
        {
            currentTarget.Copy(initialTarget);
            currentTarget.EaseTo(target, cameraEaseType, elapsedTime, cameraEaseDuration);
        }
        else
        {
            currentTarget.Copy(target);
        }
        return true;
    }

    /// <summary>
    /// Lets a point fly ahead of the rider and slide along whatever ground it meets. Measures the drop from halfway between the rider and this point to the
    /// ground below the point.
    /// </summary>
    void MeasureHeightAhead(CameraSettings settings, float gameSeconds)
    {
        var start = Player.Instance?.LookAtPos ?? MainCamera.Instance?.Object.Position ?? Vector3.Zero;
        var point = new Vector2(start.X, start.Y);
        if (Player.Instance is { } player)
        {
            var velocity = player.Actor?.Velocity ?? Vector2.Zero;
            var seconds = settings.lookAheadTime / settings.lookAheadSamples;
            for (var i = 0; i < settings.lookAheadSamples; i++)
            {
                velocity += Physics.Gravity * seconds;
                var speed = velocity.Length();
                if (speed > 0 && Physics.Ray(point, velocity / speed, seconds * speed, settings.terrainHeightLayerMask, out var hit))
                {
                    point = hit.point + hit.normal * settings.lookAheadCollisionRadius;
                    var tangent = new Vector2(hit.normal.Y, -hit.normal.X);
                    velocity = (tangent.X < 0 ? -tangent : tangent) * speed;
                }
                else
                {
                    point += velocity * seconds;
                }
            }
        }

        var height = 0f;
        if (Physics.Ray(point, -Vector2.UnitY, float.PositiveInfinity, settings.terrainHeightLayerMask, out var floor))
            height = MathF.Max(0, start.Y + (point.Y - start.Y) * settings.lookAheadHeightStartRatio - floor.point.Y);
        m_filteredHeightAboveFloor = Approach(m_filteredHeightAboveFloor, height, settings.heightAboveFloorFilter * gameSeconds);
    }

    static float Approach(float from, float to, float share) => from + (to - from) * Math.Clamp(share, 0, 1);

    void UpdateFilteredTarget(CameraSettings settings, Mission mission, float deltaTime, float gameSeconds)
    {
        var preset = m_groundTargetSettings;
        if (Player.Instance is { } player) FollowPlayer(settings, mission, player, deltaTime, gameSeconds);
        else preset = FollowNobody(settings, mission);

        m_cameraTarget.ApplySettings(preset);
        var aspect = MainCamera.Instance?.Camera?.Aspect ?? 1;
        m_cameraTarget.offset.Z *= zoomRatioRange.GetValue(aspectRatioRange.GetNormalisedValue(aspect));

        // In a narrow window, the camera sees more above and below, instead of less of the slope from left to right.
        m_cameraTarget.fovScale *= MathF.Max(1, aspectRatioRange.min / aspect);
        m_cameraTarget.pos.Z = 0;
        if (Player.Instance is { } rider)
        {
            var ahead = slopeAhead * aspect * HeightPerDistance * -m_cameraTarget.offset.Z;
            var further = 0f;
            var isKnown = PhysicsManager.Instance?.GetGroundHeight(rider.Object.Position.X + ahead, out further) == true;
            if (isKnown) LookUp((m_cameraTarget.pos.Y - further) / ahead);
            if (FindLowestPoint(rider, out var lowest)) KeepInView(lowest, lowestPointInView, furthestDistance);
            if (rider.Actor is { OnGround: false }) KeepLandingInView(rider, aspect);
            if (isKnown) KeepInView(further, lowestSlopeInView, furthestDistance);
            if (Threat.Instance is { } hunter) MakeRoomFor(hunter, rider);
            if (rider.Followers.Count > 0) MakeRoomAhead(rider.Object.Position.X - m_cameraTarget.pos.X, aspect);

            // Only in wide windows: one that is taller than wide has room for both the rider and the offer.
            if (aspect > 1 && Get<GUIScreen_GameDead>() is { IsOpen: true, secondChanceTransition.IsShowing: true })
                m_cameraTarget.centre = new Vector2(MathF.Min(m_cameraTarget.centre.X, caughtCentre.X), MathF.Max(m_cameraTarget.centre.Y, caughtCentre.Y));
        }
        if (m_snapNextCameraUpdate)
        {
            m_filteredCameraTarget.Copy(m_cameraTarget);
            (m_halfwayOffset, m_halfwayCentre) = (m_cameraTarget.offset, m_cameraTarget.centre);
            m_snapNextCameraUpdate = false;
            return;
        }
        (m_filteredCameraTarget.pos, m_filteredCameraTarget.fovScale) = (m_cameraTarget.pos, m_cameraTarget.fovScale);
        FollowGently(deltaTime);
        m_filteredCameraTarget.zoom = Approach(m_filteredCameraTarget.zoom, m_cameraTarget.zoom, zoomFilter * deltaTime);
    }

    /// <summary>
    /// Passes the offset and the centre through both of their filters. This is worked out exactly, so that the view moves in the same way at any frame rate.
    /// </summary>
    void FollowGently(float deltaTime)
    {
        var (view, offset, centre) = (m_filteredCameraTarget, m_cameraTarget.offset, m_cameraTarget.centre);
        var (offsetSteps, centreSteps) = (offsetFilter * deltaTime, centreFilter * deltaTime);
        var (offsetRest, centreRest) = (MathF.Exp(-offsetSteps), MathF.Exp(-centreSteps));
        view.offset = Vector3.Lerp(offset, view.offset + (m_halfwayOffset - offset) * offsetSteps, offsetRest);
        view.centre = Vector2.Lerp(centre, view.centre + (m_halfwayCentre - centre) * centreSteps, centreRest);
        m_halfwayOffset = Vector3.Lerp(offset, m_halfwayOffset, offsetRest);
        m_halfwayCentre = Vector2.Lerp(centre, m_halfwayCentre, centreRest);
    }

    /// <summary>Finds the height to keep in view: that of the snow below the rider. With a team, it is that of the snow ahead.</summary>
    bool FindLowestPoint(Player player, out float height)
    {
        height = player.Object.Position.Y;
        var ahead = player.Followers.Count * aheadOfTeam;
        if (PhysicsManager.Instance is not { } physics || !physics.GetGroundHeight(player.Object.Position.X + ahead, out var ground))
            return player.Followers.Count > 0;
        height = MathF.Min(height, ground);
        return true;
    }

    /// <summary>How many units the window shows from top to bottom, for each unit of the camera's distance.</summary>
    float HeightPerDistance => 2 * MathF.Tan((MainCamera.Instance?.defaultFOV ?? 0) * m_cameraTarget.fovScale * MathF.PI / 360);

    /// <summary>
    /// Backs the camera off on steep slopes, where a hunter at the rider's heels would be above the window's edge. What lies below stays in view as before.
    /// </summary>
    void MakeRoomFor(Threat hunter, Player rider)
    {
        var lead = rider.Object.Position.X - hunter.Object.Position.X;
        var nearness = lead < 0 ? 0 : MathUtils.Clamp01((hunterInView + hunterComing - lead) / hunterComing);
        if (rider is Player_Dead || hunter is FrontThreat || nearness == 0 || HeightPerDistance == 0) return;
        var distance = -m_cameraTarget.offset.Z;
        var height = distance * HeightPerDistance;
        var below = m_cameraTarget.centre.Y * height;
        var above = hunter.Face.Y - m_cameraTarget.pos.Y;
        var wanted = MathF.Min((below + above) / (1 - aboveHunter), MathF.Max(height, furthestForHunter * HeightPerDistance));
        if (wanted <= height) return;
        height = MathUtils.Lerp(height, wanted, nearness);
        m_cameraTarget.offset.Z = -height / HeightPerDistance;
        m_cameraTarget.centre.Y = below / height;
    }

    /// <param name="lead">How far the front of the team is ahead of the framed point.</param>
    void MakeRoomAhead(float lead, float aspect)
    {
        var part = lead / (-m_cameraTarget.offset.Z * HeightPerDistance * aspect);
        m_cameraTarget.centre.X = MathF.Min(m_cameraTarget.centre.X, MathF.Max(leastBehindTeam, m_cameraTarget.centre.X - part));
    }

    /// <summary>Backs the camera off to show the place where the rider will land as well, as the snow right below him says little about it.</summary>
    void KeepLandingInView(Player rider, float aspect)
    {
        var landing = FindLanding(rider);
        var (lead, drop, heightPerDistance) = (landing.X - m_cameraTarget.pos.X, m_cameraTarget.pos.Y - landing.Y, HeightPerDistance);
        if (heightPerDistance == 0) return;
        var highest = highestInFlight + MatchOffset.Y;

        // In a window taller than wide, he is not moved further left, where he would be behind the hunter's sign.
        var left = MathF.Min(m_cameraTarget.centre.X, aspect < 1 ? 1 : leastBehindFlight);
        var nearest = -m_cameraTarget.offset.Z;
        var wanted = MathF.Max(drop / (highest - lowestLanding), lead / ((furthestLanding - left) * aspect)) / heightPerDistance;
        var distance = Math.Clamp(wanted, nearest, MathF.Max(nearest, furthestInFlight));
        m_cameraTarget.offset.Z = -distance;

        var height = distance * heightPerDistance;
        var centre = m_cameraTarget.centre;
        m_cameraTarget.centre = new Vector2(MathF.Min(centre.X, MathF.Max(left, furthestLanding - lead / (height * aspect))),
            MathF.Max(centre.Y, MathF.Min(highest, lowestLanding + drop / height)));
    }

    /// <summary>Moves the rider down in the window where the ground ahead is level: there is nothing to see below, and more above.</summary>
    /// <param name="fall">How far the ground ahead falls with each unit.</param>
    void LookUp(float fall) =>
        m_cameraTarget.centre.Y = MathUtils.Lerp(MathF.Min(m_cameraTarget.centre.Y, centreOnLevel), m_cameraTarget.centre.Y, fall / fallOfSlopes);

    /// <summary>
    /// Where the rider will meet the snow or, if that takes longer than <see cref="landingAhead"/>, the snow below the place he has reached by then.
    /// </summary>
    Vector2 FindLanding(Player rider)
    {
        const int steps = 12;
        var seconds = landingAhead / steps;
        var (place, velocity) = (new Vector2(rider.Object.Position.X, rider.Object.Position.Y), rider.Actor!.Velocity);
        var ground = place.Y;
        for (var i = 0; i < steps; i++)
        {
            velocity += Physics.Gravity * seconds;
            place += velocity * seconds;
            if (PhysicsManager.Instance?.GetGroundHeight(place.X, out var height) != true) break;
            ground = height;
            if (place.Y <= ground) break;
        }
        return new Vector2(place.X, ground);
    }

    void KeepInView(float height, float above, float furthest)
    {
        var drop = m_cameraTarget.pos.Y - height;
        var heightPerDistance = HeightPerDistance;
        if (heightPerDistance == 0) return;
        var distance = -m_cameraTarget.offset.Z;
        var centre = above + drop / (distance * heightPerDistance);
        if (centre <= m_cameraTarget.centre.Y) return;
        var highest = highestCentre + MatchOffset.Y;
        m_cameraTarget.centre.Y = MathF.Max(m_cameraTarget.centre.Y, MathF.Min(centre, highest));
        if (centre > highest) m_cameraTarget.offset.Z = -Math.Clamp(drop / ((highest - above) * heightPerDistance), distance, MathF.Max(distance, furthest));
    }

    void FollowPlayer(CameraSettings settings, Mission mission, Player player, float deltaTime, float gameSeconds)
    {
        if (m_snapNextCameraUpdate)
        {
            m_playerChangeOffset = Vector3.Zero;
            m_cameraTarget.pos = player.LookAtPos;
        }
        else
        {
            m_playerChangeOffset = Vector3.Lerp(m_playerChangeOffset, Vector3.Zero, Math.Clamp(playerChangeOffsetFilter * deltaTime, 0, 1));
            var wanted = player.LookAtPos + m_playerChangeOffset;
            m_cameraTarget.pos.X = wanted.X;
            m_cameraTarget.pos.Y = Approach(m_cameraTarget.pos.Y, wanted.Y, positionYFilter * gameSeconds);
        }

        var gap = settings.threatFarDistance;
        if (Threat.Instance is { } threat) gap = MathF.Max(0, player.Object.Position.X - threat.Object.Position.X);
        m_filteredThreatDistance = m_snapNextCameraUpdate ? gap : Approach(m_filteredThreatDistance, gap, settings.threatDistanceFilter * deltaTime);
        var far = (m_filteredThreatDistance - settings.threatCloseDistance) / (settings.threatFarDistance - settings.threatCloseDistance);
        m_groundTargetSettings.Copy(settings.groundThreatClose);
        m_groundTargetSettings.LerpTo(settings.groundThreatFar, far);
        m_airTargetSettings.Copy(settings.airThreatClose);
        m_airTargetSettings.LerpTo(settings.airThreatFar, far);

        if (mission.CurrentDistance < settings.introDistanceTransition.max)
        {
            var intro = 1 - settings.introDistanceTransition.GetNormalisedValue(mission.CurrentDistance);
            m_groundTargetSettings.LerpTo(settings.groundIntro, intro);
            m_airTargetSettings.LerpTo(settings.airIntro, intro);
        }
        m_groundTargetSettings.LerpTo(m_airTargetSettings,
            (m_filteredHeightAboveFloor - settings.terrainHeightMin) / (settings.terrainHeightMax - settings.terrainHeightMin));

        if (GUIPiece.Get<GUIPiece_GameEvent>() is { IsShowing: true }) m_groundTargetSettings.centre += eventCameraCentreOffset;
        else m_groundTargetSettings.centre += MatchOffset;
    }

    /// <summary>Moves the rider down in the window during a match, to make room for the panels at the upper edge.</summary>
    Vector2 MatchOffset => GUIPiece.Get<GUIPiece_GameNetChallenge>() is { IsShowing: true } ? multiplayerChallengeCameraCentreOffset
        : GUIPiece.Get<GUIPiece_GameNetPoints>() is { IsShowing: true } ? multiplayerScoresOnlyCameraCentreOffset : Vector2.Zero;

    CameraTargetSettings FollowNobody(CameraSettings settings, Mission mission)
    {
        if (mission.CurrentStartingMountNPC.OrNull() is { } mount)
        {
            m_cameraTarget.pos = OnGround(mount.Position) + new Vector3(0, Location.Instance?.spawnSettings.playerSpawnHeightOffset ?? 0, 0);
            m_groundTargetSettings.Copy(settings.groundThreatClose);
            return m_groundTargetSettings;
        }
        if (Threat.Instance is { } threat)
        {
            m_cameraTarget.pos = OnGround(threat.Object.Position);
            return settings.threat;
        }
        m_cameraTarget.pos = mission.StartPos;
        m_groundTargetSettings.Copy(settings.loading);
        return m_groundTargetSettings;
    }

    static Vector3 OnGround(Vector3 position) =>
        PhysicsManager.Instance is { } physics && physics.GetGroundHeight(position.X, out var height) ? position with { Y = height } : position;
}
