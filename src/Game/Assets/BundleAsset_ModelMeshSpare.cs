namespace Vornhale.Game;

/// <summary>A shape that fills one of several models, as the gift in hand needs it.</summary>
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
