namespace Vornhale.Gui;

/// <summary>Shows how many things are waiting; hidden if there are none.</summary>
public sealed class GUINotificationIndicator : Component
{
    public Label? label;

    int m_count = int.MinValue;

    public int Count
    {
        get => m_count;
        set
        {
            if (m_count == value) return;
            m_count = value;
            if (label is not null && value > 0) label.text = value.ToString("N0", Localisation.NumberFormat);
            Object.SetActive(value > 0);
        }
    }
}
