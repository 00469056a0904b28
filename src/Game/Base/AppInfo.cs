namespace Vornhale.Game;

/// <summary>Which version of the game this is.</summary>
public static class AppInfo
{
    static readonly Version s_version = typeof(AppInfo).Assembly.GetName().Version ?? new Version(0, 0, 0);

    public static string Version { get; } = s_version.ToString(3);

    /// <summary>The version as a single number: 1.2.3 is 10203.</summary>
    public static int VersionCode => s_version.Major * 10000 + s_version.Minor * 100 + s_version.Build;

    public static string Build { get; } = GetBuild(Version);

    public static string StoreName => "Unknown";

    /// <summary>The last part of a version number, or "0" if that is not a number.</summary>
    internal static string GetBuild(string version) => GameUtils.StringToInt(version[(version.LastIndexOf('.') + 1)..], 0).ToString();
}
