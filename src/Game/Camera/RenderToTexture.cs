namespace Vornhale.Game;

/// <summary>Lets a second camera draw the same view into a texture.</summary>
public sealed class RenderToTexture : Component
{
    /// <summary>Draws into its own target, and only when this one has drawn.</summary>
    public Camera? subCamera;
}
