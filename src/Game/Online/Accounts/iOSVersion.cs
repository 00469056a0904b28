namespace Vornhale.Game;

/// <summary>The version of a phone's system.</summary>
public static class iOSVersion
{
    /// <summary>Major, minor and patch; zeros where there is none.</summary>
    public static int[] Get() => [0, 0, 0];
}
