using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The result of a run: the score, the list it enters, and the way into the next run.</summary>
public sealed partial class GUIScreen_GameOver : GUIScreen
{
    public GUITransition? missionTitleTransition;
    public Sprite? missionIconSprite;
    public Label? missionNameLabel;

    public GUITransition? new_HighScoreWindowTransition;
    public Label? new_HighScoreLabel, new_BestHighScoreLabel, new_RewardCoin, new_RewardToken, new_NewScoreLabel;

    /// <summary>The share of players that this score beats, estimated from a table.</summary>
    public Label? beyondPlayersLabel;
    public SceneObject? new_NewScore;
    public Label? scoreLabel, scoreUnitsLabel;

    /// <summary>Says what has ended the run.</summary>
    public TermLabel? headline;
    public Sprite? difficultySprite;
    public GUIButton? submitButton;
    public GUITransition? submitButtonTransition;

    public GUITransition? playerModelTransition;
    public ModelRenderer? playerModel;

    public GUITransition? failWindowTransition;
    public Label? failDescriptionLabel;

    public GUITransition? leaderboardTransition;
    public PrefabReference? leaderboardRef;

    public GUIButton? nextButton, homeButton, restartButton, tokenRestartButton, photosButton;
    public GUITransition? nextButtonTransition, homeButtonTransition, restartButtonTransition, tokenRestartButtonTransition, photosButtonTransition;
    public GUIRestartPrice? tokenRestartPrice;
    public Sound? tokenRestartClickedSound;
    public CommentMessageBag? goodScoreComments, badScoreComments;

    const float CountingTime = 0.7f, GlanceTime = 0.2f;

    RunResult? m_told;
    string m_leaderboardId = "", m_score = "";
    SaveGameLeaderboardEntry? m_leaderboardEntry;

    /// <summary>What the commentator says of the run, if anything.</summary>
    CommentMessageBag? m_remarks;

