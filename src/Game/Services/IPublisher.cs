using System.Net.NetworkInformation;

namespace Vornhale.Game;

/// <summary>
/// What the game asks of its publisher's own services: accounts, hours of play, videos. This edition has none, and each question has a quiet
/// answer. Whoever brings them answers by the calls of <see cref="OrvikSDKManager"/> that begin with "On".
/// </summary>
public interface IPublisher
{
    sealed class Nobody : IPublisher;

    static IPublisher None { get; } = new Nobody();

    bool HasNetwork => NetworkInterface.GetIsNetworkAvailable();

    string DeviceId => UUIDUtils.GetUniqueDeviceId();

    // ---- accounts ----

    /// <summary>1 is the device itself; the others are accounts elsewhere.</summary>
    void LogIn(int type) { }

    void LogOut() { }

    void Submit(string playerId) { }

    // ---- hours of play ----

    void StartPlayTime() { }

    /// <summary>Whether this player may play now.</summary>
    void CheckAge(string playerId, Action<OrvikSDKManager.PlayAction> answered) { }

    /// <summary>Tells the publisher that somebody plays. The answer says whether he may, and why not.</summary>
    void ReportOnline(Action<bool, string> answered) { }

    void ReportOffline(Action answered) => answered();

    /// <summary>The player says whether he wants to leave: "code" is "1" then. Nobody else has to be asked here.</summary>
    void ConfirmExit(Action<string> answered) => answered("""{"code":"1"}""");

    // ---- videos ----

    bool HasVideo => false;

    void ShowVideo() { }

    void ShowInterstitial() { }
}
