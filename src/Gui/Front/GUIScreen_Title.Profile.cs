/*
 * Runs the column under the profile button and its panels for progress, friends, leaderboards and
 * matches, while photos open a screen of their own. ListenToProfile connects the buttons, and
 * OnProfileSubButtonClicked then prepares the chosen panel and shows it. The nested classes hold
 * the scene objects and settings of each panel, and most of these may be missing, so the methods
 * check for null and leave out what is not there. The leaderboard remembers its last place by id,
 * for stepping to a neighbour and for opening again.
 */
namespace Vornhale.Gui;

// What the button with the player's face leads to: progress, photos, scores and matches.
public sealed partial class GUIScreen_Title
{
    public sealed class Progress : SubScreen
    {
        public Label? coinCountLabel, rankLabel, rankNameLabel, goldMedalsLabel, silverMedalsLabel, bronzeMedalsLabel, comboMaxLabel;
        public PrefabReference? starCountRef;
        /// <summary>
        /// These are keys for looking up medals in the save data, not text for the player; changing
        /// one changes what is counted.
        /// </summary>
        public string goldMedalName = "Medal_Gold", silverMedalName = "Medal_Silver", bronzeMedalName = "Medal_Bronze";
        public Renderer?[] comboFillRenderers = [];
        public Texture? easyComboFillTexture, hardComboFillTexture;
        public SceneObject? hardComboAddonObject;
        public GUIButton? difficultyButton;
        public GUIDifficultyWidget? difficultyWidget;

        // These have no effect: the rules set the lowest combo, and the gauge jumps only where the difficulty is chosen.
        public int minCombo = 2;
        public SceneObject? comboPunchPivot;
        public float comboPunchDuration = 0.35f, comboPunchScale = 1.2f;
    }

    public sealed class Friends : SubScreen
    {
        /// <summary>
        /// ShowFriendsOrWhyNot keeps just one of these visible at a time.
        /// </summary>
        public GUITransition? loadingFriendsTransition, friendListTransition, noFriendsTransition, loadFriendsErrorTransition;
        public ScrollView? friendListScrollView;
        public GUIElementList? friendList;
        public SceneObject? friendListHeader;
        /// <summary>
        /// Both are added to the height of the list, so that header and background grow with the
        /// number of rows.
        /// </summary>
        public int friendListHeaderOffset = 220, friendListBackgroundPadding = 230;
        public Widget? friendListBackground;
        public Label? loadFriendsErrorReasonLabel;
        /// <summary>
        /// The term for the error label; the translated reason is passed along with it.
        /// </summary>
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
    /// <summary>
    /// Stands alone, without a SubScreen, because photos lead to another screen and not to a panel.
    /// </summary>
    public GUIButton? photosButton;

    /// <summary>
    /// Null until a leaderboard has been set up. An id can be looked up again even if the list of
    /// places has changed since.
    /// </summary>
    string? m_lastLeaderboardMissionId;

    /// <summary>
    /// Meant to run once for these objects: the handlers added with += would otherwise pile up and
    /// run several times for one event.
    /// </summary>
    void ListenToProfile()
    {
        foreach (var button in new[] { progress.button, friends.button, photosButton, leaderboard.button, versus.button })
            GUIUtils.Listen(button, OnProfileSubButtonClicked, OnProfileSubButtonNavigate);
        GUIUtils.Listen(progress.difficultyButton, OnProgressDifficultyButtonClicked);
        foreach (var button in new[] { leaderboard.missionButton, leaderboard.leftButton, leaderboard.rightButton })
            GUIUtils.Listen(button, OnLeaderboardSubButtonClicked);
        if (leaderboard.missionButton is { } mission)
        {
            // Lets left and right change the place while this button is selected, instead of
            // moving to another button.
            mission.CustomNavigate = OnLeaderboardMissionButtonNavigate;
            mission.Focused += OnLeaderboardMissionButtonFocused;
        }
        foreach (var button in new[] { versus.hostGameButton, versus.joinGameButton, versus.chooseGameButton })
            GUIUtils.Listen(button, OnVersusSubButtonClicked);
        if (versus.contentSprite is not null) versus.contentSprite.spriteName = "gui_icon_versus";
        // Everything below needs the name field, so wiring for anything else belongs above this
        // line.
        if (versus.playerName is not { } name) return;
        name.AvatarChanged += _ => ShowFace();

        // Once the name has been edited, selects the first button below it, not the pen that starts the editing. The pen is at the edge, and from there, Down
        // would skip two buttons.
        name.EditStopped += () =>
        {
            // With a mouse nothing is selected, as the pointer does not need a starting point.
            if (UiInput.Scheme != ControlScheme.Mouse) UiInput.Selected = versus.hostGameButton?.Object;
        };
    }

