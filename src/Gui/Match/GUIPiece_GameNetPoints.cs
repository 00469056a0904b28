namespace Vornhale.Gui;

/// <summary>A row for each player of a match.</summary>
public sealed class GUIPiece_GameNetPoints : GUIPiece
{
    public GUITransition? nameTransition;
    public GUIElementList? playerPointsList;
    public int playerSpacingNormal = 510, playerSpacingCramped = 480;

    /// <summary>Whoever the next powerup is meant for; 0: nobody.</summary>
    public int PowerupTargetPlayerUID { get; set; }

    public void ShowNames() => nameTransition?.Show();

    public void HideNames() => nameTransition?.Hide();

    public GUIElement_GameNetPlayerPoints? FindPlayer(int playerUID) => playerPointsList?.FindElement<GUIElement_GameNetPlayerPoints>(row => row.PlayerUID == playerUID);

    public void UpdatePoints() { }
}
