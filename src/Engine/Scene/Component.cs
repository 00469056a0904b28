using System.Collections;

namespace Vornhale.Engine;

/// <summary>A piece of behaviour on an object. Override only the hooks that are needed: the others cost nothing.</summary>
public abstract class Component : EngineObject
{
    internal SceneObject m_object = null!;
    bool m_enabled = true;

    // What the lifecycle remembers about this component.
    internal bool m_isCreated, m_isLive, m_hasStarted;
    internal long m_enableNumber;

    public SceneObject Object => m_object;

    public string Name => m_object.Name;

    /// <summary>The component's own switch; its object has another.</summary>
    public bool Enabled
    {
        get => m_enabled;
        set
        {
            if (m_enabled == value) return;
            m_enabled = value;
            Lifecycle.EnabledChanged(this);
        }
    }

    /// <summary>Whether the component is switched on and its object is active.</summary>
    public bool IsActiveAndEnabled => m_enabled && m_object.IsActive && !m_isDestroyed;

    /// <summary>Called once, as soon as the object is active, or earlier by <see cref="SceneObject.Prepare"/>.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Called once, before the component's first frame or fixed step.</summary>
    protected virtual void OnStarted() { }

    protected virtual void OnFixedStep() { }

    protected virtual void OnFrame() { }

    protected virtual void OnAfterFrame() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    /// <summary>Two solid colliders have met. Called after the solver, on all components of both colliders' objects and of their bodies' objects.</summary>
    protected virtual void OnCollisionEnter(Collision collision) { }

    protected virtual void OnCollisionStay(Collision collision) { }

    protected virtual void OnCollisionExit(Collision collision) { }

    protected virtual void OnTriggerEnter(Collider own, Collider other) { }

    protected virtual void OnTriggerExit(Collider own, Collider other) { }

    /// <summary>
    /// True: the game has paused, as its window was minimised. False: it goes on. When the game ends, true comes first, then <see cref="OnQuitting"/>.
    /// </summary>
    protected virtual void OnPaused(bool paused) { }

    protected virtual void OnFocusChanged(bool focused) { }

    protected virtual void OnQuitting() { }

    /// <summary>Removes this component alone, at the end of the frame.</summary>
    public void Destroy() => Lifecycle.DestroyLater(this);

    // ---- routines ----

    /// <summary>
    /// Starts a routine and runs it up to its first yield. A routine may yield null (next frame), <see cref="WaitSeconds"/>, <see cref="WaitEndOfFrame"/>,
    /// another <see cref="Routine"/>, an inner <see cref="IEnumerator"/>, a <see cref="Tween"/> or any <see cref="IWait"/>. It ends when the object is
    /// deactivated.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(this, steps);

    public void StopRoutine(Routine? routine) => Routines.Stop(routine);

    public void StopAllRoutines() => Routines.StopAll(this);

    // ---- delayed calls: game time; 0 seconds means the next frame; they outlive deactivation ----

    public void CallLater(Action method, float seconds) => DelayedCalls.Add(this, method, seconds);

    public void CancelCall(Action method) => DelayedCalls.Cancel(this, method);

    public void CancelCalls() => DelayedCalls.CancelAll(this);

    public override string ToString() => $"{m_object?.Name} ({GetType().Name})";

    // ---- how the engine reaches the hooks ----

    internal void RunOnCreated() => OnCreated();
    internal void RunOnEnabled() => OnEnabled();
    internal void RunOnStarted() => OnStarted();
    internal void RunOnFixedStep() => OnFixedStep();
    internal void RunOnFrame() => OnFrame();
    internal void RunOnAfterFrame() => OnAfterFrame();
    internal void RunOnDisabled() => OnDisabled();
    internal void RunOnDestroyed() => OnDestroyed();
    internal void RunOnCollisionEnter(Collision collision) => OnCollisionEnter(collision);
    internal void RunOnCollisionStay(Collision collision) => OnCollisionStay(collision);
    internal void RunOnCollisionExit(Collision collision) => OnCollisionExit(collision);
    internal void RunOnTriggerEnter(Collider own, Collider other) => OnTriggerEnter(own, other);
    internal void RunOnTriggerExit(Collider own, Collider other) => OnTriggerExit(own, other);
    internal void RunOnPaused(bool paused) => OnPaused(paused);
    internal void RunOnFocusChanged(bool focused) => OnFocusChanged(focused);
    internal void RunOnQuitting() => OnQuitting();

    internal Hooks FindHooks() => new()
    {
        Started = IsOverridden(OnStarted),
        FixedStep = IsOverridden(OnFixedStep),
        Frame = IsOverridden(OnFrame),
        AfterFrame = IsOverridden(OnAfterFrame),
        Notices = IsOverridden(OnPaused) || IsOverridden(OnFocusChanged) || IsOverridden(OnQuitting),
    };

    // A delegate knows which class its method is from. Looking up the methods of hundreds of types by name instead would slow down the start.
    static bool IsOverridden(Delegate hook) => hook.Method.DeclaringType != typeof(Component);
}
