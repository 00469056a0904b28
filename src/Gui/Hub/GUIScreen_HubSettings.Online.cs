namespace Vornhale.Gui;

// Who the player is to others.
public sealed partial class GUIScreen_HubSettings
{
    public sealed class OnlineSettingsTab : Tab
    {
        public Label? playerNameLabel, serverErrorReasonLabel;
        public GUIButton? playerNameEditButton, showAccountFinePrintButton, hideAccountIntroButton, hideServerErrorButton, hideAccountFinePrintButton;
        public GUIButton? customPlayerNameButton, playerNameBackButton, playerAvatarEditButton, playerAvatarBackButton;
        public GUIElementList? accountList, accountPlayerNameList;
        public GUITransition? accountIntroTransition, serverErrorTransition, accountFinePrintTransition, playerNameTransition, customPlayerNameHintTransition, playerAvatarTransition;
        public Sprite? accountIntroSprite, playerAvatarSprite;
        public string authFailedString = "ACCOUNT_AUTH_FAILED_REASON";
        public TextInput? customPlayerNameInput;
        public Grid? playerAvatarGrid;
        public GUIElement_HubPlayerAvatar? playerAvatarTemplate;
    }
}
