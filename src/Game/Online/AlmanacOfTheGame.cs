namespace Vornhale.Game;

/// <summary>The almanac that comes with the game: it answers in place of a server.</summary>
public static class AlmanacOfTheGame
{
    const string Folder = "Config/Server/";

    static readonly Almanac s_almanac = new(static name => PackagedFiles.Read(Folder + name), static () => Time.Clock(), static fault => Log.Warning(fault));

    /// <summary>Answers a request as a server would. Returns null if the almanac has no answer.</summary>
    public static string? Answer(string relativeUrl) => s_almanac.Answer(relativeUrl);

    /// <summary>The news, in the player's language.</summary>
    public static List<object?> News => Json.Parse(s_almanac.News(Localisation.LanguageCode)) as List<object?> ?? [];

    /// <summary>The current events, as rows.</summary>
    public static List<object?> Events => Json.Parse(s_almanac.Events()) as List<object?> ?? [];

    public static OnlineConfig Config => new(Json.Parse(s_almanac.Config()) as Dictionary<string, object?> ?? []);

    /// <summary>
    /// Reads the configuration on a background thread, as the game has other things to do at its start. Also reads the news, so that the paper opens faster
    /// later.
    /// </summary>
    public static Task<OnlineConfig> ReadConfig() => Task.Run(static () =>
    {
        var config = Config;
        s_almanac.News("");
        return config;
    });
}
