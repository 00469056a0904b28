namespace Vornhale.Game;

/// <summary>Fall over so many times.</summary>
public sealed class Challenge_Tumble : Challenge_Count
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        PlayerManager.PlayerAdded += OnPlayerAdded;
    }

    protected override void OnDisabled() => PlayerManager.PlayerAdded -= OnPlayerAdded;

    void OnPlayerAdded(Player player, Player? previous)
    {
        if (player is Player_Tumble) IncrementCount(1);
    }
}
