namespace Vornhale.Gui;

// What has come from elsewhere and waits for a free moment.
public sealed partial class GUIScreen_Title
{
    partial void OpenWhatWaits()
    {
        if (!Conflicts.OpenScreen() && NotificationManager.CanOpenDeepLink()) NotificationManager.OpenNextDeepLink();
    }
}
