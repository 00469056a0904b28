/*
 * Collects the names of requested permissions and answers them in one batch from OnFrame.
 * RequestStarted adds a name and restarts a countdown, and the frame that ends it passes each name
 * to AndroidPermission.IsGranted and raises Granted or Denied.
 */
namespace Vornhale.Game.Quennet;

/// <summary>Answers requests for permissions a few frames later, all together.</summary>
public sealed class AndroidUtilsManager : Singleton<AndroidUtilsManager>
{
    const int PermissionPollFrameWait = 3;

    readonly List<string> m_requestedPermissions = [];
    int m_permissionPollFrameDelay;

    public void RequestStarted(string permission)
    {
        if (m_requestedPermissions.Contains(permission)) return;
        m_requestedPermissions.Add(permission);
        m_permissionPollFrameDelay = PermissionPollFrameWait;
    }

    protected override void OnFrame()
    {
        // Zero means that nothing is waiting. A request sets 3 and the frames count 2, 1, 0, so
        // the third OnFrame answers; a new name in between starts again at 3.
        if (m_permissionPollFrameDelay < 1 || --m_permissionPollFrameDelay > 0) return;
        // Handlers may ask for more permissions; those wait for their own turn.
        var count = m_requestedPermissions.Count;
        for (var i = 0; i < count; i++)
        {
            if (AndroidPermission.IsGranted(m_requestedPermissions[i])) OnPermissionGranted(m_requestedPermissions[i]);
            else OnPermissionDenied(m_requestedPermissions[i]);
        }
        m_requestedPermissions.RemoveRange(0, count);
    }

    public void OnPermissionGranted(string permission) => AndroidPermission.Granted?.Invoke(permission);

    public void OnPermissionDenied(string permission) => AndroidPermission.Denied?.Invoke(permission);
}
