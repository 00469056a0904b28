namespace Vornhale.Game;

/// <summary>Where the player is on the way through the game. The rules only name stations, and need not know which screen belongs to which.</summary>
public enum Station
{
    /// <summary>Before the title: whatever has to come next is chosen here.</summary>
    Front,
    Title,
    Hub,

    /// <summary>The course is being made ready for a run.</summary>
    Loading,
    Riding,
    Paused,

    /// <summary>A second chance is on offer.</summary>
    Caught,
    Result,

    /// <summary>What was achieved is counted: stars, ranks and their gifts.</summary>
    Stars,

    /// <summary>After the credits ride.</summary>
    Credits,

    /// <summary>What a run has left behind is cleared away.</summary>
    Clearing,

    // ---- only in a match ----

    /// <summary>Where the players meet.</summary>
    Lobby,

    /// <summary>Shows the next dare; the run's screen stays below it.</summary>
    Dared,

    /// <summary>Shows the result of the dare.</summary>
    Scored,
    Podium,

    /// <summary>The connection is gone, and can be tried again.</summary>
    Reconnecting,

    /// <summary>The match is over for this player, who is told why.</summary>
    Disconnected,
}
