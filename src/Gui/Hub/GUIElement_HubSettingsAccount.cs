/*
 * Shows one linked service account as a row and passes its clicks on to the account. Fill creates
 * the rows and gives each its account. From then on OnFrame polls the account through StateOf and
 * hands the result to m_state, whose StateEntered event makes OnStateEntered redraw the row.
 * Clicks change the account rather than the row, so the new look arrives through the same polling.
 * OnCreated has to run before any state is entered, as it creates m_features and subscribes to the
 * event.
 */
namespace Vornhale.Gui;

/// <summary>An account with another service: a switch that links it, and buttons for what the service offers, such as leaderboards.</summary>
public sealed class GUIElement_HubSettingsAccount : GUIElement_Base
{
    /// <summary>
    /// None is the blank state of a row that has just started or is being shown; StateOf does not
    /// return it. For an account, Linked wins over Processing, and Processing over Error.
    /// </summary>
    public enum State { None = 0, Disconnected = 1, Processing = 2, Linked = 3, Error = 4 }

    public Sprite? iconSprite;
    public GUIButton? toggleButton;
    public Label? statusLabel, playerNameLabel;
    public GUIButtonTheme? connectedButtonTheme, disconnectedButtonTheme;
    public string connectedText = "ACCOUNT_STATUS_CONNECTED", disconnectedText = "ACCOUNT_STATUS_CONNECT";
    public int playerNameFeatureButtonOffset = 60, featureButtonOffset = -180;
    public SceneObject? pendingObject, featureButtonContainer;
    public GUIButton? leaderboardsButton, achievementsButton, questsButton, homeButton, webPageButton;

    /// <summary>Never raised, as nothing in the row asks for it.</summary>
    public event Action<GUIElement_HubSettingsAccount>? ShowLinkErrorClicked;

    readonly SimpleStateMachine<State> m_state = new();
    AccountFeatures m_features = null!;

    public OnlineAccount? Account
    {
        get;
        set
        {
            field = value;
            GUIUtils.SetSprite(iconSprite, value?.iconName);
        }
    }

    /// <summary>
    /// Calling this raises ShowLinkErrorClicked with this row, which reaches the handler that Fill
    /// attached.
    /// </summary>
    internal void AskForLinkError() => ShowLinkErrorClicked?.Invoke(this);

    /// <summary>The state of an account, for everything that shows one.</summary>
    public static State StateOf(OnlineAccount account) =>
        account.IsLinked ? State.Linked : account.IsProcessing ? State.Processing : account.HasError ? State.Error : State.Disconnected;

    /// <summary>Adds a row for each account, unless the rows are already there. Returns false if nothing was added.</summary>
    public static bool Fill(GUIElementList? accounts, Action<GUIElement_HubSettingsAccount> onShowLinkErrorClicked)
    {
        // Requires an existing, empty list, so calling this again does not duplicate rows or
        // handlers.
        if (OnlineAccount.Instances.Count == 0 || accounts is not { ElementCount: 0 } list) return false;
        foreach (var account in OnlineAccount.Instances)
        {
            // Accounts beyond the list's limit get no row: with a maximum of 4 and 6 accounts, the
            // first 4 are shown.
            if (list.ElementCount >= list.maxElementCount || list.AddElement<GUIElement_HubSettingsAccount>() is not { } row) break;
            row.Account = account;
            row.ShowLinkErrorClicked += onShowLinkErrorClicked;
        }
        list.UpdateElementPositions();
        return true;
    }

    /// <summary>Says what went wrong with an account. That clears the error.</summary>
    public static void Explain(OnlineAccount account, Label? label, string authFailedTerm)
    {
        // The text is chosen before ClearError, because it is built from the error's details. A
        // recorded authentication failure takes the caller's term; otherwise the last result
        // supplies the message.
        GUIUtils.SetTerm(label, account.LastAuthFailReason.Length > 0 ? authFailedTerm : OnlineClient.GetDisplayErrorMessage(account.LastResult));
        account.ClearError();
    }

    protected override void OnCreated()
    {
        m_features = new(webPageButton, homeButton, achievementsButton, leaderboardsButton, questsButton);
        foreach (var button in new[] { toggleButton, leaderboardsButton, achievementsButton, questsButton, homeButton, webPageButton })
            GUIUtils.Listen(button, OnButtonClicked);
        m_state.StateEntered += OnStateEntered;
    }

    protected override void OnStarted() => m_state.SetState(State.None, true);

    protected override void OnFrame()
    {
        // A row without an account stays in its blank state.
        if (Account is { } account) m_state.SetState(StateOf(account), false);
    }

    /// <summary>
    /// Going back to None makes the next polled state count as newly entered, so the name and
    /// buttons are written afresh.
    /// </summary>
    public void OnShowing() => m_state.SetState(State.None, true);

    public void OnHiding() { }

    void OnStateEntered(State state)
    {
        var isLinked = state == State.Linked;
        if (statusLabel is not null) statusLabel.Enabled = state != State.Processing;
        // Each state but None and Linked, Error included, gets the disconnected text; during
        // Processing the label is hidden anyway.
        if (state == State.None && statusLabel is not null) statusLabel.text = "";
        else GUIUtils.SetTerm(statusLabel, isLinked ? connectedText : disconnectedText);
        if (toggleButton is not null)
        {
            toggleButton.Theme = isLinked || state == State.Processing ? connectedButtonTheme : disconnectedButtonTheme;
            toggleButton.IsSelected = state == State.Processing;
        }
        pendingObject?.SetActive(state == State.Processing);
        if (playerNameLabel is not null)
        {
            playerNameLabel.Enabled = isLinked;
            if (isLinked) playerNameLabel.text = Account?.AccountName ?? "";
        }
        UpdateFeatureButtons(state);
    }

    public void UpdateFeatureButtons(State state)
    {
        if (Account is not { } account) return;
        var used = m_features.Arrange(account, state == State.Linked, featureButtonOffset);
        // The name gets the room that the feature buttons leave. With the label at X 300, 120
        // used, the container at 20 and an offset of 60, the width is 300 - 120 - 20 + 60 = 220.
        if (playerNameLabel is { } name)
            name.width = (int)name.Object.LocalPosition.X - used - (int)(featureButtonContainer?.LocalPosition.X ?? 0) + playerNameFeatureButtonOffset;
    }

    public void OnButtonClicked(GUIButton button)
    {
        // Clicks are ignored while a request is running, so linking and unlinking cannot overlap.
        // After an error the account is not linked, so the toggle tries to link again.
        if (Account is not { IsProcessing: false } account) return;
        if (button != toggleButton) m_features.Open(button, account);
        else if (account.IsLinked) account.ManualUnlink();
        else account.ManualLink();
    }
}
