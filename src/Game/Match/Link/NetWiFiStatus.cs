/*
 * Two connection states, where an unassigned variable reads as NotConnected.
 */
namespace Vornhale.Game;

public enum NetWiFiStatus { NotConnected = 0, Connected = 1 }
