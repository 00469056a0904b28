using System.Numerics;

namespace Vornhale.Gui;

// The view through the finder, and the tools that change it.
public sealed partial class GUIScreen_GamePhoto
{
    public enum Tool { None = 0, Rotate = 1, Pan = 2, Eye = 3, Zoom = 4 }

    public EaseKind initialCameraEaseType = EaseKind.QuintOut;
    public float initialCameraEaseDuration = 0.5f;
    public Widget? viewWidget;
    public GUITransition?[] viewTransitions = [];
    public Vector3 cropShowPosition = new(-150, 0, 0), cropHidePosition;
    public float cropShowDuration = 1, cropHideDuration = 0.8f;
    public EaseKind cropShowEaseType = EaseKind.CubicInOut, cropHideEaseType = EaseKind.QuintOut;

    public GUITouchInteraction? touchInteraction;
    public string touchSettingsRotate = "rotate", touchSettingsPan = "pan";

    /// <summary>Degrees.</summary>
    public FloatRange automaticOrbitPitchRange = new(-5, 10), automaticOrbitYawRange = new(-30, 5);
    public float minPan = 1;
    public FloatRange automaticPanXRange = new(-0.75f, 0.75f), automaticPanYRange = new(-0.75f, 0.75f);
    public float defaultZ = -20;
    public FloatRange automaticZoomRange = new(0.4f, 2);

    public GUIButton? rotateButton, panButton, eyeButton, zoomButton;
    public Sprite? cameraToolSprite;
    public GUITransition? cameraToolTransition;
    public Sound?[] quietCameraSounds = [], loudCameraSounds = [];

    /// <summary>The least change in a frame that the camera is heard for.</summary>
    public float panNoiseThreshold = 0.03f, rotateNoiseThreshold = 1, zoomNoiseThreshold = 0.01f;

    public static CameraTarget GetAutomaticCameraTarget() => new();
}
