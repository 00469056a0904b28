/*
 * Marks how far a task has come; Restart leads back to Waiting.
 */
namespace Vornhale.Game;

public enum OnlineTaskStatus { Waiting = 0, Processing = 1, Finished = 2 }
