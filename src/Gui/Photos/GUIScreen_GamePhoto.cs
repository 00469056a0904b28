using Vornhale.Game.Quennet;

namespace Vornhale.Gui;

/// <summary>
/// Takes a photo of the ride while time stands still: at once if the game asks for one, or when the player has found a good view. The screen never closes
/// itself: the trick-shot manager does that, once it knows how things ended.
/// </summary>
public sealed partial class GUIScreen_GamePhoto : GUIScreen
{
    public enum State
    {
        WaitingForUser = 0, BeforeShot = 1, WaitingForShot = 2, WaitingForShare = 3, SharingPhoto = 4, HidingPhoto = 5,
        PreparingRecording = 6, StartingRecording = 7, Recording = 8, StoppingRecording = 9, PreviewingRecording = 10,
    }

    const string TimeScaleId = "game_photo";
    const float LongestShot = 3, SharingDuration = 1, FailureDuration = 1, CropHideDelay = 0.1f;

    public GUIButton? cancelButton, takePhotoButton;
    public GUITransition?[] cameraControlsTransitions = [];
    public GUITransition? flashTransition;

    /// <summary>Shown for a second when the photo could not be kept.</summary>
    public GUITransition? failureTransition;
    public Sound?[] focusSounds = [], shootSounds = [];
    public GUIButton? shareButton, continueButton;
    public GUITransition?[] shareTransitions = [];
    public GUITransition? shareWaitTransition;

    public static event Action? BeforePhotoTaken;

    /// <summary>Raised with the photo's id.</summary>
    public static event Action<int>? PhotoTaken;

    public static event Action? PhotoCancelled;

    readonly SimpleStateMachine<State> m_stateMachine = new();

    /// <summary>Counts shots, so that a late answer is not taken for the answer to the next shot.</summary>
    int m_shot;

    /// <summary>Id of the photo just taken; 0 if it could not be kept.</summary>
    int m_photoId;

    /// <summary>Whether the game takes the picture by itself.</summary>
    public bool IsAutomaticPhoto { get; set; }

    public State CurrentState => m_stateMachine.State;

    static GUIPiece_GameTrickShotPhoto? Card => GUIPiece.Get<GUIPiece_GameTrickShotPhoto>();

    protected override void OnCreated()
    {
        base.OnCreated();
        m_stateMachine.StateUpdated = OnStateUpdated;
        GUIUtils.Listen(takePhotoButton, OnTakePhotoButton);
        GUIUtils.Listen(cancelButton, _ => OnBack());
        GUIUtils.Listen(shareButton, OnShareButton);
        GUIUtils.Listen(continueButton, _ => Continue());
        SetUpTools();
        SetUpRecording();
    }

    public override bool UseCameraShake() => false;

    // ---- opening and closing ----

    public override void OnOpening()
    {
        base.OnOpening();
        TimeScaleManager.SetTimeScale(TimeScaleId, 0);
        BeginView();
        if (IsAutomaticPhoto)
        {
            m_stateMachine.SetState(State.BeforeShot, true);
        }
        else
        {
            GUIPiece.Get<GUIPiece_GamePauseToggle>()?.Hide();
            GUIPiece.Get<GUIPiece_Commentator>()?.Hide();
            ShowCrop();
            ShowControls();
            m_stateMachine.SetState(State.WaitingForUser, true);
        }
        ReplayManager.StartRecordingFinished += OnStartRecordingFinished;
        ReplayManager.StopRecordingFinished += OnStopRecordingFinished;
        ReplayManager.PreviewRecordingFinished += OnPreviewRecordingFinished;
    }

    public override void OnClosing()
    {
        base.OnClosing();
        EndView();
        EndRecording();
        ReplayManager.StartRecordingFinished -= OnStartRecordingFinished;
        ReplayManager.StopRecordingFinished -= OnStopRecordingFinished;
        ReplayManager.PreviewRecordingFinished -= OnPreviewRecordingFinished;
        m_shot++;

        // Reset on closing, as the pause screen also uses this screen to frame the rider: while this is true, nothing is framed.
        IsAutomaticPhoto = false;
    }

    public override void OnClosed()
    {
        base.OnClosed();
        SnapCropHide();
        TimeScaleManager.SetTimeScale(TimeScaleId, 1);
    }

    void ShowControls()
    {
        ShowAll(cameraControlsTransitions);
        if (ReplayManager.Instance is { IsAvailable: true }) ShowAll(videoControlsTransitions);
    }

    void HideControls()
    {
        HideAll(cameraControlsTransitions);
        HideAll(videoControlsTransitions);
    }

    static void ShowAll(GUITransition?[] transitions)
    {
        foreach (var transition in transitions) transition?.Show();
    }

    static void HideAll(GUITransition?[] transitions)
    {
        foreach (var transition in transitions) transition?.Hide();
    }

