namespace Vornhale.Game;

/// <summary>A figure by name; bundles can change the shape behind it.</summary>
public sealed class Model(string name) : Asset(name)
{
    public ModelMesh? mesh;

    public Model(string name, ModelMesh? mesh) : this(name) => this.mesh = mesh;
}
