namespace Vornhale.Game;

/// <summary>What a figure has beyond its shape; wearers switch whole categories off.</summary>
public abstract class ModelDecoration : Component
{
    public abstract ModelDecorationCategory Category { get; }
}
