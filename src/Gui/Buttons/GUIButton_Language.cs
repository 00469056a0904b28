namespace Vornhale.Gui;

public sealed class GUIButton_Language : GUIButton
{
    /// <summary>The language's name in the game, and its name in the language itself.</summary>
    public string languageName = "English", ownName = "";

    protected override void DoClick() => Choose(languageName);

    /// <summary>Changes the language. Does nothing if it is the current one.</summary>
    public static void Choose(string? name)
    {
        if (string.IsNullOrEmpty(name) || LocManager.IsCurrentLanguage(name)) return;
        AnalyticsManager.SendEvent("language_change", "language", name);
        LocManager.SetLanguage(name);
    }

    /// <summary>
    /// Lights up the button if its language is the current one. Hides it if no font on this system has the letters of the language, as there would be nothing
    /// but empty boxes.
    /// </summary>
    public static void Mark(GUIButton? button, string name, string ownName)
    {
        if (button is null) return;
        button.Object.SetActive(Font.Knows(ownName));
        button.IsSelected = LocManager.IsCurrentLanguage(name);
    }
}
