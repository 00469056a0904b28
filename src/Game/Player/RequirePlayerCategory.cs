namespace Vornhale.Game;

/// <summary>Removes its object as soon as the player is a body of another category.</summary>
public sealed class RequirePlayerCategory : Component
{
    public string playerCategory = "sleeping";

    protected override void OnFrame()
    {
        if (Player.Instance is { } player && player.Category != playerCategory) Pool.Despawn(Object);
    }
}
