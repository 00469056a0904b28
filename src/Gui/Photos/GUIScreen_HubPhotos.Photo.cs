/*
 * Shows one photo at a time in the large picture, and lets drags, flicks, pinches, wheel, clicks
 * and keys change or enlarge it. SelectPhoto marks the thumbnail and, depending on the state,
 * loads the photo at once or first sends the old one away with HidePhoto; OnHidden then loads
 * whatever m_selectedIndex holds by that time. LoadPhoto puts the pivot at the enter node, and
 * ShowPhoto moves it to the show node and ends in IdlePhoto. UseFingers turns the touch area's
 * drag and zoom into position, scale and calls of the other methods. Fingers, wheel, clicks and
 * keys share m_isMaximised.
 */
using System.Numerics;

namespace Vornhale.Gui;

// The photo in the middle: it comes, goes, and follows the fingers.
public sealed partial class GUIScreen_HubPhotos
{
    public Picture? photo;
    public SceneObject? photoPivot;
    public GUITouchInteraction? photoTouchInteraction;
    public GUIButton? photoButton;
    public HoverRotate? photoHover;
    /// <summary>
    /// Markers whose position and scale the photo takes on or glides to. Going to a higher index,
    /// the old photo leaves to the left node and the new one enters from the right node; going
    /// lower, it is the other way round.
    /// </summary>
    public SceneObject? photoEnterNode, photoShowNode, photoExitNode, photoLeftNode, photoRightNode;

    /// <summary>Pictures that stand beyond the first and the last photo.</summary>
    public Sprite? photoBookendLeft, photoBookendRight;
    public float photoBookendAlphaMax = 0.75f;
    public float photoShowTransitionDuration = 0.5f, photoHideTransitionDuration = 0.5f;
    /// <summary>
    /// The enlarged zoom is also the least zoom that LetGo and TurnWheel leave an enlarged photo
    /// with.
    /// </summary>
    public float photoMaximiseZoom = 1.5f, photoMinimiseZoom = 1;
    public GUITransition?[] maximisedPhotoHideTransitions = [], maximisedPhotoShowTransitions = [];
    public float photoChangeDistance = 600, photoChangeSpeed = 2000;
    /// <summary>
    /// The gap between the two stops a pinch from flipping back and forth: a zoom of 1.2 leaves a
    /// small photo small and an enlarged one enlarged.
    /// </summary>
    public float photoMaximiseZoomThreshold = 1.25f, photoMinimiseZoomThreshold = 1.1f;
    public float zoomStretchThreshold = 3.5f;

    const float WheelZoom = 1.15f, MaximisedHover = 0.25f;

    /// <summary>How far the mouse may move during a click, as a fraction of the window's height. Any further, and it counts as a drag.</summary>
    const float LongestClickDrag = 0.01f;

    /// <summary>
    /// Where ShowPhoto lets the next photo start; kept here because the old photo may have to leave
    /// and the new one to load first.
    /// </summary>
    SceneObject? m_nextEnterNode;
    bool m_isMaximised;
    /// <summary>
    /// Zoom at the end of the last UseFingers, or as GlideTo left it. Comparing with it tells
    /// whether the zoom is growing or shrinking.
    /// </summary>
    float m_previousZoom = 1;

    /// <summary>
    /// Copies the position only, and does nothing if either object is missing. Scale has to be set
    /// separately, as ShowPhoto does.
    /// </summary>
    static void Place(SceneObject? pivot, SceneObject? node)
    {
        if (pivot is not null && node is not null) pivot.LocalPosition = node.LocalPosition;
    }

    // ---- which one ----

