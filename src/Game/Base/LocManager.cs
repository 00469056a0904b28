namespace Vornhale.Game;

/// <summary>Switches the language, and the fonts if the new language needs different ones.</summary>
public sealed class LocManager : Singleton<LocManager>
{
    public sealed class FontSet
    {
        public Font? title, header, general, button, name, numbers, numbersbmp;

        // All fonts except numbersbmp, which has no effect.
        internal Font?[] Switched => [title, header, general, button, name, numbers];
    }

    public sealed class LanguageFontData
    {
        public string languageName = "";
        public FontSet fontOverrides = new();
    }

    const string LanguageKey = "language";

    /// <summary>If set, the game starts in this language, whatever the player has chosen.</summary>
    public string forcedLanguage = "Chinese (PRC)";
    public FontSet fontReferences = new();
    public LanguageFontData[] fontMap = [];

    Font?[] m_fontDefaults = [];

    /// <summary>Raised after the language and its fonts have been set.</summary>
    public static event Action? LanguageChanged;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_fontDefaults = Array.ConvertAll(fontReferences.Switched, font => font?.replacement);
        Preferences.Returned += ReadLanguage;
    }

    protected override void OnStarted() => ReadLanguage();

    void ReadLanguage()
    {
        if (forcedLanguage.Length > 0) Localisation.Language = forcedLanguage;
        else Localisation.Language = Preferences.GetText(LanguageKey, Localisation.SystemLanguage ?? "English");
        SetUpLanguageFonts();
        LanguageChanged?.Invoke();
    }

    protected override void OnDestroyed()
    {
        Preferences.Returned -= ReadLanguage;
        SetFonts(null);
        base.OnDestroyed();
    }

    /// <summary>Whether the game cannot be shown in the language of the player's system, and the player has not chosen another yet.</summary>
    public static bool IsPlayerForeign => Runtime.Platform.System.LanguageCode.Length > 0 && Localisation.SystemLanguage is null
        && Preferences.GetText(LanguageKey).Length == 0;

    public static bool IsCurrentLanguage(string languageName) => Localisation.IsSameLanguage(languageName, Localisation.Language);

    public static void SetLanguage(string languageName)
    {
        var before = Localisation.Language;
        Localisation.Language = languageName;
        if (Localisation.Language == before) return;
        Preferences.SetText(LanguageKey, Localisation.Language, isChosen: true);
        Instance?.SetUpLanguageFonts();
        LanguageChanged?.Invoke();
    }

    public void SetUpLanguageFonts()
    {
        var language = Localisation.Language;
        var entry = Array.Find(fontMap, data => data.languageName.Equals(language, StringComparison.OrdinalIgnoreCase))
            ?? Array.Find(fontMap, data => Localisation.IsSameLanguage(data.languageName, language));
        if (entry is not null) SetFonts(entry.fontOverrides);
    }

    void SetFonts(FontSet? overrides)
    {
        var fonts = fontReferences.Switched;
        var others = overrides?.Switched;
        for (var i = 0; i < fonts.Length; i++)
            if (fonts[i] is { } font) font.replacement = others?[i] ?? m_fontDefaults[i];
    }
}
