using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Stars and ranks after a run, and what to try next.</summary>
public sealed partial class GUIScreen_Rank : GUIScreen
{
    public CameraTargetSettings cameraTargetSettings = new();
    public GUITransition? mainWindowTransition;
    public Widget? rankWidget;
    public Label? rankNumberLabel, rankNameLabel;
    public Colour rankNameNormalColour = Colour.White;
    public Colour rankNameHighlightColour = new(1, 0.92f, 0.016f);
    public GUIElementList? currentStarsList;

    public GUITransition? objectivesWindowTransition;
    public Widget? objectivesWindow;
    public GUIElementList? objectiveList;
    public int maxObjectives = 8;
    public int objectivesWindowBaseHeight = 226, objectivesWindowItemSize = 172;

    /// <summary>The greatest height that the list of goals for the next run may have.</summary>
    public float nextObjectivesHeight = 535;

    public int minObjectivesForMoreHints = 1;
    public SceneObject? moreObjectivesHintObject;
    public int moreObjectivesHintListOffset = 45;
    public SceneObject? equipItemsObject;
    public int equipItemsWindowIncrease = 300;
    public SceneObject? switchDirectionObject;
    public Label? switchDirectionDescriptionLabel;
    public string switchDirectionDescriptionTerm = "CHALLENGES_SWITCH_DIRECTIONS";
    public Sprite? currentDirectionSprite, switchedDirectionSprite;
    public Label? switchedDirectionLabel;
    public string normalDirectionTerm = "DIRECTION_NORMAL", mirrorDirectionTerm = "DIRECTION_MIRROR";
    public PrefabReference? switchDirectionStarRef;
    public GUIButton? switchDirectionButton;
    public int switchDirectionWindowIncrease = 548;
    public SceneObject? allChallengesCompleteObject;
    public Sound? allChallengesCompleteSound;
    public int allChallengsCompleteWindowHeight = 680;
    public SceneObject? moreChallengeObj;
    public Label? moreChallengeLabel;
    public Sound? showNextObjectivesWindowSound;
    public Sound?[] showNextObjectiveSounds = [];

    public GUITransition? PushTransition;
    public Sprite? pushIcon;
    public Label? pushLabel;
    public GUITransition? titleTransition;
    public Label? titleLabel;
    public GUITransition? buttonTransition;
    public GUIButton? buyMapButton, continueButton, homeButton, restartButton, shopButton;

    /// <summary>Moves the home button into the middle if there is no other button beside it.</summary>
    public SceneObject? homePlace;
    public GUITransition? continueButtonTransition, homeButtonTransition, restartButtonTransition, buttonShowTransition;
    public float cullPlayerOffScreenThreshold = 10;

    /// <summary>The price of the next run, where a run costs tokens.</summary>
    public GUIRestartPrice? restartPrice;

    /// <summary>The arc of the stars: its half axes, the degrees between neighbouring stars, and the most degrees that the whole arc may cover.</summary>
    public Vector2 starArcRadius = new(375, 345);
    public float starArcStep = 32, starArcWidth = 150, starScale = 1.33f;

    /// <summary>The place that the map button leads to.</summary>
    public Mission? pushMissin;

    /// <summary>Whether the mission has no goal left to offer.</summary>
    public bool nonChallenge = true;

    const float PauseBeforeGoals = 1, PauseAfterGoal = 0.5f;

    /// <summary>
    /// <see cref="buttonShowTransition"/> is shown in windows narrower than this (width divided by height). Has no effect, as nothing sets that transition.
    /// </summary>
    const float NarrowestAspect = 1.35f;

    bool m_continueButtonHasBeenPressed;

    /// <summary>The new place that was announced last. It is not announced again when players come back from the map or the shop.</summary>
    Mission? m_announced;

    /// <summary>Set by a press: the star, gift or rank on its way arrives at once, and the next one begins.</summary>
    bool m_isHurried;

    /// <summary>How fast everything that was achieved is shown: 1 is the usual speed, and it is higher after a very good ride.</summary>
    float m_pace = 1;

    /// <summary>The player's stars before those of the last run were counted.</summary>
    public static int BeforeTotalCurrentStars { get; set; }

    public override bool ShouldLookAtUICamera => true;

    /// <summary>Whether everything that was achieved has been shown already. Also stores the player's stars in <see cref="BeforeTotalCurrentStars"/>.</summary>
    public static bool CanSkipScreen()
    {
        if (ChallengeManager.Instance is not { } challenges) return true;
        BeforeTotalCurrentStars = challenges.TotalCurrentStars;
        return challenges.GetAllUnfinalisedObjectives().Count == 0;
    }

    public static bool Show()
    {
        BeforeTotalCurrentStars = ChallengeManager.Instance?.TotalCurrentStars ?? 0;
        return GUIScreenManager.SetScreens(Get<GUIScreen_Rank>(), Get<GUIScreen_Title>());
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        if (GUIScreenManager.IsScreenInStack(Get<GUIScreen_GameOver>())) return false;
        currentTarget.Copy(initialTarget);
        currentTarget.EaseToSettings(cameraTargetSettings, EaseKind.QuintOut, elapsedTime, 0.5f);
        return true;
    }

