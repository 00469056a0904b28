namespace Vornhale.Gui;

// Accounts elsewhere that can be linked. There are none yet, so none of this is ever seen.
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

    static int CountAccounts() => 0;

    void ShowAccounts() { }

    static bool LeaveAccounts() => false;
}
