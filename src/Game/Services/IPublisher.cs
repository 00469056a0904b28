using System.Net.NetworkInformation;

namespace Vornhale.Game;

/// <summary>
/// What the game asks of its publisher's own services: accounts, hours of play, videos. This edition has no such services, so the methods do next to nothing by
/// default. An edition that has them reports back by calling methods of <see cref="OrvikSDKManager"/>, such as "OnLogin".
/// </summary>
public interface IPublisher
{
    sealed class Nobody : IPublisher;

    static IPublisher None { get; } = new Nobody();

    bool HasNetwork => NetworkInterface.GetIsNetworkAvailable();

    string DeviceId => UUIDUtils.GetUniqueDeviceId();

    // ---- accounts ----

    /// <summary>Logs the player in. Type 1 is the device itself, and also an account with QQ; 2 is one with WeChat, and 4 a guest.</summary>
    void LogIn(int type) { }

    void LogOut() { }

    void Submit(string playerId) { }

    // ---- hours of play ----

    void StartPlayTime() { }

    /// <summary>Asks whether this player may play now.</summary>
    void CheckAge(string playerId, Action<OrvikSDKManager.PlayAction> answered) { }

    /// <summary>Tells the publisher that somebody is playing. The answer says whether they may go on, and if not, why.</summary>
    void ReportOnline(Action<bool, string> answered) { }

    void ReportOffline(Action answered) => answered();

    /// <summary>Asks whether the player wants to leave; if they do, "code" is "1" in the answer. Without a publisher nobody has to be asked.</summary>
    void ConfirmExit(Action<string> answered) => answered("""{"code":"1"}""");

    // ---- videos ----

    bool HasVideo => false;

    void ShowVideo() { }

    void ShowInterstitial() { }
}