    public void SelectPhoto(int index, SceneObject? enterNode)
    {
        // HidePhoto resets m_selectedIndex, so a photo that was hidden can be selected again in
        // spite of this check.
        if (index == m_selectedIndex) return;
        if (Thumbnail(m_selectedIndex) is { } old) old.IsSelected = false;
        if (Thumbnail(index) is not { } chosen)
        {
            // An index without a thumbnail means that no photo is wanted: the present one leaves,
            // and OnHidden finds nothing to load.
            HidePhoto(photoExitNode, false);
            m_selectedIndex = index;
            return;
        }
        (chosen.IsSelected, chosen.IsNew) = (true, false);

        // Set by hand, as the photo's thumbnail may be too far to the side for Down to find it.
        if (photoButton is { } photo && chosen.button is { } print) photo.navigation.down = print.Object;
        ScreenshotManager.Instance?.AddScreenshotViewCount(chosen.ScreenshotId);
        BringIntoView(chosen);
        m_nextEnterNode = enterNode;
        switch (CurrentState)
        {
            case State.None or State.Initialising:
                m_selectedIndex = index;
                LoadPhoto();
                break;
            case State.LoadingPhoto:
                // The picture asked for before must be given back now, as LoadPhoto overwrites
                // m_shownId.
                Release();
                m_selectedIndex = index;
                LoadPhoto();
                break;
            case State.ShowingPhoto or State.IdlePhoto:
                // The side is worked out from the old index before HidePhoto resets it. The new
                // index is stored afterwards, so that OnHidden finds it when the photo has glided
                // out.
                HidePhoto(index > m_selectedIndex ? photoLeftNode : photoRightNode, false);
                m_selectedIndex = index;
                break;
            case State.HidingPhoto:
                // The photo is already on its way out, so storing the index is enough. If several
                // are chosen meanwhile, only the last is loaded.
                m_selectedIndex = index;
                break;
        }
    }

    /// <summary>The id of the photo that the large picture shows or waits for.</summary>
    int m_shownId;

    /// <summary>
    /// Gives back the picture held under m_shownId. Setting the id to 0 makes a second call do
    /// nothing.
    /// </summary>
    void Release()
    {
        if (photo is not null && m_shownId != 0) ScreenshotManager.Instance?.UnloadImage(photo, m_shownId);
        m_shownId = 0;
    }

    /// <summary>
    /// Requests the selected photo and puts the pivot at the enter node meanwhile. The state is set
    /// first because SetHovering straightens the hovering object only in LoadingPhoto.
    /// </summary>
    public void LoadPhoto()
    {
        m_stateMachine.SetState(State.LoadingPhoto, true);
        if (photo is not null && Thumbnail(m_selectedIndex) is { } chosen)
        {
            m_shownId = chosen.ScreenshotId;
            ScreenshotManager.Instance?.LoadImage(photo, m_shownId);
        }
        // The newest photo has index 0 but the highest number: of 12 photos, index 0 reads 12 and
        // index 11 reads 1.
        if (indexLabel is not null) indexLabel.text = ((ScreenshotManager.Instance?.Screenshots.Count ?? 0) - m_selectedIndex).ToString();
        SetHovering(false);
        if (photoPivot is not null) Tween.StopAll(photoPivot);
        Place(photoPivot, photoEnterNode);
        LetGo();
    }

    /// <summary>
    /// Lets the loaded photo glide in. Without a pivot or a show node there is nothing to move, so
    /// it goes straight to IdlePhoto.
    /// </summary>
    public void ShowPhoto()
    {
        m_stateMachine.SetState(State.ShowingPhoto, false);
        LetGo();
        if (photoPivot is not { } pivot || photoShowNode is not { } place)
        {
            m_stateMachine.SetState(State.IdlePhoto, false);
            return;
        }
        Tween.StopAll(pivot);
        // Without a special enter node, the photo starts from where LoadPhoto put it.
        Place(pivot, m_nextEnterNode);
        if (m_nextEnterNode is not null) pivot.LocalScale = m_nextEnterNode.LocalScale;
        Tween.Scale(pivot, place.LocalScale, photoShowTransitionDuration).Ease(EaseKind.QuadOut);
        // The drag offset is included so that the glide ends where FollowFingers would put the
        // photo. For an enlarged photo the vertical offset rests at a value other than zero if the
        // show node is not at height zero.
        Tween.LocalPosition(pivot, place.LocalPosition + Dragged, photoShowTransitionDuration).Ease(EaseKind.QuadOut).Then(() =>
        {
            m_stateMachine.SetState(State.IdlePhoto, false);
            SetHovering(true);
        });
        SoundManager.Instance?.PlayRandomSound(showPhotoSounds, SoundGroup.UI);
    }

