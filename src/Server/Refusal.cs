namespace Vornhale.Server;

/// <summary>Thrown if a request is not granted. The game knows the reason by its name.</summary>
sealed class Refusal(int status, string reason) : Exception(reason)
{
    public int Status { get; } = status;

    public static Refusal NotLoggedIn => new(401, "game_not_logged_in");

    public static Refusal Wrong => new(400, "err_validation_failed");
}
