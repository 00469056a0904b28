namespace Vornhale.Game;

/// <summary>Water so cold that whoever falls in freezes.</summary>
public sealed class Water : Component
{
    public float width = 1, height = 1;
}