    /// <summary>Whether the score is still being counted up, and whether the last press has ended the counting, so that this press does nothing else.</summary>
    bool m_isCounting, m_hasHurried;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(submitButton, OnSubmitButtonClicked);
        foreach (var button in new[] { nextButton, homeButton, restartButton, tokenRestartButton }) GUIUtils.Listen(button, OnContinueButtonClicked);
        GUIUtils.Listen(photosButton, OnPhotosButtonClicked);
        WireGifts();
        WireName();
    }

    // ---- filling ----

    /// <summary>Fills in the result. Called by the screen manager right after it has opened this screen.</summary>
    public void Setup(int score, int distance, int coinsGained, string leaderboardId, SaveGameLeaderboardEntry leaderboardEntry, int badScoreThreshold)
    {
        (m_told, m_leaderboardId, m_leaderboardEntry) = (Mission.Instance?.Result, leaderboardId, leaderboardEntry);
        headline?.Show(FindHeadline());
        var group = LeaderboardManager.Instance?.GetLeaderboardGroup(leaderboardId);
        var units = group?.Units ?? LeaderboardUnits.Point;
        m_score = units.FormatScore(score);
        if (scoreLabel is not null) scoreLabel.text = m_score;
        if (scoreUnitsLabel is not null) scoreUnitsLabel.text = LeaderboardManager.Instance?.GetUnitsString(units, score) ?? "";

        var best = score;
        bool isBest = true, isAsGood = false;
        if (SaveGameManager.GetMisson(leaderboardId)?.Leaderboard is { EntryCount: > 0 } board)
        {
            isBest = !LeaderboardUtils.IsScoreBetter(group?.Sorting ?? board.Sorting, board.GetEntry(0).Score, score);
            isAsGood = board.GetEntry(0).Score == score;
            if (!isBest) best = board.GetEntry(0).Score;
        }
        new_NewScore?.SetActive(isBest && score > 0);
        playerName?.Object.SetActive(isBest && score > 0);

        // A run that only equals the best one is not called a new best, as the list keeps the older of the two on top.
        GUIUtils.SetTerm(new_NewScoreLabel, isAsGood ? "GAMEOVER_EQUAL_BEST" : "GAMEOVER_NEW_BEST");
        new_BestHighScoreLabel?.Object.SetActive(new_NewScore is not { ActiveSelf: true });
        if (new_HighScoreLabel is not null) CountUp(new_HighScoreLabel, score, units);
        GUIUtils.SetTerm(new_BestHighScoreLabel, "GAMEOVER_BEST", units.FormatScore(best));

        // Only shown if it is good news: on their first evening, everybody is in the lower half.
        var beaten = LeadBoardDataManager.GetPercentage(score);
        GUIUtils.SetTerm(beyondPlayersLabel, "Beyond_Player", (beaten / 100m).ToString("P0", Localisation.NumberFormat));
        beyondPlayersLabel?.Object.SetActive(units == LeaderboardUnits.Point && beaten >= 50);
        WriteGain(new_RewardCoin, SaveGameManager.CurrentMissionTotalCoins, Mission.Instance?.CoinFactor ?? 1);
        WriteGain(new_RewardToken, SaveGameManager.CurrentMissionTotalTokens);
        difficultySprite?.Object.SetActive(RankManager.Instance?.CurrentDifficulty == Difficulty.Hard);

        m_remarks = FindRemarks(group, score, badScoreThreshold);
        EnterList();

        new_HighScoreWindowTransition?.Show();
        ShowPlayerModel();
        submitButtonTransition?.Show();
        if (UiInput.Scheme != ControlScheme.Mouse) UiInput.Selected = submitButton?.Object;
    }

    /// <summary>
    /// Finds the headline. Events may end before the rider is caught, each with a headline of its own. If he is caught in an event, the headline says by whom.
    /// After other runs, players know that already from the offer of a second chance, which events do not have.
    /// </summary>
    static string FindHeadline()
    {
        if (Mission.Instance is not { } mission) return "GAMEOVER_TITLE";
        var ending = Player.Instance is not Player_Dead ? mission.MissionId + "_OVER" : mission.tokensToPlay > 0 ? "GAME_DEAD_" + Threat.Instance?.category
            : "";
        return Localisation.TryGet(ending.ToUpperInvariant(), out _) ? ending.ToUpperInvariant() : "GAMEOVER_TITLE";
    }

    // Decides what the commentator thinks of the run: he is pleased with the best run of all, and mocks one that is both bad and at the bottom of the list.
    CommentMessageBag? FindRemarks(LeaderboardGroup? group, int score, int badScoreThreshold)
    {
        if (group is null) return null;
        var place = 0;
        var board = group.GetLocalLeaderboard();
        while (place < (board?.EntryCount ?? 0) && !LeaderboardUtils.IsScoreBetter(group.Sorting, score, board!.GetEntry(place).Score)) place++;
        if (place == 0) return goodScoreComments;
        var isBad = badScoreThreshold != 0 && LeaderboardUtils.IsScoreBetter(group.Sorting, badScoreThreshold, score);
        return isBad && place == (board?.EntryCount ?? 0) ? badScoreComments : null;
    }

    /// <summary>Writes a gain with a plus sign, to tell it from what the player owns, which is shown further up beside the same icon.</summary>
    static void WriteGain(Label? label, int gain, int factor = 1)
    {
        if (label is not null)
            label.text = (gain > 0 ? "+" : "") + gain.ToString("N0", Localisation.NumberFormat) + (factor > 1 ? $"[ffa346] x{factor}[-]" : "");
    }

    /// <summary>Counts the score up on screen. If no earlier run was better, a mark that says so appears at the end.</summary>
    void CountUp(Label label, int score, LeaderboardUnits units)
    {
        Tween.StopAll(label);
        (m_isCounting, m_hasHurried) = (true, false);
        label.text = units.FormatScore(0);
        Tween.Value(label, 0, score, CountingTime, shown => label.text = units.FormatScore((int)shown)).Delay(0.2f).Ease(EaseKind.QuadOut)
            .Then(() => (label.text, m_isCounting) = (units.FormatScore(score), false));
        if (new_NewScore is not { ActiveSelf: true } mark) return;
        Tween.StopAll(mark);
        mark.LocalScale = Vector3.Zero;
        Tween.Scale(mark, Vector3.One, 0.35f).Delay(CountingTime + 0.2f).Ease(EaseKind.BackOut);
    }

    /// <summary>The first press shows the whole score, and only the next one leads on: players who still hammer the jump key see what they have won.</summary>
    void HurryCounting()
    {
        if (!GUICustomInput.WasJumpPressed || TimeSinceOpen < GlanceTime) return;
        m_hasHurried = m_isCounting;
        if (!m_isCounting) return;
        m_isCounting = false;
        if (new_HighScoreLabel is { } label)
        {
            Tween.StopAll(label);
            label.text = m_score;
        }
        if (new_NewScore is not { } mark) return;
        Tween.StopAll(mark);
        mark.LocalScale = Vector3.One;
    }

    public void SetupFail(string reason)
    {
        (m_told, m_leaderboardEntry) = (Mission.Instance?.Result, null);
        SaveGameManager.Save();
        GUIUtils.SetTerm(failDescriptionLabel, reason);
        failWindowTransition?.Show();
        ShowPlayerModel();
        badScoreComments?.Speak(false);
        ShowNormalButtons();
    }

    /// <summary>Shows everything again after another screen has been on top of this one, or after an offer if no new run follows it.</summary>
    void ShowAgain()
    {
        playerModelTransition?.Show();
        if (m_leaderboardEntry is null)
        {
            failWindowTransition?.Show();
            ShowNormalButtons();
            return;
        }
        missionTitleTransition?.Show();
        ShowLeaderboard();
    }

    void ShowPlayerModel()
    {
        playerModelTransition?.Show();
        if (playerModel is null || ItemManager.Instance?.GetItemSet("equipment")?.EquippedItem is not Item_Equipment board) return;
        board.TellFigure(playerModel);
        if (board.modelBooleanName == "ski") playerModel.FindNode("player_default/player_common/Cn_Root/Cn_Board/Bn_Board", true)?.SetActive(false);
    }

    // ---- the list ----

    void OnSubmitButtonClicked(GUIButton button)
    {
        // The button can still be pressed on its way out.
        if (m_hasHurried || submitButtonTransition is { IsShowing: false }) return;
        missionTitleTransition?.Show();
        new_HighScoreWindowTransition?.Hide();
        submitButtonTransition?.Hide();
        ShowLeaderboard();
        m_remarks?.Speak(false);
        if (OrvikSDKManager.IsOpenPushGiftAtTheDeath) GUIPiece.Get<GUIPiece_GiftPack>()?.PushItem(null);
    }

    /// <summary>Puts the run on the list of scores: after it has been compared with the others, and before anybody presses anything, as a power cut here must
    /// not cost the player the score.</summary>
    void EnterList()
    {
        if (m_leaderboardEntry is { } entry) SaveGameManager.AddLeaderboardEntry(m_leaderboardId, entry);
        SaveGameManager.Save();
    }

    void ShowLeaderboard()
    {
        var group = LeaderboardManager.Instance?.GetLeaderboardGroup(m_leaderboardId);
        group?.ClearCachedData();
        leaderboardTransition?.Show();
        leaderboardRef?.GetInstance<GUILeaderboard>()?.Setup(group, LeaderboardScope.Local, m_leaderboardEntry);
        ShowNormalButtons();
    }

    void ShowNormalButtons()
    {
        var mission = Mission.Instance;
        photosButtonTransition?.Show();
        ShowGiftButton();

        // Only offers the next page if it has anything to show: something new that was achieved, or a place to save up for.
        if (Get<GUIScreen_Rank>() is not null && (!GUIScreen_Rank.CanSkipScreen() || MissionManager.Instance?.GetDefaultLockMission() is not null))
        {
            nextButtonTransition?.Show();
            if (UiInput.Scheme != ControlScheme.Mouse) UiInput.Selected = nextButton?.Object;
            return;
        }
        if (mission is { AllowRestart: true })
        {
            if (mission.tokensToPlay < 1) restartButtonTransition?.Show();
            else tokenRestartButtonTransition?.Show();
            tokenRestartPrice?.Show(mission);
        }
        homeButtonTransition?.Show();
        if (UiInput.Scheme != ControlScheme.Mouse)
            UiInput.Selected = (mission is null or { tokensToPlay: < 1 } ? restartButton : mission.CanPayRestart ? tokenRestartButton
                : homeButton)?.Object;
    }

    void OnContinueButtonClicked(GUIButton button)
    {
        if (Mission.Instance is not { } mission) return;
        if (button == restartButton || button == tokenRestartButton)
        {
            if (button == tokenRestartButton && mission.CanPayRestart) SoundManager.Instance?.PlaySound(tokenRestartClickedSound, SoundGroup.UI);
            if (mission.RideAgain(ShowAfterOffer)) HideForOffer();
        }
        else if (button == nextButton)
        {
            GUIScreenManager.PushScreen<GUIScreen_Rank>();
        }
        else
        {
            GUIScreenManager.PushScreen<GUIScreen_GameRestart>();
        }
    }

    /// <summary>Opens the album on top of the result, which is shown again when the album closes.</summary>
    void OnPhotosButtonClicked(GUIButton button)
    {
        if (GUIScreenManager.PushScreen<GUIScreen_HubPhotos>())
            GUIPiece.Get<GUIPiece_HubScreenBackground>()?.ShowBackground("photos");
    }

    // ---- life ----

    public override void OnOpening()
    {
        base.OnOpening();
        OrvikSDKManager.EventWithJson("SHOW_AD_DOOR", "GAME_OVER");
        m_threatView.Begin(threatCameraVerticalOffset);
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.Hide();
        if (Mission.Instance is not { } mission) return;
        GUIUtils.SetTerm(missionNameLabel, mission.DisplayName);
        if (missionIconSprite is not null) missionIconSprite.spriteName = mission.IconName;
        if (m_told is not null && m_told == mission.Result) ShowAgain();
    }

    public override void OnOpened()
    {
        base.OnOpened();
        ShowAdverts();
        PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
        GUIScreen_Rank.BeforeTotalCurrentStars = ChallengeManager.Instance?.TotalCurrentStars ?? 0;
        GUIPiece.Get<GUIPiece_GameProp>()?.Hide();
    }

    public override void OnUpdate()
    {
        CullPlayer();
        HurryCounting();
        if (SoundManager.Instance is { } sounds && !sounds.IsPlayingSting()) sounds.SetMusicLowpass(Name, true, true);
    }

    public override void OnClosing()
    {
        base.OnClosing();
        SoundManager.Instance?.SetMusicLowpass(Name, false, false);
        SaveGameManager.Save();
    }
}
