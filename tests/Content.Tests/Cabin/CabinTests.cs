/*
 * Walks through the cabin as a player would, by button, pointer and key, and checks pages, purse,
 * shop and event cabinet. The constructor opens the game, and each test then calls Enter, which
 * goes from the title into the room. From there a test finds a hanging thing by the type of screen
 * it opens, follows it, and returns through OnBack. Waits stand between the steps because screens
 * and the room change over several frames. Tokens, coins and choices are read back from
 * SaveGameManager.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>In through the door, to everything that hangs there, and out again.</summary>
public sealed class CabinTests : GameTest
{
    /// <summary>
    /// A template named after the event of the week. It is made for every test, but only the one
    /// that pays for a ride puts it among the event missions.
    /// </summary>
    readonly Mission m_event;

    public CabinTests()
    {
        OpenGame();
        m_event = SceneObject.NewTemplate(EventOfTheWeek).Add<Mission_Escape>();
        // Marks the introduction of the missions page as seen, so that it does not come between a
        // test and that page.
        SaveGameManager.SetProperty(GUIScreen_HubMainMissions.ShownIntroKey, 1);
    }

    /// <summary>
    /// Searched anew at each read: empty before the room is entered and after it is left. Keep the
    /// result in a variable if the same list is needed while the room is away.
    /// </summary>
    static List<GUIButton_PushHubScreen> Things => GUIWorldHub.Instance!.root!.GetAllBelow<GUIButton_PushHubScreen>();

    /// <summary>
    /// Expects the title to be showing. The extra second and a half lets the room settle before
    /// anything in it is pressed or measured.
    /// </summary>
    static void Enter()
    {
        Press(GUIWorldHub.Instance!.hubButton!.Get<GUIButton>());
        WaitFor<GUIScreen_Hub>(3);
        Seconds(1.5f);
    }

    [Fact]
    public void Who_has_learnt_everything_finds_a_purse_in_the_cabin_and_only_once()
    {
        // Marks the reward as not yet given; the second visit below shows that fetching it once is
        // enough.
        SaveGameManager.TutorialReward = false;
        var parcels = GUIPiece.Get<GUIPiece_Gift>()!;
        Enter();
        Seconds(1);
        Press(parcels.giftButton);
        Seconds(2);
        Press(parcels.continueButton);
        Seconds(2);
        Assert.Equal(18, SaveGameManager.Tokens);
        Assert.False(parcels.IsShowing);

        Assert.True(GUIScreenManager.CurrentScreen!.OnBack());
        WaitFor<GUIScreen_Title>(4);
        Seconds(1);
        Enter();
        Seconds(2);
        // The total is compared as well as the parcel, so a purse paid out without showing itself
        // would also fail.
        Assert.Equal((18, false), (SaveGameManager.Tokens, parcels.IsShowing));
    }

    [Fact]
    public void Each_thing_leads_to_its_page_and_every_way_back_leads_through_the_cabin()
    {
        SaveGameManager.AddTokens(1);
        Assert.Empty(Things);
        Platform.Width = 960;
        Enter();
        var eye = MainCamera.Instance!.Object;
        // Taken after Enter has settled, as the measure for where the camera must be on each
        // return.
        var place = eye.Position;
        Assert.Contains(Things, thing => thing.screen is GUIScreen_HubProfile);
        // The list is fetched once here, so the loop keeps its things although the room is
        // switched off while a page is open.
        foreach (var thing in Things)
        {
            Press(thing);
            // Gives the page 240 frames to come up. Running out is no failure here; the comparison
            // below reports it.
            for (var i = 0; i < 240 && GUIScreenManager.CurrentScreen?.Name != thing.screen!.Name; i++) Frames(1);
            Assert.Equal(thing.screen!.Name, GUIScreenManager.CurrentScreen!.Name);
            Seconds(1);
            Assert.False(GUIWorldHub.Instance!.root!.IsActive);
            Assert.True(GUIScreenManager.CurrentScreen.OnBack());
            // Stops at the first frame in which the room is back, because the camera must already
            // be in place then. Waiting for the hub screen first would hide a slide.
            for (var i = 0; i < 240 && !GUIWorldHub.Instance.root.IsActive; i++) Frames(1);

            // The room does not slide in.
            Assert.True(Vector3.Distance(eye.Position, place) < 3, $"{thing.screen.Name}: {eye.Position - place}");
            WaitFor<GUIScreen_Hub>(4);
            Seconds(0.5f);
        }
        Assert.True(GUIScreenManager.CurrentScreen!.OnBack());
        WaitFor<GUIScreen_Title>(3);
        Seconds(1.2f);
        Assert.Empty(Things);
        // The camera must not keep a light once the room is left.
        Assert.Null(MainCamera.Instance!.Camera!.light);
    }

    /// <summary>What one finds on the pages besides their own subject.</summary>
    [Fact]
    public void What_is_chosen_in_the_cabin_counts_and_every_button_leads_on()
    {
        SaveGameManager.AddTokens(1);
        Enter();
        // Kept to compare by reference: one click has to put another mount in its place.
        var mount = Mission.Instance!.GetCurrentStartingMountConfig();
        Click(GUIWorldHub.Instance!.root!.GetBelow<GUIButton_WorldHubStartingMount>());
        Assert.NotSame(mount, Mission.Instance.GetCurrentStartingMountConfig());

        var mirror = Open<GUIScreen_HubProfile>();
        Follow<GUIScreen_HubPhotos>(mirror.photosButton);
        GoBack<GUIScreen_HubProfile>();
        // The tab button at the mirror must open the shop with a costume on the pedestal, not with
        // whatever else is sold there.
        Assert.IsType<Item_Costume>(Follow<GUIScreen_HubShop>(mirror.Object.GetBelow<GUIButton_OpenShopTab>()).itemPedestal!.CurrentItem);
        GoBack<GUIScreen_HubProfile>();
        Click(mirror.challengesTab.tabButton);
        // Not the first mission, so a page that merely opens at its beginning would not pass.
        var place = MissionManager.Instance!.mainMissions[2];
        var stars = mirror.challengesTab.itemList!.FindElement<GUIElement_HubItemProgress>(row => row.Item == place)!;
        Assert.Same(place, Follow<GUIScreen_HubMainMissions>(stars.button).CurrentMission);
        GoBack<GUIScreen_HubProfile>();
        GoBack<GUIScreen_Hub>();

        var cabinet = Open<GUIScreen_HubEventMissions>();
        Click(cabinet.ratingTab.button);
        Click(cabinet.ratingTab.ratings[0].button);
        // The rating is read back under the name of this week's event, which is the one the
        // cabinet shows.
        Assert.Equal(cabinet.ratingTab.ratings[0].value, SaveGameManager.GetMissionRating(EventOfTheWeek));
        GoBack<GUIScreen_Hub>();

        var radio = Open<GUIScreen_HubSettings>();
        Click(radio.onlineSettingsTab.tabButton);
        Click(radio.onlineSettingsTab.playerAvatarEditButton);
        Seconds(1);
        // It must be unlocked to be chosen, and not chosen already, or the click would prove
        // nothing.
        var face = radio.Object.GetAllBelow<GUIElement_HubPlayerAvatar>().First(face => face is { IsSelected: false, Avatar.Unlocked: true });
        Click(face.button);
        Assert.Same(face.Avatar, SaveGameManager.LocalPlayerAvatar);
        Click(radio.onlineSettingsTab.playerAvatarBackButton);
        Seconds(1);
        Click(radio.onlineSettingsTab.playerAvatarEditButton);
        // Going back and opening the choice again must still show the same face as selected.
        Assert.True(radio.onlineSettingsTab.playerAvatarTransition!.IsShowing && face.IsSelected);
        Click(radio.languageSettingsTab.tabButton);
        Click(radio.languageSettingsTab.languageButtons[1].languageButton);
        Assert.True(LocManager.IsCurrentLanguage("German"));
        // The page stays open while the language changes, so its labels have to follow without
        // being built again.
        Assert.All(radio.Object.GetAllBelow<TermLabel>(), line => Assert.Equal(Terms.Translate(line.term), line.Object.Get<Label>()!.text));
        Click(radio.infoTab.tabButton);
        // The credits are a mission of their own and therefore lead to the game screen.
        Follow<GUIScreen_Game>(radio.infoTab.creditsButton);
        Assert.IsType<Mission_Credits>(Mission.Instance);

        // Works only in the room, since the things are gone elsewhere; hence the return to the hub
        // before each further Open.
        static T Open<T>() where T : GUIScreen => Follow<T>(Things.Find(static thing => thing.screen is T));

        // Waits for the screen of the wanted type and a second more, so that the caller can click
        // on it at once.
        static T Follow<T>(GUIButton? button) where T : GUIScreen
        {
            Click(button);
            WaitFor<T>(9);
            Seconds(1);
            return GUIScreen.Get<T>()!;
        }

        static void GoBack<T>() where T : GUIScreen
        {
            Assert.True(GUIScreenManager.CurrentScreen!.OnBack());
            WaitFor<T>(4);
            Seconds(1);
        }
    }

    [Fact]
    public void Keys_reach_everything_and_come_back_to_it()
    {
        Enter();
        UiInput.Scheme = ControlScheme.Controller;
        GUIButton.SelectDefault();
        List<SceneObject> reached = [UiInput.Selected!];
        // The list grows while it is walked, so each button that is found has its own ways tried
        // in turn. It ends when no way leads to anything new, since what is already listed is not
        // added again.
        for (var i = 0; i < reached.Count; i++)
        {
            foreach (var way in Enum.GetValues<GUINavigationDir>())
            {
                // Set back before each way, because Navigate may have moved the selection. A way
                // that leads nowhere leaves it on a button already listed.
                UiInput.Selected = reached[i];
                reached[i].Get<GUIButton>()!.Navigate(way, isRepeat: false);
                if (!reached.Contains(UiInput.Selected!)) reached.Add(UiInput.Selected!);
            }
        }
        Assert.All(Things, thing => Assert.Contains(thing.Object, reached));

        var mirror = Things.Find(thing => thing.screen is GUIScreen_HubProfile)!;
        UiInput.Selected = mirror.Object;
        Press(mirror);
        WaitFor<GUIScreen_HubProfile>(4);
        Assert.True(GUIScreenManager.CurrentScreen!.OnBack());
        WaitFor<GUIScreen_Hub>(4);
        Seconds(0.5f);
        // Coming back must select the thing one left by, not the default one.
        Assert.Same(mirror.Object, UiInput.Selected);
    }

    [Fact]
    public void The_till_counts_at_once_what_a_parcel_brings_into_the_cabin()
    {
        Enter();
        var inside = GUIPiece.Get<GUIPiece_GiftPack>()!;
        // The daily parcel is opened directly, without waiting for the game to offer it.
        inside.Init(ItemManager.Instance!.GetItem(Item_Product_Gift.Daily));
        Seconds(1);
        Press(inside.DailyButton);
        Seconds(1);
        Press(GUIPiece.Get<GUIPiece_BuySucessTip>()!.OKButton);
        // Checked first, since a till that still shows 0 would match an empty purse.
        Assert.True(SaveGameManager.Coins > 0);
        Assert.Equal(SaveGameManager.Coins.ToString(), GUIWorldHub.Instance!.coinCountLabel!.text);
    }

    [Fact]
    public void What_is_reduced_in_the_shop_says_so_on_the_little_stage()
    {
        Enter();
        var sticker = GUIWorldHub.Instance!.shopItemSaleTransition!;
        // One minute at 60 frames a second, time for the stage to come round to something reduced.
        for (var i = 0; i < 60 * 60 && !sticker.IsShown; i++) Frames(1);
        Assert.True(sticker.IsShown);
    }

    [Fact]
    public void The_cabinet_opens_in_a_week_without_an_event()
    {
        MissionManager.Instance!.eventMissions = [];
        SaveGameManager.AddTokens(3);
        Enter();
        Press(Things.Find(thing => thing.screen is GUIScreen_HubEventMissions));
        WaitFor<GUIScreen_HubEventMissions>(4);
        Seconds(2);
        // Looking into the cabinet costs nothing.
        Assert.Equal(3, SaveGameManager.Tokens);
        Assert.True(GUIScreenManager.CurrentScreen!.OnBack());
        WaitFor<GUIScreen_Hub>(4);
    }

    [Fact]
    public void The_cabinet_takes_its_tokens_once_and_only_for_a_ride()
    {
        (m_event.locationName, m_event.tokensToPlay) = ("location_frost_peaks", 3);
        m_event.Object.Add<RunDisplay_Escape>();
        MissionManager.Instance!.eventMissions = [m_event];
        SaveGameManager.AddTokens(2);
        Enter();
        Press(Things.Find(thing => thing.screen is GUIScreen_HubEventMissions));
        WaitFor<GUIScreen_HubEventMissions>(3);
        Seconds(1.5f);
        var cabinet = GUIScreen.Get<GUIScreen_HubEventMissions>()!;
        Press(cabinet.goButton);
        Seconds(0.5f);
        // Two tokens against a price of three: the notice comes up and nothing is taken.
        Assert.Equal((2, true), (SaveGameManager.Tokens, cabinet.noTokensTransition!.IsShown));

        SaveGameManager.AddTokens(2);
        // The notice is closed first, so that the second press goes to the button and not to what
        // lies over it.
        Press(cabinet.noTokensCloseButton);
        Seconds(1);
        Press(cabinet.goButton);
        // The pause makes the wait last at least some four seconds of real time, as 2000 rounds of
        // 2 ms, however fast the frames run.
        for (var wait = 0; wait < 2000 && GUIScreenManager.CurrentScreen is not GUIScreen_Game; wait++)
        {
            Frames(1);
            Thread.Sleep(2);
        }
        // 2 + 2 - 3 leaves 1, so the price was taken once and the refused press cost nothing.
        Assert.Equal((1, m_event.Name, true), (SaveGameManager.Tokens, Mission.Instance!.Name, Mission.Instance.IsTemporary));
    }

    /// <summary>The pointer still rests on the counter then, and a key there would lead on to buying.</summary>
    [Fact]
    public void The_tokens_at_the_cabinet_lead_into_the_shop_and_back_and_then_the_key_means_the_ride()
    {
        // With tokens and coins in hand an unwanted purchase or ride would show in the amounts,
        // which are compared at the end.
        SaveGameManager.AddTokens(5);
        SaveGameManager.AddCoins(2000);
        Enter();
        Press(Things.Find(thing => thing.screen is GUIScreen_HubEventMissions));
        WaitFor<GUIScreen_HubEventMissions>(3);
        Seconds(1.5f);
        // The pointer stays here through the shop and back, which is what the key press further
        // down is up against.
        PointAt(GUIPiece.Get<GUIPiece_HubTokenCount>()!.button!.Object);
        ClickThere();
        WaitFor<GUIScreen_HubShop>(3);
        Seconds(1);
        Assert.IsType<Item_TokenPack>(GUIScreen.Get<GUIScreen_HubShop>()!.itemPedestal!.CurrentItem);
        Tap(false, Key.Escape, PadButton.Action2);
        WaitFor<GUIScreen_HubEventMissions>(3);
        Seconds(1.5f);
        Tap(false, Key.Space, PadButton.Action1);
        Seconds(1);
        // The key selects the button for the ride and does no more, so both amounts are still
        // whole.
        Assert.Same(GUIScreen.Get<GUIScreen_HubEventMissions>()!.goButton!.Object, UiInput.Selected);
        Assert.Equal((5, 2000), (SaveGameManager.Tokens, SaveGameManager.Coins));
        Tap(false, Key.Escape, PadButton.Action2);
        WaitFor<GUIScreen_Hub>(4);
    }
}
