/*
 * Shows one linked or unlinked account as a button with a fold-out panel, driven by polling
 * instead of account events. SetAccount must supply the account first; until then frames and
 * clicks do nothing. In each frame the code compares the expand button's selection with the last
 * known one, then lets the state machine read the account's state again. Entering a state redraws
 * the open or closed view even if the selection has not changed. Clicks only call the account or
 * the feature buttons, and their outcome appears through that polling.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A button for an account with another service. It unfolds a panel with a switch, the player's name there, and what the account can show.</summary>
public sealed class GUIElement_TitleAccount : GUIElement_Base
{
    /// <summary>
    /// The numbers matter: the state that GUIElement_HubSettingsAccount.StateOf returns is cast to
    /// this enum by value, so renumbering one side alone would show the wrong state.
    /// </summary>
    public enum State { None = 0, Disconnected = 1, Processing = 2, Linked = 3, Error = 4 }

    public GUIButton? expandButton;
    public GUIButtonTheme? connectedExpandButtonTheme, disconnectedExpandButtonTheme;

    /// <summary>From this rank on, the button of an account that is not linked draws attention to itself, until it has been opened once.</summary>
    public int minRankToNag = 3;

    /// <summary>The movements that draw attention to the button.</summary>
    public ClipPlayer?[] alertTweens = [];
    public GUITransition? expandNotificationCountTransition, errorTransition, expandTransition;
    public Label? expandNotificationCountLabel, errorLabel;
    public GUIButton? hideErrorButton;
    public string authFailedString = "ACCOUNT_AUTH_FAILED_REASON";
    public Sprite? background, iconSprite;
    public int backgroundPadding = 120;
    public GUIButton? toggleButton;
    public Label? statusLabel;
    public GUIButtonTheme? connectedButtonTheme, disconnectedButtonTheme;
    public string connectedText = "ACCOUNT_STATUS_CONNECTED", disconnectedText = "ACCOUNT_STATUS_CONNECT";
    public Label? playerNameLabel, questsNotificationLabel;
    public SceneObject? pendingObject, featureButtonContainer, featureOffsetContainer;
    public int featureButtonOffset = -180, playerNameBackgroundOffset = -780;
    public GUIButton? leaderboardsButton, achievementsButton, questsButton, homeButton, webPageButton;

    readonly SimpleStateMachine<State> m_stateMachine = new();
    AccountFeatures m_features = null!;
    OnlineAccount? m_account;
    /// <summary>
    /// The first holds the selection handled last, so that opening and closing are noticed once;
    /// the second keeps running movements from being started again.
    /// </summary>
    bool m_wasExpanded, m_isAlertEnabled;

    /// <summary>
    /// Contains the account's name, so opening one account's panel does not silence the alert of
    /// another.
    /// </summary>
    string HasClickedKey => "has_clicked_" + m_account?.Name;

    bool IsExpanded => expandButton is { IsSelected: true };

    protected override void OnCreated()
    {
        m_features = new(webPageButton, homeButton, achievementsButton, leaderboardsButton, questsButton);
        foreach (var button in new[] { expandButton, toggleButton, homeButton, achievementsButton, leaderboardsButton, questsButton, webPageButton,
            hideErrorButton }) GUIUtils.Listen(button, OnButtonClicked);
        m_stateMachine.StateEntered += OnStateEntered;
        // The account is not checked here, as OnFrame returns before UpdateState while there is
        // none.
        m_stateMachine.StateUpdated += (_, _, _) => m_stateMachine.SetState((State)GUIElement_HubSettingsAccount.StateOf(m_account!), false);
    }

    public void SetAccount(OnlineAccount account)
    {
        m_account = account;
        GUIUtils.SetSprite(iconSprite, account.iconName);
        m_stateMachine.SetState(State.None, true);
    }

    protected override void OnEnabled()
    {
        if (expandButton is not null) expandButton.IsSelected = false;
        // Cleared before the state is reset, so that the collapse that follows does not count as
        // the player closing the panel, which would clear the account's error.
        m_wasExpanded = false;
        if (statusLabel is not null) statusLabel.text = "";
        if (m_account is not null) m_stateMachine.SetState(State.None, true);
    }

    protected override void OnFrame()
    {
        if (m_account is null) return;
        UpdateExpanded(force: false);
        m_stateMachine.UpdateState();
    }

    void OnStateEntered(State state)
    {
        if (m_account is not { } account) return;
        if (expandButton is not null) expandButton.Theme = state == State.Linked ? connectedExpandButtonTheme : disconnectedExpandButtonTheme;
        // A stored reason for a failed login selects the general login message; otherwise the text
        // comes from the last result.
        if (account.HasError)
            GUIUtils.SetTerm(errorLabel, account.LastAuthFailReason.Length > 0 ? authFailedString : OnlineClient.GetDisplayErrorMessage(account.LastResult));
        UpdateExpanded(force: true);
    }

    /// <summary>
    /// Needs an account, which both callers check. Force redraws after a change of state, when the
    /// selection may be the same but the contents are not.
    /// </summary>
    void UpdateExpanded(bool force)
    {
        if (IsExpanded == m_wasExpanded && !force) return;
        if (IsExpanded) OnExpanded(m_account!);
        else OnCollapsed(m_account!);
        m_wasExpanded = IsExpanded;
    }

    void OnExpanded(OnlineAccount account)
    {
        Preferences.SetInt(HasClickedKey, 1);
        UpdateExpandedContents(account);
        var hasFailed = m_stateMachine.State == State.Error;
        expandTransition?.SetVisible(!hasFailed, snap: false);
        errorTransition?.SetVisible(hasFailed, snap: false);
        SetAlertEnabled(false);
        // Quests count only while linked. At zero the label keeps its old number, so the badge
        // does not change to 0 while it disappears.
        var quests = m_stateMachine.State == State.Linked ? account.NumberOfOpenQuests : 0;
        if (expandNotificationCountLabel is not null && quests > 0) expandNotificationCountLabel.text = quests.ToString();
        expandNotificationCountTransition?.SetVisible(quests > 0, snap: false);
    }

    void OnCollapsed(OnlineAccount account)
    {
        expandTransition?.Hide();
        errorTransition?.Hide();
        if (m_wasExpanded) account.ClearError();
        // An error draws attention at any rank. Otherwise the account must be unlinked, its panel
        // never opened, and the rank high enough; without a RankManager the comparison with null
        // is false, so there is no alert.
        SetAlertEnabled(m_stateMachine.State == State.Error
            || (!account.IsLinked && RankManager.Instance?.CurrentRank >= minRankToNag && Preferences.GetInt(HasClickedKey) == 0));
    }

    void UpdateExpandedContents(OnlineAccount account)
    {
        var (isPending, isLinked) = (m_stateMachine.State == State.Processing, m_stateMachine.State == State.Linked);
        if (toggleButton is not null)
        {
            toggleButton.IsSelected = isPending;
            // While a request is pending, the button keeps its previous theme.
            if (!isPending) toggleButton.Theme = isLinked ? connectedButtonTheme : disconnectedButtonTheme;
        }
        pendingObject?.SetActive(isPending);
        if (statusLabel is not null) statusLabel.Enabled = !isPending;
        GUIUtils.SetTerm(statusLabel, isLinked ? connectedText : disconnectedText);
        if (playerNameLabel is not null)
        {
            playerNameLabel.Enabled = isLinked;
            if (isLinked) playerNameLabel.text = account.AccountName;
        }
        UpdateFeatureButtons(account, isLinked);
    }

    void UpdateFeatureButtons(OnlineAccount account, bool isLinked)
    {
        var x = m_features.Arrange(account, isLinked, featureButtonOffset);
        var quests = isLinked ? account.NumberOfOpenQuests : 0;
        questsNotificationLabel?.Object.SetActive(quests > 0);
        if (questsNotificationLabel is not null) questsNotificationLabel.text = quests.ToString();
        var start = featureButtonContainer?.LocalPosition ?? Vector3.Zero;
        if (featureOffsetContainer is not null) featureOffsetContainer.LocalPosition = start + new Vector3(x, 0, 0);
        // Added only after the container has been placed, so the name widens the background
        // without moving the buttons.
        if (playerNameLabel is { Enabled: true }) x += playerNameBackgroundOffset;
        // With the default values, start.X at 0 and x at -360, the width is 120 + |-360 + 180| =
        // 300. With the name shown, x becomes -1140 and the width 1080.
        if (background is not null) background.width = backgroundPadding + MathF.Abs(x + (int)start.X - featureButtonOffset);
    }

    void SetAlertEnabled(bool isOn)
    {
        if (m_isAlertEnabled == isOn) return;
        m_isAlertEnabled = isOn;
        foreach (var tween in alertTweens)
        {
            if (isOn) tween?.Play();
            else tween?.Stop();
        }

        // Puts the button straight again, as a movement may have stopped halfway.
        if (expandButton is { } button) (button.Object.LocalRotation, button.Object.LocalScale) = (Quaternion.Identity, Vector3.One);
    }

    void OnButtonClicked(GUIButton button)
    {
        // The expand button is left out because UpdateExpanded reads its selection instead.
        if (m_account is not { } account || button == expandButton) return;
        // Ignores clicks while a panel is moving or a request is running. A request with an error
        // lets them through, so that the error can still be dismissed.
        if (expandTransition is { IsTransitioning: true } || errorTransition is { IsTransitioning: true } || account is { IsProcessing: true, HasError: false })
            return;
        if (button == hideErrorButton) account.ClearError();
        else if (button != toggleButton) m_features.Open(button, account);
        else if (account.IsLinked) account.ManualUnlink();
        else account.ManualLink();
    }
}
