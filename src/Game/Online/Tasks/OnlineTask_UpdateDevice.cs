/*
 * Reports the device's language, along with whatever NotificationManager adds to the same
 * dictionary before it is returned.
 */
namespace Vornhale.Game;

/// <summary>Tells the server which language the player reads.</summary>
public sealed class OnlineTask_UpdateDevice : OnlineTask
{
    public override OnlineTaskPriority Priority => OnlineTaskPriority.UpdateDevice;

    public override string Url => "/device/update";

    public override Dictionary<string, object?> GetPostData()
    {
        // The language is looked up at each call, not when the task is created.
        var body = new Dictionary<string, object?> { ["language"] = Localisation.LanguageCode };
        NotificationManager.AppendDeviceData(body);
        return body;
    }
}
