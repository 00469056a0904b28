namespace Vornhale.Game;

/// <summary>A shape, and the shared models that have it while its bundle is loaded.</summary>
public sealed class BundleAsset_ModelMesh : BundleAsset
{
    public ModelMesh? mesh;
    public Model?[] linkedModels = [];

    public override void Link()
    {
        foreach (var model in linkedModels)
            if (model is not null) model.mesh = mesh;
    }

    public override void Unlink()
    {
        foreach (var model in linkedModels)
            if (model is not null) model.mesh = null;
    }
}
