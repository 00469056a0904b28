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

    GUIButton? FirstChallengesButton => m_lastFocusedChallengesButton is { IsActive: true } last ? last.Get<GUIButton>() : challenges.itemList?.GetElementAt<GUIElement_HubItemProgress>(0)?.button;

    void ListenToChallenges()
    {
        GUIUtils.Listen(challenges.button, OnChallengeSubButtonClicked, OnChallengeSubButtonNavigate);
        GUIUtils.Listen(novice.noviceButton, OnChallengeSubButtonClicked, OnChallengeSubButtonNavigate);
    }

    void OnChallengeSubButtonClicked(GUIButton button)
    {
        if (challengeButton is { IsSelected: true }) ResetIdleTime();
    }

    public void OnChallengesButtonFocused(GUIButton button, bool focused)
    {
        if (focused && challenges.transition is { IsShowing: true }) m_lastFocusedChallengesButton = button.Object;
    }

    bool OnChallengeSubButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat) => NavigateColumn(challengeButton, direction);
}
