/*
 * Tells Msg_IsPaused why; None is 1, so 0 has no name.
 */
namespace Vornhale.Game;

public enum NetPauseReason { None = 1, UserInput = 2, ApplicationSwitched = 3 }
