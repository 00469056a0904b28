namespace Vornhale.Game;

/// <summary>The way to the game's server. There is none yet: nothing leaves this computer.</summary>
public sealed class OnlineClient : Component
{
    public enum Result
    {
        OK = 0,
        DNSError = 100, CouldNotConnect = 101, ConnectionClosed = 102, EmptyResponse = 103, UnexpectedResponse = 104, ServerNotTrusted = 105,
        ServerNotSecure = 106, SendError = 107, ReceiveError = 108, RequestCanceled = 109, WebClientPending = 110, OtherWebException = 111,
        BadRequest = 200, NotFound = 201, Forbidden = 202, ServerError = 203, Maintenance = 204, IllegalOperation = 205, AlreadyExists = 206,
        ValidationFailed = 207, PlayerNotFound = 208, AccountNotFound = 209, EventNotFound = 210, LeaderboardNotFound = 211,
        LeaderboardClosed = 212, DataUnavailable = 213, NotLoggedIn = 214, DataConflict = 215, NoEffect = 216,
        GameUpdateRequiredForLogin = 217, GameUpdateRequiredForScores = 218, ResolveLinkConflict = 219, AccountLogInAgain = 220,
        AccountBlocked = 221, AccountUpdateSSO = 222, AccountNoPermission = 223, AccountAuthoriseApp = 224, ProviderFailure = 225,
        Unknown = 800, GameCodeException = 801, ServerBlocked = 802, Aborted = 803, InProgress = 900,
    }

    /// <summary>The term that tells the player what went wrong.</summary>
    public static string GetDisplayErrorMessage(Result result) => result switch
    {
        Result.EventNotFound => "ONLINE_ERROR_MISSIONNOTFOUND",
        Result.GameUpdateRequiredForLogin => "ONLINE_ERROR_GAMEUPDATEFORLOGIN",
        Result.GameUpdateRequiredForScores => "ONLINE_ERROR_GAMEUPDATEFORSCORES",
        _ when Enum.IsDefined(result) => "ONLINE_ERROR_" + result.ToString().ToUpperInvariant(),
        _ => "Unknown error state.",
    };
}
