/*
 * Sends the account's details to the server, which answers with the linked player or with two
 * players in conflict. A conflict sets the task back to waiting, and DoStart then does nothing
 * until ResolveConflict has stored a choice. Abort unlinks the account without another request,
 * while choosing a player sends the same table again with one more flag.
 */
namespace Vornhale.Game;

/// <summary>Links the player to an account with another service. If the account already belongs to somebody else, the player decides what to do.</summary>
public sealed class OnlineTask_LinkAccount(OnlineAccount account) : OnlineTask
{
    public enum ConflictResolution { None = 0, Abort = 1, CurrentPlayer = 2, OtherPlayer = 3 }

    public OnlineAccount Account { get; } = account;

    /// <summary>The player to whom the account now belongs.</summary>
    public OnlinePlayer? ResultPlayer { get; private set; }

    /// <summary>Whether the account belongs to somebody else. Stays true while the player's decision is being sent.</summary>
    public bool HasConflict { get; private set; }

    public OnlinePlayer? CurrentConflictPlayer { get; private set; }

    public OnlinePlayer? OtherConflictPlayer { get; private set; }

    public ConflictResolution CurrentConflictResolution { get; private set; }

    public override OnlineTaskPriority Priority => OnlineTaskPriority.LinkAccount;

    public override string Url => "/linkaccount";

    /// <summary>
    /// Only stores the choice; the next call to DoStart acts on it.
    /// </summary>
    public void ResolveConflict(ConflictResolution resolution) => CurrentConflictResolution = resolution;

    /// <summary>Called in each frame, as the queue waits until the player has decided.</summary>
    protected override void DoStart()
    {
        if (HasConflict && CurrentConflictResolution == ConflictResolution.None) return;
        if (HasConflict && CurrentConflictResolution == ConflictResolution.Abort)
        {
            // Comes before Finish, as that calls the listeners at once. LastResult is still OK
            // from the answer that reported the conflict, so ResultPlayer is what tells a link
            // from a refusal.
            Account.ManualUnlink();
            Finish();
            return;
        }
        Process();
    }

    public override Dictionary<string, object?> GetPostData()
    {
        var body = new Dictionary<string, object?>
        {
            ["acc_type"] = Account.accountType,
            ["acc_id"] = Account.AccountId,
            ["acc_name"] = Account.AccountName,
            ["extradata"] = Account.ExtraUserData.ToDictionary(static entry => entry.Key, static entry => (object?)entry.Value),
            ["acc_public_key_url"] = Account.VerifyPublicKeyURL,
            ["acc_timestamp"] = Account.VerifyTimestamp,
            ["acc_salt"] = Account.VerifySalt,
        };
        // While the resolution is None, neither flag is sent, and the server is left to report a
        // conflict.
        if (CurrentConflictResolution == ConflictResolution.OtherPlayer) body["resolve_use_other"] = true;
        if (CurrentConflictResolution == ConflictResolution.CurrentPlayer) body["resolve_use_mine"] = true;
        if (Account.VerifyIdentityToken is { Length: > 0 } token) body["acc_verify"] = token;
        return body;
    }

    protected override void DoHandleRequestSuccess()
    {
        try
        {
            var answer = AnswerTable;
            // Read before the error is checked, because both outcomes need it: without an error it
            // is the linked player, with one it is the current player's side of the conflict.
            var player = new OnlinePlayer(HashtableUtils.GetHashtable(answer, "player"));
            if (HashtableUtils.GetString(answer, "error", "").Length == 0)
            {
                ResultPlayer = player;
                Finish();
                return;
            }
            (CurrentConflictPlayer, OtherConflictPlayer) = (player, new OnlinePlayer(HashtableUtils.GetHashtable(answer, "other_player")));
        }
        catch (InvalidCastException)
        {
            Abort(OnlineClient.Result.UnexpectedResponse);
            return;
        }
        (HasConflict, CurrentConflictResolution) = (true, ConflictResolution.None);
        // Must come after the conflict is recorded and the old choice cleared, or DoStart would
        // send the request again without asking. If a resolved request meets a conflict again, the
        // player therefore has to choose anew.
        Restart();
    }

    public override string ToString() => $"{base.ToString()} - {Account.accountType}";
}