    static void Play(Sound?[] sounds) => SoundManager.Instance?.PlayRandomSound(sounds, SoundGroup.UI);

    // ---- from the shutter on ----

    void OnTakePhotoButton(GUIButton button)
    {
        if (CurrentState != State.WaitingForUser) return;
        Play(focusSounds);
        SetTouchable(false);
        HideControls();
        m_stateMachine.SetState(State.BeforeShot, false);
    }

    public override void OnUpdate()
    {
        PlayCameraNoises();
        m_stateMachine.UpdateState();
        PlaceCrop();
    }

    void OnStateUpdated(State state, float t, float gameTime)
    {
        switch (state)
        {
            case State.WaitingForUser:
                UseTool();
                break;
            case State.BeforeShot when AreControlsHidden():
                Shoot();
                break;
            case State.WaitingForShot when t > LongestShot:
                Cancel();
                break;
            case State.SharingPhoto when t >= SharingDuration:
                shareWaitTransition?.Hide();
                Card?.HidePhoto();
                m_stateMachine.SetState(State.HidingPhoto, false);
                break;
            case State.HidingPhoto:
                if (GUIScreenManager.IsBlocked) break;
                if (m_photoId == 0 && t >= FailureDuration) Cancel();
                else if (m_photoId != 0 && (IsAutomaticPhoto || Card is not { IsShowing: true })) Finish();
                break;
            case State.PreparingRecording or State.StartingRecording or State.Recording:
                UpdateRecording(state, t);
                break;
        }
    }

    bool AreControlsHidden()
    {
        foreach (var transition in cameraControlsTransitions)
            if (transition is { IsHidden: false }) return false;
        return true;
    }

    void Shoot()
    {
        var isAutomatic = IsAutomaticPhoto;
        BeforePhotoTaken?.Invoke();
        m_stateMachine.SetState(State.WaitingForShot, false);
        var shot = ++m_shot;
        ScreenshotManager.Instance?.TakeScreenshot(id => OnScreenshotTaken(shot, id), isAutomatic ? 0
            : CropX / Canvas.Width, isAutomatic ? GetAutomaticCameraTarget : null);
    }

    /// <summary>
    /// Called once it is known whether the photo was kept. An answer that comes too late changes nothing here: a photo that was kept is in the album all the
    /// same.
    /// </summary>
    void OnScreenshotTaken(int shot, int photoId)
    {
        if (shot != m_shot || CurrentState != State.WaitingForShot) return;
        m_photoId = photoId;
        if (photoId == 0)
        {
            failureTransition?.Show();
            m_stateMachine.SetState(State.HidingPhoto, false);
            return;
        }

        // Automatic photos have no flash, as nobody wants a white window in the middle of a chase. Only the card gleams.
        if (!IsAutomaticPhoto)
        {
            flashTransition?.SnapShow();
            flashTransition?.Hide();
        }
        HideCrop(CropHideDelay);
        Play(shootSounds);
        var isShared = !IsAutomaticPhoto && ScreenshotManager.IsSharingAvailable();
        if (isShared) ShowAll(shareTransitions);
        Card?.ShowPhoto(photoId, isShared);
        m_stateMachine.SetState(isShared ? State.WaitingForShare : State.HidingPhoto, false);
    }

    void Finish()
    {
        m_stateMachine.SetState(State.WaitingForUser, false);
        PhotoTaken?.Invoke(m_photoId);
        TrickShotManager.Instance?.OnPhotoTaken(m_photoId);
    }

    void Cancel()
    {
        PhotoCancelled?.Invoke();
        TrickShotManager.Instance?.OnPhotoCancelled();
    }

    // ---- sharing ----

    void OnShareButton(GUIButton button)
    {
        if (CurrentState != State.WaitingForShare) return;
        HideAll(shareTransitions);
        shareWaitTransition?.Show();
        ScreenshotManager.Instance?.ShareScreenshot(m_photoId);
        m_stateMachine.SetState(State.SharingPhoto, false);
    }

    void Continue()
    {
        if (CurrentState != State.WaitingForShare) return;
        HideAll(shareTransitions);
        Card?.HidePhoto();
        m_stateMachine.SetState(State.HidingPhoto, false);
    }

    /// <summary>Goes back. Once the shutter has clicked, the photo is taken, and only its card is put away.</summary>
    public override bool OnBack()
    {
        switch (CurrentState)
        {
            case State.BeforeShot or State.WaitingForShot or State.SharingPhoto:
                break;
            case State.WaitingForShare:
                Continue();
                break;
            case State.HidingPhoto:
                Card?.HidePhoto();
                break;
            default:
                if (cameraToolTransition is { IsShowing: true }) HideToolPanel();
                else Cancel();
                break;
        }
        return true;
    }
}
