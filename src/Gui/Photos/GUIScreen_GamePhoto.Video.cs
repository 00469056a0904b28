/*
 * Records a video of the ride from the photo screen, driven by the state machine shared with the
 * rest of the class. The take button leads from WaitingForUser to PreparingRecording, and
 * UpdateRecording moves on to StartingRecording once the frame has left. The recorder's answers
 * then lead to Recording and, after StopRecording, to PreviewingRecording. Each handler checks the
 * state first, so an answer that comes late or twice changes nothing. Errors and the end of the
 * preview go to Cancel.
 */
using Vornhale.Game.Quennet;

namespace Vornhale.Gui;

// Videos, on systems that can record them. During a recording the ride goes on, and the player steers.
public sealed partial class GUIScreen_GamePhoto
{
    public const string VideoMicEnabledKey = "video_mic_enabled";

    /// <summary>
    /// Seconds without an answer from the recorder before it is asked to start again, or before the
    /// stop button closes the screen.
    /// </summary>
    const float LongestSilence = 5;

    /// <summary>The lengths that a video can have, in seconds.</summary>
    public List<int> videoDurations = [];
    public int defaultVideoDurationIndex;
    /// <summary>
    /// Seconds that a recording may still run once the rider is dead or gone.
    /// </summary>
    public float maxDeadRecordDuration = 2;
    public Label? videoDurationLabel;
    public GUIButton? videoDurationButton, videoMicButton, takeVideoButton, stopVideoButton;
    /// <summary>
    /// Largest yaw to either side, in degrees, with which a recording can begin.
    /// </summary>
    public float videoRotateXLimit = 20;
    public GUITransition?[] videoControlsTransitions = [];
    public GUITransition? videoSplashTransition, videoRecordingTransition;

    int m_durationIndex;
    bool m_hasAskedAgain;
    float m_recordingTimeLeft;

    public static bool VideoMicEnabled
    {
        get => Preferences.GetInt(VideoMicEnabledKey) == 1;
        set => Preferences.SetInt(VideoMicEnabledKey, value ? 1 : 0);
    }

    void SetUpRecording()
    {
        m_durationIndex = defaultVideoDurationIndex;
        ShowVideoDuration();
        GUIUtils.Listen(videoDurationButton, OnVideoDurationButton);
        GUIUtils.Listen(videoMicButton, OnVideoMicButton);
        GUIUtils.Listen(takeVideoButton, OnTakeVideoButton);
        GUIUtils.Listen(stopVideoButton, OnStopVideoButton);
        if (videoMicButton is not null) videoMicButton.IsSelected = VideoMicEnabled;
    }

    void ShowVideoDuration()
    {
        // An index outside the list leaves the label as it is.
        if (videoDurationLabel is not null && m_durationIndex < videoDurations.Count) videoDurationLabel.text = videoDurations[m_durationIndex].ToString();
    }

    void OnVideoDurationButton(GUIButton button)
    {
        if (CurrentState != State.WaitingForUser || videoDurations.Count == 0) return;
        // Wraps round: with three lengths, index 2 is followed by 0.
        m_durationIndex = (m_durationIndex + 1) % videoDurations.Count;
        ShowVideoDuration();
    }

    void OnVideoMicButton(GUIButton button)
    {
        if (CurrentState == State.WaitingForUser) VideoMicEnabled = button.IsSelected;
        else button.IsSelected = VideoMicEnabled;
    }

    void OnTakeVideoButton(GUIButton button)
    {
        if (CurrentState != State.WaitingForUser) return;
        m_tool = Tool.Rotate;
        // A yaw of 35 with a limit of 20 becomes 20. This must come before Take, which hands the
        // angle to the drag values: Frame copies those back into m_orbit.
        m_orbit.X = Math.Clamp(m_orbit.X, -videoRotateXLimit, videoRotateXLimit);
        Take(touchSettingsRotate, m_orbit);
        SetTouchable(false);
        if (!m_isLookFixed && MainCamera.Instance is { } camera) camera.EnableModelLookAt = false;
        HideControls();
        HideCrop(0);
        videoSplashTransition?.Show();
        m_stateMachine.SetState(State.PreparingRecording, false);
    }

