using System.Collections;

namespace Vornhale.Engine;

/// <summary>A routine can wait for this: it is asked at once, then once a frame.</summary>
public interface IWait
{
    bool IsDone { get; }
}

/// <summary>Lets a routine wait for seconds of game time.</summary>
public readonly record struct WaitSeconds(float Seconds);

/// <summary>Lets a routine wait until the last camera has drawn.</summary>
public sealed class WaitEndOfFrame
{
    public static readonly WaitEndOfFrame Instance = new();
}

public sealed class Routine : IWait
{
    public bool IsDone { get; internal set; }
}

static class Routines
{
    public static Routine Start(Component owner, IEnumerator steps) => throw new NotImplementedException();

    public static void Stop(Routine? routine) => throw new NotImplementedException();

    public static void StopAll(Component owner) => throw new NotImplementedException();

    public static void OnDeactivated(SceneObject o) { }

    public static void Step() { }

    public static void EndOfFrame() { }
}

static class DelayedCalls
{
    public static void Add(Component owner, Action method, float seconds, float interval) => throw new NotImplementedException();

    public static void Cancel(Component owner, Action method) => throw new NotImplementedException();

    public static void CancelAll(Component owner) => throw new NotImplementedException();

    public static bool IsPending(Component owner, Action method) => throw new NotImplementedException();

    public static void Step() { }
}
