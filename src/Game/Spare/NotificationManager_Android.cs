namespace Vornhale.Game;

/// <summary>Notices on Android phones. What their system reports comes in by the calls that begin with "On".</summary>
public sealed class NotificationManager_Android : NotificationManager
{
    /// <summary>Of whoever sends notices.</summary>
    public string projectNumber = "";

    /// <summary>Take a notice back, by its number or all of them.</summary>
    public Action<int>? cancel;
    public Action? cancelAll;

    string m_registrationId = "";

    protected override void DoScheduleLocalNotification(string key, long secondsFromNow, string title, string subtitle, string icon,
        Dictionary<string, object?> data)
    { }

    /// <summary>Its number is kept under the key.</summary>
    protected override void DoClearLocalNotification(string key)
    {
        if (key.Length > 0) cancel?.Invoke(Preferences.GetInt(key));
    }

    protected override void DoClearAllLocalNotifications() => cancelAll?.Invoke();

    protected override void DoAppendDeviceData(Dictionary<string, object?> data)
    {
        if (m_registrationId.Length > 0) data["gcm_id"] = m_registrationId;
    }

    public void OnNotificationReceived(Dictionary<string, object?> data) => ProcessExtraData(new(data));

    /// <summary>The server has to know where to send them.</summary>
    public void OnRegistered(string registrationId)
    {
        m_registrationId = registrationId;
        OnlineManager.Instance?.UpdateDevice();
    }

    public void OnRegistrationFailed(string error) => m_registrationId = "";
}
