/*
 * Answers questions about the version from static fields; Version and Build replace a null field
 * when first read, so callers get a string.
 */
namespace Vornhale.Game;

/// <summary>Which version of the game this is.</summary>
public static class AppInfo
{
    static string? s_version;
    static int s_versionCode;
    static string? s_build;

    public static string Version => s_version ??= "";

    public static int VersionCode => s_versionCode;

    public static string Build => s_build ??= "";

    public static string StoreName => "Unknown";
}
