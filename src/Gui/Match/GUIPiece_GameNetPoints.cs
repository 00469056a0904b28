/*
 * Keeps a row for each player on the client's blackboard, and holds the powerup target as a mark
 * on the rows themselves. Showing the piece empties the list, refills it through UpdatePoints and
 * then listens to NetClient, so that later blackboard updates run UpdatePoints again and speech
 * goes to the speaker's row. Hiding or destroying the piece ends the listening. A click sets
 * PowerupTargetPlayerUID, as do the number keys in GUIPiece_GamePowerup.
 */
namespace Vornhale.Gui;

/// <summary>The players of a match, side by side. Clicking another player aims the next powerup at that player.</summary>
public sealed class GUIPiece_GameNetPoints : GUIPiece
{
    const float NarrowAspect = 4f / 3;

    public GUITransition? nameTransition;
    public GUIElementList? playerPointsList;
    public int playerSpacingNormal = 510, playerSpacingCramped = 480;

    /// <summary>Id of the player at whom the next powerup is aimed; 0 for nobody.</summary>
    public int PowerupTargetPlayerUID
    {
        get => playerPointsList?.FindElement<GUIElement_GameNetPlayerPoints>(static row => row.IsPowerupTarget)?.PlayerUID ?? BlackboardPlayer.INVALID_UID;
        set
        {
            if (value == PowerupTargetPlayerUID) return;
            // Visits all rows, so that marking one also unmarks the old target; an id without a
            // row leaves nobody marked. Without a list, the comparison with null is false and the
            // loop doesn't run.
            for (var i = 0; i < playerPointsList?.ElementCount; i++)
                if (playerPointsList.GetElementAt<GUIElement_GameNetPlayerPoints>(i) is { } row) row.IsPowerupTarget = row.PlayerUID == value;
        }
    }

    public void ShowNames() => nameTransition?.Show();

    public void HideNames() => nameTransition?.Hide();

    public GUIElement_GameNetPlayerPoints? FindPlayer(int playerUID)
    {
        for (var i = 0; i < playerPointsList?.ElementCount; i++)
            if (playerPointsList.GetElementAt<GUIElement_GameNetPlayerPoints>(i) is { } row && row.PlayerUID == playerUID) return row;
        return null;
    }

    protected override void OnShowing()
    {
        playerPointsList?.ClearElements();
        UpdatePoints();
        if (NetClient.Instance is not { } client) return;
        client.BlackboardUpdated += OnBlackboardUpdated;
        client.BlackboardMessageReceived += OnMessageReceived;
    }

    protected override void OnHiding() => StopListening();

    protected override void OnDestroyed()
    {
        StopListening();
        base.OnDestroyed();
    }

    void StopListening()
    {
        if (NetClient.Instance is not { } client) return;
        client.BlackboardUpdated -= OnBlackboardUpdated;
        client.BlackboardMessageReceived -= OnMessageReceived;
    }

    void OnBlackboardUpdated(ClientBlackboard match) => UpdatePoints();

    void OnMessageReceived(BlackboardMessage message)
    {
        if (message.type == BlackboardMessageType.Speech) FindPlayer(message.dataInt)?.Say(message);
    }

    public void UpdatePoints()
    {
        if (NetClient.Instance?.ClientBlackboard is not { } match || playerPointsList is not { } list) return;
        foreach (var player in match.Players)
        {
            // Setup and the click listener are for new rows only, so repeated updates don't
            // register the listener again.
            if (FindPlayer(player.uid) is { } known)
            {
                known.UpdateStatus(match, player);
            }
            else if (list.AddElement<GUIElement_GameNetPlayerPoints>() is { } row)
            {
                row.Setup(match, player);
                GUIUtils.Listen(row.button, OnPlayerClicked);
            }
        }
        list.RemoveAllElements<GUIElement_GameNetPlayerPoints>(row => row is null || match.FindPlayerByUID(row.PlayerUID) is null);
        // GUIPiece_GamePowerup picks players by row index, so this order also decides which number
        // key aims at whom.
        list.SortElements<GUIElement_GameNetPlayerPoints>(static (a, b) =>
            MatchNames.Compare(a.IsLocalPlayer, a.PlayerName, a.PlayerUID, b.IsLocalPlayer, b.PlayerName, b.PlayerUID));
        // The small tolerance absorbs rounding in the aspect. With the default spacings, a full
        // match gets 480 at 4:3 but 510 at 16:9 (about 1.78), and 510 without a camera.
        var isCramped = match.Players.Count >= Blackboard.MAX_PLAYERS && MainCamera.Instance?.Camera is { Aspect: <= NarrowAspect + 1e-4f };
        list.elementOffset = list.elementOffset with { X = isCramped ? playerSpacingCramped : playerSpacingNormal };
        list.UpdateElementPositions();
    }

    void OnPlayerClicked(GUIButton button)
    {
        if (playerPointsList?.FindElement<GUIElement_GameNetPlayerPoints>(row => row.button == button) is not { } row) return;
        // Clicking the present target again, or the local player's own row, clears the target.
        var isRefused = row.IsPowerupTarget || row.IsLocalPlayer || Mission.Instance is { EnablePowerups: false };
        PowerupTargetPlayerUID = isRefused ? BlackboardPlayer.INVALID_UID : row.PlayerUID;
    }
}
