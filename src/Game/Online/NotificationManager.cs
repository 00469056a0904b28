namespace Vornhale.Game;

/// <summary>Links from outside into the game. None arrive yet.</summary>
public sealed class NotificationManager : Singleton<NotificationManager>
{
    public bool CanOpenDeepLink() => false;

    public bool OpenNextDeepLink() => false;
}
