/*
 * Suggests linking an account to players who have none linked and have reached the minimum rank. A
 * click opens the online tab of the settings and stores a flag that keeps ShouldShow false.
 */
namespace Vornhale.Gui;

/// <summary>Accounts that could be linked. Once pressed, it never comes back.</summary>
public sealed class GUITitleNotification_Online : GUITitleNotification
{
    public const string HasClickedOnlineNotificationKey = "clicked_online_notification";

    public int minRankToShow = 4;

    public override bool ShouldShow =>
        Preferences.GetInt(HasClickedOnlineNotificationKey) == 0 && !OnlineAccount.Instances.Any(static account => account.IsLinked)
            && RankManager.Instance?.CurrentRank >= minRankToShow;

    protected override void OnShow() { }

    protected override void OnButtonClicked()
    {
        if (GUIScreen.Get<GUIScreen_HubSettings>() is { } settings) settings.SetCurrentTab(settings.onlineSettingsTab);
        // The flag is stored even if there is no settings screen to open.
        Preferences.SetInt(HasClickedOnlineNotificationKey, 1);
    }
}
