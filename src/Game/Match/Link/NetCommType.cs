/*
 * Names the ways to reach a host; NetClient.Connect accepts only None (local) and WiFi.
 */
namespace Vornhale.Game;

public enum NetCommType { None = 0, WiFi = 1, Multipeer = 2 }
