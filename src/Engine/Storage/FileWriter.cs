namespace Vornhale.Engine;

/// <summary>
/// Writes the player's files in the background, in the order requested. Code that asks for a file waits until it has been written, so that it never reads an
/// old version.
/// </summary>
static class FileWriter
{
    static readonly Lock s_gate = new();
    static readonly Dictionary<string, Task> s_underWay = [];
    static Task s_last = Task.CompletedTask;

    // Whether this thread is the one that writes. It reads and writes files with the same methods as all other code, and must not wait for itself.
    [ThreadStatic] static bool t_isWriting;

    public static FileWriting Add(string path, Func<bool> write)
    {
        lock (s_gate)
        {
            if (s_last.IsCompleted) s_underWay.Clear();
            var writing = s_last.ContinueWith(_ => Run(path, write), TaskScheduler.Default);
            s_last = s_underWay[path] = writing;
            return new FileWriting(writing);
        }
    }

    static bool Run(string path, Func<bool> write)
    {
        t_isWriting = true;
        try { return write(); }
        catch (Exception e)
        {
            Log.Error($"{Path.GetFileName(path)} could not be written. {e}");
            return false;
        }
        finally { t_isWriting = false; }
    }

    public static void WaitFor(string path)
    {
        if (t_isWriting) return;
        Task? writing;
        lock (s_gate) s_underWay.TryGetValue(path, out writing);
        writing?.Wait();
    }

    public static void WaitForAll()
    {
        if (t_isWriting) return;
        Task last;
        lock (s_gate) last = s_last;
        last.Wait();
    }
}
