/*
 * Runs the photo album: opening stops time under the screen's own id, builds the strip and starts
 * a state machine, whose state then decides in each frame what happens to the photo in the middle.
 * OnOpening and OnOpened prepare the screen, OnUpdate drives the states and then the strip, and
 * OnClosing and OnClosed undo the preparations. Deleting goes through a question: OnDeleteClicked
 * notes the photo's id, OnDeleteConfirmClicked checks it and calls Delete, and StopAsking
 * withdraws the question. The selected index, the strip's elements and the noted id must agree
 * before a photo is deleted.
 */
namespace Vornhale.Gui;

/// <summary>The album: one photo in the middle, all of them on a strip below.</summary>
public sealed partial class GUIScreen_HubPhotos : GUIScreen
{
    /// <summary>
    /// OnStateUpdated has no case for None, NoPhotos, MaximisingPhoto, MinimisingPhoto and
    /// HidingPhoto, so it neither acts in these states nor leaves them.
    /// </summary>
    public enum State
    {
        None = 0, Initialising = 1, NoPhotos = 2, LoadingPhoto = 3, ShowingPhoto = 4, IdlePhoto = 5,
        Sharing = 6, FinishSharing = 7, MaximisingPhoto = 8, MinimisingPhoto = 9, HidingPhoto = 10,
    }

    const string TimeScaleId = "gui_photos";
    const int NoPhoto = -1;

    public string titleText = "";
    public GUITransition?[] transitions = [];
    public GUITransition? shareButtonTransition, noPhotos;

    /// <summary>The number of the photo in the middle. The oldest photo is number 1.</summary>
    public Label? indexLabel;

    public GUIButton? shareButton, deleteButton, deleteConfirmButton, backButton;
    public GUITransition? sharingPopup, deletePopup;
    public AudioSourceSettings? audioSourceSettings;
    public Sound?[] hidePhotoSounds = [], showPhotoSounds = [], zoomStretchSounds = [];
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.CubicOut;
    public float cameraEaseDuration = 0.5f;

    readonly SimpleStateMachine<State> m_stateMachine = new();
    AudioSource? m_audio;
    int m_selectedIndex = NoPhoto;

    /// <summary>Id of the photo that the question about deleting refers to.</summary>
    int m_askedId;

    /// <summary>Index of the photo in the middle; -1 for none.</summary>
    public int SelectedIndex => m_selectedIndex;

    public State CurrentState => m_stateMachine.State;

    int PhotoCount => photoList?.ElementCount ?? 0;

    static GUIPiece_HubScreenTitle? TitleBar => GUIPiece.Get<GUIPiece_HubScreenTitle>();

    protected override void OnCreated()
    {
        base.OnCreated();
        // If there are no settings, or they yield no source, the screen adds a plain source to its
        // own object.
        m_audio = audioSourceSettings?.CreateSource(Object) ?? Object.Add<AudioSource>();
        m_stateMachine.StateUpdated = OnStateUpdated;
        GUIUtils.Listen(photoButton, OnPhotoClicked, OnPhotoNavigate);
        if (photoTouchInteraction is not null) photoTouchInteraction.Pressed += OnPhotoPressed;
        GUIUtils.Listen(shareButton, OnShareClicked);
        GUIUtils.Listen(deleteButton, OnDeleteClicked);
        GUIUtils.Listen(deleteConfirmButton, OnDeleteConfirmClicked, OnDeleteConfirmNavigate);
        SetUpSharing();
    }

    // ---- opening and closing ----

    public override void OnOpening()
    {
        base.OnOpening();
        TitleBar?.SetTitleText(titleText);
        // OnClosing sets the same id back to 1, so the two calls must stay paired or time would
        // remain stopped for this id.
        TimeScaleManager.SetTimeScale(TimeScaleId, 0);
        Place(photoPivot, photoEnterNode);
        m_stateMachine.SetState(State.None, false);
        photoList?.ClearElements();
        // OnClosed takes the handler off again. Otherwise each new opening would add it once more,
        // and one share would be answered several times.
        if (OrvikSDKManager.Instance is { } services) services.ShareCallback += CallbackShareReward;
    }

