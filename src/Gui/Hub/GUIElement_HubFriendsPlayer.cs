/*
 * Fills one row of the hub's friends list from an OnlinePlayer and swaps the row between its
 * statistics and its selected view. Setup stores the player and works out whether it is the local
 * one first, because the button theme, the name and its colour depend on that. ShowAccounts then
 * adds the account rows, and their number decides whether the remove button is visible. CompareTo
 * lets a list sort the rows by their players.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A friend or the player, with their rank and medals.</summary>
public sealed class GUIElement_HubFriendsPlayer : GUIElement_Base, IComparable<GUIElement_HubFriendsPlayer>
{
    public GUIButton? selectToggleButton;
    public GUIButtonTheme? normalSelectToggleButtonTheme, localSelectToggleButtonTheme;
    public GUIButton? removeButton;
    public Sprite? iconSprite;
    public Label? playerNameLabel;
    public Colour normalPlayerNameColour = Colour.White;
    public Colour localPlayerNameColour = new(1, 0.922f, 0.016f);
    public GUITransition? statsTransition;
    public Label? rankLabel, starCountLabel, goldMedalCountLabel, silverMedalCountLabel, bronzeMedalCountLabel;
    public GUITransition? selectedTransition;

    /// <summary>Would show through which accounts the player and this friend know each other, but nothing sets this field.</summary>
    public SceneObject? accountsObject;
    public GUIElementList? accountList;
    public Label? accountsConnectedByLabel;

    public OnlinePlayer? Player { get; private set; }

    public bool IsLocalPlayer { get; set; }

    /// <summary>
    /// There is no separate flag: the state is read back from selectedTransition, so a row without
    /// that transition reports false whatever was set.
    /// </summary>
    public bool IsSelected
    {
        get => selectedTransition is { IsShowing: true };
        set
        {
            if (value) removeButton?.SkipSecondPress();
            selectedTransition?.SetVisible(value, snap: false);
            statsTransition?.SetVisible(!value, snap: false);
        }
    }

    public void Setup(OnlinePlayer player)
    {
        // Must run before Player is replaced. Setting up the same player again keeps the account
        // rows, and ShowAccounts adds just the missing ones.
        if (Player?.id != player.id) accountList?.ClearElements();
        Player = player;
        IsLocalPlayer = player.id == OnlineManager.Instance?.LastPlayerId;
        if (selectToggleButton is { } toggle)
        {
            toggle.IsSelected = false;
            toggle.toggleMode = IsLocalPlayer ? GUIButton.ToggleMode.None : GUIButton.ToggleMode.Toggle;
            toggle.Theme = IsLocalPlayer ? localSelectToggleButtonTheme : normalSelectToggleButtonTheme;
        }
        GUIUtils.SetSprite(iconSprite, GameTools.GetAvatarIconName(player.avatar));
        // Snapping puts a reused row back into its unselected view without an animation, in step
        // with the toggle cleared above.
        statsTransition?.SnapShow();
        selectedTransition?.SnapHide();
        if (playerNameLabel is not null)
        {
            playerNameLabel.colourMarks = false;
            playerNameLabel.text = IsLocalPlayer ? GUIPlayerName.Shown(player.name.Length > 0 ? player.name : SaveGameManager.LocalPlayerName)
                : OnlinePlayer.Shown(player.name);
            playerNameLabel.colour = IsLocalPlayer ? localPlayerNameColour : normalPlayerNameColour;
        }
        Write(rankLabel, player.rank);
        Write(starCountLabel, player.stars);
        Write(goldMedalCountLabel, player.goldMedals);
        Write(silverMedalCountLabel, player.silverMedals);
        Write(bronzeMedalCountLabel, player.bronzeMedals);
        ShowAccounts(player);

        static void Write(Label? label, int count)
        {
            if (label is not null) label.text = count.ToString();
        }
    }

    // Shows the accounts through which a friend is known. A friend can only be removed from the list if there are none.
    void ShowAccounts(OnlinePlayer player)
    {
        // An account that already has a row is skipped, so repeated calls add no duplicates.
        // Without a list nothing is added.
        foreach (var known in player.accounts)
            if (accountList?.FindElement<GUIElement_HubFriendsPlayerAccount>(row => row.Account == known.account) is null
                && accountList?.AddElement<GUIElement_HubFriendsPlayerAccount>() is { } added) added.Account = known.account;
        // A missing list counts as 0 and leaves at the early return, which is why accountList can
        // be used unchecked after it.
        var count = accountList?.ElementCount ?? 0;
        accountsObject?.SetActive(count > 0);
        removeButton?.Object.SetActive(count == 0);
        if (count == 0) return;
        accountList!.UpdateElementPositions();
        // The label moves left by one spacing for each row: with a spacing of 40 and 3 rows, it
        // sits 120 below the list's X.
        if (accountsConnectedByLabel is { } label)
            label.Object.LocalPosition = accountList.Object.LocalPosition - new Vector3(accountList.spacing * count, 0, 0);
    }

    /// <summary>
    /// A row that has not been set up compares as equal to any other.
    /// </summary>
    public int CompareTo(GUIElement_HubFriendsPlayer? other) => Player?.CompareTo(other?.Player) ?? 0;
}
