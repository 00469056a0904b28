/*
 * Fires once for each time it is enabled. OnEnabled puts the listed objects and the particles into
 * their untouched state, and the first touch spawns the prefabs, reverses that state through
 * Switch and then tells listeners, LowGravity among them.
 */
namespace Vornhale.Game;

/// <summary>The first time that something touches this trigger, it can spawn things, switch others on and off, and stop particles.</summary>
public sealed class MultiEffectTrigger : Component
{
    public sealed class TriggerSpawnData
    {
        public SceneObject? spawnPrefab;

        /// <summary>Where the thing is spawned; if null, at this trigger.</summary>
        public SceneObject? spawnTransform;
    }

    public string category = "";
    public List<TriggerSpawnData> spawnOnTrigger = [];
    public List<SceneObject> enableOnTrigger = [], disableOnTrigger = [];
    public bool disableEmissionOnTrigger;
    public SceneObject? findParticleSystemsRoot;

    public static event Action<Player, MultiEffectTrigger>? PlayerTriggeredMultiEffect;

    readonly List<ParticleSystem> m_particleSystems = [];
    bool m_isTriggered;

    protected override void OnStarted()
    {
        // Filled only if emission is to be stopped; otherwise the list stays empty and Switch
        // leaves particles alone.
        if (disableEmissionOnTrigger) findParticleSystemsRoot?.GetAllBelow(m_particleSystems, includeInactive: true);
    }

    protected override void OnEnabled()
    {
        m_isTriggered = false;
        Switch(false);
    }

    void Switch(bool isTriggered)
    {
        foreach (var o in enableOnTrigger) o.SetActive(isTriggered);
        // Runs second, so an object in both lists follows this one.
        foreach (var o in disableOnTrigger) o.SetActive(!isTriggered);
        foreach (var particles in m_particleSystems) particles.Emission = !isTriggered;
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (m_isTriggered) return;
        m_isTriggered = true;
        foreach (var spawn in spawnOnTrigger)
        {
            var place = spawn.spawnTransform ?? Object;
            if (spawn.spawnPrefab is not null) Pool.Spawn(spawn.spawnPrefab, place.Position, place.Rotation);
        }
        Switch(true);
        // Whatever touched the trigger, the current player is reported. Without a player no event
        // is raised, yet the trigger is used up.
        if (Player.Instance is { } player) PlayerTriggeredMultiEffect?.Invoke(player, this);
    }
}
