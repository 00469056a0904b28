/*
 * Adds 1 to the count for each burst snowball whose category fits, listening to
 * Player_Snowball.BreakOnCollision while the goal is enabled.
 */
namespace Vornhale.Game;

/// <summary>Burst a number of snowballs.</summary>
public sealed class Challenge_BreakSnowball : Challenge_Count
{
    public sealed class BreakRequirements
    {
        public string playerCategory = "";
    }

    public BreakRequirements breakRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player_Snowball.BreakOnCollision += OnBreak;
    }

    protected override void OnDisabled() => Player_Snowball.BreakOnCollision -= OnBreak;

    void OnBreak(Player ball)
    {
        // The ball from the event is checked, not Player.Instance.
        if (CheckPlayerCategory(ball, breakRequirements.playerCategory)) IncrementCount(1);
    }
}
