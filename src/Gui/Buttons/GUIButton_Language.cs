namespace Vornhale.Gui;

public sealed class GUIButton_Language : GUIButton
{
    public string languageName = "English";

    protected override void DoClick()
    {
        if (!LocManager.IsCurrentLanguage(languageName)) LocManager.SetLanguage(languageName);
    }
}
