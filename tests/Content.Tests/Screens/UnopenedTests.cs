/*
 * Builds a panel, a row and a card by hand from bare scene objects and drives them with presses
 * and passing game time. The constructor opens a game and makes one root on the canvas layer;
 * small helpers hang buttons, labels and transitions below it, and Panel wires them into a
 * GUIPiece_HubMission. The tests then change what the managers hold, such as missions, coins,
 * tokens and challenge values, and read back both that state and the widgets.
 */
namespace Vornhale.Content.Tests;

/// <summary>Panels and rows that no screen shows yet.</summary>
public sealed class UnopenedTests : GameTest
{
    readonly SceneObject m_root;

    public UnopenedTests()
    {
        OpenGame();
        m_root = new SceneObject("Test") { Layer = Canvas.Layer };
    }

    GUITransition Part(string name) => m_root.AddNode(name).Add<GUITransition>();

    GUIButton Button(string name) => m_root.AddNode(name).Add<GUIButton>();

    /// <summary>
    /// The fields are filled on a template and a copy of it is returned, so the piece that the
    /// tests use has its list, buttons and labels from its first moment.
    /// </summary>
    GUIPiece_HubMission Panel()
    {
        var thumbnail = SceneObject.NewTemplate("Thumbnail").Add<GUIElement_HubMissionThumbnail>();
        thumbnail.button = thumbnail.Object.Add<GUIButton>();
        var o = SceneObject.NewTemplate("Panel");
        var piece = o.Add<GUIPiece_HubMission>();
        piece.thumbnailList = m_root.AddNode("Thumbnails").Add<GUIElementList>();
        piece.thumbnailList.elementPrefab = thumbnail;
        (piece.goButton, piece.buyButton, piece.noTokensCloseButton) = (Button("Go"), Button("Buy"), Button("Close"));
        // A click on this button has to count even while it is disabled:
        // Nobody_starts_a_match_alone expects a message in answer to one.
        piece.goButton.allowDisabledClicks = true;
        (piece.missionNameLabel, piece.buyCoinCountLabel, piece.buttonMessageLabel) =
            (m_root.AddLabel("", 50), m_root.AddLabel("", 50), m_root.AddLabel("", 50));
        (piece.noTokensTransition, piece.noEventsTransition, piece.buttonMessageTransition) = (Part("No tokens"), Part("No events"), Part("Message"));
        return o.Copy().Get<GUIPiece_HubMission>()!;
    }

    [Fact]
    public void The_panel_sells_a_place_once()
    {
        var (panel, place) = (Panel(), MissionManager.Instance!.mainMissions[1]);
        // Enough for two purchases, so a second sale would not fail for want of money. At a price
        // of 100 there are 200 coins: one sale leaves 100, which is expected below, and two would
        // leave none. This counts on a game that begins without coins.
        SaveGameManager.AddCoins(place.CoinCost * 2);
        panel.ShowMainMissions();
        Seconds(2);
        // Before a thumbnail is pressed the panel shows the current main mission.
        Assert.Equal(Terms.Translate(MissionManager.Instance.CurrentMainMission!.DisplayName), panel.missionNameLabel!.text);
        Press(panel.thumbnailList!.FindElement<GUIElement_HubMissionThumbnail>(one => one.Mission == place)!.button);
        Seconds(1);
        Assert.Equal(Terms.Translate(place.DisplayName), panel.missionNameLabel.text);
        Press(panel.buyButton);
        Press(panel.buyButton);
        Assert.Equal((true, place.CoinCost, true), (place.Unlocked, SaveGameManager.Coins, MissionManager.Instance.IsLoadingMission));
    }

    [Fact]
    public void The_panel_shows_the_event_of_the_week_and_takes_one_token()
    {
        var week = SceneObject.NewTemplate(EventOfTheWeek).Add<Mission_Escape>();
        week.locationName = "location_frost_peaks";
        week.Object.Add<RunDisplay_Escape>();
        MissionManager.Instance!.eventMissions = [];
        var panel = Panel();
        MissionManager.Instance!.eventMissions = [];
        panel.ShowEventMissions();
        Seconds(1);
        // An empty list of events has to bring up this notice.
        Assert.True(panel.noEventsTransition!.IsShown);
        panel.Hide();
        Seconds(1);

        MissionManager.Instance.eventMissions = [week];
        panel.ShowEventMissions();
        Seconds(1);
        // Now there is an event but no token, so one notice has to make way for the other.
        Assert.Equal((false, true), (panel.noEventsTransition.IsShown, panel.noTokensTransition!.IsShown));
        // Two tokens and two presses on Go: 2 - 1 = 1 is expected, while a second charge would
        // leave 0.
        SaveGameManager.AddTokens(2);
        Press(panel.noTokensCloseButton);
        Seconds(3);
        Press(panel.goButton);
        Press(panel.goButton);
        Assert.Equal((1, true), (SaveGameManager.Tokens, MissionManager.Instance.IsLoadingMission));
    }

