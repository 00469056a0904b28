namespace Vornhale.Game;

/// <summary>Turns the head of a figure towards what it looks at.</summary>
public sealed class ModelLookNode : Component
{
    public bool IsLookAtEnabled { get; set; } = true;
}
