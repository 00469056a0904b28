/*
 * Sorts the ways a request can end into one set of values, and turns each value into a term to
 * display. The client calls ParseResult when an answer failed in transport or has a status outside
 * 200 to 299; ParseAnswer judges the others, unless they are binary. The result travels with the
 * request to the cache and then to the callback. The methods here keep no state, so ParseResult
 * can run on a network thread.
 */
namespace Vornhale.Game;

// How a request can end.
public sealed partial class OnlineClient
{
    /// <summary>
    /// The names matter as well as the numbers: GetDisplayErrorMessage builds terms from them, so
    /// DNSError gives "ONLINE_ERROR_DNSERROR". Renaming a member changes its term, except for the
    /// three that have a case of their own.
    /// </summary>
    public enum Result
    {
        /// <summary>
        /// Has to stay zero: ServerRefusal starts with the default value, and any other meaning of
        /// zero would make IsServerWanted true before FindServer has run.
        /// </summary>
        OK = 0,
        /// <summary>
        /// The server can be reached and still cause two of these: in ParseAnswer, {"result":null}
        /// gives EmptyResponse and {} gives UnexpectedResponse.
        /// </summary>
        DNSError = 100, CouldNotConnect = 101, ConnectionClosed = 102, EmptyResponse = 103, UnexpectedResponse = 104, ServerNotTrusted = 105,
        ServerNotSecure = 106, SendError = 107, ReceiveError = 108, RequestCanceled = 109, WebClientPending = 110, OtherWebException = 111,
        BadRequest = 200, NotFound = 201, Forbidden = 202, ServerError = 203, Maintenance = 204, IllegalOperation = 205, AlreadyExists = 206,
        ValidationFailed = 207, PlayerNotFound = 208, AccountNotFound = 209, EventNotFound = 210, LeaderboardNotFound = 211,
        /// <summary>
        /// NotLoggedIn is never cached, nor covered up by an older good answer.
        /// </summary>
        LeaderboardClosed = 212, DataUnavailable = 213, NotLoggedIn = 214, DataConflict = 215, NoEffect = 216,
        GameUpdateRequiredForLogin = 217, GameUpdateRequiredForScores = 218, ResolveLinkConflict = 219, AccountLogInAgain = 220,
        AccountBlocked = 221, AccountUpdateSSO = 222, AccountNoPermission = 223, AccountAuthoriseApp = 224, ProviderFailure = 225,
        /// <summary>
        /// InProgress is what a new request starts with; GameCodeException means that reading the
        /// answer threw.
        /// </summary>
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

    /// <summary>Works out why a request has failed. An error named by the server takes precedence over the status code.</summary>
    public static Result ParseResult(HttpAnswer answer)
    {
        if (answer.Failure != HttpFailure.None)
        {
            return answer.Failure switch
            {
                HttpFailure.NameNotResolved => Result.DNSError,
                HttpFailure.CouldNotConnect => Result.CouldNotConnect,
                HttpFailure.ConnectionClosed => Result.ConnectionClosed,
                HttpFailure.NotTrusted => Result.ServerNotTrusted,
                HttpFailure.NotSecure => Result.ServerNotSecure,
                HttpFailure.SendFailed => Result.SendError,
                HttpFailure.ReceiveFailed => Result.ReceiveError,
                HttpFailure.Cancelled => Result.RequestCanceled,
                _ => Result.OtherWebException,
            };
        }
        // Without the header the text is null, which ends in the default case as Unknown, just
        // like a code that is not listed.
        var reason = ParseGameErrorReason(answer.Headers.GetValueOrDefault(ResponseHeaderGameErrorCode));
        // Status 500 with "err_maintenance" gives Maintenance; without a known code it gives
        // ServerError below.
        if (reason != Result.Unknown) return reason;
        return answer.Status switch
        {
            400 => Result.BadRequest,
            401 => Result.NotLoggedIn,
            403 => Result.Forbidden,
            404 => Result.NotFound,
            409 => Result.DataConflict,
            500 => Result.ServerError,
            _ => Result.Unknown,
        };
    }

    /// <summary>
    /// Codes must match exactly, including case. The provider codes at the end share one result, so
    /// callers cannot tell a timeout from throttling.
    /// </summary>
    public static Result ParseGameErrorReason(string? text) => text switch
    {
        "err_internal" => Result.ServerError,
        "err_maintenance" => Result.Maintenance,
        "err_illegal_operation" => Result.IllegalOperation,
        "err_already_exists" => Result.AlreadyExists,
        "err_validation_failed" => Result.ValidationFailed,
        "err_player_not_found" => Result.PlayerNotFound,
        "err_account_not_found" => Result.AccountNotFound,
        "err_event_not_found" => Result.EventNotFound,
        "err_leaderboard_not_found" => Result.LeaderboardNotFound,
        "err_leaderboard_closed" => Result.LeaderboardClosed,
        "err_data_unavailable" => Result.DataUnavailable,
        "game_not_logged_in" => Result.NotLoggedIn,
        "game_data_conflict" => Result.DataConflict,
        "game_no_effect" => Result.NoEffect,
        "user_update_app_login" => Result.GameUpdateRequiredForLogin,
        "user_update_app_scores" => Result.GameUpdateRequiredForScores,
        "user_resolve_account_conflict" => Result.ResolveLinkConflict,
        "user_provider_login_again" => Result.AccountLogInAgain,
        "user_provider_blocked" => Result.AccountBlocked,
        "user_provider_update_sso" => Result.AccountUpdateSSO,
        "user_provider_permission" => Result.AccountNoPermission,
        "user_provider_authorise_app" => Result.AccountAuthoriseApp,
        "provider_download" or "provider_security" or "provider_timeout" or "provider_unavailable" or "provider_throttled" or "provider_http_status"
            or "provider_unexpected" => Result.ProviderFailure,
        _ => Result.Unknown,
    };
}
