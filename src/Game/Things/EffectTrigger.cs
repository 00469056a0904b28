/*
 * Records a touch in the physics callback and acts on it in the fixed step, once until the
 * component is enabled again. The reaction spawns the effect, may switch off the colliders and
 * reports the player; subclasses can replace it by overriding OnTriggered.
 */
namespace Vornhale.Game;

/// <summary>Something that reacts once when it is touched: a hat flies off, a sign spins.</summary>
public class EffectTrigger : Component
{
    /// <summary>Word by which stunts, challenges and comments know it.</summary>
    public string effectCategory = "snowman_hat";
    public SceneObject? effectPrefab;
    public bool disableOnTrigger;

    public static event Action<Player, EffectTrigger>? OnPlayerTriggerEffect;

    readonly List<Collider> m_colliders = [];
    bool m_triggered, m_handled;

    public bool IsTriggered => m_triggered;

    protected override void OnCreated()
    {
        if (disableOnTrigger) Object.GetAllBelow(m_colliders, includeInactive: true);
    }

    protected override void OnEnabled()
    {
        m_triggered = m_handled = false;
        // Undoes what OnTriggered switched off, so that the object can be touched again when it is
        // reused.
        if (disableOnTrigger) SceneObjectUtils.SetCollidersAndChildren(Object, m_colliders, true);
    }

    /// <summary>
    /// Any collider counts, not just the player's.
    /// </summary>
    protected override void OnTriggerEnter(Collider own, Collider other) => m_triggered = true;

    protected override void OnFixedStep()
    {
        if (!m_triggered || m_handled) return;
        OnTriggered();
        m_handled = true;
    }

    protected virtual void OnTriggered()
    {
        if (effectPrefab is not null) Pool.Spawn(effectPrefab, Object.Position, Object.Rotation);
        if (disableOnTrigger) SceneObjectUtils.SetCollidersAndChildren(Object, m_colliders, false);
        if (Player.Instance is { } player) OnPlayerTriggerEffect?.Invoke(player, this);
    }
}
