using System.Collections;

namespace Vornhale.Gui;

// The panel behind the star button: what there is to win here, and where the rest of the stars wait.
public sealed partial class GUIScreen_Title
{
    public sealed class Challenges : SubScreen
    {
        public GUIElementList? challengeList, itemList;
        public SceneObject? noChallengesObject, toggleMirrorModeObject, allChallengesCompleteObject;
        public Sprite? mirrorModeSprite, worldMapMissionIconSprite;
        public GUIButton? worldMapButton;
        public Widget? itemListBackground;
        public int itemListBackgroundBaseHeight = 240;
        public PrefabReference? itemListStarRef;
    }

    public Challenges challenges = new();

    SceneObject? m_lastFocusedChallengesButton;

    GUIButton? FirstChallengesButton => m_lastFocusedChallengesButton is { IsActive: true } last ? last.Get<GUIButton>()
        : challenges.itemList?.GetElementAt<GUIElement_HubItemProgress>(0)?.button;

    void ListenToChallenges()
    {
        GUIUtils.Listen(challenges.button, OnChallengeSubButtonClicked, OnChallengeSubButtonNavigate);
        GUIUtils.Listen(novice.noviceButton, OnChallengeSubButtonClicked, OnChallengeSubButtonNavigate);
        GUIUtils.Listen(challenges.worldMapButton, OnChallengesWorldMapButtonClicked);
    }

    void OnChallengeSubButtonClicked(GUIButton button)
    {
        if (!GUITransitionUtils.AreAnyShowing(challengeExpandedTransitions)) return;
        ResetIdleTime();
        if (button == challenges.button)
        {
            SetupChallenges();

            // Shows the panel first: while it is hidden, the button last selected there is inactive, and another one would be chosen.
            challenges.transition?.Show();
            ShowPanel(challenges, FirstChallengesButton?.Object);
            return;
        }

        // The column of buttons stays open behind the calendar, so that players find it again when the calendar closes.
        GUIPiece.Get<GUIPiece_NoviceAward>()?.Show();
    }

