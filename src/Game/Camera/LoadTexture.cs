/*
 * Loads a texture when enabled and puts it in this object's Picture, then clears the picture and
 * unloads the texture when disabled.
 */
namespace Vornhale.Game;

/// <summary>While it is enabled, shows a picture that comes with the game.</summary>
public sealed class LoadTexture : Component
{
    public enum ResourcePrePath { Common_Texture, Texture }

    public string TextureName = "";
    public ResourcePrePath PrePath;

    string Path => PrePath switch
    {
        ResourcePrePath.Common_Texture => "Common/Textures/",
        ResourcePrePath.Texture => "Texture/",
        _ => "",
    } + TextureName;

    protected override void OnEnabled() => Show(AssetStore.Load<Texture>(Path));

    protected override void OnDisabled()
    {
        Show(null);
        // Path is worked out again here, so name and folder must stay unchanged while enabled.
        AssetStore.Unload(Path);
    }

    void Show(Texture? texture)
    {
        if (Object.Get<Picture>() is { } picture) picture.texture = texture ?? Texture.Nothing;
    }
}
