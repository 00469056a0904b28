namespace Vornhale.Game;

/// <summary>What kind of device the game runs on.</summary>
public static class PlatformUtils
{
    public static Platform TargetPlatform => Platform.None;

    /// <summary>The bare name of the system: the version and the rest are nobody's business.</summary>
    public static string SystemName => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : OperatingSystem.IsLinux() ? "Linux"
        : "Other";

    public static bool IsAndroidTV() => false;

    public static bool IsGamepadEnabledByDefault() => IsAndroidTV();

    public static bool HasTouchOrMouseInput() => !IsAndroidTV();

    public static bool IsAntiAliasingSupported() => true;
}
