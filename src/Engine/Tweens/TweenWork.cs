/*
 * Runs the tweens that the Tween handles describe, on work objects that are pooled and used again.
 * Take puts an object on the shared list; StepAll then adds the frame's time to each tween of one
 * phase, turns it into an eased ratio and writes the value to the target. Ending a tween only sets
 * isDone, and Sweep takes ended objects off the list later, so indexes stay valid while StepAll
 * runs callbacks. A tween that runs to its end wakes its follower; a stopped one does not.
 */
using System.Numerics;

namespace Vornhale.Engine;

enum TweenKind { Position, LocalPosition, LocalMove, LocalRotation, Scale, Colour, Alpha, PanelAlpha, Size, Value, Pause }

/// <summary>Moves the value of a <see cref="Tween"/>. The same object serves one tween after another, as a run makes tweens all the time.</summary>
sealed class TweenWork
{
    const int UsualCount = 64;

    static readonly List<TweenWork> s_tweens = [];
    static readonly Stack<TweenWork> s_free = [];

    /// <summary>How many tweens this object has served.</summary>
    public int use;

    public bool isDone, waitsForTurn, turnsBack, usesGameTime, usesAfterFrame;
    public float delay;
    public EaseKind ease;
    public Action? done;
    /// <summary>
    /// Handles rather than plain references: once the object behind one is used again, its handle
    /// reads as done.
    /// </summary>
    public Tween next, previous;

    /// <summary>How many times the value goes from one end to the other; -1: endlessly.</summary>
    public int ways;

    EngineObject m_target = null!;
    TweenKind m_kind;
    /// <summary>
    /// One vector serves all kinds, with unused parts at 0. For LocalMove, m_to is an offset, not
    /// an end value.
    /// </summary>
    Vector4 m_from, m_to;
    float m_seconds;
    Action<float>? m_set;
    double m_elapsed;
    int m_startFrame;
    bool m_hasBegun;

    public static TweenWork Take(EngineObject target, TweenKind kind, Vector4 to, float seconds, Action<float>? set, float from)
    {
        if (s_free.Count + s_tweens.Count == 0)
            for (var i = 0; i < UsualCount; i++) s_free.Push(new TweenWork());
        if (!s_free.TryPop(out var work)) work = new TweenWork();
        (work.m_target, work.m_kind, work.m_to, work.m_seconds, work.m_set) = (target, kind, to, seconds, set);
        work.m_from = new Vector4(from, 0, 0, 0);
        // Free leaves ways as it was and sets isDone, so both must be set here for an object from
        // the pool.
        work.ways = 1;
        work.isDone = false;
        work.Start();
        s_tweens.Add(work);
        return work;
    }

    void Start()
    {
        m_elapsed = 0;
        m_hasBegun = false;
        m_startFrame = Time.FrameCount;
    }

    /// <summary>Drops all references, so that targets do not stay in memory just because a tween once moved them.</summary>
    void Free()
    {
        // Makes old handles stale: one that remembers use 3 finds 4 here and can no longer touch
        // the next tween.
        use++;
        m_target = null!;
        isDone = true;
        waitsForTurn = turnsBack = usesGameTime = usesAfterFrame = false;
        delay = 0;
        ease = EaseKind.Linear;
        (done, m_set) = (null, null);
        next = previous = default;
        s_free.Push(this);
    }

    public static void StopAll(EngineObject target)
    {
        // Only marks them, as a callback may call this in the middle of StepAll. Waiting tweens of
        // the target end, too.
        for (var i = 0; i < s_tweens.Count; i++)
            if (ReferenceEquals(s_tweens[i].m_target, target)) s_tweens[i].isDone = true;
    }

    public static void StepAll(bool afterFrame)
    {
        // The loop also reaches tweens that are made meanwhile.
        for (var i = 0; i < s_tweens.Count; i++)
        {
            var tween = s_tweens[i];
            if (tween.isDone || tween.waitsForTurn || tween.usesAfterFrame != afterFrame) continue;
            // A failing target or callback ends only its own tween; the others still move in this
            // frame.
            try { tween.Step(); }
            catch (Exception e)
            {
                tween.isDone = true;
                Log.Exception(e);
            }
        }
    }

    /// <summary>Removes the tweens that are over. Called once a frame, after all tweens have moved.</summary>
    public static void Sweep()
    {
        var kept = 0;
        for (var i = 0; i < s_tweens.Count; i++)
        {
            var tween = s_tweens[i];
            // A tween that waits for a stopped one is removed, too. Otherwise, it would stay for ever, and keep its target in memory.
            if (!tween.isDone && !(tween.waitsForTurn && tween.previous.IsDone))
            {
                // Moves the kept tweens forward over the gaps, in their old order; the leftover
                // tail is cut off after the loop.
                s_tweens[kept++] = tween;
                continue;
            }
            tween.Free();
        }
        s_tweens.RemoveRange(kept, s_tweens.Count - kept);
    }

