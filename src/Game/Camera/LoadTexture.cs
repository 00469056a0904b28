namespace Vornhale.Game;

/// <summary>Shows a picture that comes with the game for as long as it is enabled.</summary>
public sealed class LoadTexture : Component
{
    public enum ResourcePrePath { Common_Texture, Texture }

    public string TextureName = "";
    public ResourcePrePath PrePath;
}
