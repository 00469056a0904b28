using System.Reflection;

namespace Vornhale.Support;

/// <summary>Lets each game in a test begin as if it were the first in its process.</summary>
public static class StaticFields
{
    /// <summary>Remembers the static fields. Call this before the first game. Not every test project contains all parts of the game.</summary>
    public static void Keep()
    {
        // Some tests hold a file until the game stops trying to read it, and nobody wants to wait for that.
        FileFolder.PauseBetweenTries = 1;
        foreach (var part in new[] { "Engine", "Game", "Gui", "Content" })
            if (File.Exists(Path.Combine(AppContext.BaseDirectory, $"Vornhale.{part}.dll"))) StaticState.Keep(Assembly.Load("Vornhale." + part));
    }
}