    void OnProfileSubButtonClicked(GUIButton button)
    {
        // Ignores clicks while none of the column's transitions is showing.
        if (!GUITransitionUtils.AreAnyShowing(profileExpandedTransitions)) return;
        ResetIdleTime();
        if (button == progress.button)
        {
            SetupProgress();
            OrvikDataAnalytics.TrackCustomEvent("CLICK_USER_INFO");
            ShowPanel(progress, progress.difficultyButton?.Object);
        }
        else if (button == friends.button)
        {
            // The lookup is started before the panel is filled, since SetupFriends checks for
            // running lookup tasks to decide whether to show that friends are loading.
            OnlineManager.Instance?.LookupFriends();
            ShowPanel(friends, null);
            SetupFriends(resetScroll: true, hasLoaded: false);
            OrvikDataAnalytics.TrackCustomEvent("CLICK_USER_FRIENDS");
        }
        else if (button == photosButton)
        {
            m_autoSelectButton = button;
            SetExpandedButton(null);
            GUIScreen_HubScreenTransition.TransitionTo(Get<GUIScreen_HubPhotos>(), "photos");
        }
        else if (button == leaderboard.button)
        {
            // Takes the place shown last. On the first visit, or if that place has left the list,
            // the current mission is used; without one, the panel keeps its contents.
            if ((MissionManager.Instance?.mainMissions.Find(mission => mission.MissionId == m_lastLeaderboardMissionId) ?? Mission.Instance) is { } shown)
                SetupLeaderboard(shown);
            ShowPanel(leaderboard, leaderboard.missionButton?.Object);
        }
        else if (button == versus.button)
        {
            UpdateVersus();
            ShowPanel(versus, versus.hostGameButton?.Object);
            OrvikSDKManager.EventWithJson("CLICK_TITLE_PVP", "");
        }
    }

    bool OnProfileSubButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat) => NavigateColumn(profileButton, direction);

    // ---- how far he has come ----

    void SetupProgress()
    {
        // Groups the digits without decimals, in the manner of the chosen language: 12345 may
        // become 12,345 or 12.345.
        if (progress.coinCountLabel is not null) progress.coinCountLabel.text = SaveGameManager.Coins.ToString("N0", Localisation.NumberFormat);
        if (RankManager.Instance is { } ranks)
        {
            if (progress.rankLabel is not null) progress.rankLabel.text = ranks.CurrentRank.ToString();
            GUIUtils.SetTerm(progress.rankNameLabel, ranks.CurrentRankDescriptor?.name);
        }
        if (ChallengeManager.Instance is { } stars)
            progress.starCountRef?.GetInstance<GUIElement_CommonStar>()?.Setup(stars.TotalCurrentStars, stars.TotalMaxStars);
        ShowMedals(progress.goldMedalsLabel, progress.goldMedalName);
        ShowMedals(progress.silverMedalsLabel, progress.silverMedalName);
        ShowMedals(progress.bronzeMedalsLabel, progress.bronzeMedalName);
        UpdateMaxCombo();
        progress.difficultyWidget?.Refresh();

        // Counts only the medals of the mountains. With those of events, the label might say seven of six.
        static void ShowMedals(Label? label, string name)
        {
            if (label is null || MissionManager.Instance?.mainMissions is not { } places) return;
            // Counts places, not single wins: with a gold medal in two of six places, the label
            // says 2/6. The lookup is by place and medal name.
            label.text = $"{places.Count(place => SaveGameManager.GetMedalIsFinalised(place.MissionId, name))}/{places.Count}";
        }
    }

    /// <summary>
    /// Also called by SetupProgress. Without a stunt manager the label shows 0, and without a rank
    /// manager the difficulty counts as unknown.
    /// </summary>
    public void UpdateMaxCombo()
    {
        if (progress.comboMaxLabel is not null) progress.comboMaxLabel.text = (StuntManager.Instance?.MaxCombo ?? 0).ToString();
        var difficulty = RankManager.Instance?.CurrentDifficulty ?? Difficulty.Unknown;
        // Any difficulty but Easy gets the hard texture, even an unknown one, while the extra
        // object below appears only for Hard.
        GUIMaxCombo.ShowStep(progress.comboFillRenderers, difficulty == Difficulty.Easy ? progress.easyComboFillTexture : progress.hardComboFillTexture);
        progress.hardComboAddonObject?.SetActive(difficulty == Difficulty.Hard);
    }

