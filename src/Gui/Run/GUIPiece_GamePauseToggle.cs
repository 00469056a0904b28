namespace Vornhale.Gui;

/// <summary>The pause button of a run. On the pause screen it stays, and resumes the run.</summary>
public sealed class GUIPiece_GamePauseToggle : GUIPiece
{
    public GUIButton? pauseButton, photoButton;
    public SceneObject? pauseButtonActiveObject;
    public GUITransition? photoButtonTransition;

    /// <summary>Whether a pause has shown an advert, so that the next one shows none. Forgotten after a while, and when this button is hidden.</summary>
    public bool isShowAD;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(pauseButton, OnButtonClick);
        GUIUtils.Listen(photoButton, OnButtonClick);
    }

    protected override void OnShowing() => UpdateState();

    protected override void OnUpdate() => UpdateState();

    protected override void OnHidden() => isShowAD = false;

    void UpdateState()
    {
        var isPaused = Mission.Instance is { IsPaused: true };
        pauseButtonActiveObject?.SetActive(isPaused);

        // Hides the pause button and the photo button during a lesson.
        var isLesson = OrvikTutorialManager.isShow();
        pauseButton?.Object.Get<GUITransition>()?.SetVisible(!isLesson, false);
        photoButtonTransition?.SetVisible(!isPaused && !isLesson && Mission.Instance is { AllowPhotos: true }, false);
    }

    void OnButtonClick(GUIButton button)
    {
        if (Mission.Instance is not { } mission) return;
        if (button == photoButton)
        {
            TrickShotManager.Instance?.TakePauseTrickShot();
            if (Get<GUIPiece_GameChallengeList>() is { IsShowing: true } list) list.Hide();
            return;
        }
        if (mission.IsPaused)
        {
            mission.Resume();
            return;
        }
        if (!mission.IsMultiplayer && !isShowAD && OrvikSDKManager.IsOpenPauseAdvert)
        {
            OrvikSDKManager.showInterstitialAd(default);
            isShowAD = true;
            CallLater(ForgetAdvert, OrvikSDKManager.PEIAdvertIntervalTime);
        }
        mission.Pause();
    }

    void ForgetAdvert() => isShowAD = false;
}
