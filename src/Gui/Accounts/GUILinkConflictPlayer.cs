/*
 * Fills a card with a player's avatar, name, figures and linked accounts, one row for each
 * account. The card does not handle its button; its owner listens to that.
 */
namespace Vornhale.Gui;

/// <summary>One of the two players to choose between.</summary>
public sealed class GUILinkConflictPlayer : Component
{
    public Sprite? iconSprite;
    public Label? nameLabel, rankLabel, starCountLabel, coinCountLabel;
    public GUIButton? button;
    public GUIElementList? accountList;

    /// <param name="player">Whom the card shows.</param>
    /// <param name="strikeoutAccount">The account that this player may lose. It is crossed out.</param>
    public void Setup(OnlinePlayer player, OnlineAccount? strikeoutAccount)
    {
        // An avatar that is not found leaves the icon unchanged.
        if (ItemManager.Instance?.GetItem("avatar", player.avatar) is { } avatar) GUIUtils.SetSprite(iconSprite, avatar.IconName);
        Write(nameLabel, GUIPlayerName.Shown(player.name));
        Write(rankLabel, player.rank.ToString());
        Write(starCountLabel, player.stars.ToString());
        Write(coinCountLabel, player.coins.ToString("N0", Localisation.NumberFormat));
        if (accountList is null) return;
        // Without this, a second Setup would add to the old rows.
        accountList.ClearElements();
        // The null check matters when strikeoutAccount is null too: the two would be equal, and an
        // unknown account would be crossed out.
        foreach (var linked in player.accounts)
            accountList.AddElement<GUIElement_AccountLinkConflictAccount>()?.Setup(linked.name, linked.account?.iconName ?? "", linked.account is not null
                && linked.account == strikeoutAccount);
        accountList.UpdateElementPositions();

        static void Write(Label? label, string text)
        {
            if (label is not null) label.text = text;
        }
    }
}
