/*
 * Converts between dates and Unix timestamps, in UTC.
 */
namespace Vornhale.Game;

/// <summary>Dates as whole seconds since 1970.</summary>
public static class TimeUtils
{
    static readonly DateTime s_origin = DateTime.UnixEpoch;

    public static int GetCurrentUnixTimestamp() => ConvertToUnixTimestamp(Time.Clock());

    /// <summary>
    /// Rounds down, also before 1970: half a second before the origin gives -1, where a plain cast
    /// would give 0.
    /// </summary>
    public static int ConvertToUnixTimestamp(DateTime date) =>
        (int)Math.Floor((date.ToUniversalTime() - s_origin).TotalSeconds);

    public static DateTime ConvertFromUnixTimestamp(double timestamp) => s_origin.AddSeconds(timestamp);
}
