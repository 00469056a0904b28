using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Buttons for what an external account can show: its web page, its home, achievements, scores and quests.</summary>
public sealed class AccountFeatures(GUIButton? webPage, GUIButton? home, GUIButton? achievements, GUIButton? leaderboards, GUIButton? quests)
{
    /// <summary>
    /// Puts the buttons in a row, one step apart. Those for things that the account does not have are left out. All but the web page are disabled until the
    /// account is linked.
    /// </summary>
    /// <returns>Where the next button would be.</returns>
    public float Arrange(OnlineAccount account, bool isLinked, float step)
    {
        var x = 0f;
        Put(webPage, account.CanShowWebPage, isEnabled: true);
        Put(home, account.CanShowAccountHome, isLinked);
        Put(achievements, account.CanShowAchievements, isLinked);
        Put(leaderboards, account.CanShowLeaderboards, isLinked);
        Put(quests, account.CanShowQuests, isLinked);
        return x;

        void Put(GUIButton? button, bool isThere, bool isEnabled)
        {
            button?.Object.SetActive(isThere);
            if (!isThere) return;
            if (button is not null)
            {
                button.Object.LocalPosition = new Vector3(x, 0, 0);
                button.IsDisabled = !isEnabled;
            }
            x += step;
        }
    }

    public void Open(GUIButton button, OnlineAccount account)
    {
        if (button == webPage) account.ShowWebPage();
        else if (button == home) account.ShowAccountHome();
        else if (button == achievements) account.ShowAchievements();
        else if (button == leaderboards) account.ShowLeaderboards();
        else if (button == quests) account.ShowQuests();
    }
}
