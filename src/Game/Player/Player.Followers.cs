using System.Numerics;

namespace Vornhale.Game;

// The team: the player leads, the others trail along his path on a taut line.
public partial class Player
{
    public sealed class FollowSettings
    {
        public List<Player> allowedLeaders = [];
        public Follower? followerPrefab;
        public float minPositionHistorySeparation = 0.5f;

        /// <summary>Length of the path that is kept for a team to trail along; 0 for none.</summary>
        public float maxDistance;
    }

    readonly List<Follower> m_followers = new(8);
    SceneObject? m_harnessNode;
    Vector3[] m_positionHistory = [];
    int m_positionHistoryIndex, m_positionHistoryCount;

    /// <summary>The team behind the leader, from front to back.</summary>
    public List<Follower> Followers => m_followers;

    void CreatePositionHistory() =>
        m_positionHistory = new Vector3[(int)MathF.Ceiling(followSettings.maxDistance / followSettings.minPositionHistorySeparation)];

    void ClearPositionHistory() => m_positionHistoryIndex = m_positionHistoryCount = 0;

    void OnLocationOriginChanged(Vector3 offset)
    {
        for (var i = 0; i < m_positionHistory.Length; i++) m_positionHistory[i] += offset;
    }

    public Player? TryFollow(InteractionTrigger trigger, SceneObject source)
    {
        if (m_mounting || m_mountTimer > 0 || m_attachTimer > 0) return null;
        foreach (var leader in trigger.followConfig.leaderPrefabs)
        {
            if (TryFollow(leader, source) is not { } body) continue;
            if (trigger.Actor.OrNull() is { } creature && body.model is { } figure)
            {
                // The new body starts in the middle of the creature's trigger, high above its back. To hide this, its figure starts lower, where the creature
                // was running, and rises to the body.
                figure.Object.Position += creature.Object.Position - body.Object.Position;
                Tween.LocalPosition(figure.Object, leader.model!.Object.LocalPosition, 0.3f).Ease(EaseKind.QuadOut).UseGameTime();
            }
            body.SendVOEvent(VOEvent.Mount);
            return body;
        }
        return null;
    }

    /// <summary>Turns the player into the given leader, with his previous body trailing behind. Returns null if the two cannot form a team.</summary>
    public Player? TryFollow(Player? leader, SceneObject source)
    {
        if (leader is null || followSettings.followerPrefab is not { } followerPrefab || !followSettings.allowedLeaders.Contains(leader)) return null;
        TrailFollowers(0);
        var oldLookAtPos = LookAtPos;
        var oldPosition = Object.Position;
        var oldRotation = Object.Rotation;

        // Moved onto the track, as creatures that have walked past on the title screen are still a little behind it.
        var sourcePosition = source.Position with { Z = 0 };
        var sourceRotation = source.Rotation;
        var velocity = Actor?.Velocity ?? Vector2.Zero;
        var ignition = IgnitionLevel;
        var attachments = PopAttachments();
        var followers = PopFollowers();

        var body = PlayerManager.ReplacePlayer(this, leader, sourcePosition, sourceRotation, velocity, ignition);
        var follower = Pool.Spawn(followerPrefab, oldPosition, oldRotation)!;
        follower.JoinAt(Math.Clamp(Vector3.Dot(sourcePosition - oldPosition, body.Forwards), 0, follower.followDistance));
        body.m_followers.Insert(0, follower);
        body.m_harnessNode = body.model?.FindNode("harness", true);
        body.LineUp(this, followers);
        body.PushAttachments(attachments);
        body.Actor?.ForceInitialFixedUpdate();
        HandOverCamera(body, oldLookAtPos);
        LeaderFollowed?.Invoke(body);
        return body;
    }

    Vector3 Forwards => new(GeometryUtils.Normalised(Actor?.Velocity ?? Vector2.Zero), 0);

    /// <summary>Makes the team of another leader follow this one, on the same path.</summary>
    void LineUp(Player old, List<Follower> followers)
    {
        PushFollowers(followers);
        TakeOverPath(old);
        foreach (var follower in m_followers) follower.TakeNewLine();
        TrailFollowers(0);
    }

    /// <summary>Takes over the part of the old leader's path that lies behind the new leader. Further back, the path counts as a straight line.</summary>
    void TakeOverPath(Player old)
    {
        // Points closer behind the new leader than this are left out, or the line would have a steep step between the old leader's path and him.
        const float nearest = 5;
        var forwards = Forwards;
        var capacity = old.m_positionHistory.Length;
        for (var i = Math.Min(m_positionHistory.Length - 1, old.m_positionHistoryCount) - 1; i >= 0; i--)
        {
            var point = old.m_positionHistory[(old.m_positionHistoryIndex - i + capacity) % capacity];
            if (Vector3.Dot(Object.Position - point, forwards) < nearest) continue;
            if (m_positionHistoryCount == 0) AddPositionToHistory(point - forwards * followSettings.maxDistance);
            AddPositionToHistory(point);
        }
        if (m_positionHistoryCount == 0) AddPositionToHistory(Object.Position - forwards * followSettings.maxDistance);
    }

