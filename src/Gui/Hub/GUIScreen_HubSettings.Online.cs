/*
 * Runs the online tab of the settings, where the player picks a name and an avatar and sees linked
 * accounts and login errors. Details open as panels that take the place of the tab's content:
 * Enter swaps a panel in, Return swaps the content back, and LeaveOnlinePanel does so for the back
 * buttons and the screen's OnBack. ListenToOnlineTab wires the controls once, while SetupOnlineTab
 * refreshes the content at each opening. A name comes either from an account row or from the text
 * field, and m_selectedAccountPlayerNameIndex says which. Typed text is stored late, by
 * StoreCustomName, when the player leaves the field, the panel or the screen.
 */
namespace Vornhale.Gui;

// Who the player is to others: their name, their face, and the linked accounts by which friends find them.
public sealed partial class GUIScreen_HubSettings
{
    public sealed class OnlineSettingsTab : Tab
    {
        public Label? playerNameLabel, serverErrorReasonLabel;
        public GUIButton? playerNameEditButton, showAccountFinePrintButton, hideAccountIntroButton, hideServerErrorButton, hideAccountFinePrintButton;
        public GUIButton? customPlayerNameButton, playerNameBackButton, playerAvatarEditButton, playerAvatarBackButton;
        public GUIElementList? accountList, accountPlayerNameList;
        public GUITransition? accountIntroTransition, serverErrorTransition, accountFinePrintTransition, playerNameTransition, customPlayerNameHintTransition,
            playerAvatarTransition;
        public Sprite? accountIntroSprite, playerAvatarSprite;
        public string authFailedString = "ACCOUNT_AUTH_FAILED_REASON";
        public TextInput? customPlayerNameInput;
        public Grid? playerAvatarGrid;
        public GUIElement_HubPlayerAvatar? playerAvatarTemplate;
    }

    /// <summary>
    /// Elements are kept between openings and found again by their item, so each item gets one
    /// element and its button is listened to once.
    /// </summary>
    readonly List<GUIElement_HubPlayerAvatar> m_playerAvatars = [];

    /// <summary>Index of the linked account whose name the player uses, or -1 for a name of their own.</summary>
    int m_selectedAccountPlayerNameIndex = -1;
    /// <summary>
    /// The intro is tried once in the life of the screen object. The second flag is true while the
    /// text field holds typing that StoreCustomName has not yet stored.
    /// </summary>
    bool m_hasShownAccountIntro, m_isNameModified;

    /// <summary>
    /// An online name that is missing or empty gives way to the name in the local save.
    /// </summary>
    static string OwnName => OnlineManager.Instance is { PlayerName: { Length: > 0 } name } ? name : SaveGameManager.LocalPlayerName;

    void ListenToOnlineTab()
    {
        var tab = onlineSettingsTab;
        GUIUtils.Listen(tab.hideAccountIntroButton, _ => Return(tab.accountIntroTransition));
        GUIUtils.Listen(tab.hideServerErrorButton, _ => Return(tab.serverErrorTransition));
        GUIUtils.Listen(tab.showAccountFinePrintButton, OnAccountFinePrintButtonClicked);
        GUIUtils.Listen(tab.hideAccountFinePrintButton, OnAccountFinePrintButtonClicked);
        GUIUtils.Listen(tab.playerNameEditButton, OnPlayerNameEditButtonClicked);
        GUIUtils.Listen(tab.playerNameBackButton, _ => LeaveOnlinePanel());
        GUIUtils.Listen(tab.customPlayerNameButton, _ => SelectPlayerName(-1));
        GUIUtils.Listen(tab.playerAvatarEditButton, OnPlayerAvatarEditButtonClicked);
        GUIUtils.Listen(tab.playerAvatarBackButton, _ => LeaveOnlinePanel());
        // Without a text field the method ends here, so listeners for other controls belong above.
        if (tab.customPlayerNameInput is not { } input) return;
        input.Selected += () => SelectPlayerName(-1);
        input.Changed += OnCustomPlayerNameInputChanged;
        input.Deselected += StoreCustomName;
    }

