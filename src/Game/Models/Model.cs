namespace Vornhale.Game;

/// <summary>A figure by name; bundles can change the shape behind it.</summary>
public sealed class Model(string name) : Asset(name)
{
    /// <summary>Shown as long as no bundle fills the model.</summary>
    public ModelMesh? usual;

    ModelMesh? m_mesh;

    public Model(string name, ModelMesh? mesh) : this(name) => m_mesh = mesh;

    /// <summary>Another shape stands behind some model. Whatever shows it follows by itself while it is switched on.</summary>
    public static event Action? Changed;

    public ModelMesh? mesh
    {
        get => m_mesh.OrNull() ?? usual;
        set
        {
            if (ReferenceEquals(m_mesh, value)) return;
            m_mesh = value;
            Changed?.Invoke();
        }
    }
}