    // ---- life ----

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var button in new[] { homeButton, restartButton, switchDirectionButton, continueButton, shopButton, buyMapButton })
            GUIUtils.Listen(button, OnButtonClick);
    }

    public override void OnOpening()
    {
        base.OnOpening();
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.Hide();
        Title.Hide();
        if (RankManager.Instance is { } ranks) ShowRank(ranks.CurrentRank, ranks.StarsForCurrentRank);
        if (GUIPiece.Get<GUIPiece_Gift>() is { } gifts) gifts.FinishedShowingGifts += OnFinishedShowingGifts;
        StartRoutine(AnimateCompletedObjectives());
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        m_isHurried |= !GUIScreenManager.IsBlocked && GUICustomInput.WasJumpPressed;
        if (Player.Instance is not { } player || MainCamera.Instance is not { } camera) return;
        var x = player.Object.Position.X;
        if (x < camera.GetCameraLeftPosX(0) - cullPlayerOffScreenThreshold || x > camera.GetCameraRightPosX(0) + cullPlayerOffScreenThreshold)
            PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
    }

    public override void OnClosing()
    {
        base.OnClosing();
        ClearEffects();
        SaveGameManager.Save();
        if (GUIPiece.Get<GUIPiece_Gift>() is { } gifts) gifts.FinishedShowingGifts -= OnFinishedShowingGifts;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (OrvikSDKManager.IsOpenBannerAdvert) OrvikSDKManager.HideBanner();
        StopAllRoutines();
        ClearEffects();
    }

    // ---- the rank ----

    void ShowRank(int rank, int starsOwned)
    {
        var descriptor = RankManager.Instance?.GetRankDescriptor(rank);
        if (rankNumberLabel is not null) rankNumberLabel.text = rank.ToString();
        GUIUtils.SetTerm(rankNameLabel, descriptor?.name);
        if (rankNameLabel is not null) rankNameLabel.colour = rankNameNormalColour;
        UpdateStarDisplay(descriptor?.starsToComplete ?? 0, starsOwned);
    }

    void UpdateStarDisplay(int starCount, int starsOwned)
    {
        if (currentStarsList is null) return;
        currentStarsList.Resize(starCount);
        for (var i = 0; i < starCount; i++)
        {
            var star = currentStarsList.GetElementAt<GUIElement_CommonStar>(i)!;
            star.Object.SetActive(true);
            star.Setup(filled: i < starsOwned, glowWhenFilled: true);
            star.Object.LocalRotation = Quaternion.Identity;
        }
        currentStarsList.UpdateElementPositions();
        SpreadStars(starCount);
    }

    /// <summary>Spreads the stars in an arc over the number of the rank, however many stars there are.</summary>
    void SpreadStars(int count)
    {
        var step = MathF.Min(starArcStep, starArcWidth / Math.Max(1, count - 1));
        var size = MathF.Min(1, step / starArcStep);
        for (var i = 0; i < count; i++)
        {
            var star = currentStarsList!.GetElementAt<GUIElement_CommonStar>(i)!.Object;
            var angle = (i - (count - 1) / 2f) * step * MathF.PI / 180;
            star.LocalPosition = new Vector3(starArcRadius.X * MathF.Sin(angle), starArcRadius.Y * MathF.Cos(angle), 0);
            star.LocalScale = new Vector3(starScale * size);
        }
    }

    // ---- showing what was achieved ----

    IEnumerator WaitForSecondsOrInteraction(float duration)
    {
        for (; duration > 0 && !m_isHurried; duration -= Time.RealDelta * m_pace) yield return null;
    }

    IEnumerator AnimateCompletedObjectives()
    {
        (m_isHurried, m_pace) = (false, FindPace());
        mainWindowTransition?.Show();
        moreObjectivesHintObject?.SetActive(false);
        moreChallengeObj?.SetActive(false);
        allChallengesCompleteObject?.SetActive(false);

        // Looks for reached goals again after each page, as the stars from one page can be enough for something new, such as another mount to begin a run on.
        var hasReachedGoals = false;
        while (objectiveList is { } list && ChallengeManager.Instance?.GetAllUnfinalisedObjectives() is { Count: > 0 } pending)
        {
            hasReachedGoals = true;
            list.ClearElements();
            foreach (var objective in pending.Take(maxObjectives)) list.AddElement<GUIElement_RankUpObjective>()!.Setup(objective);
            ShowRows(list);
            objectivesWindowTransition?.Show();
            yield return new WaitForRealtimeSeconds(mainWindowTransition?.showDuration ?? 0);
            yield return WaitForSecondsOrInteraction(PauseBeforeGoals);
            for (var i = 0; i < list.ElementCount; i++)
            {
                if (mainWindowTransition is { IsShowing: false } || objectivesWindowTransition is { IsShowing: false })
                {
                    mainWindowTransition?.Show();
                    objectivesWindowTransition?.Show();
                    yield return new WaitForRealtimeSeconds(0.5f);
                }
                yield return AnimateObjectiveCompletion(list.GetElementAt<GUIElement_RankUpObjective>(i)!);
                yield return WaitForSecondsOrInteraction(PauseAfterGoal);
            }
            yield return new WaitForRealtimeSeconds(objectivesWindowTransition?.Hide() ?? 0);
        }
        yield return TellOfGifts(hasReachedGoals);

        ChallengeManager.Instance?.CountStars();
        var stars = ChallengeManager.Instance?.TotalCurrentStars ?? 0;
        pushMissin = CSVDataMananger.Instance.GetPushMap(BeforeTotalCurrentStars, stars);
        if (pushMissin is { Unlocked: false } place && place != m_announced) yield return Announce(place);

        nonChallenge = true;
        mainWindowTransition?.Show();
        if (GUIUtils.UIWidth <= NarrowestAspect * GUIUtils.UIHeight) buttonShowTransition?.Show();
        var canRestart = Mission.Instance is { IsRunningOrStopped: true };
        if (homePlace is not null) homePlace.LocalPosition = canRestart ? Vector3.Zero : new Vector3(-homePlace[0].LocalPosition.X, 0, 0);
        ShowButton(homeButton, homeButtonTransition);
        if (canRestart && Mission.Instance is { } mission)
        {
            restartPrice?.Show(mission);
            ShowButton(restartButton, restartButtonTransition);
        }

        // If the player lacks the tokens for another run, keys begin at the home button, not at the one that restarts.
        canRestart = canRestart && Mission.Instance!.CanPayRestart;
        if (restartButton is not null) restartButton.navigation.priority = canRestart ? 5 : -1;
        if (UiInput.Scheme != ControlScheme.Mouse) UiInput.Selected = (canRestart ? restartButton : homeButton)?.Object;
        ShowUnlockedItems();
        StartRoutine(ShowNextObjectives());
    }

    /// <summary>Shows a postcard of a new place that is now in reach.</summary>
    IEnumerator Announce(Mission place)
    {
        // The title shows the new place from now on, until the player has looked at it on the map.
        place.IsNew = true;
        m_announced = place;
        mainWindowTransition?.Hide();
        GUIUtils.SetTerm(titleLabel, "NEW_MAP");
        GUIUtils.SetTerm(pushLabel, "PUSH_MAP_DETAIL", GUIUtils.GetTermTranslation(place.DisplayName));
        var icon = GameTools.GetLocationCircleIcon(place);
        GUIUtils.SetSprite(pushIcon, SpriteAtlas.Has(icon ?? "") ? icon : place.IconName);
        PushTransition?.Show();
        ShowButton(buyMapButton, buttonTransition);
        titleTransition?.Show();
        ShowButton(continueButton, continueButtonTransition);
        if (UiInput.Scheme != ControlScheme.Mouse) UiInput.Selected = continueButton?.Object;
        m_continueButtonHasBeenPressed = false;
        while (!m_continueButtonHasBeenPressed) yield return null;
        Intent.LetPointerRest();
        continueButtonTransition?.Hide();
        titleTransition?.SnapHide();
        buttonTransition?.SnapHide();
        PushTransition?.SnapHide();
    }

    // ---- buttons ----

    /// <summary>Shows a button. It ignores presses until it has arrived, as they were meant for something else.</summary>
    static void ShowButton(GUIButton? button, GUITransition? transition)
    {
        if (transition?.Show() is > 0 and var duration && button is not null) button.restsUntil = Time.RealNow + duration;
    }

    void OnButtonClick(GUIButton button)
    {
        if (button == continueButton)
        {
            m_continueButtonHasBeenPressed = true;
        }
        else if (button == restartButton)
        {
            Mission.Instance?.RideAgain();
        }
        else if (button == homeButton)
        {
            ReturnToTitle();
        }
        else if (button == switchDirectionButton)
        {
            if (Mission.Instance is { } mission) mission.MirrorMode = !mission.MirrorMode;
            ReturnToTitle();
        }
        else if (button == shopButton)
        {
            OpenPage(Get<GUIScreen_HubShop>(), "shop", "CLICK_OVER_SHOPBUTTON");
        }
        else if (button == buyMapButton && pushMissin is not null)
        {
            Get<GUIScreen_HubMainMissions>()?.SelectMission(pushMissin);
            OpenPage(Get<GUIScreen_HubMainMissions>(), "map", "CLICK_BUYMAPBUTTON");
        }
    }

    /// <summary>
    /// Opens a page of the hub on top of the results. The player may go on to other pages from there, and Back leads all the way back to the results.
    /// </summary>
    static void OpenPage(GUIScreen? page, string backdrop, string eventId)
    {
        if (GUIScreen_HubScreenTransition.TransitionTo(page, backdrop, preserveScreenStack: true)) OrvikSDKManager.EventWithJson(eventId, "");
    }

    static void ReturnToTitle()
    {
        if (Mission.Instance is { IsRunningOrStopped: true }) GUIScreenManager.SetScreen<GUIScreen_GameRestart>();
        else GUIScreenManager.SetScreen<GUIScreen_Title>();
    }
}
