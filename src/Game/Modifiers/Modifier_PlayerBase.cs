namespace Vornhale.Game;

/// <summary>
/// Changes the bodies of players. Each state of a rider is a body of its own, so the change is taken off the old body and put onto the new one.
/// </summary>
public abstract class Modifier_PlayerBase : Modifier
{
    /// <summary>Kinds of body that are changed; all if empty.</summary>
    public List<string> playerCategories = [];

    /// <summary>Whether only the first body is changed.</summary>
    public bool oneShot;

    bool m_hasApplied;

    protected override void OnEnabled()
    {
        PlayerManager.PlayerAdded += OnPlayerAdded;
        PlayerManager.PlayerRemoved += OnPlayerRemoved;
        m_hasApplied = false;
        CallLater(DoInitialCheck, 0);
    }

    protected override void OnDisabled()
    {
        CancelCalls();
        PlayerManager.PlayerAdded -= OnPlayerAdded;
        PlayerManager.PlayerRemoved -= OnPlayerRemoved;
        if (Player.Instance is { } player) OnPlayerRemoved(player);
    }

    /// <summary>Changes a body that was there before the modifier was enabled.</summary>
    void DoInitialCheck()
    {
        if (!m_hasApplied && Player.Instance is { } player) OnPlayerAdded(player, null);
    }

    void OnPlayerAdded(Player player, Player? oldPlayer)
    {
        if ((oneShot && m_hasApplied) || !ShouldModifyPlayer(player)) return;
        ApplyToPlayer(player);
        m_hasApplied = true;
    }

    void OnPlayerRemoved(Player player)
    {
        if (ShouldModifyPlayer(player)) RemoveFromPlayer(player);
    }

    public bool ShouldModifyPlayer(Player player) => playerCategories.Count == 0 || playerCategories.Contains(player.Category);

    protected virtual void ApplyToPlayer(Player player) { }

    /// <summary>May be called for a body that was never changed.</summary>
    protected virtual void RemoveFromPlayer(Player player) { }

    protected static void PayCoins(int count, SceneObject? effect, Player? player)
    {
        Mission.Instance?.AddCoins(count);
        if (effect is not null && player is not null) Pool.Spawn(effect, player.Object.Position, player.Object.Rotation);
    }
}
