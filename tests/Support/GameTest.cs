using System.Numerics;
using System.Reflection;

namespace Vornhale.Support;

/// <summary>The game without a window, in a data folder of its own. Exceptions in its hooks fail the test. Add the managers that a test needs.</summary>
public abstract class GameTest : IDisposable
{
    protected readonly HeadlessPlatform Platform = new();

    protected GameTest()
    {
        StaticFields.Keep();
        Log.ThrowExceptions = true;
        Begin();
    }

    void Begin()
    {
        Runtime.Start(Platform, ScriptOrder.Options);

        // The same course every time, so that a test that fails will fail again.
        Rng.State = 1;
    }

    /// <summary>Waits for the work for which the game's cover stays up. Set only by test projects that contain the whole game.</summary>
    public static Action? WaitForCover { get; set; }

    /// <summary>Runs the game for 1/60 s. Waits for work behind the cover, so that a slow machine needs no more frames than a fast one.</summary>
    public static void Frame()
    {
        Runtime.Frame(1 / 60.0);
        WaitForCover?.Invoke();
    }

    protected static void Frames(int count)
    {
        for (var i = 0; i < count; i++) Frame();
    }

    protected static void Seconds(float seconds) => Frames((int)MathF.Ceiling(seconds * 60));

    /// <summary>Waits for work in the background or by another program, which takes its own time.</summary>
    public static void Until(Func<bool> isThere)
    {
        for (var start = Environment.TickCount64; !isThere();)
        {
            if (Environment.TickCount64 > start + 30_000) throw new TimeoutException("It has not come within half a minute.");
            Frames(1);
            DataFolder.Finish();
            Thread.Sleep(1);
        }
    }

    /// <summary>Presses a button on the pad or on the keyboard, and lets it go after this many seconds.</summary>
    protected void Tap(bool isPad, Key key, PadButton button, float heldFor = 0.05f)
    {
        foreach (var isHeld in (ReadOnlySpan<bool>)[true, false])
        {
            if (isPad) Platform.Devices.padButtons[(int)button] = isHeld;
            else Platform.Devices.keys[(int)key] = isHeld;
            Seconds(isHeld ? heldFor : 0.05f);
        }
    }

    /// <summary>Moves the pointer to the object, and waits until the game has noticed.</summary>
    protected void PointAt(SceneObject o)
    {
        var away = (o.Position - Canvas.Centre) / Canvas.UnitsPerPixel;
        Platform.Devices.mouse = new Vector2(Platform.Width / 2f + away.X, Platform.Height / 2f + away.Y);
        Frames(2);
    }

    /// <summary>Clicks wherever the pointer is.</summary>
    protected void ClickThere()
    {
        foreach (var isHeld in (ReadOnlySpan<bool>)[true, false])
        {
            Platform.Devices.leftButton = isHeld;
            Frames(2);
        }
    }

    /// <summary>Makes a live object with one component.</summary>
    protected static T Make<T>(string? name = null) where T : Component, new() => new SceneObject(name ?? typeof(T).Name).Add<T>();

    /// <summary>Raises a static event from outside its class.</summary>
    protected static void Tell<T>(string what, params object?[] about) =>
        ((Delegate?)typeof(T).GetField(what, BindingFlags.Static | BindingFlags.NonPublic)!.GetValue(null))?.DynamicInvoke(about);

    /// <summary>Shifts the world as it happens far down the course, so that the given place becomes the new origin.</summary>
    public static void Recentre(Location place, Vector3 view) =>
        typeof(Location).GetMethod("RecentreOrigin", BindingFlags.Instance | BindingFlags.NonPublic)!.Invoke(place, [view]);

    /// <summary>Finds all components of a type, anywhere in the scene.</summary>
    protected static List<T> All<T>(bool includeInactive = true) where T : class
    {
        var all = new List<T>();
        foreach (var root in SceneRoots.All) root.GetAllBelow(all, includeInactive);
        return all;
    }

    /// <summary>Ends this game and starts the next one, on the same data or in another folder.</summary>
    protected void NextGame(string? dataPath = null)
    {
        Runtime.Quit();
        Frames(1);
        Runtime.Stop();
        Platform.DataPath = dataPath ?? Platform.DataPath;
        Begin();
    }

    public void Dispose()
    {
        Runtime.Stop();
        if (Directory.Exists(Platform.DataPath)) Directory.Delete(Platform.DataPath, recursive: true);
        GC.SuppressFinalize(this);
    }
}
