using System.Numerics;

namespace Vornhale.Engine;

/// <summary>
/// A value on its way. Real time unless <see cref="UseGameTime"/> is called; overshoot is kept. It sets out in the frame in which it
/// is made, from where its target then stands, and ends when the target is destroyed.
/// </summary>
public sealed class Tween : IWait
{
    enum Kind { Position, LocalPosition, LocalMove, LocalRotation, Scale, Colour, Alpha, Size, Value, Pause }

    static readonly List<Tween> s_tweens = [];

    readonly EngineObject m_target;
    readonly Kind m_kind;
    readonly Vector4 m_to;
    readonly float m_seconds;
    readonly Action<float>? m_set;
    Vector4 m_from;

    EaseKind m_ease;
    Func<float, float>? m_curve;
    float m_delay;

    // Ways from one end to the other; -1 without end.
    int m_ways = 1;
    bool m_turnsBack, m_usesGameTime, m_usesAfterFrame;
    Action? m_done;
    Tween? m_next, m_previous;

    double m_elapsed;
    int m_startFrame;
    bool m_isListed, m_hasBegun, m_waitsForTurn;

    Tween(EngineObject target, Kind kind, Vector4 to, float seconds, Action<float>? set = null)
    {
        (m_target, m_kind, m_to, m_seconds, m_set) = (target, kind, to, seconds, set);
        Start();
    }

    public bool IsDone { get; private set; }

    public bool IsPaused { get; set; }

    // ---- targets ----

    public static Tween Position(SceneObject target, Vector3 to, float seconds) => new(target, Kind.Position, new Vector4(to, 0), seconds);

    public static Tween LocalPosition(SceneObject target, Vector3 to, float seconds) => new(target, Kind.LocalPosition, new Vector4(to, 0), seconds);

    /// <summary>By an offset from where the target stands when the tween begins.</summary>
    public static Tween LocalMove(SceneObject target, Vector3 by, float seconds) => new(target, Kind.LocalMove, new Vector4(by, 0), seconds);

    /// <summary>Degrees, the way they are written: 360 is a full turn.</summary>
    public static Tween LocalRotation(SceneObject target, Vector3 toEuler, float seconds) => new(target, Kind.LocalRotation, new Vector4(toEuler, 0), seconds);

    public static Tween Scale(SceneObject target, Vector3 to, float seconds) => new(target, Kind.Scale, new Vector4(to, 0), seconds);

    public static Tween Colour(Widget target, Colour to, float seconds) => new(target, Kind.Colour, to.ToVector4(), seconds);

    public static Tween Alpha(Widget target, float to, float seconds) => new(target, Kind.Alpha, new Vector4(to, 0, 0, 0), seconds);

    public static Tween Size(Widget target, Vector2 to, float seconds) => new(target, Kind.Size, new Vector4(to, 0, 0), seconds);

    /// <summary>Any float of an owner; <paramref name="set"/> gets each value.</summary>
    public static Tween Value(EngineObject owner, float from, float to, float seconds, Action<float> set) =>
        new(owner, Kind.Value, new Vector4(to, 0, 0, 0), seconds, set) { m_from = new Vector4(from, 0, 0, 0) };

    /// <summary>Waits; for chains.</summary>
    public static Tween Pause(EngineObject owner, float seconds) => new(owner, Kind.Pause, default, seconds);

    // ---- settings, in one breath behind the target ----

    public Tween Delay(float seconds)
    {
        m_delay = seconds;
        return this;
    }

    public Tween Ease(EaseKind ease)
    {
        m_ease = ease;
        return this;
    }

    /// <param name="curve">Share of the way by share of the time.</param>
    public Tween Ease(Func<float, float> curve)
    {
        m_curve = curve;
        return this;
    }

    /// <summary>There and back again, so many times; -1 without end.</summary>
    public Tween PingPong(int times = -1)
    {
        m_turnsBack = true;
        m_ways = times < 0 ? -1 : times * 2;
        return this;
    }

    /// <summary>The same way so many times; -1 without end.</summary>
    public Tween Loop(int times = -1)
    {
        m_turnsBack = false;
        m_ways = times;
        return this;
    }

    public Tween UseGameTime()
    {
        m_usesGameTime = true;
        return this;
    }

    /// <summary>Steps in the after-frame phase.</summary>
    public Tween UseAfterFrame()
    {
        m_usesAfterFrame = true;
        return this;
    }

    public Tween Then(Action done)
    {
        m_done += done;
        return this;
    }

    /// <summary>Starts the next tween when this one is done; returns that next one.</summary>
    public Tween Then(Tween next)
    {
        m_next = next;
        next.m_waitsForTurn = true;
        next.m_previous = this;
        return next;
    }

    // ---- control ----

    /// <summary>Sets out anew, from where the target stands now.</summary>
    public void Restart()
    {
        IsDone = IsPaused = m_waitsForTurn = false;
        Start();
    }

    /// <summary>Ends it where it is. What was to follow does not.</summary>
    public void Stop() => IsDone = true;

