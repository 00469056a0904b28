namespace Vornhale.Gui;

/// <summary>The pause of a run: go on, begin again, or go home.</summary>
public sealed class GUIScreen_GamePause : GUIScreen
{
    const string TimeScaleId = "game_pause", CreditsMission = "Mission_Special_Credits";

    public GUIButton? homeButton, restartButton, tokenRestartButton, resumeButton, photoButton, musicButton, sfxButton;

    public GUIRestartPrice? tokenRestartPrice;
    public Sound? tokenRestartClickedSound;
    public GUITransition? distanceTransition;
    public Label? distanceLabel, distanceUnitsLabel;
    public string metreText = "METRE", metresText = "METRES";

    /// <summary>
    /// In a match, names the player whom everybody is waiting for, unless that is the local player. If the ride goes on during the pause, says why.
    /// </summary>
    public Label? whoseLabel;
    public string whoseText = "MATCH_PAUSED_BY", aloneText = "MATCH_PAUSED_ALONE";

    /// <summary>Lines that players of a match say during a long pause.</summary>
    public SpeechBag? speechOnBored;

    bool m_isRideGoingOn;

    /// <summary>Frames the rider as for a photo, unless the ride goes on: then the player has to see what lies ahead.</summary>
    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget) =>
        !m_isRideGoingOn && Get<GUIScreen_GamePhoto>() is { } photo && photo.UpdateCameraTarget(deltaTime, elapsedTime, initialTarget, currentTarget);

    public override bool UseCameraShake() => false;

    public override bool GetCameraRotation(out System.Numerics.Quaternion targetRotation)
    {
        targetRotation = System.Numerics.Quaternion.Identity;
        return false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var button in new[] { homeButton, restartButton, tokenRestartButton, resumeButton, photoButton, musicButton, sfxButton })
            GUIUtils.Listen(button, OnButtonClick);
    }

    public override void OnOpening()
    {
        base.OnOpening();
        Intent.MarkPointer();
        LetRideGoOn(Mission.Instance is Mission_Multiplayer { IsPausedAlone: true });
        GUIPiece.Get<GUIPiece_Commentator>()?.Hide();
        TrickShotManager.Instance?.OnPauseOpening();
        Get<GUIScreen_GamePhoto>()?.ResetView();
        if (Mission.Instance is { } mission)
        {
            // Finishes counting the points, as they may change the price of beginning again: it is free only after a poor score.
            GUIPiece.Get<GUIPiece_GameScore>()?.FinishCounting();

            // Tokens found so far can pay for beginning again. They are saved below, as are the coins: nobody knows how a pause ends.
            mission.CommitCoinsAndTokens();
            ShowChoices(mission);
        }
        if (SoundManager.Instance is { } sounds)
        {
            if (musicButton is not null) musicButton.IsSelected = sounds.MusicEnabled;
            if (sfxButton is not null) sfxButton.IsSelected = sounds.SFXEnabled;
        }
        if (NetClient.Instance is { } client) client.BlackboardUpdated += OnClientBlackboardUpdated;
        ShowWhose();
        SaveGameManager.Save();
    }

    void LetRideGoOn(bool goesOn)
    {
        m_isRideGoingOn = goesOn;
        TimeScaleManager.SetTimeScale(TimeScaleId, goesOn ? 1 : 0);
        SoundManager.Instance?.SetMusicLowpass(Name, !goesOn, true);
        SoundManager.Instance?.DuckChannel(DuckGroup.World, AudioDuckGroupName, goesOn ? 1 : sfxDuckTarget);
        if (!goesOn) speechOnBored.OrNull()?.Speak(0);
    }

    public override void OnUpdate()
    {
        // Trembling hands may press the key that has opened this screen once more as they let it go. That must not end the pause.
        if (Controls.Back.WasReleased) resumeButton?.RestAfterKey();
        if (m_isRideGoingOn) Get<GUIScreen_Game>()?.OnUpdate();
    }

    void ShowWhose()
    {
        if (whoseLabel is null) return;
        var name = Mission.Instance is { IsMultiplayer: true } && NetClient.Instance?.ClientBlackboard is { IsPausedHere: false } match
            ? match.GetPausePlayerName() : "";
        whoseLabel.colourMarks = false;
        whoseLabel.text = m_isRideGoingOn ? GUIUtils.GetTermTranslation(aloneText)
            : name.Length > 0 ? GUIUtils.GetTermTranslation(whoseText, MatchNames.Shown(name)) : "";
    }

    void ShowChoices(Mission mission)
    {
        photoButton?.Object.SetActive(mission.AllowPhotos);
        var costsTokens = mission.tokensToPlay >= 1;
        restartButton?.Object.SetActive(mission.AllowRestart && !costsTokens);
        tokenRestartButton?.Object.SetActive(mission.AllowRestart && costsTokens);
        tokenRestartPrice?.Show(mission);
        if (mission is not Mission_Escape) return;
        if (distanceLabel is not null) distanceLabel.text = mission.CurrentDistance.ToString("N0", Localisation.NumberFormat);
        GUIUtils.SetTerm(distanceUnitsLabel, mission.CurrentDistance == 1 ? metreText : metresText);
        if (distanceLabel is not null && distanceUnitsLabel is not null) GUIUtils.CentreRow(distanceLabel, distanceUnitsLabel, 35);
        distanceTransition?.Show();
    }

    public override void OnClosing()
    {
        base.OnClosing();
        SoundManager.Instance?.SetMusicLowpass(Name, false, false);
        speechOnBored.OrNull()?.CancelSpeak();
        if (NetClient.Instance is { } client) client.BlackboardUpdated -= OnClientBlackboardUpdated;
    }

    /// <summary>Only now does time go on, so that nothing happens behind the closing panel.</summary>
    public override void OnClosed()
    {
        base.OnClosed();
        TimeScaleManager.SetTimeScale(TimeScaleId, 1);
    }

    public override bool OnBack()
    {
        if (Time.RealNow < resumeButton?.restsUntil) return false;
        Mission.Instance?.Resume();
        return true;
    }

    void OnClientBlackboardUpdated(ClientBlackboard blackboard)
    {
        if (m_isRideGoingOn && blackboard.ScreenState == BlackboardScreenState.Pause) LetRideGoOn(false);
        ShowWhose();
    }

    void OnButtonClick(GUIButton button)
    {
        if (Mission.Instance is not { } mission) return;
        var isCredits = mission.MissionId == CreditsMission;
        if (button == resumeButton) mission.Resume();
        else if (button == homeButton) Confirm(mission.IsMultiplayer ? "ORVIK_TIP_BACK_HOME_DES_PVP" : Losing("ORVIK_TIP_BACK_HOME_DES"), mission.Abort, isCredits);
        else if (button == restartButton) Confirm(LosingAll(mission), () => mission.RideAgain(), isCredits);
        else if (button == tokenRestartButton && mission.AskForPrice())
            Confirm(LosingAll(mission), () => RestartForTokens(mission), isCredits || mission.IsMultiplayer);
        else if (button == photoButton) TakePhoto();
        else if (SoundManager.Instance is not { } sounds) return;
        else if (button == musicButton) sounds.MusicEnabled = button.IsSelected;
        else if (button == sfxButton) sounds.SFXEnabled = button.IsSelected;
    }

    /// <summary>Returns the question in a version that warns the player if a new best score would be lost, or even a medal.</summary>
    static string Losing(string question) => Mission.Instance switch
    {
        { HasNewMedal: true } => question + "_MEDAL",
        { IsNewBest: true } => question + "_BEST",
        _ => question,
    };

    /// <summary>
    /// Returns the question about beginning again. If the player has bought a drink for this run, the question also says that the drink would be lost, as
    /// players may think that it still helps in the next run.
    /// </summary>
    static string LosingAll(Mission mission)
    {
        var question = GUIUtils.GetTermTranslation(Losing("ORVIK_TIP_BACK_RESTART_DES"));
        return mission.HasDrunk ? question + "\n" + GUIUtils.GetTermTranslation("ORVIK_TIP_BACK_RESTART_DRINK") : question;
    }

    static void TakePhoto()
    {
        GUIPiece.Get<GUIPiece_GameChallengeList>()?.Hide();
        TrickShotManager.Instance?.TakePauseTrickShot();
    }

    void Confirm(string question, Action action, bool isSure)
    {
        if (isSure) action();
        else GameTools.PopWindows("ORVIK_TIP_BACK_TITLE", question, action, null, GUIPiece_Tip.ETipType.doubleButton);
    }

    void RestartForTokens(Mission mission)
    {
        SoundManager.Instance?.PlaySound(tokenRestartClickedSound, SoundGroup.UI);
        mission.RideAgain();
    }
}