    public override void OnOpened()
    {
        base.OnOpened();
        AnalyticsManager.SendEvent("open_photos");
        BuildStrip();
        // The strip has just been rebuilt, so an index kept from the last opening could point at
        // another photo or past the end.
        m_selectedIndex = NoPhoto;
        m_previousZoom = photoTouchInteraction is { } touch ? touch.zoom : 1f;
        m_stateMachine.SetState(State.Initialising, false);
    }

    public override void OnClosing()
    {
        base.OnClosing();
        TimeScaleManager.SetTimeScale(TimeScaleId, 1);
        m_audio.OrNull()?.Stop();
        SetMaximised(false);
        TitleBar?.Hide();
        ScreenshotManager.Instance?.MarkAllScreenshotsViewed();
    }

    public override void OnClosed()
    {
        base.OnClosed();
        Release();
        photoList?.ClearElements();
        if (OrvikSDKManager.Instance is { } services) services.ShareCallback -= CallbackShareReward;
    }

    public override bool OnBack()
    {
        // Back undoes one layer at a time: first the question about deleting, then the enlarged
        // photo, then the screen itself. If only the sharing popup is showing, the press does
        // nothing, yet still counts as handled.
        if (deletePopup is { IsShowing: true })
        {
            StopAsking(deleteButton);
        }
        else if (m_isMaximised)
        {
            MinimisePhoto();
            photoTouchInteraction?.zoom.Reset(photoMinimiseZoom);
            UiInput.Selected = photoButton?.Object;
        }
        else if (sharingPopup is not { IsShowing: true })
        {
            if (m_selectedIndex != NoPhoto) HidePhoto(photoExitNode, false);
            noPhotos?.Hide();
            Leave();
        }
        return true;
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        // Without the hub in the stack, or with the game-over screen in it, currentTarget is left
        // untouched and the result is false.
        if (!GUIScreenManager.IsScreenInStack(Get<GUIScreen_Hub>()) || GUIScreenManager.IsScreenInStack(Get<GUIScreen_GameOver>())) return false;
        currentTarget.GlideToStart(initialTarget, GUIScreen_Hub.Fit(cameraTargetSettings), cameraEaseType, elapsedTime, cameraEaseDuration);
        return true;
    }

    // ---- each frame ----

    public override void OnUpdate()
    {
        m_stateMachine.UpdateState();
        FollowStrip();
    }

    void OnStateUpdated(State state, float t, float gameTime)
    {
        // A state that waits has a guard. While the guard fails, no case matches, and the same
        // test is made again at the next update; a photo's texture is awaited in this way.
        switch (state)
        {
            case State.Initialising when t > 0:
                Begin();
                break;
            case State.LoadingPhoto when photo?.texture is { } texture && texture != Texture.Nothing:
                ShowPhoto();
                break;
            case State.ShowingPhoto:
                ScalePhoto();
                break;
            case State.IdlePhoto:
                UseFingers();
                break;
            case State.Sharing:
                FollowFingers();
                // The fingers are followed while the popup appears, and sharing waits until its
                // show duration has passed. Without a popup the limit is 0.
                if (t > (sharingPopup?.showDuration ?? 0)) PerformSharing();
                break;
            case State.FinishSharing when t >= 1:
                FinishSharing();
                break;
        }
    }

    void Begin()
    {
        TitleBar?.Show();
        if (PhotoCount == 0)
        {
            // With no photos there is nothing to load or select, so the screen goes straight to
            // IdlePhoto and the transitions stay as they are.
            m_stateMachine.SetState(State.IdlePhoto, false);
            return;
        }
        foreach (var transition in transitions) transition?.Show();
        hideSNSShare();
        if (ScreenshotManager.IsSharingAvailable()) shareButtonTransition?.Show();
        SelectPhoto(0, photoEnterNode);
        UiInput.Selected = Thumbnail(0)?.button?.Object;
        ResetStrip();
    }