    void UpdateRecording(State state, float t)
    {
        switch (state)
        {
            // Waits until the frame has had time to slide out, so that it is not in the video.
            case State.PreparingRecording when t >= cropHideDuration:
                m_hasAskedAgain = false;
                // The state is set before the call, because OnStartRecordingFinished ignores an
                // answer in any other state.
                m_stateMachine.SetState(State.StartingRecording, false);
                ReplayManager.Instance?.StartRecording(VideoMicEnabled);
                break;
            case State.StartingRecording when t > LongestSilence && !m_hasAskedAgain:
                // Limits this to one repeat; otherwise the recorder would be asked in every frame
                // from here on.
                m_hasAskedAgain = true;
                ReplayManager.Instance?.StartRecording(VideoMicEnabled);
                break;
            case State.Recording:
                Record();
                break;
        }
    }

    void Record()
    {
        var player = Player.Instance;
        // Only ever shortens the time: with a limit of 2, 12 seconds left become 2, but 1.5 stay
        // 1.5. Repeating it each frame therefore doesn't hold up the countdown.
        if (player is null or Player_Dead) m_recordingTimeLeft = MathF.Min(m_recordingTimeLeft, maxDeadRecordDuration);
        m_recordingTimeLeft -= Time.Delta;
        if (m_recordingTimeLeft <= 0)
        {
            StopRecording();
            return;
        }
        // The finger's point is projected anew each frame, as the camera moves along with the
        // ride. Without a fixed point, the model looks at the camera only during tricks.
        if (m_isLookFixed) LookAtFinger();
        else if (MainCamera.Instance is { } camera) camera.EnableModelLookAt = player is { IsPerformingTrick: true };
        Get<GUIScreen_Game>()?.UpdatePlayerInput();
    }

    public override void OnGesture(GUIGestureType gesture)
    {
        if (CurrentState == State.Recording) Get<GUIScreen_Game>()?.OnGesture(gesture);
        else base.OnGesture(gesture);
    }

    void OnStartRecordingFinished(string error)
    {
        if (CurrentState != State.StartingRecording) return;
        if (!string.IsNullOrEmpty(error))
        {
            Cancel();
            return;
        }
        TimeScaleManager.SetTimeScale(TimeScaleId, 1);
        videoSplashTransition?.Hide();
        videoRecordingTransition?.Show();
        SoundManager.Instance?.DuckChannel(DuckGroup.World, AudioDuckGroupName, 1);
        SoundManager.Instance?.SetMusicLowpass(AudioDuckGroupName, false, false);
        // Without a valid length this is 0, and the first call of Record ends the recording.
        m_recordingTimeLeft = m_durationIndex < videoDurations.Count ? videoDurations[m_durationIndex] : 0;
        m_stateMachine.SetState(State.Recording, false);
    }

    /// <summary>Stops the recording. If the recorder no longer answers, closes the screen, so that the player is not stuck here.</summary>
    void OnStopVideoButton(GUIButton button)
    {
        if (CurrentState is State.StoppingRecording or State.PreviewingRecording && m_stateMachine.StateRealTime > LongestSilence) Cancel();
        else if (CurrentState == State.Recording) StopRecording();
    }

    void StopRecording()
    {
        TimeScaleManager.SetTimeScale(TimeScaleId, 0);
        m_stateMachine.SetState(State.StoppingRecording, false);
        ReplayManager.Instance?.StopRecording();
    }

    void OnStopRecordingFinished(string error)
    {
        if (CurrentState != State.StoppingRecording) return;
        if (!string.IsNullOrEmpty(error))
        {
            Cancel();
            return;
        }
        videoRecordingTransition?.Hide();
        videoSplashTransition?.Show();
        SoundManager.Instance?.SetMusicVolumeScale(0);
        SoundManager.Instance?.DuckChannel(DuckGroup.World, AudioDuckGroupName, 0);
        m_stateMachine.SetState(State.PreviewingRecording, false);
        ReplayManager.Instance?.PreviewRecording();
    }

    void OnPreviewRecordingFinished(string error)
    {
        // Closes whether or not there was an error, as nothing follows the preview.
        if (CurrentState == State.PreviewingRecording) Cancel();
    }

    void EndRecording()
    {
        // Undoes the silence set for the preview, and is harmless to the sound levels if no
        // preview was reached.
        SoundManager.Instance?.DuckChannel(DuckGroup.World, AudioDuckGroupName, 1);
        SoundManager.Instance?.SetMusicLowpass(AudioDuckGroupName, false, false);
        SoundManager.Instance?.SetMusicVolumeScale(1);
        ReplayManager.Instance?.DiscardRecording();
    }
}
