namespace Vornhale.Game.Quennet;

/// <summary>Permissions of the device. A desktop grants them all.</summary>
public static class AndroidPermission
{
    public const string GET_ACCOUNTS = "android.permission.GET_ACCOUNTS";

    public static Action<string>? Granted;
    public static Action<string>? Denied;

    public static bool IsGranted(string permission) => true;

    public static void Request(string permission) => AndroidUtilsManager.Instance?.RequestStarted(permission);
}
