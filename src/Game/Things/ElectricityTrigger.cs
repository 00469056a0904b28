using System.Numerics;

namespace Vornhale.Game;

/// <summary>A live wire: its arcs hold on to whoever comes close.</summary>
public sealed class ElectricityTrigger : Component
{
    /// <summary>Parent of the arcs. If null, the wire itself is their parent.</summary>
    public SceneObject? parentNode;
    public FXElectricityArc? arcPrefab;
    public float arcRootDistanceOffset = 1;

    /// <summary>Number of arcs that are made ahead of time.</summary>
    public int maxArcCount = 4;

    /// <summary>An arc takes hold of anybody within the first distance, and lets go beyond the second.</summary>
    public FloatRange distance = new(16, 18);

    public static event Action<ElectricityTrigger>? Disabled;

    FloatRange m_distanceSqr;
    PoolList<FXElectricityArc>? m_arcs;

    protected override void OnCreated()
    {
        m_distanceSqr = new FloatRange(distance.min * distance.min, distance.max * distance.max);
        if (arcPrefab is not null) m_arcs = new PoolList<FXElectricityArc>(arcPrefab, parentNode ?? Object, maxArcCount);
    }

    protected override void OnFixedStep()
    {
        if (m_arcs is null) return;
        var actors = Actor.AllActors;
        for (var i = 0; i < actors.Count; i++) Reach(m_arcs, actors[i]);
        for (var i = m_arcs.Count - 1; i >= 0; i--)
            if (m_arcs[i].IsReadyToDespawn()) m_arcs.Despawn(m_arcs[i]);
    }

    void Reach(PoolList<FXElectricityArc> arcs, Actor actor)
    {
        var place = actor.Object.Position;
        var distanceSqr = Vector3.DistanceSquared(place, Object.Position);
        var arc = FindArc(arcs, actor);
        if (arc is null && distanceSqr > m_distanceSqr.min) return;

        // Rock protects anybody in a cave.
        var isInCave = PhysicsManager.Instance?.IsPointInCave(new Vector2(place.X, place.Y)) ?? false;
        if (arc is null)
        {
            if (!isInCave) Attach(arcs.Spawn(), actor);
        }
        else if (isInCave || distanceSqr > m_distanceSqr.max)
        {
            arc.FadeOut();
        }
        else if (distanceSqr <= m_distanceSqr.min)
        {
            arc.Refresh();
        }
    }

    void Attach(FXElectricityArc arc, Actor actor)
    {
        arc.ElecTrigger = this;
        arc.Target = actor;
        arc.RootDistanceOffset = arcRootDistanceOffset;
    }

    static FXElectricityArc? FindArc(PoolList<FXElectricityArc> arcs, Actor actor)
    {
        for (var i = 0; i < arcs.Count; i++)
            if (ReferenceEquals(arcs[i].Target, actor)) return arcs[i];
        return null;
    }

    protected override void OnDisabled()
    {
        m_arcs?.DespawnAll();
        Disabled?.Invoke(this);
    }
}