    /// <summary>The leader is knocked away and the first follower takes over.</summary>
    public Player? TryLoseLeader()
    {
        if (m_followers.Count == 0 || m_followers[0].leaderPrefab is not { } leaderPrefab) return null;
        TrailFollowers(0);
        var oldLookAtPos = LookAtPos;
        var velocity = Actor?.Velocity ?? Vector2.Zero;
        var attachments = PopAttachments();
        var followers = PopFollowers();
        var first = followers[0];
        followers.RemoveAt(0);
        OnDespawnAsLeader();

        var body = PlayerManager.ReplacePlayer(this, leaderPrefab, first.Object.Position, first.Object.Rotation, velocity, FlamePowerup.Level.None);
        SendVOEvent(VOEvent.Detach, body.VO);
        Pool.Despawn(first);
        body.LineUp(this, followers);
        body.PushAttachments(attachments);
        body.m_attachTimer = body.m_invulnerabilityTimer = attachmentSettings.reattachDelay;
        body.Actor?.ForceInitialFixedUpdate();
        HandOverCamera(body, oldLookAtPos);
        return body;
    }

    public List<Follower> PopFollowers()
    {
        m_poppedFollowers.Clear();
        m_poppedFollowers.AddRange(m_followers);
        m_followers.Clear();
        return m_poppedFollowers;
    }

    public void PushFollowers(List<Follower> followers) => m_followers.AddRange(followers);

    public void DropAllFollowers()
    {
        foreach (var follower in m_followers)
        {
            if (follower.detachedPrefab is not null) Pool.Spawn(follower.detachedPrefab, follower.Object.Position, follower.Object.Rotation);
            Pool.Despawn(follower);
        }
        m_followers.Clear();
    }

    public void AddPositionToHistory(Vector3 position)
    {
        if (m_positionHistory.Length == 0) return;
        m_positionHistoryIndex = m_positionHistoryCount == 0 ? 0 : (m_positionHistoryIndex + 1) % m_positionHistory.Length;
        m_positionHistory[m_positionHistoryIndex] = position;
        m_positionHistoryCount = Math.Min(m_positionHistoryCount + 1, m_positionHistory.Length);
    }

    public void UpdatePositionHistory()
    {
        var capacity = m_positionHistory.Length;
        if (capacity == 0) return;
        var position = Object.Position;
        if (m_positionHistoryCount == 0)
        {
            AddPositionToHistory(position);
            for (var i = 0; i < m_followers.Count && m_positionHistoryCount < capacity; i++, m_positionHistoryCount++)
                m_positionHistory[capacity - 1 - i] = m_followers[i].Object.Position;
        }
        else
        {
            var separation = followSettings.minPositionHistorySeparation;
            if (Vector3.DistanceSquared(position, m_positionHistory[m_positionHistoryIndex]) >= separation * separation) AddPositionToHistory(position);
        }
        TrailFollowers(0);
    }

    /// <summary>Moves the team to its place behind the leader. Called in every frame, and whenever the leader changes.</summary>
    /// <param name="seconds">Seconds that have passed, for followers who are still falling into line.</param>
    void TrailFollowers(float seconds)
    {
        var capacity = m_positionHistory.Length;
        var position = Object.Position;
        var anchor = m_harnessNode.OrNull();
        var cursor = m_positionHistoryIndex;
        var consumed = 0;
        var way = 0f;
        foreach (var follower in m_followers)
        {
            var trail = follower.FallBack(seconds);
            while (consumed < m_positionHistoryCount)
            {
                var point = m_positionHistory[cursor];
                var distance = Vector3.Distance(position, point);
                if (way + distance >= trail && distance > 0)
                {
                    var direction = (point - position) / distance;
                    position += direction * MathF.Max(0, trail - way);
                    follower.Follow(position, GeometryUtils.RotationFromRight(new Vector2(-direction.X, -direction.Y)), seconds);
                    way = 0;
                    break;
                }
                position = point;
                way += distance;
                cursor = (cursor - 1 + capacity) % capacity;
                consumed++;
            }
            anchor = StretchHarness(anchor, follower.HarnessNode);
        }
    }

    /// <summary>Turns the line between two bodies, and stretches it along its own z axis, so that it reaches from one to the other.</summary>
    static SceneObject? StretchHarness(SceneObject? from, SceneObject? to)
    {
        if (from is null || to is null) return to;
        var line = to.Position - from.Position;
        var length = line.Length();
        from.LocalScale = from.LocalScale with { Z = length / from.Parent!.WorldScale.Z };
        if (length > 0) from.Rotation = Rotations.LookAlong(line / length, Vector3.UnitY);
        return to;
    }
}
