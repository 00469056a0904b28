/*
 * Tells why a connection ended; NetClient keeps the latest in LastDisconnectReason.
 */
namespace Vornhale.Game;

public enum NetDisconnectReason
{
    UserInitiated = 0, ConnectionLost = 1, ServerShutdown = 2, ServerFull = 3, ServerVersionMismatch = 4, ServerKicked = 5,
}
