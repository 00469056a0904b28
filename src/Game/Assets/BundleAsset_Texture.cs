namespace Vornhale.Game;

/// <summary>A picture, and the shared materials that show it while its bundle is loaded.</summary>
public sealed class BundleAsset_Texture : BundleAsset
{
    public Material?[] linkedMaterials = [];

    public override void Link()
    {
        foreach (var material in linkedMaterials)
            if (material is not null) material.MainTexture = GetObject<Texture>();
    }

    public override void Unlink()
    {
        foreach (var material in linkedMaterials)
            if (material is not null) material.MainTexture = null;
    }
}
