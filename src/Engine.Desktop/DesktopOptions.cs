namespace Vornhale.Engine.Desktop;

/// <summary>How the game wants its window, its folder and its sound.</summary>
public sealed class DesktopOptions
{
    public string Title { get; init; } = "Vornhale";

    public Texture? Icon { get; init; }

    /// <summary>Null: where the system keeps such things.</summary>
    public string? DataPath { get; init; }

    /// <summary>One of this computer's own addresses, for a game that shares it with others. Null: all of them.</summary>
    public System.Net.IPAddress? Address { get; init; }

    /// <summary>Zero: as the player left it.</summary>
    public int Width { get; init; }
    public int Height { get; init; }

    /// <summary>For several windows side by side: which one this is, from 1, and how many there are.</summary>
    public (int Number, int Count) Place { get; init; }

    public bool HasSound { get; init; } = true;

    /// <summary>Tells the player why there will be no window, and ends the game: the library cannot come back from there.</summary>
    public Action<string>? GiveUp { get; init; }

    /// <summary>Unattended runs: no waiting between frames, nothing remembered, the focus taken for granted; who runs it mixes the sound.</summary>
    public bool IsUnattended { get; init; }
}
