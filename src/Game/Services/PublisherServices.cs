namespace Vornhale.Game;

/// <summary>Stands in for the publisher's servers: every answer comes from the packaged settings.</summary>
public static class PublisherServices
{
    public static string ChannelCode => "Desktop";

    public static string GetText(string key, string fallback) => fallback;

    public static bool GetBool(string key, bool fallback) => fallback;
}
