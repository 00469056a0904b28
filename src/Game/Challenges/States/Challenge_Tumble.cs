namespace Vornhale.Game;

/// <summary>Fall over a number of times.</summary>
public sealed class Challenge_Tumble : Challenge_Count
{
    /// <summary>Whether being stuck head first counts as a fall, too.</summary>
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
