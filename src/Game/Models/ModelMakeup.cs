namespace Vornhale.Game;

/// <summary>Different looks of a figure, to choose from.</summary>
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

    // Raised when a component is switched on or off. "Enabled" alone is already a property of the base class.
    public static event Action<ModelMakeup>? MakeupEnabled;

    public static event Action<ModelMakeup>? MakeupDisabled;

    public string CurrentVariantName { get; private set; } = "";

    /// <summary>Shows the variant with this name. An unknown name hides the objects of all variants.</summary>
    public void SetVariant(string variantName)
    {
        foreach (var variant in variants)
        {
            var isWanted = variant.name == variantName;
            foreach (var o in variant.objects) o.OrNull()?.SetActive(isWanted);
            if (!isWanted) continue;
            for (var i = 0; i < renderers.Length && i < variant.materials.Length; i++)
                if (renderers[i].OrNull() is { } renderer) renderer.SharedMaterial = variant.materials[i];
        }
        CurrentVariantName = variantName;
    }

    protected override void OnEnabled()
    {
        if (variants.Length > 0) SetVariant(variants[0].name);
        MakeupEnabled?.Invoke(this);
    }

    protected override void OnDisabled() => MakeupDisabled?.Invoke(this);
}
