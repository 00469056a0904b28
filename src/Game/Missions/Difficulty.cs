/*
 * DifficultyFromInt accepts just these numbers and turns others into Easy.
 */
namespace Vornhale.Game;

public enum Difficulty { Unknown = 0, Easy = 1, Hard = 2 }
