using System.Globalization;

namespace Vornhale.Gui;

/// <summary>An address that depends on the language.</summary>
public sealed class GUILinkLabel : Component
{
    public Label? label;

    /// <summary>With {0} where the language's two letters belong.</summary>
    public string url = "";

    protected override void OnEnabled()
    {
        if (label is not null) label.text = string.Format(CultureInfo.InvariantCulture, url, Localisation.LanguageCode);
    }
}
