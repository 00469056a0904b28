using System.Numerics;

namespace Vornhale.Game;

/// <summary>What is on screen during a run, and since when: nobody can avoid what he does not see.</summary>
public sealed class Sight
{
    /// <summary>Something to avoid, ahead of the rider.</summary>
    public sealed class Obstacle(SceneObject thing)
    {
        public SceneObject Thing => thing;

        public float? SeenAt { get; set; }
    }

    public const int FramesPerSecond = 60;
    const int LongestLook = 3 * FramesPerSecond;

    /// <summary>A rider who passes an obstacle at least this high above it has flown over it, and needed no warning.</summary>
    const float High = 20;

    /// <summary>Only water narrower than this looks like something to hop over.</summary>
    const float WidestJump = 30;

    readonly List<Obstacle> m_obstacles = [];
    readonly Queue<(Vector2 Low, Vector2 High)> m_pictures = new();
    (Vector2 Low, Vector2 High) m_picture;
    float m_secondsInAir;

    /// <summary>For each obstacle that was reached, how many seconds it had been in sight.</summary>
    public List<float> Warnings { get; } = [];

    /// <summary>For each landing after a real flight: how long the flight took, and for how long the landing place had been on screen by then.</summary>
    public List<(float Flight, float Seen)> Landings { get; } = [];

    /// <summary>Whether a place on the course is on screen now.</summary>
    public bool Shows(Vector3 place) => Shows(m_picture, place);

    static bool Shows((Vector2 Low, Vector2 High) picture, Vector3 place) =>
        place.X > picture.Low.X && place.X < picture.High.X && place.Y > picture.Low.Y && place.Y < picture.High.Y;

    /// <summary>The next obstacle that has been seen and will be reached within this many seconds.</summary>
    public Obstacle? Next(Player rider, float seconds)
    {
        var speed = MathF.Max(10, rider.Actor?.Velocity.X ?? 0);
        Obstacle? next = null;
        foreach (var obstacle in m_obstacles)
        {
            var way = obstacle.Thing.Position.X - rider.Object.Position.X;
            if (obstacle.SeenAt is not null && way > 0 && way < speed * seconds && (next is null || obstacle.Thing.Position.X < next.Thing.Position.X))
                next = obstacle;
        }
        return next;
    }

    /// <summary>A beast on screen that the rider can jump onto, and will reach within this many seconds. Null if he is already riding one.</summary>
    public SceneObject? NextBeast(Player rider, float seconds)
    {
        if (rider is not Player_Skier || rider is Player_Mounted or Player_Tumble) return null;
        foreach (var creature in SpawnManager.GetInstance(SpawnLayer.NPCs)!.Object[0].Children)
        {
            if (!creature.IsActive || creature.GetBelow<InteractionTrigger>() is not { } touch
                || (touch.mountConfig.prefab is null && touch.followConfig.leaderPrefabs.Count == 0)) continue;
            var way = creature.Position.X - rider.Object.Position.X;
            var speed = (rider.Actor?.Velocity.X ?? 0) - (creature.Get<Actor>()?.Velocity.X ?? 0);
            if (way > 0 && way < speed * seconds && Shows(creature.Position)) return creature;
        }
        return null;
    }

    /// <summary>Whether no obstacle has been seen between two positions along the course.</summary>
    public bool IsFree(float from, float to) =>
        !m_obstacles.Exists(obstacle => obstacle.SeenAt is not null && obstacle.Thing.Position.X > from && obstacle.Thing.Position.X < to);

    /// <summary>To be called on <see cref="Location.OriginChanged"/>.</summary>
    public void Shift(Vector3 offset)
    {
        var shift = new Vector2(offset.X, offset.Y);
        for (var i = m_pictures.Count; i > 0; i--)
        {
            var (low, high) = m_pictures.Dequeue();
            m_pictures.Enqueue((low + shift, high + shift));
        }
    }

    /// <summary>To be called once in each frame.</summary>
    public void Look(Player rider, float time)
    {
        var camera = Camera.Main!;
        var distance = -camera.Object.Position.Z;
        Vector3 low = camera.ViewportToWorld(new(0, 0, distance)), high = camera.ViewportToWorld(new(1, 1, distance));
        m_picture = (new(low.X, low.Y), new(high.X, high.Y));
        m_pictures.Enqueue(m_picture);
        if (m_pictures.Count > LongestLook) m_pictures.Dequeue();

        // First the things that rules have spawned, then those that belong to the slopes themselves.
        foreach (var thing in SpawnManager.GetInstance(SpawnLayer.Game)!.Object[0].Children) Notice(thing, rider);
        foreach (var piece in Terrain.Instance!.Chunks)
            foreach (var place in piece.mesh?.Children ?? [])
                foreach (var thing in place.Children) Notice(thing, rider);

        // Where the first coin ends the attempt, coins are in the way, too.
        if (Mission.Instance is Mission_DistanceChallenge
            or Mission_MultiplayerChallengeAttack { ActiveChallenge: Challenge_Collect { multiplayerRequirements.failOnComplete: true } })
            foreach (var row in CollectableManager.Instance!.SpawnedChains)
                foreach (var coin in row.Object.Children) Notice(coin, rider);
        for (var i = m_obstacles.Count - 1; i >= 0; i--)
        {
            var obstacle = m_obstacles[i];
            var place = obstacle.Thing.Position;
            if (Shows(place)) obstacle.SeenAt ??= time;
            if (obstacle.Thing.IsActive && place.X > rider.Object.Position.X) continue;
            if (place.X <= rider.Object.Position.X && rider.Object.Position.Y - place.Y < High) Warnings.Add(time - (obstacle.SeenAt ?? time));
            m_obstacles.RemoveAt(i);
        }
        WatchLanding(rider);
    }

    void Notice(SceneObject thing, Player rider)
    {
        if (!thing.IsActive || thing.Position.X <= rider.Object.Position.X || thing.Get<Erupt>() is { HasErupted: false }
            || (thing.Get<Collectable>() is null && thing.Get<Hazard>() is null && thing.Get<BurnTrigger>() is null
            && thing.Get<Water>() is not { width: < WidestJump })) return;
        if (!m_obstacles.Exists(known => known.Thing == thing)) m_obstacles.Add(new Obstacle(thing));
    }

    void WatchLanding(Player rider)
    {
        if (rider.Actor is { OnGround: false })
        {
            m_secondsInAir += 1f / FramesPerSecond;
            return;
        }
        if (m_secondsInAir > 0.5f)
        {
            // For how many frames the landing place has been on screen, since it last came into view.
            var seen = 0;
            foreach (var picture in m_pictures) seen = Shows(picture, rider.Object.Position) ? seen + 1 : 0;
            Landings.Add((m_secondsInAir, seen / (float)FramesPerSecond));
        }
        m_secondsInAir = 0;
    }
}
