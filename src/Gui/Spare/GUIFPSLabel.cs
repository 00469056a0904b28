using System.Globalization;

namespace Vornhale.Gui;

/// <summary>Frames a second, for those who tune the game.</summary>
public sealed class GUIFPSLabel : Component
{
    public Label? label;

    protected override void OnAfterFrame()
    {
        if (label is not null && Time.Delta > 0) label.text = string.Format(CultureInfo.CurrentCulture, "{0:0} FPS", 1 / Time.Delta);
    }
}
