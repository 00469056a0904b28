using Vornhale.Content.Tests;
using Vornhale.Desktop;
using Vornhale.Engine;
using Vornhale.Game;
using Vornhale.Support;

namespace Vornhale.Playthrough;

/// <summary>The player's friends, as the small server knows them.</summary>
public sealed class FriendScenes : SceneTest
{
    readonly ServerProcess m_server = new();

    [Scene]
    public void Friends_stand_in_the_profile()
    {
        GUIScreen_Tutorials.SkipIntro();
        OnlineClient.ChosenServer = m_server.Address;
        Showcase.Place("Scenes/Start");
        WaitFor<GUIScreen_Title>(4);
        Stage.Step(2);
        OnlineManager.Instance!.PlayerName = "Frida";
        var profile = GUIScreen.Get<GUIScreen_HubProfile>()!;
        profile.SetCurrentTab(profile.friendsTab);
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(profile, "profile"));
        WaitFor<GUIScreen_HubProfile>(4);
        Wait(() => profile.friendsTab.noFriendsTransition!.IsShown);
        PictureInEveryWindow("nobody");

        var people = new (string, string, int)[]
        {
            ("Bartholomew the Second of", "avatar_walrus", 143), ("Ann", "avatar_penguin", 60), ("[ff0000]Red", "avatar_hen", 12), ("小雪人", "avatar_goat", 9),
            ("Eve", "avatar_yeti", 3), ("Max", "nobody", 2), ("", "avatar_hen", 0),
        };
        foreach (var (name, portrait, stars) in people) SaveGameManager.AddFriend(m_server.Invite(name, portrait, stars), name);
        OnlineManager.Instance.LookupFriends();
        Wait(() => profile.friendsTab.friendList!.ElementCount == people.Length + 1);
        var ann = profile.friendsTab.friendList!.FindElement<GUIElement_HubFriendsPlayer>(row => row.Player!.name == "Ann")!;
        Click(ann.selectToggleButton);
        Stage.Step(1);
        PictureInEveryWindow("friends");

        // Forgotten, she is gone for good.
        Press(ann.removeButton);
        OnlineManager.Instance.LookupFriends();
        Wait(() => !OnlineManager.Instance.FriendPlayers.Exists(friend => friend.name == "Ann") && profile.friendsTab.friendList.ElementCount == people.Length);
    }

    static void Wait(Func<bool> isThere)
    {
        for (var i = 0; i < 600 && !isThere(); i++)
        {
            Stage.Step(1 / 60.0);
            Thread.Sleep(5);
        }
        Assert.True(isThere());
    }

    public override void Dispose()
    {
        m_server.Dispose();
        base.Dispose();
    }
}
