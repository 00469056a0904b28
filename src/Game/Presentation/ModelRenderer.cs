/*
 * Stands between game code and the figure on an object. It keeps the model, the scale and the
 * start values for animations, and repeats much of ModelMesh's interface, so that callers need not
 * hold the mesh itself, which can be null.
 */
namespace Vornhale.Game;

/// <summary>Shows a figure on its object and speaks to it.</summary>
public sealed class ModelRenderer : Component
{
    /// <summary>A switch that an attachment sets when a certain figure wears it.</summary>
    public struct ModelAnimationCustom
    {
        /// <summary>
        /// A struct's default leaves both strings null, unlike the entries in ModelMesh, whose
        /// names begin empty; fill in every element of a new array.
        /// </summary>
        public string modelName;
        public string animationParam;
        public bool value;
    }

    public Model? model;
    public float scale = 1;
    /// <summary>
    /// Elements may be null, so whoever walks the array has to skip gaps.
    /// </summary>
    public ModelRenderer?[] otherEventHandlers = [];
    public string initialAnimation = "";
    public ModelMesh.InitialBoolean[] initialBooleans = [];
    public ModelMesh.InitialInteger[] initialIntegers = [];
    public ModelMesh.ModelEvent[] initialEvents = [];
    public ModelDecorationCategoryMask disabledDecorations;
    public bool hackResetScaleAtRuntime;
    public ModelAnimationCustom[] modelAnimationCustoms = [];

    public event Action? PreMeshChange;

    public event Action? PostMeshChange;

    /// <summary>The figure shown, or null.</summary>
    public ModelMesh? Mesh => null;

    public Bounds Bounds => default;

    /// <summary>
    /// A caller that cannot deal with null passes false and gets the renderer's own object; with
    /// true it has to check the result.
    /// </summary>
    public SceneObject? FindNode(string? nodeName, bool allowNullReturn) => allowNullReturn ? null : Object;

    public void StopAnimating() { }

    public void ResumeAnimating() { }

    public void SetLookAtEnabled(bool value) { }

    public void SetBool(string name, bool value) { }

    public bool GetBool(string name) => false;

    public void SetInteger(string name, int value) { }

    public int GetInteger(string name) => 0;

    public bool HasFloat(string name) => false;

    public void SetFloat(string name, float value) { }

    public float GetFloat(string name) => 0;

    public void SetTrigger(string name) { }

    public void SetDecorationsEnabled(bool enabled, ModelDecorationCategoryMask mask) { }

    public void SendEvents(IReadOnlyList<ModelMesh.ModelEvent>? modelEvents) { }

    public void SendVOEvent2D(VOEvent voEvent, bool ignoreChance) { }

    public void RefreshMeshInstance() { }

    public void DestroyMeshes() { }

    public void CreateMeshInstance() { }

    public void InitialiseAnimations() { }

    public void SendInitialEvents() { }

    public void InstantiateMeshes(SceneObject parent) { }
}
