/*
 * Walks through the pages behind the hub's buttons and collects every text that Legible reports as
 * faulty. For each page the test looks at the page itself, then clicks through the ways that
 * WaysOn lists for it, looking again after each, and goes back to the hub. Look repeats the check
 * in five window sizes and adds to m_faults, which is asserted once at the end. HaveRidden fills
 * the save beforehand, so that the pages show little, some or much progress.
 */
namespace Vornhale.Content.Tests;

/// <summary>Every page that one reaches from the cabin, in windows of all usual shapes: each text can be read.</summary>
public sealed class PageTests : GameTest
{
    readonly List<string> m_faults = [];

    public PageTests()
    {
        // An egg lies on the map, too.
        Time.Clock = () => new DateTime(2027, 3, 20, 12, 0, 0);
        // The clock is replaced before the game opens, so that whatever depends on the date starts
        // with that day.
        OpenGame();
    }

    /// <summary>
    /// Faults are gathered instead of asserted, so one run names all of them with page and width.
    /// The last size, 1280 by 720, stays in force for the clicks that follow.
    /// </summary>
    void Look(string page)
    {
        foreach (var (width, height) in new[] { (720, 900), (1024, 768), (1500, 1000), (1440, 900), (1280, 720) })
        {
            (Platform.Width, Platform.Height) = (width, height);
            // The new size needs some frames to reach the layout before the texts are judged.
            Seconds(0.6f);
            m_faults.AddRange(Legible.Faults().Select(fault => $"{page}, {width} wide: {fault}"));
        }
    }

    /// <summary>
    /// A missing or inactive button is passed over without failing, because not every state of the
    /// save offers every way. No time passes then, and the caller looks at the page as it stands.
    /// </summary>
    static void Click(GUIButton? button, float wait = 1)
    {
        if (button is not { Object.IsActive: true }) return;
        Road.Click(button);
        Seconds(wait);
    }

    /// <param name="places">So many mountains are his, and as rich he is.</param>
    [Theory]
    [InlineData(0, "English")]
    [InlineData(2, "German")]
    [InlineData(6, "French")]
    public void Nothing_lies_over_a_text(int places, string language)
    {
        LocManager.SetLanguage(language);
        HaveRidden(places);
        Click(GUIWorldHub.Instance!.hubButton!.Get<GUIButton>());
        WaitFor<GUIScreen_Hub>(3);
        foreach (var thing in GUIWorldHub.Instance.root!.GetAllBelow<GUIButton_PushHubScreen>())
        {
            Click(thing, 3);
            var page = GUIScreenManager.CurrentScreen!.Name;
            Look(page);
            // WaysOn is an iterator: its code after a yield runs only when this loop asks for the
            // next way, after the click and the look at the previous one.
            foreach (var (name, button) in WaysOn(GUIScreenManager.CurrentScreen))
            {
                Click(button, 2);
                Look($"{page}, {name}");
            }
            // A page may need several steps back, as when an inner panel closes first. Five tries
            // of one second each are the limit.
            for (var i = 0; i < 5 && GUIScreenManager.CurrentScreen is not GUIScreen_Hub; i++)
            {
                GUIScreenManager.Instance!.OnBack();
                Seconds(1);
            }
            Seconds(1);
        }
        Assert.Empty(m_faults);
    }

    static void HaveRidden(int places)
    {
        SaveGameManager.SetProperty(GUIScreen_HubMainMissions.ShownIntroKey, 1);
        // With 2 places this gives 2 * 2 * 34567 = 138268 coins, with 6 it gives 1244412, and with
        // 0 none, so the labels meet numbers of very different length.
        SaveGameManager.AddCoins(places * places * 34567);
        SaveGameManager.AddTokens(places * 40 + 3);
        foreach (var place in MissionManager.Instance!.mainMissions.Take(places))
        {
            SaveGameManager.AddRewardItem(place.Name, 1);
            // Two places mean up to 6 goals on each of two mountains, six places up to 18 on each
            // of six. Value and final mark are both set, so that no award is left waiting.
            foreach (var goal in place.challenges.Take(places * 3))
            {
                SaveGameManager.SetChallengeValue(goal.Name, 1_000_000);
                goal.IsFinalised = true;
            }
        }
        foreach (var set in ItemManager.Instance!.itemSets)
            foreach (var item in set.itemsList.Where(item => places > 2 && item.Price > 0)) SaveGameManager.AddRewardItem(item.Name, 1);
        // The managers load after the save has been filled, so that ranks, items and missions are
        // worked out from the new entries.
        RankManager.Instance!.Load();
        ItemManager.Instance.Load(true);
        MissionManager.Instance.Load();
        Seconds(1);
    }

    /// <summary>Tabs, places, and what else unfolds on a page.</summary>
    static IEnumerable<(string, GUIButton?)> WaysOn(GUIScreen screen)
    {
        switch (screen)
        {
            case GUIScreen_HubMainMissions map:
                // The music tab comes twice in a row, so the page is also judged after a second
                // click on the same tab.
                foreach (var tab in new[] { map.startingMountTab.button, map.directionTab.button, map.musicTrackTab.button, map.musicTrackTab.button })
                    yield return ("a tab", tab);
                // The number in the label counts presses of the right-hand button, not the
                // mountain on view.
                for (var i = 0; i < MissionManager.Instance!.mainMissions.Count; i++) yield return ($"place {i + 1}", map.missionRightButton);
                break;
            case GUIScreen_HubShop shop:
                // The goat has to speak each time, so that it shows whether he covers anything.
                shop.commentBag!.chains.RemoveAll(static chain => chain.messages.Count == 0);
                for (var i = 0; i < shop.tabList!.ElementCount; i++)
                {
                    yield return ($"tab {i}", shop.tabList.GetElementAt<GUIElement_ShopTab>(i)!.button);
                    // This runs after the tab was clicked and looked at. The null button that
                    // follows makes the caller look without clicking, while the speech is on show.
                    shop.commentBag.Speak(false);
                    yield return ($"tab {i} while the goat speaks", null);
                    yield return ($"tab {i} and what it does", shop.itemPedestal!.infoButton);
                }
                break;
            case GUIScreen_HubProfile profile:
                yield return ("friends", profile.friendsTab.tabButton);
                yield return ("goals", profile.challengesTab.tabButton);
                break;
            case GUIScreen_HubEventMissions events:
                yield return ("rating", events.ratingTab.button);
                yield return ("scores", events.leaderboardsTab.button);
                break;
            case GUIScreen_HubSettings radio:
                yield return ("settings", radio.generalSettingsTab.tabButton);
                yield return ("language", radio.languageSettingsTab.tabButton);
                yield return ("name", radio.onlineSettingsTab.tabButton);
                // The order matters here: the name tab must be open before its editors, and each
                // editor is left by its back button before the next way. A button that is still
                // inactive would be skipped silently.
                yield return ("another name", radio.onlineSettingsTab.playerNameEditButton);
                yield return ("back", radio.onlineSettingsTab.playerNameBackButton);
                yield return ("another face", radio.onlineSettingsTab.playerAvatarEditButton);
                yield return ("back", radio.onlineSettingsTab.playerAvatarBackButton);
                break;
        }
    }
}
