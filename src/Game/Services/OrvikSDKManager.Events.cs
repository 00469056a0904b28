namespace Vornhale.Game;

// Events for the publisher's statistics. They stay on this computer.
public sealed partial class OrvikSDKManager
{
    public static void EventWithJson(string eventId, string? label) =>
        AnalyticsManager.Remember(eventId, string.IsNullOrEmpty(label) ? "default" : label, "1");

    /// <summary>Records an event under a name that includes its kind and the screen.</summary>
    public static void EventWithSwitchScreenAndType(string eventId, EventKind eventKind, string? switchScreen)
    {
        var screen = string.IsNullOrEmpty(switchScreen) ? "" : "IN_" + switchScreen;
        EventWithJson(eventKind switch
        {
            EventKind.NONE => eventId + screen,
            EventKind.CLICK => eventId + "_CLICK" + screen,
            EventKind.CLICK_PURCHASE => eventId + "_CLICK_PURCHASE" + screen,
            EventKind.PURCHASE_SUCCESS => eventId + "_PURCHASE_SUCCESS" + screen,
            _ => eventId,
        }, null);
    }
}