    void SetupOnlineTab()
    {
        var tab = onlineSettingsTab;
        ShowOwnName();
        GUIUtils.SetSprite(tab.playerAvatarSprite, GameTools.GetplayerAvatarItem()?.IconName);
        foreach (var item in ItemManager.Instance?.GetItemSet("avatar")?.itemsList ?? [])
        {
            // Skips an item only if it is neither on offer nor owned. One that is unlocked but no
            // longer available stays in the grid, and so does one that is available but still
            // locked.
            if (!item.IsAvailable && !item.Unlocked) continue;
            var element = m_playerAvatars.Find(one => one.Avatar == item);
            if (element is null)
            {
                // A failed copy ends the loop, not the method: the grid and the accounts are still
                // set up.
                if (TransformUtils.Instantiate(tab.playerAvatarTemplate, tab.playerAvatarGrid?.Object) is not { } made) break;
                m_playerAvatars.Add(element = made);
                GUIUtils.Listen(element.button, OnPlayerAvatarButtonClicked);
            }
            element.Setup(item);
        }
        tab.playerAvatarGrid?.Reposition();
        SetupAccounts();
    }

    void ShowOwnName()
    {
        // The tuple assigns from left to right, so colourMarks is off before the name becomes the
        // label's text.
        if (onlineSettingsTab.playerNameLabel is { } label) (label.colourMarks, label.text) = (false, GUIPlayerName.Shown(OwnName));
    }

    // ---- panels shown instead of the tab's content ----

    void OnOnlineSettingsTabSelected()
    {
        // A login error goes before the intro, which needs at least one account and none of them
        // linked. Both use Enter, which demands that the tab's transition is showing already, so
        // SelectTab must show it before it calls this handler.
        if (HasLoginError) ShowLoginError();
        else if (!m_hasShownAccountIntro && OnlineAccount.Instances.Count > 0 && !OnlineAccount.Instances.Exists(static account => account.IsLinked))
            ShowAccountIntro();
        onlineSettingsTab.accountList?.ForEachElement<GUIElement_HubSettingsAccount>(static row => row?.OnShowing());
    }

    void OnOnlineSettingsTabDeselected()
    {
        // Hides the panels directly instead of through Return, which would show the tab's content
        // again while the player is leaving it.
        var tab = onlineSettingsTab;
        foreach (var panel in new[] { tab.accountIntroTransition, tab.accountFinePrintTransition, tab.playerNameTransition, tab.playerAvatarTransition,
            tab.customPlayerNameHintTransition, tab.serverErrorTransition }) panel?.Hide();
        tab.accountList?.ForEachElement<GUIElement_HubSettingsAccount>(static row => row?.OnHiding());
    }

    /// <summary>Shows a panel instead of the tab's content. Returns false if that content is not on screen.</summary>
    bool Enter(GUITransition? panel)
    {
        // This check keeps the panels apart. While the fine print is open, the content is hidden,
        // so a request for the error panel returns false and changes nothing.
        if (panel is not { IsShowing: false } || onlineSettingsTab.transition is not { IsShowing: true } content) return false;
        content.Hide();
        panel.Show();
        return true;
    }

    bool Return(GUITransition? panel)
    {
        // False means that this panel was not open, which lets LeaveOnlinePanel go on to the next
        // one.
        if (panel is not { IsShowing: true }) return false;
        panel.Hide();
        onlineSettingsTab.transition?.Show();
        return true;
    }

    /// <summary>
    /// Returns whether a panel was closed. OnBack leaves the settings only on false, so a new panel
    /// must be added here too, or going back would skip it.
    /// </summary>
    bool LeaveOnlinePanel()
    {
        var tab = onlineSettingsTab;
        if (tab.playerNameTransition is { IsShowing: true })
        {
            // Must come before ShowOwnName, or the label would still show the name from before the
            // typing.
            StoreCustomName();
            tab.customPlayerNameHintTransition?.Hide();
            ShowOwnName();
            return Return(tab.playerNameTransition) && Select(tab.playerNameEditButton);
        }
        if (Return(tab.playerAvatarTransition)) return Select(tab.playerAvatarEditButton);
        // The chain stops at the first panel that was open, so one press closes one panel.
        return Return(tab.accountFinePrintTransition) || Return(tab.serverErrorTransition) || Return(tab.accountIntroTransition);

        // The second half of a double press on "OK" would open the panel again.
        static bool Select(GUIButton? button)
        {
            button?.SkipSecondPress();
            // Puts a controller's selection on the button that opened the panel, since the control
            // selected before was hidden with it.
            if (UiInput.Scheme == ControlScheme.Controller) UiInput.Selected = button?.Object;
            return true;
        }
    }

    // ---- accounts ----

    void SetupAccounts() => GUIElement_HubSettingsAccount.Fill(onlineSettingsTab.accountList, OnShowLinkErrorClicked);

