namespace Vornhale.Game;

/// <summary>A figure that is known by its name. Bundles can change the shape behind it.</summary>
public sealed class Model(string name) : Asset(name)
{
    /// <summary>The shape that is shown as long as no bundle provides another.</summary>
    public ModelMesh? usual;

    ModelMesh? m_mesh;

    public Model(string name, ModelMesh? mesh) : this(name) => m_mesh = mesh;

    /// <summary>Raised when a model's shape has changed. Renderers that are switched on update themselves.</summary>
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
