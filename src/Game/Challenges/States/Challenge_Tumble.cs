namespace Vornhale.Game;

/// <summary>Fall over so many times.</summary>
public sealed class Challenge_Tumble : Challenge_Count
{
    /// <summary>Whoever is stuck head first in the snow has fallen, too.</summary>
    public bool countsHeadFirst;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        PlayerManager.PlayerAdded += OnPlayerAdded;
    }

    protected override void OnDisabled() => PlayerManager.PlayerAdded -= OnPlayerAdded;

    void OnPlayerAdded(Player player, Player? previous)
    {
        if (player is Player_Tumble || (countsHeadFirst && player is Player_Piledrive)) IncrementCount(1);
    }
}
