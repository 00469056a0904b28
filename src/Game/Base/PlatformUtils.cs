namespace Vornhale.Game;

/// <summary>What kind of device the game runs on.</summary>
public static class PlatformUtils
{
    public static Platform TargetPlatform => Platform.None;

    public static bool IsAndroidTV() => false;

    public static bool IsGamepadEnabledByDefault() => IsAndroidTV();

    public static bool HasTouchOrMouseInput() => !IsAndroidTV();

    public static bool IsAntiAliasingSupported() => true;
}
