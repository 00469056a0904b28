namespace Vornhale.Game;

/// <summary>A shape that fills models.</summary>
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
