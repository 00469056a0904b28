namespace Vornhale.Gui;

public sealed class GUIButton_Language : GUIButton
{
    public string languageName = "English";

    protected override void DoClick() => Choose(languageName);

    /// <summary>Nothing happens for the language that is spoken already.</summary>
    public static void Choose(string? name)
    {
        if (string.IsNullOrEmpty(name) || LocManager.IsCurrentLanguage(name)) return;
        AnalyticsManager.SendEvent("language_change", "language", name);
        LocManager.SetLanguage(name);
    }
}
