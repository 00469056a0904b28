using System.Numerics;

namespace Vornhale.Game;

/// <summary>Puts up signs that show the distance from the start.</summary>
public sealed class DistanceMarkerSpawner : Singleton<DistanceMarkerSpawner>
{
    public sealed class Bracket
    {
        public int maxDistance;
        public int interval = 1000;
    }

    /// <summary>
    /// The distances between the signs. Each bracket applies until the next sign reaches its <see cref="Bracket.maxDistance"/>, and the last one for ever.
    /// </summary>
    public Bracket[] brackets = [new()];

    /// <summary>Has no effect: the location's rule for the signs decides whether they tilt.</summary>
    public bool matchSlopeRotation;

    SpawnParams? m_spawnParams;
    int m_lastPosX, m_nextPosX, m_bracketIndex;

    protected override void OnCreated()
    {
        base.OnCreated();
        Location.Loaded += OnLocationLoaded;
        Location.OriginChanged += OnOriginChanged;
    }

    protected override void OnDestroyed()
    {
        Location.Loaded -= OnLocationLoaded;
        Location.OriginChanged -= OnOriginChanged;
        base.OnDestroyed();
    }

    void OnLocationLoaded()
    {
        m_lastPosX = 0;
        m_nextPosX = brackets[0].interval;
        m_bracketIndex = 0;
        m_spawnParams = Location.Instance?.spawnSettings.distanceMarkerSpawnParams;
    }

    void OnOriginChanged(Vector3 offset)
    {
        m_lastPosX += (int)offset.X;
        m_nextPosX += (int)offset.X;
    }

    protected override void OnFixedStep()
    {
        if (m_spawnParams is null || Location.Instance is not { } location || Player.Instance is null || Mission.Instance is not { ShowDistanceSigns: true })
            return;
        if (MainCamera.Instance is not { } camera || camera.Object.Position.X < m_lastPosX) return;
        SpawnManager.GetInstance(SpawnLayer.Game)?.QueueSpawn(m_spawnParams, SpawnManager.SpawnFlags.None, m_nextPosX);
        m_lastPosX = m_nextPosX;
        m_nextPosX += brackets[m_bracketIndex].interval;

        // Brackets are measured from the start; the positions move with the origin.
        if (m_nextPosX - location.AccumulatedOriginOffset.X >= brackets[m_bracketIndex].maxDistance && m_bracketIndex < brackets.Length - 1) m_bracketIndex++;
    }
}

public sealed class DistanceSign : Component
{
    public Label? label;
    public int step = 500;

    /// <summary>Shows the player's best distance instead of the sign's own.</summary>
    public bool best;

    protected override void OnEnabled()
    {
        if (label is null) return;
        var distance = best
            ? SaveGameManager.GetBestDistance(Mission.Instance?.MissionId ?? "")
            : (int)MathF.Floor((Object.Position.X - (Location.Instance?.AccumulatedOriginOffset.X ?? 0)) / step) * step;
        label.Write($"{distance:N0}");
        label.Object.LocalScale = new Vector3(MainCamera.Instance is { FlipHorizontal: true } ? -1 : 1, 1, 1);
    }
}
