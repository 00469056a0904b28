namespace Vornhale.Game;

/// <summary>A shape for just one of several shared models, chosen by an index. No bundle has any of these.</summary>
public sealed class BundleAsset_ModelMeshSpare : BundleAsset
{
    public ModelMesh? mesh;
    public Model?[] linkedModels = [];
    public int m_index = -1;

    public void LinkSpare(int index)
    {
        m_index = index;
        Link();
    }

    public override void Link()
    {
        if ((uint)m_index < (uint)linkedModels.Length && linkedModels[m_index] is { } model) model.mesh = mesh;
    }

    public override void Unlink()
    {
        foreach (var model in linkedModels)
            if (model is not null) model.mesh = null;
    }
}
