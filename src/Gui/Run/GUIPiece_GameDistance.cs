namespace Vornhale.Gui;

/// <summary>Shows how far the rider has come in this run.</summary>
public sealed class GUIPiece_GameDistance : GUIPiece
{
    public Label? distanceText, unitsText;

    /// <summary>Gap between the number and the word after it.</summary>
    public float unitsGap = 25;

    int m_lastDistance;

    protected override void OnUpdate()
    {
        if (Mission.Instance is not { } mission || mission.CurrentDistance == m_lastDistance) return;
        m_lastDistance = mission.CurrentDistance;
        distanceText?.Write($"{m_lastDistance:N0}");
        GUIUtils.SetTerm(unitsText, m_lastDistance == 1 ? "METRE" : "METRES");
        if (unitsText is null || distanceText is null) return;
        var place = unitsText.Object.LocalPosition;
        unitsText.Object.LocalPosition = place with { X = distanceText.Object.LocalPosition.X + distanceText.PrintedSize.X + unitsGap };
    }
}
