/*
 * Gives other code one way to drive a figure, whether a ClipPlayer or an Animator moves it, and
 * finds its parts by node name. A template's Instantiate puts a copy below a parent, after which
 * ModelRenderer calls InitialiseAnimation on that copy. OnCreated collects the decorations, the
 * look node and the event handler that later calls rely on. SetVariant hangs copies of further
 * meshes on the nodes through the same Instantiate.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>The shape of a figure: its nodes, animations and decorations.</summary>
public sealed class ModelMesh : Component
{
    public sealed class FloatParam
    {
        public string name = "";

        /// <summary>Has no effect.</summary>
        public float defaultValue;
    }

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

    /// <summary>A signal to the components on the figure's root.</summary>
    public sealed class ModelEvent
    {
        public string name = "";
    }

    public sealed class Node
    {
        public string name = "";
        public SceneObject? transform;
    }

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

    readonly List<ModelDecoration> m_decorations = [];
    ModelLookNode? m_lookNode;
    VOSource? m_vo;
    /// <summary>
    /// Instantiate stores the factor it was given here, so that SetVariant can pass it on to the
    /// pieces it adds.
    /// </summary>
    float m_scale = 1;
    Bounds m_bounds;
    bool m_boundsValid, m_lookAtEnabled = true;

    public AnimatorEventHandler? AnimEventHandler { get; private set; }

    /// <summary>The figure's own voice, or its rider's if it has none.</summary>
    public VOSource? VO => (m_vo ??= Object.Get<VOSource>()) ?? RidersVO.OrNull();

    public VOSource? RidersVO { get; set; }

    /// <summary>The figure's size. It is measured only once, so it does not say where the figure is now.</summary>
    public Bounds Bounds
    {
        get
        {
            if (m_boundsValid) return m_bounds;
            // The box grows from the object's own position, so a figure without renderers still
            // gets a result.
            m_bounds = new Bounds(Object.Position, Object.Position);
            foreach (var renderer in Object.GetAllBelow<Renderer>()) m_bounds.Add(renderer.Bounds);
            m_boundsValid = true;
            return m_bounds;
        }
    }

    protected override void OnCreated()
    {
        m_decorations.Clear();
        Object.GetAll(m_decorations);
        m_boundsValid = false;
        m_lookNode = Object.Get<ModelLookNode>();
        AnimEventHandler = animator.OrNull()?.Object.Get<AnimatorEventHandler>();
        // The handler reports look changes from the animation, which only matter to a figure that
        // has a look node.
        if (AnimEventHandler is not null && m_lookNode is not null) AnimEventHandler.ModelLookChanged += OnModelLookChanged;
    }

    /// <summary>
    /// An empty name means the figure's root. If names repeat, the first entry wins. The flag only
    /// decides what an unlisted name gives: null, or the root as a fallback.
    /// </summary>
    public SceneObject? FindNode(string? nodeName, bool allowNullReturn)
    {
        if (string.IsNullOrEmpty(nodeName)) return Object;
        for (var i = 0; i < nodes.Length; i++)
            if (nodes[i].name == nodeName) return nodes[i].transform;
        return allowNullReturn ? null : Object;
    }

    /// <summary>
    /// Clips take precedence: the Animator is only switched off if there is no ClipPlayer.
    /// ResumeAnimating must test in the same order, or it would restart something other than what
    /// was stopped here.
    /// </summary>
    public void StopAnimating()
    {
        if (anim.OrNull() is { } clips) clips.Stop();
        else if (animator.OrNull() is { } states) states.Enabled = false;
    }

    public void ResumeAnimating()
    {
        if (anim.OrNull() is { } clips) clips.Play();
        else if (animator.OrNull() is { } states) states.Enabled = true;
    }

    /// <summary>
    /// Remembers the choice as well as applying it, because OnModelLookChanged combines it with
    /// each later signal from the animation.
    /// </summary>
    public void SetLookAtEnabled(bool value)
    {
        m_lookAtEnabled = value;
        if (m_lookNode.OrNull() is { } node) node.IsLookAtEnabled = value;
    }

    public void SetBool(string name, bool value) => animator.OrNull()?.SetBool(name, value);

    /// <summary>
    /// Without an Animator the setters do nothing and the getters return false or 0, so callers
    /// need not know how the figure is animated.
    /// </summary>
    public bool GetBool(string name) => animator.OrNull()?.GetBool(name) ?? false;

    public void SetInteger(string name, int value) => animator.OrNull()?.SetInteger(name, value);

    public int GetInteger(string name) => animator.OrNull()?.GetInteger(name) ?? 0;

    /// <summary>
    /// Searches the list stored with the figure and does not ask the Animator, so a parameter
    /// missing from floatParams counts as absent.
    /// </summary>
    public bool HasFloat(string name)
    {
        for (var i = 0; i < floatParams.Count; i++)
            if (floatParams[i].name == name) return true;
        return false;
    }

    public void SetFloat(string name, float value) => animator.OrNull()?.SetFloat(name, value);

    public float GetFloat(string name) => animator.OrNull()?.GetFloat(name) ?? 0;

    public void SetTrigger(string name) => animator.OrNull()?.SetTrigger(name);

    public void SetDecorationsEnabled(bool enabled, ModelDecorationCategoryMask decorationCategoryMask)
    {
        // Each category is one bit of the mask: a category with the value 3 is tested with 1 << 3,
        // which is 8. Switching off a ModelPhysics also clears its IsEngineStarted, so it stands
        // still afterwards until the start event comes again.
        foreach (var decoration in m_decorations)
            if (((int)decorationCategoryMask & (1 << (int)decoration.Category)) != 0) decoration.Enabled = enabled;
    }

    /// <summary>Makes a copy of this template as a child of the given object.</summary>
    public ModelMesh Instantiate(SceneObject parent, Vector3 localPosition, Vector3 localRotation, float scale)
    {
        var copy = Object.Copy();
        copy.SetParent(parent, keepWorldPose: false);
        // The given pose is added to the template's own local pose instead of replacing it. In the
        // product below, the template's rotation acts first and the given one second.
        copy.LocalPosition = Object.LocalPosition + localPosition;
        copy.LocalRotation = Rotations.FromEuler(localRotation) * Object.LocalRotation;
        copy.LocalScale = Object.LocalScale * scale;
        SetLayer(copy, parent.Layer);
        var mesh = copy.Get<ModelMesh>()!;
        mesh.m_scale = scale;
        return mesh;
    }

    /// <summary>
    /// Goes down through all descendants, since setting the layer of the root alone would leave the
    /// parts on the template's layer.
    /// </summary>
    static void SetLayer(SceneObject o, int layer)
    {
        o.Layer = layer;
        for (var i = 0; i < o.ChildCount; i++) SetLayer(o[i], layer);
    }

    /// <summary>Adds the pieces of a variant; the pieces of an earlier variant stay.</summary>
    public void SetVariant(string variantName)
    {
        // An unknown name adds nothing, and calling this twice with the same name adds the pieces
        // twice.
        if (Array.Find(variants, v => v.name == variantName) is not { } variant) return;
        foreach (var piece in variant.pieces)
            if (piece.mesh is { } mesh) mesh.Instantiate(FindNode(piece.node, false)!, piece.localPosition, piece.localRotation, m_scale);
    }

    public void InitialiseAnimation(string? initialAnimation, InitialBoolean[]? initialBooleans, InitialInteger[]? initialIntegers)
    {
        // A clip that exists is played and ends the method, so the booleans and integers are only
        // set if no clip was started. A name that the ClipPlayer does not know falls through to
        // them.
        if (!string.IsNullOrEmpty(initialAnimation) && anim.OrNull() is { } clips && clips.Find(initialAnimation) is not null)
        {
            clips.Play(initialAnimation);
            return;
        }
        // The "football" flag is also set when the mission has the football equipped, even if its
        // stored value is false. The mission can only turn it on, not off.
        foreach (var flag in initialBooleans ?? [])
            SetBool(flag.name, flag.value || (flag.name == "football" && Mission.Instance is not null && Mission.m_equipedFootball));
        foreach (var number in initialIntegers ?? []) SetInteger(number.name, number.value);
    }

    public void OnModelLookChanged(bool lookAtEnabled)
    {
        // Both sides must agree: after SetLookAtEnabled(false), a true from the animation still
        // leaves the node off.
        if (m_lookNode.OrNull() is { } node) node.IsLookAtEnabled = m_lookAtEnabled && lookAtEnabled;
    }
}
