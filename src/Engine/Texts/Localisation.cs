using System.Globalization;
using System.Text;

namespace Vornhale.Engine;

/// <summary>Terms and their translations in the current language.</summary>
public static class Localisation
{
    // The texts come from the content and stay the same from game to game.
    [SurvivesRestart] static readonly List<(string Name, string Code)> s_languages = [];
    [SurvivesRestart] static readonly Dictionary<string, Dictionary<string, string>> s_terms = [];

    [SurvivesRestart] static volatile bool s_hasRead;
    [SurvivesRestart] static readonly Lock s_reading = new();

    static string s_language = "English (United States)";

    /// <summary>A name such as "German". A variant such as "German (Austria)" chooses the same language, and an unknown name changes nothing.</summary>
    public static string Language
    {
        get => s_language;
        set
        {
            ReadTables();
            s_language = Find(value) ?? s_language;
        }
    }

    /// <summary>Two letters such as "de".</summary>
    public static string LanguageCode
    {
        get
        {
            ReadTables();
            foreach (var (name, code) in s_languages)
                if (name == s_language) return code;
            return "en";
        }
    }

    static readonly NumberFormatInfo s_englishNumbers = Numbers(",", ".", "%"), s_frenchNumbers = Numbers("\u202F", ",", "\u00A0%"),
        s_germanNumbers = Numbers(".", ",", "\u00A0%"), s_southernNumbers = Numbers(".", ",", "%");

    /// <summary>How numbers are written for the player. Whatever is saved or sent stays in the invariant culture.</summary>
    public static NumberFormatInfo NumberFormat => LanguageCode switch
    {
        "de" => s_germanNumbers,
        "fr" => s_frenchNumbers,
        "it" or "es" => s_southernNumbers,
        _ => s_englishNumbers,
    };

    // Pattern 1 puts the percent sign right behind the number.
    static NumberFormatInfo Numbers(string group, string point, string percent) => NumberFormatInfo.ReadOnly(new NumberFormatInfo
    {
        NumberGroupSeparator = group, NumberDecimalSeparator = point, PercentSymbol = percent, PercentPositivePattern = 1,
    });

    /// <summary>Called when new content is registered. Its texts are read when next needed.</summary>
    internal static void MarkStale() => s_hasRead = false;

    /// <summary>
    /// Reads all tables of texts, unless that has been done. Recipes on other threads wait here until it is finished. The thread that is reading does not wait,
    /// so a table may itself ask for texts.
    /// </summary>
    static void ReadTables()
    {
        if (s_hasRead || s_reading.IsHeldByCurrentThread) return;
        lock (s_reading)
        {
            if (s_hasRead) return;
            try
            {
                foreach (var path in AssetStore.Paths)
                {
                    if (!path.StartsWith("Texts/", StringComparison.Ordinal) || AssetStore.Load<TextTable>(path) is not { } table) continue;
                    foreach (var (name, code) in TextTable.Languages) AddLanguage(name, code);
                    table.Read();
                }
            }
            finally { s_hasRead = true; }
        }
    }

    public static void AddLanguage(string name, string code)
    {
        for (var i = 0; i < s_languages.Count; i++)
        {
            if (s_languages[i].Name != name) continue;
            s_languages[i] = (name, code);
            return;
        }
        s_languages.Add((name, code));
    }

    public static IReadOnlyList<string> Languages
    {
        get
        {
            ReadTables();
            return s_languages.ConvertAll(l => l.Name);
        }
    }

    public static void AddTerm(string term, string language, string translation)
    {
        if (!s_terms.TryGetValue(term, out var translations)) s_terms[term] = translations = [];
        translations[language] = translation;
    }

    /// <summary>
    /// Finds the translation of a term. False if the term is unknown; a known term may well be empty. What is missing in the current language is given in the
    /// first language of the game.
    /// </summary>
    public static bool TryGet(string term, out string translation)
    {
        ReadTables();
        translation = "";
        if (!s_terms.TryGetValue(term, out var translations)) return false;
        if (translations.TryGetValue(s_language, out var exact)) translation = exact;
        else if (s_languages.Count > 0 && translations.TryGetValue(s_languages[0].Name, out var first)) translation = first;
        return true;
    }

    /// <summary>Whether two names mean the same language, as "German" and "German (Austria)" do.</summary>
    public static bool IsSameLanguage(string a, string b) => Root(a).Equals(Root(b), StringComparison.OrdinalIgnoreCase);

    static ReadOnlySpan<char> Root(string name)
    {
        var end = name.IndexOf('(');
        return (end < 0 ? name.AsSpan() : name.AsSpan(0, end)).Trim();
    }

    static string? Find(string language)
    {
        foreach (var (name, _) in s_languages)
            if (name.Equals(language, StringComparison.OrdinalIgnoreCase)) return name;
        foreach (var (name, _) in s_languages)
            if (IsSameLanguage(name, language)) return name;
        return null;
    }

    /// <summary>Name of the system's language if the game has it, and the letters for it; else null.</summary>
    public static string? SystemLanguage
    {
        get
        {
            ReadTables();
            var wanted = Runtime.Platform.System.LanguageCode;
            foreach (var (name, code) in s_languages)
                if (wanted.Length > 0 && code.Equals(wanted, StringComparison.OrdinalIgnoreCase)) return IsLegible(name) ? name : null;
            return null;
        }
    }

    // Whether a font has the letters of a language. Without such a font, the player could not even read how to choose another language.
    static bool IsLegible(string language)
    {
        foreach (var translations in s_terms.Values)
            if (translations.TryGetValue(language, out var text) && !Ascii.IsValid(text)) return Font.Knows(text);
        return true;
    }
}