    void OnProgressDifficultyButtonClicked(GUIButton button) => ChooseDifficulty(progress, fromSettings: false);

    // ---- the best runs of each place ----

    public void SetupLeaderboard(Mission mission)
    {
        GUIUtils.SetSprite(leaderboard.missionIconSprite, mission.IconName);
        GUIUtils.SetTerm(leaderboard.missionNameLabel, mission.DisplayName);
        // Passes the board's present scope back in, so that the player's choice of scope survives
        // a change of place.
        if (leaderboard.leaderboardRef?.GetInstance<GUILeaderboard>() is { } board)
            board.Setup(LeaderboardManager.Instance?.GetLeaderboardGroup(mission.MissionId), board.LeaderboardScope, null);
        // StepLeaderboard counts from this id, so it has to be updated with each place shown.
        m_lastLeaderboardMissionId = mission.MissionId;
    }

    /// <summary>
    /// Clicks on the mission button arrive here too, but change nothing; only the two arrows step.
    /// </summary>
    void OnLeaderboardSubButtonClicked(GUIButton button)
    {
        if (button == leaderboard.leftButton) StepLeaderboard(-1);
        else if (button == leaderboard.rightButton) StepLeaderboard(1);
    }

    // Shows the best runs of the next or the previous place, and wraps around at both ends of the list. A place that is no longer in the list counts as being
    // before the first one.
    void StepLeaderboard(int step)
    {
        // An empty list has to be turned away here, as the step below would divide by zero or use
        // an index of -1.
        if (MissionManager.Instance is not { mainMissions: { Count: > 0 } places }) return;
        // With six places, 5 + 1 = 6 wraps to 0, and 0 - 1 = -1 becomes 5. A missing place has
        // index -1, so a step forward gives 0, the first, and a step back gives -2, which becomes
        // 5, the last.
        var next = places.FindIndex(mission => mission.MissionId == m_lastLeaderboardMissionId) + step;
        SetupLeaderboard(places[next < 0 ? places.Count - 1 : next % places.Count]);
    }

    /// <summary>
    /// Returns true only if it has changed the place. Other directions are left to the caller, and
    /// a key held down does not race through the list.
    /// </summary>
    bool OnLeaderboardMissionButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        if (isRepeat || direction is not (GUINavigationDir.Left or GUINavigationDir.Right)) return false;
        StepLeaderboard(direction == GUINavigationDir.Left ? -1 : 1);
        return true;
    }

    // Keys change the place while this button is focused, so the arrows beside it light up.
    void OnLeaderboardMissionButtonFocused(GUIButton button, bool focused)
    {
        if (UiInput.Scheme != ControlScheme.Controller) return;
        if (leaderboard.leftButton is { } left) left.IsFocused = focused;
        if (leaderboard.rightButton is { } right) right.IsFocused = focused;
    }

    // ---- matches ----

    void OnVersusSubButtonClicked(GUIButton button)
    {
        if (Get<GUIScreen_HubVersus>() is not { } lobby) return;
        // The mode is set before the transition begins. Any button other than host and join leads
        // to the choice of a game.
        lobby.SetInitialMode(button == versus.hostGameButton ? GUIScreen_HubVersus.DiscoverMode.Host
            : button == versus.joinGameButton ? GUIScreen_HubVersus.DiscoverMode.AutoJoin : GUIScreen_HubVersus.DiscoverMode.Choose);
        GUIScreen_HubScreenTransition.TransitionTo(lobby, "versus");
    }

    /// <summary>Enables the buttons for hosting and joining, unless the player is still leaving the last match.</summary>
    void UpdateVersus()
    {
        if (versus.transition is not { IsShowing: true }) return;
        var canJoin = NetClient.Instance is { IsReadyToConnect: true };
        if (versus.joinGameButton is { } join) join.IsDisabled = !canJoin;
        // Hosting asks for more than joining: the client must be ready, and a server must exist
        // with its State at 0. If either manager is missing, hosting is disabled.
        if (versus.hostGameButton is { } host) host.IsDisabled = !canJoin || NetServer.Instance is not { State: 0 };
    }

    /// <summary>
    /// The result tells the caller whether there was an edit to end; false means that nothing was
    /// done.
    /// </summary>
    bool StopEditingName()
    {
        if (versus.playerName is not { IsEditing: true } name) return false;
        name.StopEditing();
        return true;
    }
}