    /// <summary>Ends every tween of a target.</summary>
    public static void StopAll(EngineObject target)
    {
        foreach (var tween in s_tweens)
            if (ReferenceEquals(tween.m_target, target)) tween.Stop();
    }

    void Start()
    {
        m_elapsed = 0;
        m_hasBegun = false;
        m_startFrame = Time.FrameCount;
        if (m_isListed) return;
        m_isListed = true;
        s_tweens.Add(this);
    }

    internal static void StepAll() => StepAll(afterFrame: false);

    internal static void StepAllAfterFrame()
    {
        StepAll(afterFrame: true);
        var kept = 0;
        for (var i = 0; i < s_tweens.Count; i++)
        {
            var tween = s_tweens[i];
            // Whoever waits for a tween that was stopped would stay, and keep its target, for ever.
            if (tween.IsDone || tween is { m_waitsForTurn: true, m_previous.m_isListed: false }) tween.m_isListed = false;
            else s_tweens[kept++] = tween;
        }
        s_tweens.RemoveRange(kept, s_tweens.Count - kept);
    }

    static void StepAll(bool afterFrame)
    {
        // Those made meanwhile begin in this frame too.
        for (var i = 0; i < s_tweens.Count; i++)
        {
            var tween = s_tweens[i];
            if (tween.IsDone || tween.IsPaused || tween.m_waitsForTurn || tween.m_usesAfterFrame != afterFrame) continue;
            try { tween.Step(); }
            catch (Exception e)
            {
                tween.IsDone = true;
                Log.Exception(e);
            }
        }
    }

    void Step()
    {
        if (m_target.IsDestroyed)
        {
            IsDone = true;
            return;
        }
        if (m_startFrame != Time.FrameCount) m_elapsed += m_usesGameTime ? Time.Delta : Time.RealDelta;
        var elapsed = m_elapsed - m_delay;
        if (elapsed < 0) return;
        if (!m_hasBegun)
        {
            m_hasBegun = true;
            if (m_kind != Kind.Value) m_from = Read();
        }

        var ways = m_seconds > 0 ? elapsed / m_seconds : double.MaxValue;
        var isOver = m_ways >= 0 ? ways >= m_ways : m_seconds <= 0;
        var way = isOver ? Math.Max(m_ways, 1) - 1 : (long)ways;
        var time = isOver ? 1f : (float)(ways - way);
        if (m_turnsBack && way % 2 == 1) time = 1 - time;
        if (m_kind != Kind.Pause) Write(m_curve?.Invoke(time) ?? Easing.Evaluate(m_ease, time));
        if (!isOver) return;

        IsDone = true;
        m_done?.Invoke();
        if (m_next is not { IsDone: false } next) return;
        next.m_waitsForTurn = false;
        next.Start();
    }

    Vector4 Read() => m_kind switch
    {
        Kind.Position => new Vector4(((SceneObject)m_target).Position, 0),
        Kind.LocalPosition or Kind.LocalMove => new Vector4(((SceneObject)m_target).LocalPosition, 0),
        Kind.LocalRotation => new Vector4(Signed(((SceneObject)m_target).LocalEulerAngles), 0),
        Kind.Scale => new Vector4(((SceneObject)m_target).LocalScale, 0),
        Kind.Colour => ((Widget)m_target).colour.ToVector4(),
        Kind.Alpha => new Vector4(((Widget)m_target).Alpha, 0, 0, 0),
        Kind.Size => new Vector4(((Widget)m_target).width, ((Widget)m_target).height, 0, 0),
        _ => default,
    };

    // 350 degrees were meant as -10, or a small tilt would go back the long way.
    static Vector3 Signed(Vector3 euler)
    {
        if (euler.X > 180) euler.X -= 360;
        if (euler.Y > 180) euler.Y -= 360;
        if (euler.Z > 180) euler.Z -= 360;
        return euler;
    }

    void Write(float ratio)
    {
        var value = m_kind == Kind.LocalMove ? m_from + m_to * ratio : m_from + (m_to - m_from) * ratio;
        var xyz = new Vector3(value.X, value.Y, value.Z);
        switch (m_kind)
        {
            case Kind.Position: ((SceneObject)m_target).Position = xyz; break;
            case Kind.LocalPosition or Kind.LocalMove: ((SceneObject)m_target).LocalPosition = xyz; break;
            case Kind.LocalRotation: ((SceneObject)m_target).LocalEulerAngles = xyz; break;
            case Kind.Scale: ((SceneObject)m_target).LocalScale = xyz; break;
            case Kind.Colour: ((Widget)m_target).colour = new Colour(value.X, value.Y, value.Z, value.W); break;
            case Kind.Alpha: ((Widget)m_target).Alpha = value.X; break;
            case Kind.Size: (((Widget)m_target).width, ((Widget)m_target).height) = (value.X, value.Y); break;
            case Kind.Value: m_set!(value.X); break;
        }
    }
}
