/*
 * Switches between three panels: an introduction, the list of accounts and an explanation of an
 * error. ShowAccounts picks one of them, and an error goes before the introduction, which goes
 * before the list. Which one is due is not stored but worked out from the accounts and one saved
 * preference each time. UpdateAccounts moves from the list to an error that turns up, and
 * LeaveAccounts handles the way back. SetupAccounts has to fill the list first, since
 * FailedAccount searches its rows.
 */
namespace Vornhale.Gui;

// Accounts with other services that can be linked. This edition has none, and the title has no panel for them.
public sealed partial class GUIScreen_Title
{
    public Sprite? accountsIconSprite, accountErrorIconSprite;
    public GUITransition? accountsTransition, accountsIntroTransition, accountErrorTransition;
    public GUIPlayerName? playerName;
    public SceneObject? accountListContainer;
    public int accountListBasePositionY = 238, accountListBackgroundBaseHeight;
    public Widget? accountListBackground;
    public GUIElementList? accountList;
    public GUIButton? accountsIntroOkayButton;
    public Label? accountErrorLabel;
    public string accountErrorAuthFailedString = "ACCOUNT_AUTH_FAILED_REASON";

    public static bool HasSeenAccountsIntro
    {
        get => Preferences.GetInt("has_seen_accounts_intro") != 0;
        set => Preferences.SetInt("has_seen_accounts_intro", value ? 1 : 0);
    }

    /// <summary>
    /// One account that is linked, being processed or authenticated is enough to suppress the
    /// introduction, even if it was never confirmed.
    /// </summary>
    public static bool ShouldShowAccountsIntro =>
        !HasSeenAccountsIntro && !OnlineAccount.Instances.Exists(static account => account.IsLinked || account.IsProcessing || account.IsAuthenticated);

    GUIElement_HubSettingsAccount? FailedAccount => accountList?.FindElement<GUIElement_HubSettingsAccount>(static row => row.Account is { HasError: true });

    /// <summary>
    /// The introduction counts as one item on the badge but is not added to the errors: no errors
    /// give 1, two errors give 2.
    /// </summary>
    static int CountAccounts()
    {
        var failed = OnlineAccount.Instances.Count(static account => account.HasError);
        return ShouldShowAccountsIntro ? Math.Max(1, failed) : failed;
    }

    public void SetupAccounts()
    {
        GUIUtils.Listen(accountsIntroOkayButton, OnAccountsIntroOkayButtonClicked);
        GUIUtils.Listen(generalSettings.showAccountButton, OnShowAccount);
        // The lines below take a true result to mean that there is a list and at least one
        // account.
        if (!GUIElement_HubSettingsAccount.Fill(accountList, OnShowAccountLinkErrorClicked)) return;
        GUIUtils.SetSprite(accountsIconSprite, OnlineAccount.Instances[0].iconName);
        // The rows' offset may be negative, and only its size matters. With an offset of -180 and
        // the default base values, the background becomes 180 high and the container moves to 418.
        var height = (int)MathF.Abs(accountList!.AccumulatedSizeOffset.Y);
        if (accountListBackground is not null) accountListBackground.height = accountListBackgroundBaseHeight + height;
        if (accountListContainer is { } holder) holder.LocalPosition = holder.LocalPosition with { Y = accountListBasePositionY + height };
    }

    public void OnShowAccount(GUIButton button) => ShowAccounts();

    void ShowAccounts()
    {
        if (FailedAccount is { } failed)
        {
            ShowAccountError(failed);
            ShowBackButtonAndSelect(null);
        }
        else if (ShouldShowAccountsIntro)
        {
            accountsIntroTransition?.Show();
        }
        else
        {
            ShowAccountList();
        }
        HideMainTransitions();
        // On the way back, CheckAutoSelectButton unfolds the settings column, to which this button
        // belongs, and selects it.
        m_autoSelectButton = accountsButton;
    }

    void ShowAccountList()
    {
        accountsTransition?.Show();
        ShowBackButtonAndSelect(accountList?.GetElementAt<GUIElement_HubSettingsAccount>(0)?.toggleButton?.Object);
    }

    void OnAccountsIntroOkayButtonClicked(GUIButton button)
    {
        accountsIntroTransition?.Hide();
        ShowAccountList();
        // Set only by this button. Players who step back from the introduction instead will see it
        // again, as long as no account is in use.
        HasSeenAccountsIntro = true;
    }

    void OnShowAccountLinkErrorClicked(GUIElement_HubSettingsAccount row)
    {
        if (row.Account is not { } account) return;
        ResetIdleTime();
        accountsTransition?.Hide();
        GUIElement_HubSettingsAccount.Explain(account, accountErrorLabel, accountErrorAuthFailedString);
        accountErrorTransition?.Show();
        Select(backButton);
    }

    public void ShowAccountError(GUIElement_HubSettingsAccount errorAccountElem)
    {
        if (errorAccountElem.Account is not { } account) return;
        GUIUtils.SetSprite(accountErrorIconSprite, account.iconName);
        GUIElement_HubSettingsAccount.Explain(account, accountErrorLabel, accountErrorAuthFailedString);
        // If the panel is already open for another account, it is snapped shut first, so that Show
        // starts afresh for this one.
        if (accountErrorTransition is { IsShowing: true }) accountErrorTransition.SnapHide();
        accountErrorTransition?.Show();
        accountsTransition?.SnapHide();
    }

    void UpdateAccounts()
    {
        // ShowAccountError also snaps the list shut, so the condition does not hold again on the
        // next call.
        if (accountsTransition is { IsShowing: true } && FailedAccount is { } failed) ShowAccountError(failed);
    }

    /// <summary>
    /// Goes one step back: stops editing the name, moves on from an error to the next one or to the list of accounts, or leaves the accounts.
    /// </summary>
    bool LeaveAccounts()
    {
        // Editing takes the first step back for itself, and the list stays open.
        if (accountsTransition is { IsShowing: true } && playerName is { IsEditing: true } name)
        {
            name.StopEditing();
            return true;
        }
        // The introduction is tried only if closing the list returns false, so one step closes one
        // panel at most. False from both tells the caller that no step was taken here.
        if (accountErrorTransition is not { IsShowing: true }) return Close(accountsTransition) || Close(accountsIntroTransition);
        // As long as a row still reports an error, the step back stays on the error panel. The
        // list comes back once none does.
        if (FailedAccount is { } failed)
        {
            ShowAccountError(failed);
            return true;
        }
        accountErrorTransition.Hide();
        accountsTransition?.Show();
        return true;
    }
}
