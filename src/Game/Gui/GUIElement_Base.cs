using System.Numerics;

namespace Vornhale.Game;

/// <summary>An element of a list.</summary>
public abstract class GUIElement_Base : Component
{
    /// <summary>Room that the list leaves behind this element.</summary>
    public virtual Vector2 SizeOffset => Vector2.Zero;
}
