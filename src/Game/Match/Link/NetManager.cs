using System.Security.Cryptography;

namespace Vornhale.Game;

/// <summary>What every device of a match shares.</summary>
public sealed class NetManager : Component
{
    public sealed class DisconnectedPopupData
    {
        public string title = "";
        public NetDisconnectReason disconnectReason;

        /// <summary>One of them is shown.</summary>
        public string[] messages = [];
    }

    public const int TCP_PORT = 5129, UDP_SEARCH_PORT = 5130;

    /// <summary>Goes up with the messages, and with whatever stands on a mountain: each game lays the slope by itself, and all have to lay the same.</summary>
    public const byte PROTOCOL_VERSION = 7;

    public DisconnectedPopupData[] popupStringsOnDisconnect = [];

    static NetManager? s_instance;
    static int m_localPlayerUID;

    public static NetManager? Instance => s_instance.OrNull();

    /// <summary>The player's number in matches: another one each time the game is started, so that nobody is known by it afterwards.</summary>
    public static int LocalPlayerUID
    {
        get
        {
            // Not by the game's own generator: computers that have begun alike would all draw the same.
            if (m_localPlayerUID == 0) m_localPlayerUID = Random.Shared.Next(1_000_000, int.MaxValue);
            return m_localPlayerUID;
        }
    }

    /// <summary>Everybody in a match knows the player's number; with this he proves to its host that it is his.</summary>
    public static string LocalPlayerSecret { get; } = RandomNumberGenerator.GetHexString(32);

    protected override void OnCreated() => s_instance = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(s_instance, this)) s_instance = null;
    }

    public static void GetNetPopupStrings(NetDisconnectReason disconnectReason, out string title, out string content)
    {
        title = content = "";
        if (Instance is not { } manager || Array.Find(manager.popupStringsOnDisconnect, entry => entry.disconnectReason == disconnectReason) is not { } texts)
            return;
        title = texts.title;
        if (texts.messages.Length > 0) content = texts.messages[Rng.Range(0, texts.messages.Length)];
    }

    /// <summary>Empty when the system does not tell.</summary>
    public static string GetWiFiSSID() => WiFiUtils.GetSSID().Trim('"');

    public static Item? LocalPlayerAvatar => ItemManager.Instance?.GetItemSet("avatar")?.EquippedItem;

    public static NetWiFiStatus GetWiFiStatus() => NetWiFiStatus.Connected;

    public static NetBluetoothStatus GetBluetoothStatus() => NetBluetoothStatus.Unsupported;

    /// <summary>0 for what is no number.</summary>
    public static int ParsePlayerUID(string text) => int.TryParse(text, out var uid) ? uid : 0;

    public static string WritePlayerUID(int uid) => uid.ToString();
}
