namespace Vornhale.Gui;

public sealed class GUIButton_Language : GUIButton
{
    /// <summary>As the game calls it, and as those who speak it do.</summary>
    public string languageName = "English", ownName = "";

    protected override void DoClick() => Choose(languageName);

    /// <summary>Nothing happens for the language that is spoken already.</summary>
    public static void Choose(string? name)
    {
        if (string.IsNullOrEmpty(name) || LocManager.IsCurrentLanguage(name)) return;
        AnalyticsManager.SendEvent("language_change", "language", name);
        LocManager.SetLanguage(name);
    }

    /// <summary>The one that is spoken lights up. A language whose letters no font of this system has would be nothing but empty boxes.</summary>
    public static void Mark(GUIButton? button, string name, string ownName)
    {
        if (button is null) return;
        button.Object.SetActive(Font.Knows(ownName));
        button.IsSelected = LocManager.IsCurrentLanguage(name);
    }
}
