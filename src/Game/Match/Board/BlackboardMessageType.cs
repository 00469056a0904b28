/*
 * Tells a player's messages apart; sent as one byte, so host and players must agree on the
 * numbers.
 */
namespace Vornhale.Game;

public enum BlackboardMessageType { None = 0, Initialise = 1, ApplyPowerup = 2, Speech = 3, UnlockMission = 4 }
