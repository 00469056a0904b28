namespace Vornhale.Game;

/// <summary>Brings its target down when a player of the right kind touches the trigger.</summary>
public sealed class DestroyTrigger : Component
{
    public string category = "tower";

    /// <summary>Kinds of player that bring the target down; if empty, nobody does.</summary>
    public List<string> allowedPlayerCategories = [];
    public SceneObject? destroyEffectPrefab;
    public SceneObject? target;

    public static event Action<Player, DestroyTrigger>? Triggered;

    bool m_triggered, m_handled;

    protected override void OnEnabled()
    {
        m_triggered = m_handled = false;
        target?.SetActive(true);
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.Object.Get<Player>() is { } player && allowedPlayerCategories.Contains(player.Category)) m_triggered = true;
    }

    protected override void OnFixedStep()
    {
        if (!m_triggered || m_handled) return;
        m_handled = true;
        if (target is not null)
        {
            if (destroyEffectPrefab is not null) Pool.Spawn(destroyEffectPrefab, target.Position, target.Rotation);
            target.SetActive(false);
        }
        if (Player.Instance is { } player) Triggered?.Invoke(player, this);
    }
}
