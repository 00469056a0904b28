/*
 * Runs iterators as routines that pause at each wait, and makes method calls after a delay. Start
 * advances a routine at once, up to its first wait. From then on Runtime.Frame drives everything:
 * Routines.Step and then DelayedCalls.Step after the frame hooks, and Routines.EndOfFrame after
 * drawing. Stopping a routine only sets IsDone; Sweep takes it off the shared list once the loop
 * over that list has ended.
 */
using System.Collections;

namespace Vornhale.Engine;

/// <summary>Something that a routine can wait for. <see cref="IsDone"/> is checked at once, then once a frame.</summary>
public interface IWait
{
    bool IsDone { get; }
}

/// <summary>Lets a routine wait for a number of seconds of game time.</summary>
public sealed class WaitSeconds(float seconds)
{
    public float Seconds { get; } = seconds;
}

/// <summary>Lets a routine wait until the last camera has drawn.</summary>
public sealed class WaitEndOfFrame
{
    public static readonly WaitEndOfFrame Instance = new();
}

/// <summary>
/// Being an IWait itself, a routine can be yielded by another, which goes on once this one has
/// finished, failed or been stopped.
/// </summary>
public sealed class Routine : IWait
{
    /// <summary>
    /// The innermost iterator is on top; those below wait for it to end.
    /// </summary>
    internal readonly Stack<IEnumerator> m_steps = new();
    internal Component m_owner = null!;
    internal IWait? m_wait;
    /// <summary>
    /// Negative infinity lies before any game time, so a routine without a timed wait passes the
    /// check in Step.
    /// </summary>
    internal double m_wakeTime = double.NegativeInfinity;
    internal bool m_waitsForEndOfFrame;
    /// <summary>
    /// Keeps Step from advancing a routine twice in a frame, such as one that a frame hook has just
    /// started.
    /// </summary>
    internal int m_lastFrame;

    public bool IsDone { get; internal set; }
}

static class Routines
{
    static readonly List<Routine> s_routines = [];

    public static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine { m_owner = owner };
        routine.m_steps.Push(steps);
        if (!owner.Object.IsActive)
        {
            Log.Warning($"{owner} is not active and cannot start a routine.");
            // Already done when returned, so a routine that waits for it is not held up.
            routine.IsDone = true;
            return routine;
        }
        // Listed before its first steps run, so that StopAll or OnDeactivated finds it if those
        // steps call them.
        s_routines.Add(routine);
        Advance(routine);
        return routine;
    }

    public static void Stop(Routine? routine)
    {
        if (routine is not null) routine.IsDone = true;
    }

    public static void StopAll(Component owner)
    {
        foreach (var routine in s_routines)
            if (ReferenceEquals(routine.m_owner, owner)) routine.IsDone = true;
    }

    /// <summary>Ends the routines of an object that has been switched off, and of everything below it.</summary>
    public static void OnDeactivated(SceneObject o)
    {
        for (var i = 0; i < s_routines.Count; i++)
        {
            var routine = s_routines[i];
            for (var above = routine.m_owner.Object; above is not null; above = above.Parent)
                if (ReferenceEquals(above, o)) { routine.IsDone = true; break; }
        }
    }

    public static void Step()
    {
        // Routines started during the loop land beyond this count; Start has already advanced
        // them.
        var count = s_routines.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = s_routines[i];
            if (routine.IsDone || routine.m_waitsForEndOfFrame || routine.m_lastFrame == Time.FrameCount) continue;
            if (routine.m_wakeTime > Time.NowExact) continue;
            if (routine.m_wait is { IsDone: false }) continue;
            Advance(routine);
        }
        Sweep();
    }

    public static void EndOfFrame()
    {
        var count = s_routines.Count;
        for (var i = 0; i < count; i++)
            if (s_routines[i] is { IsDone: false, m_waitsForEndOfFrame: true } routine) Advance(routine);
        Sweep();
    }

    static void Sweep()
    {
        // Moves the survivors forward in place, which keeps them in the order in which they were
        // started.
        var kept = 0;
        for (var i = 0; i < s_routines.Count; i++)
            if (!s_routines[i].IsDone) s_routines[kept++] = s_routines[i];
        s_routines.RemoveRange(kept, s_routines.Count - kept);
    }

    static void Advance(Routine routine)
    {
        // Clears the old wait first, so that only what is yielded next decides when the routine
        // resumes.
        routine.m_wait = null;
        routine.m_wakeTime = double.NegativeInfinity;
        routine.m_waitsForEndOfFrame = false;
        routine.m_lastFrame = Time.FrameCount;
        while (!routine.IsDone)
        {
            bool hasMore;
            try { hasMore = routine.m_steps.Peek().MoveNext(); }
            catch (Exception e)
            {
                Log.Exception(e);
                routine.IsDone = true;
                return;
            }
            // The steps may have stopped their own routine; what they yielded is then ignored.
            if (routine.IsDone) return;
            if (!hasMore)
            {
                routine.m_steps.Pop();
                // The outer iterator goes on in the same frame when an inner one ends.
                if (routine.m_steps.Count > 0) continue;
                routine.IsDone = true;
                return;
            }
            switch (routine.m_steps.Peek().Current)
            {
                case IEnumerator inner:
                    routine.m_steps.Push(inner);
                    continue;
                case WaitSeconds wait:
                    // Counts from now, not from the last wake time. A wait of 0.5 begun at 10 ends
                    // in the first frame at or after 10.5; if that is 10.52, the next such wait
                    // lasts until 11.02.
                    routine.m_wakeTime = Time.NowExact + wait.Seconds;
                    return;
                case WaitEndOfFrame:
                    routine.m_waitsForEndOfFrame = true;
                    return;
                case IWait wait:
                    // A wait that is already over costs no frame.
                    if (wait.IsDone) continue;
                    routine.m_wait = wait;
                    return;
                default:
                    // Anything else, null included, resumes in the next frame's Step.
                    return;
            }
        }
    }
}

