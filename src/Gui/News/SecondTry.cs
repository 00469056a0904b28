namespace Vornhale.Gui;

/// <summary>For a page whose request failed because the login had run out. Waits for the new login, and then sends the request again.</summary>
sealed class SecondTry
{
    bool m_isOver;

    public void Reset() => m_isOver = false;

    /// <summary>Call this in each frame after a failure. Returns false once the failure is final. <paramref name="failure"/> is then its reason.</summary>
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
