namespace Vornhale.Gui;

/// <summary>Takes a picture of the ride.</summary>
public sealed partial class GUIScreen_GamePhoto : GUIScreen
{
    public enum State
    {
        WaitingForUser = 0, BeforeShot = 1, WaitingForShot = 2, WaitingForShare = 3, SharingPhoto = 4, HidingPhoto = 5,
        PreparingRecording = 6, StartingRecording = 7, Recording = 8, StoppingRecording = 9, PreviewingRecording = 10,
    }

    public GUIButton? cancelButton, takePhotoButton;
    public GUITransition?[] cameraControlsTransitions = [];
    public GUITransition? flashTransition;
    public Sound?[] focusSounds = [], shootSounds = [];
    public GUIButton? shareButton, continueButton;
    public GUITransition?[] shareTransitions = [];
    public GUITransition? shareWaitTransition;

    public static event Action? BeforePhotoTaken;

    /// <summary>With the photo's id.</summary>
    public static event Action<int>? PhotoTaken;

    public static event Action? PhotoCancelled;

    /// <summary>The game takes the picture by itself.</summary>
    public bool IsAutomaticPhoto { get; set; }
}
