using System.Collections;

namespace Vornhale.Gui;

// Behind the star: what there is to win here, and where the rest of the stars wait.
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

            // Of a hidden panel no button is there to come back to.
            challenges.transition?.Show();
            ShowPanel(challenges, FirstChallengesButton?.Object);
            return;
        }

        // The column waits behind the calendar: closed again, it leaves one where one was.
        GUIPiece.Get<GUIPiece_NoviceAward>()?.Show();
    }

    bool OnChallengeSubButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat) => NavigateColumn(challengeButton, direction);

    // ---- what there is to win here ----

    public void SetupChallenges()
    {
        if (Mission.Instance is not { } mission || challenges.challengeList is not { } list) return;
        var (goals, medal) = (mission.GenerateChallengeList(), mission.GetNextTargetMedal());

        // Each row keeps its place, and whoever comes back finds his button where he left it.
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

    // Half a hundred rows at once would make the opening panel halt.
    IEnumerator AddThings()
    {
        foreach (var tab in Get<GUIScreen_HubShop>()?.tabs ?? [])
            foreach (var name in tab.itemSetNames)
                if (name != "collection" && ItemManager.Instance?.GetItemSet(name) is { } set)
                    foreach (var _ in AddItemSetItems(set)) yield return null;
    }

    /// <summary>Those things of a set that have stars. Waits after each new row.</summary>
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

    /// <summary>All is done, the rest waits in the other direction, or nothing can be won dressed like this.</summary>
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

    /// <summary>Adds or refreshes the row of something that has stars. True for a new one.</summary>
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

    // Some rows have none: up and down lead past them, and from the lowest to the things below.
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

    // ---- the ways on ----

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

    // ---- the place one left ----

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
