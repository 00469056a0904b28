namespace Vornhale.Game;

/// <summary>
/// An outside account that the player can link to their record on the game's server. Each kind of account overrides the methods that begin with "Do", and
/// answers by calling those that begin with "Handle". This edition has no such accounts.
/// </summary>
public partial class OnlineAccount : Component
{
    public enum UserIntent { None = 0, Link = 1, Unlink = 2 }

    /// <summary>The server's name for this kind of account.</summary>
    public string accountType = "";
    public string iconName = "";

    /// <summary>Has no effect: screens show the icon instead.</summary>
    public string displayName = "";

    public static event Action<OnlineAccount>? Linked, Unlinked;

    string m_lastUserIntentKey = "", m_lastAuthFailReason = "";
    bool m_isProcessing, m_isAuthenticated, m_isLinked, m_canRequestPermissions;
    OnlineClient.Result m_lastResult = OnlineClient.Result.InProgress;

    /// <summary>All accounts, in the order in which they were created.</summary>
    public static List<OnlineAccount> Instances { get; } = [];

    // ---- what an account is ----

    public virtual string VerifyIdentityToken => "";

    public virtual string VerifyPublicKeyURL => "";

    public virtual string VerifyTimestamp => "";

    public virtual string VerifySalt => "";

    public virtual string AccountName => "";

    public virtual string AccountId => "";

    public virtual List<string> FriendAccountIds => [];

    public virtual Dictionary<string, string> ExtraUserData => [];

    /// <summary>Whether the account links itself after a login, as long as the player has not decided about it.</summary>
    public virtual bool ShouldAutoAuthenticate => true;

    protected virtual void DoAuthenticate() { }

    protected virtual void DoDeauthenticate() { }

    protected virtual void DoRequestIdentityToken()
    {
        if (VerifyIdentityToken.Length > 0) HandleRequestIdentityTokenSucceeded();
        else HandleRequestIdentityTokenFailed("Validation error");
    }

    // ---- state ----

    public OnlineClient.Result LastResult => m_lastResult;

    public string LastAuthFailReason => m_lastAuthFailReason;

    public bool IsLinked => m_isLinked;

    public bool IsAuthenticated => m_isAuthenticated;

    public bool IsProcessing => m_isProcessing || IsLinking;

    bool IsLinking => OnlineManager.Instance?.FindTask<OnlineTask_LinkAccount>(task => task.Account == this) is not null;

    public bool HasError => !m_isProcessing && (m_lastResult is not (OnlineClient.Result.OK or OnlineClient.Result.InProgress)
        || m_lastAuthFailReason.Length > 0);

    /// <summary>What the player last decided about this account.</summary>
    public UserIntent LastUserIntent
    {
        get => Preferences.GetInt(m_lastUserIntentKey) switch { 1 => UserIntent.Link, 2 => UserIntent.Unlink, _ => UserIntent.None };
        set => Preferences.SetInt(m_lastUserIntentKey, (int)value);
    }

    public void ClearError()
    {
        if (!m_isProcessing) ForgetResult();
    }

    void ForgetResult() => (m_lastResult, m_lastAuthFailReason) = (OnlineClient.Result.InProgress, "");

    void SetLinked(bool isLinked)
    {
        if (m_isLinked == isLinked) return;
        m_isLinked = isLinked;
        (isLinked ? Linked : Unlinked)?.Invoke(this);
    }

    // ---- life ----

    protected override void OnCreated()
    {
        Instances.Add(this);
        m_lastUserIntentKey = "user_intent_" + Name;
        MakeObservers();
    }

    protected override void OnStarted()
    {
        Mission.Finished += OnMissionFinished;
        if (OnlineManager.Instance is not { } online) return;
        online.LoggedIn += OnLoggedIn;
        online.LoggedOut += OnLoggedOut;
    }

    protected override void OnDestroyed()
    {
        Instances.Remove(this);
        Mission.Finished -= OnMissionFinished;
        UnloadObservers();
    }

    void OnLoggedIn()
    {
        if (LastUserIntent == UserIntent.Link || (LastUserIntent == UserIntent.None && ShouldAutoAuthenticate)) Link(false, false);
    }

    void OnLoggedOut() => SetLinked(false);

    // ---- linking ----

    public void ManualLink()
    {
        LastUserIntent = UserIntent.Link;
        Link(forceRelink: true, canRequestPermissions: true);
    }

    public void ManualUnlink()
    {
        LastUserIntent = UserIntent.Unlink;
        SetLinked(false);
        ForgetResult();
        Deauthenticate();
    }

    /// <param name="forceRelink">Whether to link the account again if it is linked already.</param>
    /// <param name="canRequestPermissions">Whether the player may be asked for their consent.</param>
    public void Link(bool forceRelink, bool canRequestPermissions)
    {
        if (forceRelink) SetLinked(false);
        if (m_isLinked) return;
        m_canRequestPermissions = canRequestPermissions;
        if (!m_isAuthenticated)
        {
            Authenticate();
        }
        else if (VerifyIdentityToken.Length == 0)
        {
            if (canRequestPermissions) RequestIdentityToken();
        }
        else if (!IsLinking)
        {
            ForgetResult();
            OnlineManager.Instance?.AddTask(new OnlineTask_LinkAccount(this), OnLinkAccountTaskFinished);
        }
    }

    void OnLinkAccountTaskFinished(OnlineTask task)
    {
        m_lastResult = task.LastResult;

        // ResultPlayer is null if the player has decided against linking.
        if (m_lastResult != OnlineClient.Result.OK || ((OnlineTask_LinkAccount)task).ResultPlayer is not { } player) return;
        SetLinked(true);
        if (OnlineManager.Instance is not { } online) return;
        online.UpdatePlayerAfterLinkingAccount(this, player);
        if (online.Player.name.Length == 0) online.PlayerName = AccountName;
    }

    public void Authenticate()
    {
        if (m_isAuthenticated) return;
        m_isProcessing = true;
        DoAuthenticate();
    }

    public void Deauthenticate()
    {
        if (!m_isAuthenticated) return;
        m_isProcessing = true;
        DoDeauthenticate();
    }

    public void RequestIdentityToken()
    {
        m_isProcessing = true;
        DoRequestIdentityToken();
    }

    // ---- what the account answers ----

    public void HandleAuthenticateSucceeded()
    {
        (m_isProcessing, m_isAuthenticated, m_lastAuthFailReason) = (false, true, "");
        if (LastUserIntent != UserIntent.Unlink) Link(true, m_canRequestPermissions);
        LoadObservers();
        if (Mission.Instance is { IsStopped: true, Score: >= 1 } mission) OnMissionFinished(mission);
    }

    public void HandleAuthenticateFailed(string reason) => (m_isProcessing, m_isAuthenticated, m_lastAuthFailReason) = (false, false, reason);

    public void HandleDeauthenticate()
    {
        m_isProcessing = m_isAuthenticated = false;
        ForgetResult();
        UnloadObservers();
    }

    public void HandleRequestIdentityTokenSucceeded()
    {
        m_isProcessing = false;
        Link(true, false);
    }

    public void HandleRequestIdentityTokenFailed(string reason) => (m_isProcessing, m_lastAuthFailReason) = (false, reason);

    public override string ToString() => accountType;
}
