namespace Vornhale.Engine;

/// <summary>Terms and their translations in the current language.</summary>
public static class Localisation
{
    /// <summary>Name such as "German"; a change tells <see cref="Changed"/>.</summary>
    public static string Language { get; set; } = "English (United States)";

    /// <summary>Two letters such as "de".</summary>
    public static string LanguageCode => throw new NotImplementedException();

    public static event Action? Changed;

    public static void AddLanguage(string name, string code) => throw new NotImplementedException();

    public static IReadOnlyList<string> Languages => throw new NotImplementedException();

    public static void AddTerm(string term, string language, string translation) => throw new NotImplementedException();

    /// <summary>False when the term is unknown; a known term may well be empty.</summary>
    public static bool TryGet(string term, out string translation) => throw new NotImplementedException();

    public static IEnumerable<string> Terms => throw new NotImplementedException();

    /// <summary>Whether two names mean one language, "German" and "German (Austria)" for one.</summary>
    public static bool IsSameLanguage(string a, string b) => throw new NotImplementedException();

    /// <summary>Name of the system's language if the game has it, else null.</summary>
    public static string? SystemLanguage => throw new NotImplementedException();
}
