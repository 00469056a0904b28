using System.Collections;

namespace Vornhale.Engine;

/// <summary>A piece of behaviour on an object. Override only the hooks that are needed: the others cost nothing.</summary>
public abstract class Component : EngineObject
{
    internal SceneObject m_object = null!;
    bool m_enabled = true;

    // What the lifecycle remembers of this component.
    internal bool m_isCreated, m_isLive, m_hasStarted;
    internal long m_enableNumber;

    public SceneObject Object => m_object;

    public string Name => m_object.Name;

    /// <summary>The component's own switch, beside the object's.</summary>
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

    /// <summary>Switched on, on an active object.</summary>
    public bool IsActiveAndEnabled => m_enabled && m_object.IsActive && !m_isDestroyed;

    /// <summary>Once, when the object first becomes active.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Once, before any other hook of the loop reaches the object.</summary>
    protected virtual void OnStarted() { }

    protected virtual void OnFixedStep() { }

    protected virtual void OnFrame() { }

    protected virtual void OnAfterFrame() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    /// <summary>Two solid colliders met; told to all components of both objects, after the solver.</summary>
    protected virtual void OnCollisionEnter(Collision collision) { }

    protected virtual void OnCollisionStay(Collision collision) { }

    protected virtual void OnCollisionExit(Collision collision) { }

    protected virtual void OnTriggerEnter(Collider own, Collider other) { }

    protected virtual void OnTriggerExit(Collider own, Collider other) { }

    /// <summary>The window was minimised (true) or restored (false). Closing the window sends true first, then <see cref="OnQuitting"/>.</summary>
    protected virtual void OnPaused(bool paused) { }

    protected virtual void OnFocusChanged(bool focused) { }

    protected virtual void OnQuitting() { }

    /// <summary>Removes this component alone, at the end of the frame.</summary>
    public void Destroy() => Lifecycle.DestroyLater(this);

    // ---- routines ----

    /// <summary>
    /// Starts a routine; its first stretch runs inside this call. It may yield null (next frame), <see cref="WaitSeconds"/>,
    /// <see cref="WaitEndOfFrame"/>, a <see cref="Tween"/>, another <see cref="Routine"/> or any <see cref="IWait"/>.
    /// It ends when the object is deactivated.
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

    // A delegate knows whose method it calls. To look for hundreds of types' methods by name would hold up the start.
    static bool IsOverridden(Delegate hook) => hook.Method.DeclaringType != typeof(Component);
}
