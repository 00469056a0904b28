/*
 * Fans calls out to the model renderers below its object, which are searched for on first use and
 * then kept. Effects are switched through several kinds of component at once, and bounds are
 * gathered from the renderers on demand. After each frame the object can also be shifted towards
 * the canvas camera, if that offset is switched on.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A figure or thing shown inside the interface. Calls are passed on to every model in it.</summary>
public sealed class GUIModel : Component
{
    public SceneObject?[] effects = [];

    /// <summary>Has no effect, as nothing switches <see cref="UseCameraDepthOffset"/> on.</summary>
    public float cameraDepthOffset = 100;
    public Bounds localBounds;
    public Vector3 pivotOffset;

    ModelRenderer[]? m_modelRenderers;
    ModelExternalNode[]? m_nodes;

    public bool UseCameraDepthOffset { get; set; }

    /// <summary>
    /// Includes inactive models, so that they get the same settings before they are shown. The list
    /// is kept: after models are added or removed, call ResetRenderers, or later calls still go to
    /// the old ones.
    /// </summary>
    public ModelRenderer[] ModelRenderers => m_modelRenderers ??= [.. Object.GetAllBelow<ModelRenderer>(includeInactive: true)];

    public ModelExternalNode[] nodes => m_nodes ??= [.. Object.GetAllBelow<ModelExternalNode>(includeInactive: true)];

    protected override void OnCreated()
    {
        m_modelRenderers = null;
        m_nodes = null;
    }

    /// <summary>
    /// Only drops the list of renderers, which the next use builds again. The list of external
    /// nodes stays as it is.
    /// </summary>
    public void ResetRenderers() => m_modelRenderers = null;

    public void SetBool(string parameter, bool value)
    {
        foreach (var model in ModelRenderers) model.SetBool(parameter, value);
    }

    public void SetInteger(string parameter, int value)
    {
        foreach (var model in ModelRenderers) model.SetInteger(parameter, value);
    }

    public void SendEvents(IReadOnlyList<ModelMesh.ModelEvent>? modelEvents)
    {
        foreach (var model in ModelRenderers) model.SendEvents(modelEvents);
    }

    public void SendVOEvent2D(VOEvent voEvent, bool ignoreChance)
    {
        foreach (var model in ModelRenderers) model.SendVOEvent2D(voEvent, ignoreChance);
    }

    public void SetBasicAnimationEnabled(bool value)
    {
        foreach (var model in ModelRenderers)
        {
            if (value) model.ResumeAnimating();
            else model.StopAnimating();
        }
    }

    public void SetLookAtEnabled(bool value)
    {
        foreach (var model in ModelRenderers) model.SetLookAtEnabled(value);
    }

    public void SetEffectsEnabled(bool value)
    {
        // Entries may be empty. The hovers and scrollers below are looked up anew at each call,
        // unlike the models.
        foreach (var effect in effects) effect.OrNull()?.SetActive(value);
        foreach (var hover in Object.GetAllBelow<Hover>()) hover.Enabled = value;
        foreach (var scroller in Object.GetAllBelow<UVScroller>()) scroller.Enabled = value;
        foreach (var model in ModelRenderers) model.SetDecorationsEnabled(value, ModelDecorationCategoryMask.Effects);
    }

    public Bounds CalculateBounds()
    {
        // Starting from the object's own position keeps that point inside the bounds, and gives a
        // result even when there are no renderers below.
        var bounds = new Bounds(Object.Position, Object.Position);
        foreach (var renderer in Object.GetAllBelow<Renderer>()) bounds.Add(renderer.Bounds);
        return bounds;
    }

    /// <summary>Would move a football to the figure's node "football", but no figure has such a node.</summary>
    public void AttachToModel(string modelBooleanName)
    {
        if (modelBooleanName != "football") return;
        // Attaching renames the node to "football", so a repeated call no longer matches it.
        foreach (var node in nodes)
            if (node.nodeName == "board") node.AttachToModel(modelBooleanName);
    }

    protected override void OnAfterFrame() => UpdateCameraDepth();

    public void UpdateCameraDepth()
    {
        if (!UseCameraDepthOffset || Object.Parent is not { } parent || Canvas.Camera.OrNull() is not { } camera) return;
        // Moves the parent's position nearer to the camera by the offset, in viewport space, and
        // takes the X and Y shift from there. Z merely cancels the parent's: a parent at Z 30
        // gives a local Z of -30.
        var at = parent.Position;
        var seen = camera.WorldToViewport(at);
        var before = camera.ViewportToWorld(seen with { Z = seen.Z - cameraDepthOffset });
        Object.LocalPosition = new Vector3(before.X - at.X, before.Y - at.Y, -at.Z);
    }
}
