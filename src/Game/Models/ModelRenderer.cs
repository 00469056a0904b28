using System.Numerics;

namespace Vornhale.Game;

/// <summary>Shows a figure on its object, and passes calls on to it.</summary>
public sealed class ModelRenderer : Component
{
    /// <summary>For attachments: a flag that this figure gets when it is seated on a figure of the given name.</summary>
    public struct ModelAnimationCustom
    {
        public string modelName;
        public string animationParam;
        public bool value;
    }

    public Model? model;
    public float scale = 1;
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

    ModelMesh? m_mesh;
    int m_templateId;

    /// <summary>The figure shown, or null.</summary>
    public ModelMesh? Mesh => m_mesh.OrNull();

    public Bounds Bounds => Mesh?.Bounds ?? new Bounds(Object.Position, Object.Position);

    protected override void OnCreated()
    {
        if (Mesh is null) InstantiateMeshes(Object);
    }

    protected override void OnEnabled()
    {
        RefreshMeshInstance();
        InitialiseAnimations();
        SendInitialEvents();
    }

    protected override void OnFrame() => RefreshMeshInstance();

    public SceneObject? FindNode(string? nodeName, bool allowNullReturn) =>
        Mesh is { } mesh ? mesh.FindNode(nodeName, allowNullReturn) : allowNullReturn ? null : Object;

    public void StopAnimating() => Mesh?.StopAnimating();

    public void ResumeAnimating() => Mesh?.ResumeAnimating();

    public void SetLookAtEnabled(bool value) => Mesh?.SetLookAtEnabled(value);

    public void SetBool(string name, bool value) => Mesh?.SetBool(name, value);

    public bool GetBool(string name) => Mesh?.GetBool(name) ?? false;

    public void SetInteger(string name, int value) => Mesh?.SetInteger(name, value);

    public int GetInteger(string name) => Mesh?.GetInteger(name) ?? 0;

    public bool HasFloat(string name) => Mesh?.HasFloat(name) ?? false;

    public void SetFloat(string name, float value) => Mesh?.SetFloat(name, value);

    public float GetFloat(string name) => Mesh?.GetFloat(name) ?? 0;

    public void SetTrigger(string name) => Mesh?.SetTrigger(name);

    public void SetDecorationsEnabled(bool enabled, ModelDecorationCategoryMask mask) => Mesh?.SetDecorationsEnabled(enabled, mask);

    /// <summary>
    /// Sends the events to every component on the figure's root, then to <see cref="otherEventHandlers"/>, even if this renderer has no figure.
    /// </summary>
    public void SendEvents(IReadOnlyList<ModelMesh.ModelEvent>? modelEvents)
    {
        if (modelEvents is null || modelEvents.Count == 0) return;
        if (Mesh is { } mesh)
            for (var i = 0; i < modelEvents.Count; i++) mesh.Object.Send("OnModelEvent", modelEvents[i]);
        foreach (var other in otherEventHandlers) other.OrNull()?.SendEvents(modelEvents);
    }

    /// <summary>Speaks through the template's voice, so that it works before there is a figure.</summary>
    public void SendVOEvent2D(VOEvent voEvent, bool ignoreChance) => model?.mesh?.VO?.HandleVOEvent2D(voEvent, ignoreChance);

    /// <summary>Keeps the figure in step with the template, which a bundle may exchange or take away.</summary>
    public void RefreshMeshInstance()
    {
        var template = model?.mesh;
        if (Mesh is not null)
        {
            if (template is not null && template.Object.Id == m_templateId) return;
            PreMeshChange?.Invoke();
            DestroyMeshes();
            InstantiateMeshes(Object);
            InitialiseAnimations();
            SendInitialEvents();
            PostMeshChange?.Invoke();
        }
        else if (template is not null)
        {
            InstantiateMeshes(Object);
            InitialiseAnimations();
            SendInitialEvents();
        }
    }

    /// <summary>Updates the shape of a figure that is switched off, before it is needed.</summary>
    internal void RefreshAtRest()
    {
        if (Mesh is not null && model?.mesh is { } template && template.Object.Id != m_templateId) RefreshMeshInstance();
    }

    public void DestroyMeshes()
    {
        Mesh?.Object.Destroy();
        m_mesh = null;
        m_templateId = 0;
    }

    public void CreateMeshInstance() => InstantiateMeshes(Object);

    public void InitialiseAnimations() => Mesh?.InitialiseAnimation(initialAnimation, initialBooleans, initialIntegers);

    public void SendInitialEvents() => SendEvents(initialEvents);

    public void InstantiateMeshes(SceneObject parent)
    {
        if (model?.mesh is not { } template) return;
        m_mesh = template.Instantiate(parent, Vector3.Zero, Vector3.Zero, scale);
        m_templateId = template.Object.Id;
        if (disabledDecorations != ModelDecorationCategoryMask.None) m_mesh.SetDecorationsEnabled(false, disabledDecorations);
        if (hackResetScaleAtRuntime) m_mesh.Object.LocalScale = Vector3.One;
    }
}
