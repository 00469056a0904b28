/*
 * Overrides the manager's hooks for scheduling and clearing with empty bodies, so such a request
 * ends here without effect and without an error.
 */
namespace Vornhale.Game;

/// <summary>For systems without notifications.</summary>
public sealed class NotificationManager_None : NotificationManager
{
    protected override void DoScheduleLocalNotification(string key, long secondsFromNow, string title, string subtitle, string icon,
        Dictionary<string, object?> data)
    { }

    protected override void DoClearLocalNotification(string key) { }

    protected override void DoClearAllLocalNotifications() { }
}
