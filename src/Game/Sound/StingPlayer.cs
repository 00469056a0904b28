namespace Vornhale.Game;

/// <summary>Music of its own for as long as its object is there.</summary>
public sealed class StingPlayer : Component
{
    public List<Sound> stings = [];
}
