namespace Vornhale.Game;

/// <summary>Get caught a number of times, without being rescued.</summary>
public sealed class Challenge_Die : Challenge_Count
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        Mission.PlayerKilled += OnPlayerKilled;
    }

    protected override void OnDisabled() => Mission.PlayerKilled -= OnPlayerKilled;

    void OnPlayerKilled() => IncrementCount(1);
}
