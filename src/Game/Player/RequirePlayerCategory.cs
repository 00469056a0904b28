namespace Vornhale.Game;

/// <summary>Ends its object as soon as the player is something else.</summary>
public sealed class RequirePlayerCategory : Component
{
    public string playerCategory = "sleeping";
}
