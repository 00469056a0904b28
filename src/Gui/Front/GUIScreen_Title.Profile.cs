namespace Vornhale.Gui;

// Behind the player's own face: how far he has come, his photos, scores and matches.
public sealed partial class GUIScreen_Title
{
    public sealed class Progress : SubScreen
    {
        public Label? coinCountLabel, rankLabel, rankNameLabel, goldMedalsLabel, silverMedalsLabel, bronzeMedalsLabel, comboMaxLabel;
        public GUIElement_CommonStar? starCount;
        public int minCombo = 2;
        public Renderer?[] comboFillRenderers = [];
        public Texture? easyComboFillTexture, hardComboFillTexture;
        public SceneObject? hardComboAddonObject, comboPunchPivot;
        public float comboPunchDuration = 0.35f, comboPunchScale = 1.2f;
        public GUIButton? difficultyButton;
        public GUIDifficultyWidget? difficultyWidget;
    }

    public sealed class Friends : SubScreen
    {
        public GUITransition? loadingFriendsTransition, friendListTransition, noFriendsTransition, loadFriendsErrorTransition;
        public ScrollView? friendListScrollView;
        public GUIElementList? friendList;
        public SceneObject? friendListHeader;
        public int friendListHeaderOffset = 220, friendListBackgroundPadding = 230;
        public Widget? friendListBackground;
        public Label? loadFriendsErrorReasonLabel;
        public string loadFriendsErrorReasonText = "ERROR_CODE";
    }

    public sealed class Leaderboard : SubScreen
    {
        public Sprite? missionIconSprite;
        public Label? missionNameLabel;
        public GUIButton? missionButton, leftButton, rightButton;
        public PrefabReference? leaderboardRef;
    }

    public sealed class Versus : SubScreen
    {
        public GUIButton? chooseGameButton, joinGameButton, hostGameButton;
        public GUIPlayerName? playerName;
        public Sprite? contentSprite;
    }

    public Progress progress = new();
    public Friends friends = new();
    public Leaderboard leaderboard = new();
    public Versus versus = new();
    public GUIButton? photosButton;

    internal GUIElement_HubFriendsPlayer? SelectedFriend { get; set; }

    void ListenToProfile()
    {
        foreach (var button in new[] { progress.button, friends.button, photosButton, leaderboard.button, versus.button }) GUIUtils.Listen(button, OnProfileSubButtonClicked, OnProfileSubButtonNavigate);
        GUIUtils.Listen(progress.difficultyButton, _ => ChooseDifficulty(progress, fromSettings: false));
    }

    void OnProfileSubButtonClicked(GUIButton button)
    {
        if (profileButton is not { IsSelected: true }) return;
        ResetIdleTime();
        if (button != photosButton) return;
        m_autoSelectButton = button;
        SetExpandedButton(null);
        GUIScreen_HubScreenTransition.TransitionTo(Get<GUIScreen_HubPhotos>(), "photos");
    }

    bool OnProfileSubButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat) => NavigateColumn(profileButton, direction);

    /// <summary>Joining and hosting wait for the network.</summary>
    void UpdateVersus() { }

    bool StopEditingName()
    {
        if (versus.playerName is not { IsEditing: true } name) return false;
        name.StopEditing();
        return true;
    }
}
