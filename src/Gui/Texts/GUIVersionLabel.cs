/*
 * Writes the version into a label whenever it is enabled: "1.2 (34)", or just "1.2" if the version
 * code is 0.
 */
namespace Vornhale.Gui;

public sealed class GUIVersionLabel : Component
{
    public Label? label;
    public string text = "VERSION";

    protected override void OnEnabled()
    {
        var version = AppInfo.VersionCode == 0 ? AppInfo.Version : $"{AppInfo.Version} ({AppInfo.VersionCode})";
        GUIUtils.SetTerm(label, text, version);
    }
}
