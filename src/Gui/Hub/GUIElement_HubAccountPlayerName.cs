/*
 * Shows one online account as a selectable row: Setup stores the account and fills in its icon,
 * name and button, and an account that is not linked appears faded, with a notice in place of the
 * name and the button disabled.
 */
namespace Vornhale.Gui;

/// <summary>The name of a linked account, offered as the player's own.</summary>
public sealed class GUIElement_HubAccountPlayerName : GUIElement_Base
{
    public Sprite? accountSprite;
    public float accountSpriteDisabledOpacity = 0.4f;
    public Label? playerName;
    public string disconnectedNameText = "NOT_CONNECTED";
    public GUIButton? button;

    public OnlineAccount? Account { get; private set; }

    /// <summary>
    /// False until Setup has run, as Account is null before that.
    /// </summary>
    public bool IsAccountNameValid => Account is { IsLinked: true };

    public bool IsSelected
    {
        // The button holds the selection; without one this reads false and setting it does
        // nothing.
        get => button is { IsSelected: true };
        set { if (button is not null) button.IsSelected = value; }
    }

    public void Setup(OnlineAccount account)
    {
        Account = account;
        GUIUtils.SetSprite(accountSprite, account.iconName);
        if (accountSprite is not null) accountSprite.Alpha = account.IsLinked ? 1 : accountSpriteDisabledOpacity;
        if (!account.IsLinked) GUIUtils.SetTerm(playerName, disconnectedNameText);
        else if (playerName is not null) playerName.text = account.AccountName;
        if (button is not null) button.IsDisabled = !account.IsLinked;
    }
}
