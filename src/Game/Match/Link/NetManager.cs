using System.Security.Cryptography;

namespace Vornhale.Game;

/// <summary>What every device in a match needs, whether it hosts the match or not.</summary>
public sealed class NetManager : Component
{
    public sealed class DisconnectedPopupData
    {
        public string title = "";
        public NetDisconnectReason disconnectReason;

        /// <summary>One of these texts is shown, chosen at random.</summary>
        public string[] messages = [];
    }

    public const int TCP_PORT = 5129, UDP_SEARCH_PORT = 5130;

    /// <summary>
    /// Raise this number whenever the messages change, or anything that stands on a mountain: each device builds the course by itself, and all courses must be
    /// the same.
    /// </summary>
    public const byte PROTOCOL_VERSION = 7;

    public DisconnectedPopupData[] popupStringsOnDisconnect = [];

    static NetManager? s_instance;
    static int m_localPlayerUID;

    public static NetManager? Instance => s_instance.OrNull();

    /// <summary>The player's number in matches: a different one each time the game is started, so that nobody can be recognised by it later.</summary>
    public static int LocalPlayerUID
    {
        get
        {
            // Not from Rng, as two games that begin with the same Rng.State, as in tests, would get the same number.
            if (m_localPlayerUID == 0) m_localPlayerUID = Random.Shared.Next(1_000_000, int.MaxValue);
            return m_localPlayerUID;
        }
    }

    /// <summary>Proves to the host that the player's number is really theirs, as everybody in a match knows that number.</summary>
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

    /// <summary>The name of the wireless network; empty if the system does not tell it.</summary>
    public static string GetWiFiSSID() => WiFiUtils.GetSSID().Trim('"');

    public static Item? LocalPlayerAvatar => ItemManager.Instance?.GetItemSet("avatar")?.EquippedItem;

    public static NetWiFiStatus GetWiFiStatus() => NetWiFiStatus.Connected;

    public static NetBluetoothStatus GetBluetoothStatus() => NetBluetoothStatus.Unsupported;

    /// <summary>Returns 0 if the text is not a number.</summary>
    public static int ParsePlayerUID(string text) => int.TryParse(text, out var uid) ? uid : 0;

    public static string WritePlayerUID(int uid) => uid.ToString();
}
