/*
 * States whether Bluetooth play is possible; NetManager.GetBluetoothStatus answers Unsupported in
 * every case.
 */
namespace Vornhale.Game;

public enum NetBluetoothStatus { Unsupported = 0, Supported = 1 }
