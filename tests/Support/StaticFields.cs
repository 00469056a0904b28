using System.Reflection;

namespace Vornhale.Support;

/// <summary>Lets each game of a test begin as if it were the first of its process.</summary>
public static class StaticFields
{
    /// <summary>Before the first game. Not every test project has all parts of the game.</summary>
    public static void Keep()
    {
        // Files are held until the game gives up, and nobody wants to wait for that.
        FileFolder.PauseBetweenTries = 1;
        foreach (var part in new[] { "Engine", "Game", "Gui", "Content" })
            if (File.Exists(Path.Combine(AppContext.BaseDirectory, $"Vornhale.{part}.dll"))) StaticState.Keep(Assembly.Load("Vornhale." + part));
    }
}
