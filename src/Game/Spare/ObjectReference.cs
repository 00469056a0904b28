namespace Vornhale.Game;

/// <summary>Keeps assets in use for as long as its object lives.</summary>
public sealed class ObjectReference : Component
{
    public Asset?[] objects = [];
}
