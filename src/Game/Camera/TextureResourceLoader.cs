namespace Vornhale.Game;

/// <summary>Knows the name of the picture that it will show one day: nothing is loaded yet.</summary>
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
