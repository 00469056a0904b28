namespace Vornhale.Gui;

/// <summary>For a page whose request fell to a login that had run out: it waits for the new one and asks once more.</summary>
sealed class SecondTry
{
    bool m_isOver;

    public void Reset() => m_isOver = false;

    /// <summary>Asked in each frame after a failure. False: it stands, and this is the reason.</summary>
    public bool IsPending(ref OnlineClient.Result failure, Action askAgain)
    {
        if (m_isOver || failure is not (OnlineClient.Result.NotLoggedIn or OnlineClient.Result.Aborted) || OnlineManager.Instance is not { } online)
            return false;
        if (!online.IsLoggedIn && online.IsLoginExpected) return true;
        m_isOver = true;
        if (online.IsLoggedIn)
        {
            askAgain();
            return true;
        }
        if (online.LastLoginError is not (OnlineClient.Result.OK or OnlineClient.Result.InProgress)) failure = online.LastLoginError;
        return false;
    }
}
