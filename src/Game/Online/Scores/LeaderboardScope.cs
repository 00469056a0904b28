/*
 * Selects whose scores a list holds; requests treat every scope except Friends as global.
 */
namespace Vornhale.Game;

public enum LeaderboardScope { Local = 0, Friends = 1, Global = 2, Custom = 3 }
