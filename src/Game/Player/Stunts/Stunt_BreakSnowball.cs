/*
 * Rewards a ball broken by a collision, according to the ball's own category. Player_Snowball does
 * not raise the event when the ball ends through age or low speed, so those endings earn nothing
 * here.
 */
namespace Vornhale.Game;

/// <summary>The player's snowball burst on something.</summary>
public sealed class Stunt_BreakSnowball : Stunt
{
    public sealed class SnowballDescriptor
    {
        public string category = "snowball";
        public string description = "Strike!";
        public int score = 1000;
    }

    public SnowballDescriptor[] snowballDescriptors = [];

    protected override void OnEnabled() => Player_Snowball.BreakOnCollision += OnBreak;

    protected override void OnDisabled() => Player_Snowball.BreakOnCollision -= OnBreak;

    void OnBreak(Player snowball)
    {
        if (Find(snowballDescriptors, snowball.Category, static d => d.category) is { } match) Report(match.score, match.description);
    }
}
