namespace Vornhale.Game;

/// <summary>Ends its object as soon as the player is something else.</summary>
public sealed class RequirePlayerCategory : Component
{
    public string playerCategory = "sleeping";

    protected override void OnFrame()
    {
        if (Player.Instance is { } player && player.Category != playerCategory) Pool.Despawn(Object);
    }
}
