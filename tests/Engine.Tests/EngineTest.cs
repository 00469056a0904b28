namespace Vornhale.Engine.Tests;

/// <summary>A running engine without a window; faults in hooks fail the test.</summary>
public abstract class EngineTest : IDisposable
{
    protected readonly HeadlessPlatform Platform = new();

    protected EngineTest(RuntimeOptions? options = null)
    {
        StaticState.Keep(typeof(Runtime).Assembly);
        Log.ThrowExceptions = true;
        Runtime.Start(Platform, options);
    }

    /// <summary>Runs this many frames of 1/60 s.</summary>
    protected static void Frames(int count)
    {
        for (var i = 0; i < count; i++) Runtime.Frame(1 / 60.0);
    }

    public void Dispose()
    {
        Runtime.Stop();
        if (Directory.Exists(Platform.DataPath)) Directory.Delete(Platform.DataPath, recursive: true);
        GC.SuppressFinalize(this);
    }
}
