/*
 * Describes a figure as data: named nodes that point to scene objects, variants made of further
 * meshes, and float parameters with defaults. Around that data stands an interface for named
 * animation values, triggers and decorations. ModelRenderer offers many of the same methods, so a
 * signature that changes here often has a twin there. Instantiate is called on a template and
 * takes the parent and the local placement.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>The shape of a figure: its nodes, animations and decorations.</summary>
public sealed class ModelMesh : Component
{
    public sealed class FloatParam
    {
        public string name = "";
        public float defaultValue;
    }

    /// <summary>
    /// InitialiseAnimation takes an array of these, and ModelRenderer keeps its initialBooleans in
    /// the same type, so a changed field affects both.
    /// </summary>
    public sealed class InitialBoolean
    {
        public string name = "";
        public bool value;
    }

    public sealed class InitialInteger
    {
        public string name = "";
        public int value;
    }

    /// <summary>A signal to everything on the figure.</summary>
    public sealed class ModelEvent
    {
        public string name = "";
    }

    public sealed class Node
    {
        public string name = "";
        public SceneObject? transform;
    }

    /// <summary>
    /// The node is given by name and not by reference, so renaming a Node does not carry over to
    /// here.
    /// </summary>
    public sealed class VariantPiece
    {
        public ModelMesh? mesh;
        public string node = "";
        public Vector3 localPosition;
        public Vector3 localRotation;
    }

    public sealed class Variant
    {
        public string name = "";
        public VariantPiece[] pieces = [];
    }

    public string category = "";
    public string iconName = "";
    public ClipPlayer? anim;
    public Animator? animator;
    public List<FloatParam> floatParams = [];
    public Node[] nodes = [];
    public Variant[] variants = [];

    public AnimatorEventHandler? AnimEventHandler => null;

    public VOSource? VO => null;

    public Bounds Bounds => default;

    public SceneObject? FindNode(string? nodeName, bool allowNullReturn) => null;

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

    public void SetDecorationsEnabled(bool enabled, ModelDecorationCategoryMask decorationCategoryMask) { }

    /// <summary>Called on a template.</summary>
    public ModelMesh Instantiate(SceneObject parent, Vector3 localPosition, Vector3 localRotation, float scale) => throw new NotImplementedException();

    public void SetVariant(string variantName) { }

    /// <summary>
    /// Each argument may be null, for a figure without that kind of start value.
    /// </summary>
    public void InitialiseAnimation(string? initialAnimation, InitialBoolean[]? initialBooleans, InitialInteger[]? initialIntegers) { }

    public void OnModelLookChanged(bool lookAtEnabled) { }
}
