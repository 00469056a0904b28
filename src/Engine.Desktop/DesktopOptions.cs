namespace Vornhale.Engine.Desktop;

/// <summary>How the game wants its window, its folder and its sound.</summary>
public sealed class DesktopOptions
{
    public string Title { get; init; } = "Vornhale";

    public Texture? Icon { get; init; }

    /// <summary>The folder for saves and photos. Null: where the system keeps such things.</summary>
    public string? DataPath { get; init; }

    /// <summary>One of this computer's own addresses, for a game that shares the computer with others. Null: all of them.</summary>
    public System.Net.IPAddress? Address { get; init; }

    /// <summary>0: the window is as large as the player left it.</summary>
    public int Width { get; init; }
    public int Height { get; init; }

    /// <summary>For several windows side by side: which one this is, from 1, and how many there are.</summary>
    public (int Number, int Count) Place { get; init; }

    public bool HasSound { get; init; } = true;

    /// <summary>Called with the reason if Raylib cannot open a window. It must tell the player and end the game, as Raylib cannot recover from that.</summary>
    public Action<string>? GiveUp { get; init; }

    /// <summary>
    /// For unattended runs. Frames follow each other without waiting, the window's place is not remembered, and the window always counts as having the focus.
    /// The caller mixes the sound.
    /// </summary>
    public bool IsUnattended { get; init; }
}
