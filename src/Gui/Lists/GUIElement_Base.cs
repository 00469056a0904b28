using System.Numerics;

namespace Vornhale.Gui;

/// <summary>An entry of a pooled list.</summary>
public abstract class GUIElement_Base : Component
{
    /// <summary>Extra room that the list leaves after this entry.</summary>
    public virtual Vector2 SizeOffset => Vector2.Zero;
}
