/*
 * Adds the phone's token to the device data and passes the content of a received notice on to
 * ProcessExtraData. Scheduling and clearing local notices do nothing here.
 */
namespace Vornhale.Game;

/// <summary>Notices on iPhones.</summary>
public sealed class NotificationManager_iOS : NotificationManager
{
    public string deviceToken = "";

    protected override void DoScheduleLocalNotification(string key, long secondsFromNow, string title, string subtitle, string icon,
        Dictionary<string, object?> data)
    { }

    protected override void DoClearLocalNotification(string key) { }

    protected override void DoClearAllLocalNotifications() { }

    protected override void DoAppendDeviceData(Dictionary<string, object?> data)
    {
        // An empty token is left out, so the key is present only with a real value.
        if (deviceToken.Length > 0) data["apn_token"] = deviceToken;
    }

    /// <summary>What a notice has to say to the game lies under "data".</summary>
    public void ReadUserInfo(Dictionary<string, object?> userInfo)
    {
        // A missing entry or one of another type is skipped silently.
        if (userInfo.GetValueOrDefault("data") is Dictionary<string, object?> data) ProcessExtraData(new(data));
    }
}