    bool OnChallengeSubButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat) => NavigateColumn(challengeButton, direction);

    // ---- what there is to win here ----

    public void SetupChallenges()
    {
        if (Mission.Instance is not { } mission || challenges.challengeList is not { } list) return;
        var (goals, medal) = (mission.GenerateChallengeList(), mission.GetNextTargetMedal());

        // Rows are reused in place, so that players who come back find their button where they left it.
        list.Resize(goals.Count + (medal is null ? 0 : 1));
        for (var i = 0; i < goals.Count; i++)
        {
            var row = list.GetElementAt<GUIElement_HubChallenge>(i)!;
            row.Show(goals[i], number: i);
            GUIUtils.Listen(row.skipButton, OnChallengeSkipButtonClicked);
            Remember(row.skipButton);
        }
        if (medal is not null) list.GetElementAt<GUIElement_HubChallenge>(goals.Count)!.Objective = medal;
        list.UpdateElementPositions();
        SayWhyNothingIsLeft(mission, list.ElementCount == 0);

        foreach (var place in MissionManager.Instance?.mainMissions ?? []) AddProgress(place);
        LayOutThings();
        StartRoutine(AddThings());
        if (ChallengeManager.Instance is { } stars)
            challenges.itemListStarRef?.GetInstance<GUIElement_CommonStar>()?.Setup(stars.TotalCurrentStars, stars.TotalMaxStars);
        LinkSkipButtons(list);
    }

    // Adds the rows of the shop's items one by one, as all of them at once would make the panel stutter while it opens.
    IEnumerator AddThings()
    {
        foreach (var tab in Get<GUIScreen_HubShop>()?.tabs ?? [])
            foreach (var name in tab.itemSetNames)
                if (name != "collection" && ItemManager.Instance?.GetItemSet(name) is { } set)
                    foreach (var _ in AddItemSetItems(set)) yield return null;
    }

    /// <summary>Adds or refreshes the rows of all available items in a set that have stars. Yields after each new row.</summary>
    IEnumerable<Item> AddItemSetItems(ItemSet set)
    {
        foreach (var item in set.itemsList)
        {
            if (!item.IsAvailable || !AddProgress(item)) continue;
            LayOutThings();
            yield return item;
        }
    }

    void LayOutThings()
    {
        challenges.itemList?.UpdateElementPositions();
        if (challenges.itemListBackground is { } ground)
            ground.height = challenges.itemListBackgroundBaseHeight - (int)(challenges.itemList?.AccumulatedSizeOffset.Y ?? 0);
    }

    /// <summary>
    /// Says why the list is empty: the player has all stars, what is left can only be won riding the other way, or nothing is left here for now.
    /// </summary>
    void SayWhyNothingIsLeft(Mission mission, bool isEmpty)
    {
        var hasAll = ChallengeManager.Instance is { HasAllStars: true };
        var waitsElsewhere = GUIElement_HubChallenge.WaitOtherWay(mission);
        challenges.allChallengesCompleteObject?.SetActive(isEmpty && hasAll);
        challenges.toggleMirrorModeObject?.SetActive(isEmpty && !hasAll && waitsElsewhere);
        GUIElement_HubChallenge.ShowNone(challenges.noChallengesObject, isEmpty && !hasAll && !waitsElsewhere);
        if (challenges.mirrorModeSprite is { } arrow) arrow.flipX = !mission.MirrorMode;
        GUIUtils.SetSprite(challenges.worldMapMissionIconSprite, mission.IconName);
    }

    /// <summary>Adds or refreshes the row of an item, if it has stars. Returns whether the row is new.</summary>
    bool AddProgress(Item item)
    {
        if (item.MaxStars < 1 || challenges.itemList is not { } list) return false;
        var known = list.FindElement<GUIElement_HubItemProgress>(one => one.Item == item);
        if ((known ?? list.AddElement<GUIElement_HubItemProgress>()) is not { } row) return false;
        row.Item = item;
        if (known is not null) return false;
        GUIUtils.Listen(row.button, OnItemButtonClicked);
        Remember(row.button);
        if (row.button is { } face) face.navigation.left = backButton?.Object;
        return true;
    }

    // Links the buttons for navigation by keys: up and down skip rows without a button, and down leads from the lowest button to the list of items.
    void LinkSkipButtons(GUIElementList list)
    {
        GUIButton? previous = null;
        for (var i = 0; i < list.ElementCount; i++)
        {
            if (list.GetElementAt<GUIElement_HubChallenge>(i)?.skipButton is not { Object.ActiveSelf: true } skip) continue;
            skip.navigation.up = previous?.Object;
            skip.navigation.down = null;
            if (previous is not null) previous.navigation.down = skip.Object;
            previous = skip;
        }
        if (previous is null || challenges.itemList?.GetElementAt<GUIElement_HubItemProgress>(0)?.button is not { } first) return;
        previous.navigation.down = first.Object;
        first.navigation.up = previous.Object;
    }

    // ---- where the buttons lead ----

    void OnChallengeSkipButtonClicked(GUIButton button)
    {
        if (challenges.challengeList?.FindElement<GUIElement_HubChallenge>(row => row.skipButton == button) is not { } row || !row.GoToStar()) return;
        OrvikSDKManager.EventWithJson("CLICK_TITLE_Challenges", "");
    }

    void OnItemButtonClicked(GUIButton button)
    {
        if (challenges.itemList?.FindElement<GUIElement_HubItemProgress>(row => row.button == button)?.Item is { } item
            && GUIElement_HubItemProgress.GoTo(item)) m_autoSelectButton = null;
    }

    void OnChallengesWorldMapButtonClicked(GUIButton button) => GUIScreen_HubScreenTransition.TransitionTo(Get<GUIScreen_HubMainMissions>(), "map");

    // ---- the button to come back to ----

    void Remember(GUIButton? button)
    {
        if (button is null) return;
        button.Focused -= OnChallengesButtonFocused;
        button.Focused += OnChallengesButtonFocused;
    }

    public void OnChallengesButtonFocused(GUIButton button, bool focused)
    {
        if (focused && challenges.transition is { IsShowing: true }) m_lastFocusedChallengesButton = button.Object;
    }
}