    /// <summary>
    /// Sends the photo to the exit node and clears the selection, so a caller that wants another
    /// photo next must store its index after this call. If instant, or without a pivot or node,
    /// OnHidden runs before this returns; otherwise it runs when the glide ends.
    /// </summary>
    public void HidePhoto(SceneObject? exitNode, bool instant)
    {
        m_stateMachine.SetState(State.HidingPhoto, true);
        StopAsking(null);
        m_selectedIndex = NoPhoto;
        if (photoPivot is { } pivot) Tween.StopAll(pivot);
        if (instant || photoPivot is null || exitNode is null)
        {
            Place(photoPivot, exitNode);
            OnHidden();
            return;
        }
        Tween.Scale(photoPivot, exitNode.LocalScale, photoHideTransitionDuration).Ease(EaseKind.QuadOut);
        Tween.LocalPosition(photoPivot, exitNode.LocalPosition, photoHideTransitionDuration).Ease(EaseKind.QuadOut).Then(OnHidden);
        SoundManager.Instance?.PlayRandomSound(hidePhotoSounds, SoundGroup.UI);
    }

    /// <summary>
    /// Unloads the old picture only now, as it was visible until here, then loads the photo that
    /// was selected during the glide, if any.
    /// </summary>
    void OnHidden()
    {
        Release();
        if (Thumbnail(m_selectedIndex) is not null) LoadPhoto();
    }

    // ---- fingers ----

    Vector3 Dragged => photoTouchInteraction is { DragX: { } x, DragY: { } y } ? new Vector3(x, y, 0) : Vector3.Zero;

    /// <summary>Ends the drag that has brought another photo into view, so that it does not move that photo as well.</summary>
    void LetGo()
    {
        // The zoom is read before the reset so that an enlarged photo passes it on to the next
        // one: 2 stays 2, while 1.2 is raised to 1.5. A small photo goes back to 1.
        if (photoTouchInteraction is null) return;
        float zoom = photoTouchInteraction.zoom;
        photoTouchInteraction.Reset();
        photoTouchInteraction.zoom.Reset(m_isMaximised ? MathF.Max(zoom, photoMaximiseZoom) : photoMinimiseZoom);
        photoTouchInteraction.IsPressed = false;
    }

    /// <summary>
    /// Applies the zoom to the scale alone. At the resting zoom it leaves the scale untouched, so
    /// that it does not overwrite a glide such as that in ShowPhoto.
    /// </summary>
    void ScalePhoto()
    {
        if (photoPivot is not null && photoShowNode is not null && photoTouchInteraction is { } touch && touch.zoom != photoMinimiseZoom)
            photoPivot.LocalScale = photoShowNode.LocalScale * touch.zoom;
    }

    void FollowFingers()
    {
        if (photoPivot is null || photoShowNode is null || photoTouchInteraction is null) return;
        photoPivot.LocalPosition = photoShowNode.LocalPosition + Dragged;
        photoPivot.LocalScale = photoShowNode.LocalScale * photoTouchInteraction.zoom;
    }

    /// <summary>
    /// Handles one step of touch input. The wheel comes first, so that a photo it enlarges is
    /// already marked as such when the thresholds are checked.
    /// </summary>
    void UseFingers()
    {
        if (photoTouchInteraction is not { DragX: { } x } touch || PhotoCount == 0) return;
        TurnWheel(touch.zoom);
        FollowFingers();
        // Copied now, because SelectPhoto can lead to LetGo, which resets the drag.
        float dragged = x, left = 0, right = 0;
        // A flick counts only after release; while the finger is down, only the distance can
        // change the photo.
        var isFlicked = !touch.IsPressed && MathF.Abs(x.Speed) > photoChangeSpeed;
        if (dragged < -photoChangeDistance || (isFlicked && x.Speed < 0))
        {
            // With no photo left on that side, the bookend fades in instead. If the drag limit
            // were -1000, a drag to -800 would give the ratio of 200 to 400.
            if (m_selectedIndex < PhotoCount - 1) SelectPhoto(m_selectedIndex + 1, photoRightNode);
            else right = MathUtils.Ratio(-dragged - photoChangeDistance, -x.limit.min - photoChangeDistance);
        }
        else if (dragged > photoChangeDistance || (isFlicked && x.Speed > 0))
        {
            if (m_selectedIndex > 0) SelectPhoto(m_selectedIndex - 1, photoLeftNode);
            else left = MathUtils.Ratio(dragged - photoChangeDistance, x.limit.max - photoChangeDistance);
        }
        else if (!m_isMaximised && touch.zoom >= photoMaximiseZoomThreshold && touch.zoom > m_previousZoom) MaximisePhoto();
        else if (m_isMaximised && touch.zoom <= photoMinimiseZoomThreshold && touch.zoom < m_previousZoom) MinimisePhoto();
        else SetHovering(!touch.IsPressed);
        ShowBookend(photoBookendLeft, left);
        ShowBookend(photoBookendRight, right);

        // Starts a stretch sound only while the zoom still grows and no other is playing, so that
        // holding the photo stretched does not restart it.
        if (touch.zoom >= zoomStretchThreshold && touch.zoom > m_previousZoom && m_audio.OrNull() is { IsPlaying: false } audio && zoomStretchSounds.Length > 0)
        {
            audio.clip = zoomStretchSounds[Random.Shared.Next(zoomStretchSounds.Length)]?.AnyClip;
            audio.Play();
        }
        m_previousZoom = touch.zoom;
    }