    /// <summary>
    /// A login still in progress does not count as an error, nor does a missing OnlineManager.
    /// </summary>
    static bool HasLoginError => OnlineManager.Instance is { LastLoginError: not (OnlineClient.Result.OK or OnlineClient.Result.InProgress) };

    void ShowLoginError()
    {
        if (!Enter(onlineSettingsTab.serverErrorTransition)) return;
        // Callers must have checked HasLoginError, which also proves that Instance is not null.
        GUIUtils.SetTerm(onlineSettingsTab.serverErrorReasonLabel, OnlineClient.GetDisplayErrorMessage(OnlineManager.Instance!.LastLoginError));
    }

    void ShowAccountIntro()
    {
        m_hasShownAccountIntro = true;
        // Needs at least one account, which the caller has checked. The flag above is set even if
        // Enter refuses the panel.
        GUIUtils.SetSprite(onlineSettingsTab.accountIntroSprite, OnlineAccount.Instances[0].iconName);
        Enter(onlineSettingsTab.accountIntroTransition);
    }

    void OnShowLinkErrorClicked(GUIElement_HubSettingsAccount row)
    {
        if (row.Account is { } account) ShowLinkAccountError(account);
    }

    /// <summary>
    /// The reason is written only if the panel could be opened. With another panel open, or the tab
    /// out of sight, the call does nothing.
    /// </summary>
    public void ShowLinkAccountError(OnlineAccount account)
    {
        if (Enter(onlineSettingsTab.serverErrorTransition))
            GUIElement_HubSettingsAccount.Explain(account, onlineSettingsTab.serverErrorReasonLabel, onlineSettingsTab.authFailedString);
    }

    void OnAccountFinePrintButtonClicked(GUIButton button)
    {
        // Serves both buttons: the show button opens the panel and any other sender closes it.
        if (button == onlineSettingsTab.showAccountFinePrintButton) Enter(onlineSettingsTab.accountFinePrintTransition);
        else Return(onlineSettingsTab.accountFinePrintTransition);
    }

    // ---- the player's name ----

    void OnPlayerNameEditButtonClicked(GUIButton button)
    {
        if (Enter(onlineSettingsTab.playerNameTransition)) SetupPlayerNameContent();
    }

    void SetupPlayerNameContent()
    {
        var (tab, name) = (onlineSettingsTab, OwnName);
        // Starts from a name of the player's own, and the loop then looks for a linked account
        // with the same name. With linked accounts "Ann" and "Ben" and the name "Ben", the index
        // ends as 1.
        m_selectedAccountPlayerNameIndex = -1;
        for (var i = 0; i < OnlineAccount.Instances.Count; i++)
        {
            var account = OnlineAccount.Instances[i];
            // Reuses the account's row if there is one, and adds a row otherwise. The index counts
            // accounts here but rows in SelectPlayerName, so rows must stay in the order of
            // OnlineAccount.Instances.
            if ((tab.accountPlayerNameList?.FindElement<GUIElement_HubAccountPlayerName>(one => one.Account == account)
                ?? tab.accountPlayerNameList?.AddElement<GUIElement_HubAccountPlayerName>()) is not { } row) continue;
            GUIUtils.Listen(row.button, OnAccountPlayerNameButtonClicked);
            row.Setup(account);
            // The test for a negative index lets the first match win, so two accounts with the
            // same name do not both appear selected.
            row.IsSelected = m_selectedAccountPlayerNameIndex < 0 && account.IsLinked && account.AccountName == name;
            if (row.IsSelected) m_selectedAccountPlayerNameIndex = i;
        }
        tab.accountPlayerNameList?.UpdateElementPositions();
        ShowTypedName();
        if (tab.customPlayerNameButton is not null) tab.customPlayerNameButton.IsSelected = m_selectedAccountPlayerNameIndex < 0;
        tab.customPlayerNameHintTransition?.SetVisible(m_selectedAccountPlayerNameIndex < 0 && OnlineAccount.Instances.Count > 0, snap: true);
        if (m_selectedAccountPlayerNameIndex < 0) tab.customPlayerNameInput?.SelectAll();
    }

    // Writes the player's name into the text field, or leaves the field empty if the player has not chosen a name.
    void ShowTypedName()
    {
        if (onlineSettingsTab.customPlayerNameInput is { } input) input.Value = GameManager.IsNameless(OwnName) ? "" : OwnName;
        // Cleared after the field is written, so that a change event raised by the assignment
        // cannot pass for typing.
        m_isNameModified = false;
    }

