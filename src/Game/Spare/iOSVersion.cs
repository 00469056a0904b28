using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Vornhale.Game;

/// <summary>The version of a phone's system.</summary>
public static partial class iOSVersion
{
    [GeneratedRegex(@"OS (\d+)\.(\d+)(?:\.(\d))?", RegexOptions.IgnoreCase | RegexOptions.Singleline | RegexOptions.CultureInvariant)]
    private static partial Regex versionMatcher { get; }

    /// <summary>Major, minor and patch; zeros where there is none.</summary>
    public static int[] Get() => Get(RuntimeInformation.OSDescription);

    internal static int[] Get(string system)
    {
        var match = versionMatcher.Match(system);
        return [Part(1), Part(2), Part(3)];

        int Part(int group) => match.Success && int.TryParse(match.Groups[group].ValueSpan, out var number) ? number : 0;
    }
}