    /// <summary>
    /// Zooms with the mouse wheel. The first notch enlarges the photo, as a click does, and the others bring it nearer. Turning the wheel back reverses this.
    /// </summary>
    void TurnWheel(MomentumScalar zoom)
    {
        if (Input.Wheel == 0) return;
        // For a Wheel of 1, a small photo at 1 would reach 1.15 but glides to 1.5. Turned back by
        // 1, a zoom of 2 becomes about 1.74 and stays enlarged, whereas 1.5 would fall to about
        // 1.3 and so makes the photo small.
        var wanted = zoom.limit.Clamp(zoom * MathF.Pow(WheelZoom, Input.Wheel));
        var isNearer = Input.Wheel > 0;
        if (isNearer != m_isMaximised && (isNearer || wanted < photoMaximiseZoom)) GlideTo(isNearer);
        else if (m_isMaximised) zoom.SetTarget(MathF.Max(wanted, photoMaximiseZoom));
    }

    /// <summary>A click on the photo enlarges it or makes it small again, since a mouse has no second finger to pull with.</summary>
    void OnPhotoPressed(bool isPressed)
    {
        // In a window 1080 high, the mouse must have moved less than 10.8. An enlarged photo takes
        // clicks anywhere, a small one only on itself.
        var isClick = !isPressed && UiInput.Scheme == ControlScheme.Mouse && UiInput.TotalDrag.Length() < LongestClickDrag * Runtime.Platform.Window.Height;
        if (isClick && CurrentState == State.IdlePhoto && (m_isMaximised || IsOverPhoto(Input.MousePosition))) GlideTo(!m_isMaximised);
    }

    /// <summary>
    /// Compares with the upright screen rectangle between two opposite corners, so for a tilted
    /// photo the answer is approximate. Points on the edge do not count.
    /// </summary>
    bool IsOverPhoto(Vector2 point)
    {
        if (photo is null || Canvas.Camera.OrNull() is not { } camera) return false;
        Span<Vector3> corners = stackalloc Vector3[4];
        photo.GetWorldCorners(corners);
        Vector3 low = camera.WorldToScreen(corners[0]), high = camera.WorldToScreen(corners[2]);
        return point.X > low.X && point.X < high.X && point.Y > low.Y && point.Y < high.Y;
    }

    /// <summary>
    /// Enlarges or shrinks with a glide, for wheel and click. The switch comes first, since it
    /// gives the zoom new defaults before the target is set.
    /// </summary>
    void GlideTo(bool isMaximised)
    {
        if (deletePopup is { IsShowing: true }) return;
        if (isMaximised) MaximisePhoto();
        else MinimisePhoto();
        if (photoTouchInteraction is not { zoom: var zoom }) return;
        zoom.SetTarget(isMaximised ? photoMaximiseZoom : photoMinimiseZoom);

        // A zoom that was still settling must not look like fingers that pull the other way.
        m_previousZoom = zoom;
    }

    /// <summary>
    /// A ratio of 0 or less switches the picture off; 0.5 gives an alpha of 0.375 with the default
    /// maximum.
    /// </summary>
    void ShowBookend(Sprite? bookend, float ratio)
    {
        if (bookend is null) return;
        bookend.Enabled = ratio > 0;
        bookend.Alpha = photoBookendAlphaMax * ratio;
    }

