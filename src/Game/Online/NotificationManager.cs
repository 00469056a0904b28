namespace Vornhale.Game;

/// <summary>Notifications that the system shows while the game is closed, and the links that they bring. On a desktop there are none.</summary>
public abstract partial class NotificationManager : Singleton<NotificationManager>
{
    public const float CheckForNotificationsDuration = 5;

    float m_checkForNotificationsEndTime;

    protected abstract void DoScheduleLocalNotification(string key, long secondsFromNow, string title, string subtitle, string icon,
        Dictionary<string, object?> data);

    protected abstract void DoClearLocalNotification(string key);

    protected abstract void DoClearAllLocalNotifications();

    protected virtual void DoAppendDeviceData(Dictionary<string, object?> data) { }

    protected virtual void DoCheckForNotifications() { }

    public static void ScheduleLocalNotification(string key, long secondsFromNow, string title, string subtitle, string icon,
        Dictionary<string, object?> data) =>
        Instance?.DoScheduleLocalNotification(key, secondsFromNow, title, subtitle, icon, data);

    public static void ClearLocalNotification(string key) => Instance?.DoClearLocalNotification(key);

    public static void ClearAllLocalNotifications() => Instance?.DoClearAllLocalNotifications();

    /// <summary>Adds what the server needs to know to send notifications to this device.</summary>
    public static void AppendDeviceData(Dictionary<string, object?> data) => Instance?.DoAppendDeviceData(data);

    protected override void OnFocusChanged(bool focused)
    {
        if (!focused) return;
        m_checkForNotificationsEndTime = Time.RealNow + CheckForNotificationsDuration;
        DoCheckForNotifications();
    }
}
