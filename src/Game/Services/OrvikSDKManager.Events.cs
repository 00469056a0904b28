namespace Vornhale.Game;

// Events for the publisher's statistics.
public sealed partial class OrvikSDKManager
{
    public static void EventWithJson(string eventId, string label) { }

    public static void EventWithSwitchScreenAndType(string eventId, EventKind eventKind, string switchScreen) { }
}
