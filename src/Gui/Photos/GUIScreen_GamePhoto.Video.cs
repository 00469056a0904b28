namespace Vornhale.Gui;

// Moving pictures, where something can record them.
public sealed partial class GUIScreen_GamePhoto
{
    public const string VideoMicEnabledKey = "video_mic_enabled";

    /// <summary>Seconds.</summary>
    public List<int> videoDurations = [];
    public int defaultVideoDurationIndex;
    public float maxDeadRecordDuration = 2;
    public Label? videoDurationLabel;
    public GUIButton? videoDurationButton, videoMicButton, takeVideoButton, stopVideoButton;
    public float videoRotateXLimit = 20;
    public GUITransition?[] videoControlsTransitions = [];
    public GUITransition? videoSplashTransition, videoRecordingTransition;

    public static bool VideoMicEnabled
    {
        get => Preferences.GetInt(VideoMicEnabledKey) == 1;
        set => Preferences.SetInt(VideoMicEnabledKey, value ? 1 : 0);
    }
}
