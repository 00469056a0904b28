/*
 * Carries out one delayed action after a component is switched on. Most of these components
 * schedule it with CallLater in OnEnabled and cancel it in OnDisabled, so that no call stays
 * pending while they are off. DelayedEnableRealTime compares clock readings in each frame instead.
 */
namespace Vornhale.Game;

/// <summary>Switches objects on a while after it has been switched on itself.</summary>
public sealed class DelayedEnable : Component
{
    public List<SceneObject> objects = [];
    public float delay = 1;

    protected override void OnEnabled()
    {
        foreach (var o in objects) o.SetActive(false);
        CallLater(EnableObjects, delay);
    }

    protected override void OnDisabled() => CancelCall(EnableObjects);

    void EnableObjects()
    {
        foreach (var o in objects) o.SetActive(true);
    }
}

public sealed class DelayedEnableRealTime : Component
{
    public List<SceneObject> objects = [];
    public float delay = 1;

    double m_enableTime;
    bool m_isDone;

    protected override void OnEnabled()
    {
        foreach (var o in objects) o.SetActive(false);
        m_enableTime = Time.RealNowExact;
        m_isDone = false;
    }

    protected override void OnFrame()
    {
        // With a delay of 1 and a start at 10.0, a frame at 10.9 returns here and one at 11.02
        // goes on. The flag lets this happen once per enabling, so objects that other code hides
        // later stay hidden.
        if (m_isDone || Time.RealNowExact - m_enableTime < delay) return;
        m_isDone = true;
        foreach (var o in objects) o.SetActive(true);
    }
}

/// <summary>Returns its object to the pool after a while.</summary>
public sealed class TimedDestroy : Component
{
    public float duration = 1;

    protected override void OnEnabled() => CallLater(OnDurationElapsed, duration);

    /// <summary>
    /// Without this, a call left over from an object that was switched off early could despawn it
    /// during its next use.
    /// </summary>
    protected override void OnDisabled() => CancelCall(OnDurationElapsed);

    void OnDurationElapsed() => Pool.Despawn(Object);
}

public sealed class StopAnimating : Component
{
    public ModelRenderer? model;

    protected override void OnEnabled() => CallLater(Stop, 0);

    protected override void OnDisabled() => CancelCall(Stop);

    void Stop() => model?.StopAnimating();
}
