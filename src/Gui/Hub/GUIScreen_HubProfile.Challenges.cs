/*
 * Fills the challenges tab each time it is selected: a row for each goal, and a progress row for
 * missions and available shop items that have stars. AddProgress also sums up the stars in
 * m_currentStars and m_maxStars, so the star at the end is set up only after missions and items
 * have both been added. The click handlers find the row by its button and go to its goal or item.
 */
namespace Vornhale.Gui;

// The goals on offer, and the stars of everything that has any.
public sealed partial class GUIScreen_HubProfile
{
    int m_currentStars, m_maxStars;

    void OnChallengesTabSelected()
    {
        var page = challengesTab;
        m_currentStars = m_maxStars = 0;
        foreach (var mission in MissionManager.Instance?.mainMissions ?? []) AddProgress(mission);

        page.challengesList?.ClearElements();
        var goals = Mission.Instance?.GenerateChallengeList() ?? [];
        for (var i = 0; i < goals.Count; i++)
        {
            if (page.challengesList?.AddElement<GUIElement_HubChallenge>() is not { } row) continue;
            row.Show(goals[i], number: i);
            GUIUtils.Listen(row.skipButton, OnSkipButtonClicked);
        }
        page.challengesList?.UpdateElementPositions();
        // An empty list of goals has two meanings: with all stars the completion object is shown,
        // otherwise the one for no challenges.
        var hasAll = ChallengeManager.Instance is { HasAllStars: true };
        page.allChallengesCompleteObject?.SetActive(goals.Count == 0 && hasAll);
        GUIElement_HubChallenge.ShowNone(page.noChallengesObject, goals.Count == 0 && !hasAll);

        foreach (var tab in Get<GUIScreen_HubShop>()?.tabs ?? [])
            foreach (var name in tab.itemSetNames)
                foreach (var item in ItemManager.Instance?.GetItemSet(name)?.itemsList ?? [])
                    if (item.IsAvailable) AddProgress(item);
        // The background's height below needs the updated offset. An offset of -200 makes it 200
        // higher than its base height.
        page.itemList?.UpdateElementPositions();
        if (page.itemListBackground is not null)
            page.itemListBackground.height = page.itemListBackgroundBaseHeight - (page.itemList?.AccumulatedSizeOffset.Y ?? 0);
        page.starRef?.GetInstance<GUIElement_CommonStar>()?.Setup(m_currentStars, m_maxStars);
    }

    void AddProgress(Item item)
    {
        if (item.MaxStars < 1 || challengesTab.itemList is not { } list) return;
        // Rows are found again by their item, so selecting the tab anew does not duplicate them.
        if ((list.FindElement<GUIElement_HubItemProgress>(one => one.Item == item) ?? list.AddElement<GUIElement_HubItemProgress>()) is not { } row) return;
        GUIUtils.Listen(row.button, OnHubItemProgressButtonClicked);
        row.Item = item;
        m_currentStars += item.CurrentStars;
        m_maxStars += item.MaxStars;
    }

    void OnSkipButtonClicked(GUIButton button) =>
        challengesTab.challengesList?.FindElement<GUIElement_HubChallenge>(row => row.skipButton == button)?.GoToStar();

    void OnHubItemProgressButtonClicked(GUIButton button)
    {
        if (challengesTab.itemList?.FindElement<GUIElement_HubItemProgress>(row => row.button == button)?.Item is { } item)
            GUIElement_HubItemProgress.GoTo(item);
    }
}
