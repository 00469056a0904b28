/*
 * Copies the mission's distance into its labels only when the number differs from the last one
 * shown, which spares formatting and translating on each update.
 */
namespace Vornhale.Game;

/// <summary>How far the run has come.</summary>
public sealed class GUIPiece_GameDistance : GUIPiece
{
    public Label? distanceText, unitsText;

    int m_lastDistance;

    protected override void OnUpdate()
    {
        if (Mission.Instance is not { } mission || mission.CurrentDistance == m_lastDistance) return;
        m_lastDistance = mission.CurrentDistance;
        if (distanceText is not null) distanceText.text = m_lastDistance.ToString("N0");
        GUIUtils.SetTerm(unitsText, m_lastDistance == 1 ? "METRE" : "METRES");
    }
}