/// <summary>Method calls that are made after a delay.</summary>
static class DelayedCalls
{
    struct Call
    {
        public Component owner;
        public Action method;
        public double due;
        public int frame;
    }

    static readonly List<Call> s_calls = [];

    public static void Add(Component owner, Action method, float seconds) =>
        s_calls.Add(new Call { owner = owner, method = method, due = Time.NowExact + Math.Max(0, seconds), frame = Time.FrameCount });

    public static void Cancel(Component owner, Action method)
    {
        // Runs backwards, so that a removal shifts only entries already checked. Delegates are
        // equal if target and method are, so a newly made one still matches.
        for (var i = s_calls.Count - 1; i >= 0; i--)
            if (ReferenceEquals(s_calls[i].owner, owner) && s_calls[i].method == method) s_calls.RemoveAt(i);
    }

    public static void CancelAll(Component owner)
    {
        for (var i = s_calls.Count - 1; i >= 0; i--)
            if (ReferenceEquals(s_calls[i].owner, owner)) s_calls.RemoveAt(i);
    }

    /// <summary>Makes the calls that are due, the earliest first. A call added during this frame waits for the next frame.</summary>
    public static void Step()
    {
        // Searches afresh after each call, because a call may add or cancel others.
        while (true)
        {
            var next = -1;
            for (var i = 0; i < s_calls.Count; i++)
            {
                // Stepping back visits the entry that moves into the gap. The index in next stays
                // right, as it is below i.
                if (s_calls[i].owner.m_isDestroyed) { s_calls.RemoveAt(i--); continue; }
                if (s_calls[i].frame == Time.FrameCount || s_calls[i].due > Time.NowExact) continue;
                // With equal due times, the call added first wins.
                if (next < 0 || s_calls[i].due < s_calls[next].due) next = i;
            }
            if (next < 0) return;

            var call = s_calls[next];
            // Removed before it runs, so a call that throws is not repeated and one that adds
            // itself again keeps its new entry.
            s_calls.RemoveAt(next);
            try { call.method(); }
            catch (Exception e) { Log.Exception(e); }
        }
    }
}
