/*
 * Marks a row's origin, since the list for this device mixes several.
 */
namespace Vornhale.Game;

public enum LeaderboardEntryCategory { SaveGame = 0, Medal = 1, Dummy = 2, Online = 3 }