    void OnAccountPlayerNameButtonClicked(GUIButton button)
    {
        var index = onlineSettingsTab.accountPlayerNameList?.FindElementIndex<GUIElement_HubAccountPlayerName>(row => row.button == button) ?? -1;
        // A row whose account name is not valid ignores the click. An index of 0 or more also
        // proves that the list exists.
        if (index >= 0 && onlineSettingsTab.accountPlayerNameList!.GetElementAt<GUIElement_HubAccountPlayerName>(index)!.IsAccountNameValid)
            SelectPlayerName(index);
    }

    /// <summary>
    /// Picks the source of the name: a row index, or a negative number for the text field. An
    /// account's name is taken over at once, while a typed one waits for StoreCustomName.
    /// </summary>
    public void SelectPlayerName(int index)
    {
        m_selectedAccountPlayerNameIndex = index;
        var tab = onlineSettingsTab;
        if (tab.customPlayerNameButton is not null) tab.customPlayerNameButton.IsSelected = index < 0;
        if (index < 0) tab.customPlayerNameInput?.SelectAll();
        // Without a list, the comparison with null is false and the loop does not run.
        for (var i = 0; i < tab.accountPlayerNameList?.ElementCount; i++)
        {
            var row = tab.accountPlayerNameList.GetElementAt<GUIElement_HubAccountPlayerName>(i)!;
            row.IsSelected = i == index;
            if (row is { IsSelected: true, Account: { } account }) GUIPlayerName.Rename(GUIPlayerName.CleanName(account.AccountName));
        }
        ShowHint();
        ShowOwnName();
    }

    // Typing only marks the name as changed. It is stored once the player has finished, not letter by letter.
    void OnCustomPlayerNameInputChanged()
    {
        m_isNameModified = true;
        // UTF-16 writes characters above U+FFFF, such as many emoji, as surrogate pairs. They are
        // taken out here while the player is still typing.
        if (onlineSettingsTab.customPlayerNameInput is { } input) input.Value = StringUtils.StripUnicodeSurrogates(input.Value);
        ShowHint();
    }

    void StoreCustomName()
    {
        // Several paths lead here, and the flag keeps a second call from storing again. The index
        // check keeps leftover typing from replacing an account name picked afterwards.
        if (!m_isNameModified || m_selectedAccountPlayerNameIndex >= 0 || onlineSettingsTab.customPlayerNameInput is not { } input) return;
        GUIPlayerName.Rename(GUIPlayerName.CleanName(input.Value));
        // Reads the name back, so the field shows what was really stored, and clears the flag.
        ShowTypedName();
        ShowOwnName();
    }

    // Would show a hint to players who use a name of their own instead of a linked account's, but nothing sets the hint's panel.
    void ShowHint() => onlineSettingsTab.customPlayerNameHintTransition?.SetVisible(
        m_selectedAccountPlayerNameIndex < 0 && OnlineAccount.Instances.Count > 0
            && !OnlineAccount.Instances.Exists(account => account.IsLinked && account.AccountName == onlineSettingsTab.customPlayerNameInput?.Value),
            snap: false);

    // ---- the player's face ----

    void OnPlayerAvatarEditButtonClicked(GUIButton button)
    {
        if (Enter(onlineSettingsTab.playerAvatarTransition)) MarkAvatar(GameTools.GetplayerAvatarItem());
    }

    void MarkAvatar(Item? chosen)
    {
        foreach (var one in m_playerAvatars)
        {
            one.IsSelected = one.Avatar == chosen;
            // With a controller, the selection follows the chosen avatar, both when the panel
            // opens and after a choice.
            if (one.IsSelected && UiInput.Scheme == ControlScheme.Controller) UiInput.Selected = one.button?.Object;
        }
    }

    void OnPlayerAvatarButtonClicked(GUIButton button)
    {
        // Ignores clicks once the panel is no longer showing, and clicks on locked avatars, which
        // the grid can contain.
        if (onlineSettingsTab.playerAvatarTransition is not { IsShowing: true }
            || m_playerAvatars.Find(one => one.button == button)?.Avatar is not { Unlocked: true } item) return;
        GUIPlayerName.ChooseAvatar(item);
        GUIUtils.SetSprite(onlineSettingsTab.playerAvatarSprite, item.IconName);
        MarkAvatar(item);
    }
}
