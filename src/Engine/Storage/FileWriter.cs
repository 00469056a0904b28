namespace Vornhale.Engine;

/// <summary>
/// The one writer for all of the player's files. It works beside the game, one order after the other, as they came in. Whoever asks for
/// a file that is on its way waits for it, so that nobody ever reads an old one.
/// </summary>
static class FileWriter
{
    static readonly Lock s_gate = new();
    static readonly Dictionary<string, Task> s_underWay = [];
    static Task s_last = Task.CompletedTask;

    // An order reads and writes files by the same methods as everybody; it must not wait for itself.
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