    void SetHovering(bool isHovering)
    {
        if (photoHover is null || photoHover.Enabled == isHovering) return;
        photoHover.Enabled = isHovering;
        // Straightened only while loading. When a finger stops the hovering, the photo stays as it
        // is tilted, since a reset would make it jump.
        if (CurrentState == State.LoadingPhoto) (photoHover.Object.LocalPosition, photoHover.Object.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }

    // ---- enlarging ----

    public void MaximisePhoto()
    {
        SetMaximised(true);
        foreach (var transition in maximisedPhotoHideTransitions) transition?.Hide();
        foreach (var transition in maximisedPhotoShowTransitions) transition?.Show();
        shareButtonTransition?.Hide();
        TitleBar?.Hide();
    }

    /// <summary>
    /// The share button returns only where sharing is available, as MaximisePhoto hides it without
    /// asking.
    /// </summary>
    public void MinimisePhoto()
    {
        SetMaximised(false);
        foreach (var transition in maximisedPhotoHideTransitions) transition?.Show();
        foreach (var transition in maximisedPhotoShowTransitions) transition?.Hide();
        if (ScreenshotManager.IsSharingAvailable()) shareButtonTransition?.Show();
        TitleBar?.Show();
    }

    /// <summary>
    /// Sets the flag and what the touch area rests at; moving the zoom there is left to the
    /// callers.
    /// </summary>
    void SetMaximised(bool isMaximised)
    {
        m_isMaximised = isMaximised;
        if (photoHover is not null) photoHover.MagnitudeScale = isMaximised ? MaximisedHover : 1;
        if (photoTouchInteraction is not { DragY: { } y } touch) return;
        // Cancels the show node's height: with the node at 80 the drag rests at -80, which puts
        // the enlarged photo at 0.
        y.defaultValue = isMaximised ? -(photoShowNode?.LocalPosition.Y ?? 0) : 0;
        y.defaultLimit = new FloatRange(y.defaultValue, y.defaultValue);

        // With fingers, the photo glides to its new height. With keys it is put there at once, as the touch area, which makes it glide, does nothing then.
        if (UiInput.Scheme == ControlScheme.Controller) y.Reset();
        touch.zoom.defaultValue = isMaximised ? photoMaximiseZoom : photoMinimiseZoom;
        touch.zoom.returnToDefault = !isMaximised;
        touch.zoom.defaultLimit = new FloatRange(touch.zoom.defaultValue, touch.zoom.defaultValue);
    }

    /// <summary>Enlarges the photo or makes it small again, by keys. Fingers and wheel have ways of their own.</summary>
    void OnPhotoClicked(GUIButton button)
    {
        if (UiInput.Scheme != ControlScheme.Controller) return;
        if (m_isMaximised) MinimisePhoto();
        else MaximisePhoto();
        // The flag has just been switched, so this picks the new state's zoom. It is set at once,
        // without a glide.
        photoTouchInteraction?.zoom.Reset(m_isMaximised ? photoMaximiseZoom : photoMinimiseZoom);
    }

    /// <summary>
    /// True marks the key as dealt with. Small, left and right lead to the delete and share
    /// buttons; enlarged, they change the photo, and at either end nothing happens. Down is held
    /// back while enlarged, so the focus cannot slip to the thumbnail set in SelectPhoto.
    /// </summary>
    bool OnPhotoNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        switch (direction)
        {
            case GUINavigationDir.Down:
                return m_isMaximised;
            case GUINavigationDir.Right:
                if (!m_isMaximised) UiInput.Selected = shareButton is { Object.IsActive: true } ? shareButton.Object : UiInput.Selected;
                else if (m_selectedIndex < PhotoCount - 1) SelectPhoto(m_selectedIndex + 1, photoRightNode);
                return true;
            case GUINavigationDir.Left:
                if (!m_isMaximised) UiInput.Selected = deleteButton?.Object;
                else if (m_selectedIndex > 0) SelectPhoto(m_selectedIndex - 1, photoLeftNode);
                return true;
            default:
                return false;
        }
    }
}
