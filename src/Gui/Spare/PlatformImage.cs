namespace Vornhale.Gui;

/// <summary>Dresses a surface with a picture by its name, for as long as it is seen.</summary>
public sealed class PlatformImage : Component
{
    public Material? material;
    public string testImageName = "";

    /// <summary>For stores that want pictures of their own. None does.</summary>
    public string iOSImageName = "", googlePlayImageName = "", amazonImageName = "", nookImageName = "";

    public string GetImageName() => testImageName;

    protected override void OnEnabled()
    {
        if (material is not null && GetImageName().Length > 0) material.MainTexture = AssetManager.LoadAsset<Texture>(GetImageName(), errorIfNotFound: true);
    }

    protected override void OnDisabled()
    {
        if (material is null) return;
        AssetManager.UnloadAsset(material.MainTexture);
        material.MainTexture = null;
    }
}
