using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The profile's page of friends. The player is listed among them.</summary>
static class FriendsPage
{
    const float RowWidth = 1520, RowHeight = 176, RowStep = 196, Height = 1080;

    [Asset("Texts/friends")]
    static TextTable Texts() => new("""
        FRIENDS_NOBODY | Nobody yet. Ride against somebody. | Noch niemand. Fahr mit anderen. | Encore personne. Défie quelqu’un. | Ancora nessuno. Sfida qualcuno. | Nadie todavía. Reta a alguien. | 还没有人。找人比一场吧。
        FRIENDS_LOADING | Calling across the valley … | Ein Ruf übers Tal … | On appelle à travers la vallée… | Un richiamo attraverso la valle… | Llamando a través del valle… | 正在朝山谷对面喊话……
        PLAYER_SOMEBODY | Somebody | Jemand | Quelqu’un | Qualcuno | Alguien | 某人
        FRIENDS_FORGET | Forget | Vergessen | Oublier | Dimentica | Olvidar | 忘掉
        """);

    /// <summary>One player in the list: face, name, and what they have reached. A selected friend can be removed.</summary>
    [Asset("Elements/Friend")]
    static SceneObject Friend()
    {
        var root = ListTemplates.Root("Friend");
        var row = root.Add<GUIElement_HubFriendsPlayer>();
        row.selectToggleButton = Button<GUIButton>(root, "usual", 0, 0, RowWidth, RowHeight);
        (row.normalSelectToggleButtonTheme, row.localSelectToggleButtonTheme) = (SwitchTheme("usual", "off"), Theme("go"));
        row.localPlayerNameColour = Colour.White;
        var face = row.selectToggleButton.content!;
        row.iconSprite = face.AddSprite("", -660, 8, 130, 130, name: "Face");
        row.playerNameLabel = face.AddLabel("", 92, -570, 8, Pivot.Left, name: "Name").Fit(500, 130);

        var stats = face.AddGroup("Reached").Object;
        row.statsTransition = Fade(stats);
        stats.AddSprite("disc", 18, 8, 108, 108, Ink, "Rank").depth = 1;
        row.rankLabel = stats.AddLabel("", 62, 18, 10, name: "Number").Fit(92, 90);
        row.rankLabel.depth = 2;
        row.starCountLabel = Count(stats, "star", 130, 92);
        row.goldMedalCountLabel = Count(stats, "medal_3", 322, 80);
        row.silverMedalCountLabel = Count(stats, "medal_2", 466, 80);
        row.bronzeMedalCountLabel = Count(stats, "medal_1", 610, 80);

        // The button for removing a friend has a panel of its own, as it lies on the row, which is a button, too.
        var chosen = root.AddNode("Chosen");
        chosen.Add<Panel>().depth = 3;
        row.removeButton = TextButton(chosen, "danger", "FRIENDS_FORGET", 480, 0, 480, 140);
        row.selectedTransition = Hidden(Pop(row.removeButton.Object));
        return root;
    }

    static Label Count(SceneObject stats, string picture, float x, float size)
    {
        stats.AddSprite(picture, x, 8, size, size).depth = 1;
        return stats.AddLabel("", 58, x + size * 0.47f, 8, Pivot.Left, name: "Count");
    }

    /// <summary>Fills the page and sets up its tab, which is only shown if there is a server for players to meet on.</summary>
    public static void Add(SceneObject page, GUIScreen_HubProfile.FriendsTab tab, GUIButton button)
    {
        tab.tabButton = button;
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(34, 20, 92), (-18, -2, 112)])
            button.content!.AddSprite("icon person", x, y, size, size);

        // All messages are in the same place: while loading, without friends, or after an error.
        tab.loadingTransition = Hidden(Fade(Term(page, "FRIENDS_LOADING", 92, 0, 60, colour: Quiet).Fit(1400, 260).Object));
        tab.noFriendsTransition = Hidden(Fade(Term(page, "FRIENDS_NOBODY", 92, 0, 60, colour: Quiet).Fit(1400, 260).Object));
        tab.errorReasonLabel = page.AddLabel("", 84, 0, 60, colour: Quiet, name: "Error").Fit(1400, 400);
        tab.errorTransition = Hidden(Fade(tab.errorReasonLabel.Object));

        var window = page.AddGroup("Window").Object;
        tab.friendListTransition = Hidden(Fade(window));
        var content = window.AddNode("Scroll");
        var panel = content.Add<Panel>();
        (panel.depth, panel.clips, panel.clipSize, panel.clipSoftness) = (1, true, new Vector2(RowWidth + 60, Height), new Vector2(0, 20));
        tab.scrollView = content.Add<ScrollView>();
        content.Add<FollowsKeys>();
        var ground = window.AddGroup("Ground", 0, 0, RowWidth, Height).Object;
        ground.Add<TouchArea>();
        ground.Add<DragScrollView>().scrollView = tab.scrollView;
        tab.friendList = content.AddNode("Friends", 0, Height / 2 - RowStep / 2 - 10).AddList("Elements/Friend", GUIElementList.Alignment.Top, RowStep, 6);
    }
}
