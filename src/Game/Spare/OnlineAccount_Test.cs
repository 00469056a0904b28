/*
 * Imitates a sign-in with an id and name from Preferences, under keys that end in accountType so
 * that kinds of account stay apart. DoAuthenticate schedules DelayedAuthenticate, which reports
 * success or failure after a random wait. A success leaves a mark in Preferences, by which
 * OnCreated signs in again at the next start.
 */
namespace Vornhale.Game;

/// <summary>Signs in by itself, to try the rest without any service.</summary>
public sealed class OnlineAccount_Test : OnlineAccount
{
    public FloatRange authenticateDelay = new(0.5f, 2);

    /// <summary>Whoever was signed in is so again at the next start.</summary>
    public bool autoReauthenticate = true;
    public bool testAuthorisationFailed;
    public List<string> fakeFriendIds = [];

    readonly Dictionary<string, string> m_extraUserData = [];

    public string WasAuthenticatedKey => "account_test_authtenticated_" + accountType;

    public string PlayerIdKey => "account_test_id_" + accountType;

    public string PlayerNameKey => "account_test_name_" + accountType;

    public override string VerifyIdentityToken => "identity_of_a_toy";

    public override string AccountId => Preferences.GetText(PlayerIdKey);

    public override string AccountName => Preferences.GetText(PlayerNameKey);

    public override List<string> FriendAccountIds => fakeFriendIds;

    public override Dictionary<string, string> ExtraUserData => m_extraUserData;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_extraUserData["dummy"] = "1";
        if (autoReauthenticate && Preferences.Has(WasAuthenticatedKey)) DoAuthenticate();
    }

    protected override void DoAuthenticate()
    {
        // A second request replaces the waiting one, so only one result is reported.
        CancelCall(DelayedAuthenticate);
        // The id has to be in Preferences beforehand; without it the failure is reported at once,
        // with no delay.
        if (AccountId.Length > 0) CallLater(DelayedAuthenticate, authenticateDelay.GetRandomValue());
        else HandleAuthenticateFailed("No account id");
    }

    void DelayedAuthenticate()
    {
        if (testAuthorisationFailed)
        {
            HandleAuthenticateFailed("Test fail");
            return;
        }
        // Only the presence of the key is looked at later, not the number.
        Preferences.SetInt(WasAuthenticatedKey, 1);
        HandleAuthenticateSucceeded();
    }

    protected override void DoDeauthenticate()
    {
        Preferences.Delete(WasAuthenticatedKey);
        // Without this, a sign-in still waiting would succeed after the sign-out. The stored id
        // and name remain.
        CancelCall(DelayedAuthenticate);
        HandleDeauthenticate();
    }
}
