namespace Vornhale.Gui;

/// <summary>A line of the list of best runs.</summary>
public sealed class GUIElement_Score : GUIElement_Base
{
    public Label? placeLabel, nameLabel, scoreLabel;

    /// <summary>Marks the run that has just ended.</summary>
    public SceneObject? currentMark;

    public void Setup(int place, ILeaderboardEntry entry, LeaderboardUnits units, bool isCurrent)
    {
        if (placeLabel is not null) placeLabel.text = place.ToString();
        if (nameLabel is not null) nameLabel.text = entry.PlayerName == SaveGameManager.DefaultPlayerName ? GUIUtils.GetTermTranslation("PLAYER_UNNAMED") : entry.PlayerName;
        if (scoreLabel is not null) scoreLabel.text = units.FormatScore(entry.Score);
        currentMark?.SetActive(isCurrent);
    }
}
