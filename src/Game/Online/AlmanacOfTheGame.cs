namespace Vornhale.Game;

/// <summary>The almanac that comes with the game: it answers in the place of a server.</summary>
public static class AlmanacOfTheGame
{
    const string Folder = "Config/Server/";

    static readonly Almanac s_almanac = new(static name => PackagedFiles.Read(Folder + name), static () => Time.Clock(), static fault => Log.Warning(fault));

    /// <summary>As a server would; null for what it does not know.</summary>
    public static string? Answer(string relativeUrl) => s_almanac.Answer(relativeUrl);

    /// <summary>In the player's language.</summary>
    public static List<object?> News => Json.Parse(s_almanac.News(Localisation.LanguageCode)) as List<object?> ?? [];

    /// <summary>The rows of these days.</summary>
    public static List<object?> Events => Json.Parse(s_almanac.Events()) as List<object?> ?? [];

    public static OnlineConfig Config => new(Json.Parse(s_almanac.Config()) as Dictionary<string, object?> ?? []);

    /// <summary>Read beside the game, which has other things to do at its start. Whoever opens the paper later finds the way paved, too.</summary>
    public static Task<OnlineConfig> ReadConfig() => Task.Run(static () =>
    {
        var config = Config;
        s_almanac.News("");
        return config;
    });
}
