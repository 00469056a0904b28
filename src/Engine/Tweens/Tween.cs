using System.Numerics;

namespace Vornhale.Engine;

/// <summary>
/// Changes a value over time: real time, unless <see cref="UseGameTime"/> is called. Curves may overshoot. A tween starts from whatever value its target has
/// when it begins, except for <see cref="Value"/>, which is given one. It ends early if the target is destroyed.
/// </summary>
public readonly struct Tween : IWait
{
    readonly TweenWork? m_work;
    readonly int m_use;

    Tween(EngineObject target, TweenKind kind, Vector4 to, float seconds, Action<float>? set = null, float from = 0)
    {
        m_work = TweenWork.Take(target, kind, to, seconds, set, from);
        m_use = m_work.use;
    }

    /// <summary>Null once the tween is over: the object that did its work may be busy with another tween by then.</summary>
    internal TweenWork? Work => m_work is { isDone: false } work && work.use == m_use ? work : null;

    public bool IsDone => Work is null;

    // ---- targets ----

    public static Tween Position(SceneObject target, Vector3 to, float seconds) => new(target, TweenKind.Position, new Vector4(to, 0), seconds);

    public static Tween LocalPosition(SceneObject target, Vector3 to, float seconds) => new(target, TweenKind.LocalPosition, new Vector4(to, 0), seconds);

    /// <summary>Moves the target by an offset from where it is when the tween begins.</summary>
    public static Tween LocalMove(SceneObject target, Vector3 by, float seconds) => new(target, TweenKind.LocalMove, new Vector4(by, 0), seconds);

    /// <summary>Degrees, taken literally: 360 is a full turn.</summary>
    public static Tween LocalRotation(SceneObject target, Vector3 toEuler, float seconds) =>
        new(target, TweenKind.LocalRotation, new Vector4(toEuler, 0), seconds);

    public static Tween Scale(SceneObject target, Vector3 to, float seconds) => new(target, TweenKind.Scale, new Vector4(to, 0), seconds);

    public static Tween Colour(Widget target, Colour to, float seconds) => new(target, TweenKind.Colour, to.ToVector4(), seconds);

    public static Tween Alpha(Widget target, float to, float seconds) => new(target, TweenKind.Alpha, new Vector4(to, 0, 0, 0), seconds);

    /// <summary>Fades a panel with everything on it.</summary>
    public static Tween Alpha(Panel target, float to, float seconds) => new(target, TweenKind.PanelAlpha, new Vector4(to, 0, 0, 0), seconds);

    public static Tween Size(Widget target, Vector2 to, float seconds) => new(target, TweenKind.Size, new Vector4(to, 0, 0), seconds);

    /// <summary>Changes any number: <paramref name="set"/> is called with each new value, as long as the owner exists.</summary>
    public static Tween Value(EngineObject owner, float from, float to, float seconds, Action<float> set) =>
        new(owner, TweenKind.Value, new Vector4(to, 0, 0, 0), seconds, set, from);

    /// <summary>A tween that changes nothing: a pause in a chain.</summary>
    public static Tween Pause(EngineObject owner, float seconds) => new(owner, TweenKind.Pause, default, seconds);

    // ---- settings, chained to the calls above ----

    public Tween Delay(float seconds)
    {
        if (Work is { } work) work.delay = seconds;
        return this;
    }

    public Tween Ease(EaseKind ease)
    {
        if (Work is { } work) work.ease = ease;
        return this;
    }

    /// <summary>There and back again, this many times; -1: endlessly.</summary>
    public Tween PingPong(int times = -1)
    {
        if (Work is { } work) (work.turnsBack, work.ways) = (true, times < 0 ? -1 : times * 2);
        return this;
    }

    public Tween UseGameTime()
    {
        if (Work is { } work) work.usesGameTime = true;
        return this;
    }

    /// <summary>Moves the value in the after-frame phase.</summary>
    public Tween UseAfterFrame()
    {
        if (Work is { } work) work.usesAfterFrame = true;
        return this;
    }

    public Tween Then(Action done)
    {
        if (Work is { } work) work.done += done;
        return this;
    }

    /// <summary>Starts the next tween when this one is done; returns that next one.</summary>
    public Tween Then(Tween next)
    {
        if (Work is { } work) work.next = next;
        if (next.Work is { } follower) (follower.waitsForTurn, follower.previous) = (true, this);
        return next;
    }

    // ---- control ----

    /// <summary>Ends the tween where it is. What was to follow does not happen.</summary>
    public void Stop()
    {
        if (Work is { } work) work.isDone = true;
    }

    /// <summary>Ends every tween of a target.</summary>
    public static void StopAll(EngineObject target) => TweenWork.StopAll(target);

    /// <summary>Ends the tweens of a component and those of its object.</summary>
    public static void StopAllOf(Component? target)
    {
        if (target.OrNull() is not { } moved) return;
        StopAll(moved);
        StopAll(moved.Object);
    }
}
