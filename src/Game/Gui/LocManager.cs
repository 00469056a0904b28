namespace Vornhale.Game;

/// <summary>The game's language and the fonts that go with it.</summary>
public sealed class LocManager : Singleton<LocManager>
{
    /// <summary>Chosen whatever the player wants; empty leaves the choice.</summary>
    public string forcedLanguage = GameConst.LANGUAGE.Chinese;

    public static event Action? LanguageChanged;

    public static bool IsCurrentLanguage(string languageName) => Localisation.IsSameLanguage(Localisation.Language, languageName);

    public static void SetLanguage(string languageName) { }
}
