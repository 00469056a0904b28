/*
 * Why Admit refuses a player; sent to players as a byte.
 */
namespace Vornhale.Game;

public enum NetRejectConnectionReason { VersionMismatch = 1, ServerFull = 2, Kicked = 3 }