    void OnPhotoCountChanged()
    {
        var hasPhotos = PhotoCount > 0;
        photoPivot?.SetActive(hasPhotos);
        noPhotos?.SetVisible(!hasPhotos, false);

        // Without photos, the back button is all that keys and pad can select.
        backButton?.navigation.priority = hasPhotos ? -1 : 0;
        // What follows only hides things. If there are photos, the transitions are not shown from
        // here, because Begin does that.
        if (hasPhotos) return;
        hideSNSShare();
        foreach (var transition in transitions) transition?.Hide();
        shareButtonTransition?.Hide();
    }

    // ---- deleting ----

    void OnDeleteClicked(GUIButton button)
    {
        // The question is asked only if the button is selected and the index has a thumbnail. In
        // any other case the popup is hidden and the id becomes 0, which stands for no question.
        var isAsking = button.IsSelected && Thumbnail(m_selectedIndex) is not null;
        button.IsSelected = isAsking;
        deletePopup?.SetVisible(isAsking, false);
        m_askedId = isAsking ? Thumbnail(m_selectedIndex)!.ScreenshotId : 0;
        if (isAsking) UiInput.Selected = deleteConfirmButton?.Object;
    }

    /// <summary>Deletes the photo, once: the question can still be pressed for a moment while it fades.</summary>
    void OnDeleteConfirmClicked(GUIButton button)
    {
        var index = m_selectedIndex;
        // The id must belong to the thumbnail that is selected now, so a photo that has since
        // taken its place is not deleted. StopAsking sets the id to 0, and a second press
        // therefore finds nothing to delete.
        if (m_askedId != 0 && Thumbnail(index) is { } thumbnail && thumbnail.ScreenshotId == m_askedId) Delete(index, thumbnail);
        StopAsking(photoButton);
        scrollView?.RestrictWithinBounds(false);
    }

    void Delete(int index, GUIElement_HubPhotoThumbnail thumbnail)
    {
        var album = ScreenshotManager.Instance;
        album?.DeleteImage(thumbnail.ScreenshotId);

        // If another program is using the photo's file, the photo stays.
        if (album is not null && album.Screenshots.Exists(kept => kept.screenshotId == thumbnail.ScreenshotId)) return;
        // The photo leaves the middle and loses its selection while its thumbnail is still in the
        // list; only then is the element removed and the gap closed.
        HidePhoto(photoExitNode, true);
        thumbnail.IsSelected = false;
        photoList!.RemoveElementAt(index);
        photoList.UpdateElementPositions();
        // The photo that moves up into the gap comes next, or the new last one. Deleting index 2
        // of 5 leaves 4, so index 2 is selected and enters from the right. Deleting index 4 of 5
        // gives 3, which enters from the left. Deleting the only photo gives -1, and nothing is
        // selected.
        var next = Math.Min(index, PhotoCount - 1);
        if (next >= 0)
        {
            SelectPhoto(next, next < index ? photoLeftNode : photoRightNode);
            LoadPhoto();
        }
        // This reads PhotoCount, so it has to come after the removal.
        OnPhotoCountChanged();
        UpdateThumbnailVisibility();
        AnalyticsManager.SendEvent("photo_deleted");
    }

    void StopAsking(GUIButton? selected)
    {
        m_askedId = 0;
        deletePopup?.Hide();
        if (deleteButton is not null) deleteButton.IsSelected = false;
        // Only a controller has its selection moved; under other schemes it stays where it was.
        if (UiInput.Scheme == ControlScheme.Controller && selected is not null) UiInput.Selected = selected.Object;
    }

    bool OnDeleteConfirmNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        StopAsking(direction == GUINavigationDir.Left ? deleteButton : photoButton);
        return true;
    }
}