    [Fact]
    public void Nobody_starts_a_match_alone()
    {
        var panel = Panel();
        MissionManager.Instance!.multiplayerMissions = [MissionManager.Instance.mainMissions[0]];
        // A client has to exist before the panel shows multiplayer missions; one that is already
        // there is kept.
        _ = NetClient.Instance ?? Make<NetClient>();
        panel.ShowMultiplayerMissions();
        Seconds(1);
        panel.SetMission(MissionManager.Instance.mainMissions[0], null);
        Seconds(2);
        Press(panel.goButton);
        Assert.Equal((true, "Not enough players!"), (panel.buttonMessageTransition!.IsShowing, panel.buttonMessageLabel!.text));
    }

    [Fact]
    public void Goals_hang_below_the_row_of_their_thing()
    {
        var row = m_root.AddNode("Row").Add<GUIElement_HubItemProgress>();
        var place = MissionManager.Instance!.mainMissions[0];
        var goals = ElementListController.instance.CreateCategory(row);
        // Asking again for the same row must give the same category, not a second one below it.
        Assert.Same(goals, ElementListController.instance.CreateCategory(row));
        var list = goals.Get<GUIElementList>()!;
        // The return value is the number of rows made, one for each challenge of the place.
        Assert.Equal(place.challenges.Count, ElementListController.instance.CreateItemElement(list, place));

        // One that counts says how far one is; the others lie in the shade until they are reached.
        var hats = list.FindElement<GUIElement_GameChallenge_Orvik>(one => one.Challenge!.Name == "Challenge_FrostPeaksHats")!;
        var flip = list.FindElement<GUIElement_GameChallenge_Orvik>(one => one.Challenge!.Name == "Challenge_FrostPeaksBackflip")!;
        Assert.Equal(("0/15", false, true), (hats.countLabel!.text, hats.darkSprite!.Object.ActiveSelf, flip.darkSprite!.Object.ActiveSelf));
        SaveGameManager.SetChallengeValue(flip.Challenge!.Name, 1);
        // Assigning the property to itself runs its setter again, now that the saved value has
        // changed, and the row is read after that.
        flip.Challenge = flip.Challenge;
        Assert.Equal((true, false, false), (flip.starSprite!.Object.ActiveSelf, flip.darkSprite.Object.ActiveSelf, flip.countContainer!.ActiveSelf));
        // The controller is reached through a static instance, so what this test put into it is
        // cleared away at the end.
        ElementListController.instance.Dispose();
    }

    [Fact]
    public void A_card_turns_over_once_and_keeps_one_figure()
    {
        var card = m_root.AddNode("Card");
        // The card stays inactive until its containers, pivot and model node are assigned.
        card.SetActive(false);
        var reward = card.Add<GUIElement_RankUpReward>();
        (reward.frontContainer, reward.backContainer, reward.flipPivot) = (card.AddNode("Front"), card.AddNode("Back"), card.AddNode("Pivot"));
        reward.modelNode = card.AddGroup("Figure");
        card.SetActive(true);
        var figure = SceneObject.NewTemplate("Hat").Add<GUIModel>();
        reward.Setup("Hat", "", figure);
        // The second call with the same figure must replace the first one: a single child is
        // expected below the model node.
        reward.Setup("Hat", "", figure);
        Frames(2);
        Assert.Single(reward.modelNode.Object.Children);
        reward.BeginFlip();
        Seconds(0.1f);
        Assert.False(reward.frontContainer.ActiveSelf);
        // A call in the middle of a flip must not spoil it: 0.1 s and 0.3 s make 0.4 s since the
        // first call, and by then the front has to be up and the flip complete.
        reward.BeginFlip();
        Seconds(0.3f);
        Assert.Equal((true, false, true), (reward.frontContainer.ActiveSelf, reward.backContainer.ActiveSelf, reward.IsFlipComplete));
    }
}
