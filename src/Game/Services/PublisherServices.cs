namespace Vornhale.Game;

/// <summary>
/// Stands in for the publisher's servers: switches, numbers and links come from the packaged file "Config/services.json". Without it, the callers' defaults
/// apply.
/// </summary>
public static class PublisherServices
{
    const string SettingsFile = "Config/services.json";

    static Dictionary<string, object?>? s_settings, s_parameters;

    static Dictionary<string, object?> Settings => s_settings ??= Load();

    static Dictionary<string, object?> Parameters => s_parameters ??= HashtableUtils.GetHashtable(Settings, "parameters");

    static Dictionary<string, object?> Load()
    {
        var fault = "is missing";
        if (PackagedFiles.Read(SettingsFile) is { } bytes)
        {
            try
            {
                if (Json.Parse(StringUtils.FromBytes(bytes)) is Dictionary<string, object?> settings) return settings;
            }
            catch (FormatException) { }
            fault = "is damaged";
        }
        Log.Warning($"{SettingsFile} {fault}; using the defaults.");
        return [];
    }

    /// <summary>Which store this copy of the game belongs to.</summary>
    public static string ChannelCode => HashtableUtils.GetString(Settings, "channel", "");

    public static string AppKey => HashtableUtils.GetString(Settings, "appKey", "");

    public static string RegionCode => HashtableUtils.GetString(Settings, "regionCode", "");

    /// <summary>Address of the game's own server; empty when there is none.</summary>
    public static string ServerAddress => HashtableUtils.GetString(Settings, "server", "");

    /// <summary>Address of a web page, such as "terms" or "rate"; empty if there is no such page.</summary>
    public static string GetLink(string name) => HashtableUtils.GetString(HashtableUtils.GetHashtable(Settings, "links"), name, "");

    public static string GetText(string key, string fallback) => HashtableUtils.GetString(Parameters, key, fallback);

    /// <summary>"on", "true" and "1" are true.</summary>
    public static bool GetBool(string key, bool fallback) => GetText(key, "").ToLowerInvariant() switch
    {
        "" => fallback,
        "on" or "true" or "1" => true,
        _ => false,
    };
}
