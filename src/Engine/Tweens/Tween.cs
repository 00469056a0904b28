using System.Numerics;

namespace Vornhale.Engine;

/// <summary>A value on its way. Real time unless <see cref="UseGameTime"/> is called; overshoot is kept.</summary>
public sealed partial class Tween : IWait
{
    internal Tween() { }

    public bool IsDone => throw new NotImplementedException();

    public bool IsPaused { get; set; }

    // ---- targets; each ends when its target is destroyed ----

    public static Tween Position(SceneObject target, Vector3 to, float seconds) => throw new NotImplementedException();

    public static Tween LocalPosition(SceneObject target, Vector3 to, float seconds) => throw new NotImplementedException();

    /// <summary>By an offset from where the target stands when the tween begins.</summary>
    public static Tween LocalMove(SceneObject target, Vector3 by, float seconds) => throw new NotImplementedException();

    /// <summary>Degrees, the way they are written: 360 is a full turn.</summary>
    public static Tween LocalRotation(SceneObject target, Vector3 toEuler, float seconds) => throw new NotImplementedException();

    public static Tween Scale(SceneObject target, Vector3 to, float seconds) => throw new NotImplementedException();

    public static Tween Colour(Widget target, Colour to, float seconds) => throw new NotImplementedException();

    public static Tween Alpha(Widget target, float to, float seconds) => throw new NotImplementedException();

    public static Tween Size(Widget target, Vector2 to, float seconds) => throw new NotImplementedException();

    /// <summary>Any float of an owner; <paramref name="set"/> gets each value.</summary>
    public static Tween Value(EngineObject owner, float from, float to, float seconds, Action<float> set) => throw new NotImplementedException();

    /// <summary>Waits; for chains.</summary>
    public static Tween Pause(EngineObject owner, float seconds) => throw new NotImplementedException();

    // ---- settings, in one breath behind the target ----

    public Tween Delay(float seconds) => throw new NotImplementedException();

    public Tween Ease(EaseKind ease) => throw new NotImplementedException();

    public Tween Ease(Func<float, float> curve) => throw new NotImplementedException();

    /// <summary>Back and forth; -1 without end.</summary>
    public Tween PingPong(int times = -1) => throw new NotImplementedException();

    public Tween Loop(int times = -1) => throw new NotImplementedException();

    public Tween UseGameTime() => throw new NotImplementedException();

    /// <summary>Steps in the after-frame phase.</summary>
    public Tween UseAfterFrame() => throw new NotImplementedException();

    public Tween Then(Action done) => throw new NotImplementedException();

    /// <summary>Starts the next tween when this one is done; returns that next one.</summary>
    public Tween Then(Tween next) => throw new NotImplementedException();

    public void Restart() => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();

    /// <summary>Ends every tween of a target.</summary>
    public static void StopAll(EngineObject target) => throw new NotImplementedException();

    internal static void StepAll() { }

    internal static void StepAllAfterFrame() { }
}
