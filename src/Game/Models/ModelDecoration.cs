namespace Vornhale.Game;

/// <summary>Something that a figure has besides its shape: moving parts, sounds or particles. Each of these categories can be switched off.</summary>
public abstract class ModelDecoration : Component
{
    public abstract ModelDecorationCategory Category { get; }
}
