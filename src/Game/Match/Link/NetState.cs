/*
 * Stages of a network link, where an unassigned variable reads as None.
 */
namespace Vornhale.Game;

public enum NetState { None = 0, Starting = 1, Ready = 2, Stopping = 3, Error = 4 }
