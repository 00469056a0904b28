namespace Vornhale.Game;

/// <summary>Looks of a figure to choose from.</summary>
public sealed class ModelMakeup : Component
{
    public sealed class Variant
    {
        public string name = "";
        public SceneObject?[] objects = [];
        public Material?[] materials = [];
    }

    public string category = "";
    public Variant[] variants = [];
    public MeshRenderer?[] renderers = [];

    // Both tell of a component's own switch; the base class already has properties of these names.
    public static event Action<ModelMakeup>? MakeupEnabled;

    public static event Action<ModelMakeup>? MakeupDisabled;

    public string CurrentVariantName { get; private set; } = "";

    public void SetVariant(string variantName) => CurrentVariantName = variantName;
}