    void Step()
    {
        if (m_target.IsDestroyed)
        {
            isDone = true;
            return;
        }
        // No time counts in the frame of the start, so a tween made between two steps does not
        // skip ahead.
        if (m_startFrame != Time.FrameCount) m_elapsed += usesGameTime ? Time.Delta : Time.RealDelta;
        var elapsed = m_elapsed - delay;
        if (elapsed < 0) return;
        if (!m_hasBegun)
        {
            m_hasBegun = true;
            // Read only after the delay, so changes made to the target until then count. Value
            // keeps the start it was given in Take.
            if (m_kind != TweenKind.Value) m_from = Read();
        }

        var gone = m_seconds > 0 ? elapsed / m_seconds : double.MaxValue;
        // An endless tween without a duration ends at once; otherwise the huge number above would
        // be cast to long below.
        var isOver = ways >= 0 ? gone >= ways : m_seconds <= 0;
        var way = isOver ? Math.Max(ways, 1) - 1 : (long)gone;
        var time = isOver ? 1f : (float)(gone - way);
        // With PingPong(1) over 2 seconds, ways is 2: after 2.5 seconds gone is 1.25, way is 1 and
        // time turns from 0.25 into 0.75. At the end it is 0, back at the start.
        if (turnsBack && way % 2 == 1) time = 1 - time;
        if (m_kind != TweenKind.Pause) Write(Easing.Evaluate(ease, time));
        if (!isOver) return;

        // Set before the callback, so that IsDone is already true in there. If the callback
        // throws, the follower is not woken and Sweep removes it.
        isDone = true;
        done?.Invoke();
        if (next.Work is not { } follower) return;
        follower.waitsForTurn = false;
        // Restarts the clock, as the follower may stand later in the list and be stepped in this
        // same frame.
        follower.Start();
    }

    Vector4 Read() => m_kind switch
    {
        TweenKind.Position => new Vector4(((SceneObject)m_target).Position, 0),
        TweenKind.LocalPosition or TweenKind.LocalMove => new Vector4(((SceneObject)m_target).LocalPosition, 0),
        TweenKind.LocalRotation => new Vector4(Signed(((SceneObject)m_target).LocalEulerAngles), 0),
        TweenKind.Scale => new Vector4(((SceneObject)m_target).LocalScale, 0),
        TweenKind.Colour => ((Widget)m_target).colour.ToVector4(),
        TweenKind.Alpha => new Vector4(((Widget)m_target).Alpha, 0, 0, 0),
        TweenKind.PanelAlpha => new Vector4(((Panel)m_target).alpha, 0, 0, 0),
        TweenKind.Size => new Vector4(((Widget)m_target).width, ((Widget)m_target).height, 0, 0),
        _ => default,
    };

    // 350 degrees count as -10, or a small tilt would go back the long way.
    static Vector3 Signed(Vector3 euler)
    {
        if (euler.X > 180) euler.X -= 360;
        if (euler.Y > 180) euler.Y -= 360;
        if (euler.Z > 180) euler.Z -= 360;
        return euler;
    }

    void Write(float ratio)
    {
        // From 10 with m_to 5 and ratio 0.4, LocalMove gives 12, the other kinds 8.
        var value = m_kind == TweenKind.LocalMove ? m_from + m_to * ratio : m_from + (m_to - m_from) * ratio;
        var xyz = new Vector3(value.X, value.Y, value.Z);
        switch (m_kind)
        {
            case TweenKind.Position: ((SceneObject)m_target).Position = xyz; break;
            case TweenKind.LocalPosition or TweenKind.LocalMove: ((SceneObject)m_target).LocalPosition = xyz; break;
            case TweenKind.LocalRotation: ((SceneObject)m_target).LocalEulerAngles = xyz; break;
            case TweenKind.Scale: ((SceneObject)m_target).LocalScale = xyz; break;
            case TweenKind.Colour: ((Widget)m_target).colour = new Colour(value.X, value.Y, value.Z, value.W); break;
            case TweenKind.Alpha: ((Widget)m_target).Alpha = value.X; break;
            case TweenKind.PanelAlpha: ((Panel)m_target).alpha = value.X; break;
            case TweenKind.Size: (((Widget)m_target).width, ((Widget)m_target).height) = (value.X, value.Y); break;
            case TweenKind.Value: m_set!(value.X); break;
        }
    }
}
