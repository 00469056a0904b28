namespace Vornhale.Gui;

/// <summary>The album: one photo in the middle, all of them on a strip below.</summary>
public sealed class GUIScreen_HubPhotos : GUIScreen
{
    public enum State
    {
        None = 0, Initialising = 1, NoPhotos = 2, LoadingPhoto = 3, ShowingPhoto = 4, IdlePhoto = 5,
        Sharing = 6, FinishSharing = 7, MaximisingPhoto = 8, MinimisingPhoto = 9, HidingPhoto = 10,
    }

    public string titleText = "";
    public GUITransition?[] transitions = [];
    public GUITransition? shareButtonTransition, noPhotos;
    public Label? indexLabel;
    public GUIElementList? photoList;
    public ScrollView? scrollView;
    public Panel? scrollPanel;
    public float photoThumbnailVisibleHalfWidth = 120, photoThumbnailVisibilityPadding = 200, photoListOffscreenMomentum = 0.25f;

    public Picture? photo;
    public SceneObject? photoPivot;
    public GUITouchInteraction? photoTouchInteraction;
    public GUIButton? photoButton;
    public HoverRotate? photoHover;
    public SceneObject? photoEnterNode, photoShowNode, photoExitNode, photoLeftNode, photoRightNode;

    /// <summary>Beyond the first and the last photo.</summary>
    public Sprite? photoBookendLeft, photoBookendRight;
    public float photoBookendAlphaMax = 0.75f;
    public float photoShowTransitionDuration = 0.5f, photoHideTransitionDuration = 0.5f;
    public float photoMaximiseZoom = 1.5f, photoMinimiseZoom = 1;
    public GUITransition?[] maximisedPhotoHideTransitions = [], maximisedPhotoShowTransitions = [];
    public float photoChangeDistance = 600, photoChangeSpeed = 2000;
    public float photoMaximiseZoomThreshold = 1.25f, photoMinimiseZoomThreshold = 1.1f;

    public GUIButton? shareButton, deleteButton, deleteConfirmButton;
    public GUITransition? sharingPopup, deletePopup;
    public AudioSourceSettings? audioSourceSettings;
    public Sound?[] hidePhotoSounds = [], showPhotoSounds = [], zoomStretchSounds = [];
    public float zoomStretchThreshold = 3.5f;
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.CubicOut;
    public float cameraEaseDuration = 0.5f;

    public GUIButton? shareQqButton, ShareWechatMomentButton, shareSinaButton, shareWeichatContactButton, savePhotoToAlbumButton;
    public GUITransition? shareQqButtonTransition, ShareWechatMomentButtonTransition, shareSinaButtonTransition, shareWeichatContactButtonTransition;
    public string[] shareTextArray = [];
    public GUITransition? shareDescribeTransition;

    /// <summary>-1: none.</summary>
    public int SelectedIndex => -1;
}
