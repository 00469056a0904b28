namespace Vornhale.Game;

/// <summary>A component that can be written down whole, with its object and neighbours.</summary>
public abstract class SerialisableComponent : Component
{
    public bool IsInScene { get; private set; }

    protected override void OnCreated() => IsInScene = true;
}
