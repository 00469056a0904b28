/*
 * Holds the wanted and the default name of a picture, with the object and material index that it
 * is meant for.
 */
namespace Vornhale.Game;

/// <summary>Shows a picture by its name.</summary>
public sealed class TextureResourceLoader : Component
{
    public SceneObject? target;
    public string defaultTextureName = "";
    public bool autoLoadDefault;
    public int materialIndex;

    public string TextureName { get; set; } = "";

    public bool IsLoaded => false;

    public Material? Material => null;
}
