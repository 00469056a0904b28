/*
 * Fills a scrolling strip with thumbnails, newest first, and keeps those far from the window
 * switched off. BuildStrip hangs up the first batch, and each FollowStrip adds a few more until
 * the strip matches the album. UpdateThumbnailVisibility then goes by the scroll position. Clicks
 * go to SelectPhoto, which calls BringIntoView to scroll to the chosen thumbnail.
 */
using System.Numerics;

namespace Vornhale.Gui;

// The strip with all photos, the newest first. Only those near the window are switched on.
public sealed partial class GUIScreen_HubPhotos
{
    public GUIElementList? photoList;
    public ScrollView? scrollView;
    public Panel? scrollPanel;

    /// <summary>
    /// Half the width of a thumbnail; how far outside the window thumbnails stay switched on; and the speed at which the strip sets out towards a chosen photo
    /// beyond the window.
    /// </summary>
    public float photoThumbnailVisibleHalfWidth = 120, photoThumbnailVisibilityPadding = 200, photoListOffscreenMomentum = 0.25f;

    /// <summary>
    /// With 60 photos, 20 hang at first and eight calls of FollowStrip bring the rest.
    /// </summary>
    const int FirstPhotos = 20, PhotosAFrame = 5;

    float m_prevScrollPanelX;

    /// <summary>
    /// Gives null for an index outside the strip, which callers take to mean that no photo is
    /// selected.
    /// </summary>
    GUIElement_HubPhotoThumbnail? Thumbnail(int index) =>
        index >= 0 && index < PhotoCount ? photoList!.GetElementAt<GUIElement_HubPhotoThumbnail>(index) : null;

    /// <summary>Builds the part of the strip that is seen at first. The rest follows, as hundreds at once would hold up the frame.</summary>
    void BuildStrip()
    {
        HangUp(FirstPhotos);
        ResetStrip();
        OnPhotoCountChanged();
        UpdateThumbnailVisibility();
    }

    /// <summary>
    /// Adds at most count thumbnails, carrying on where the last call stopped.
    /// </summary>
    void HangUp(int count)
    {
        if (photoList is null || ScreenshotManager.Instance is not { } album || PhotoCount == album.Screenshots.Count) return;
        for (; count > 0 && PhotoCount < album.Screenshots.Count; count--)
        {
            // The album is read from its end: of 30 photos, the first thumbnail gets entry 29 and
            // the next entry 28.
            var photo = album.Screenshots[album.Screenshots.Count - 1 - PhotoCount];
            if (photoList.AddElement<GUIElement_HubPhotoThumbnail>() is not { } thumbnail) return;
            (thumbnail.ScreenshotId, thumbnail.IsSelected, thumbnail.IsNew) = (photo.screenshotId, false, photo.viewCount == 0);
            GUIUtils.Listen(thumbnail.button, OnScreenshotThumbnailClicked);
            if (thumbnail.button is { } button) button.navigation.up = photoButton?.Object;
            // Starts switched off; UpdateThumbnailVisibility decides whether it is near enough.
            thumbnail.Object.SetActive(false);
        }
        photoList.UpdateElementPositions();
    }

    void ResetStrip()
    {
        if (scrollView is null) return;
        scrollView.ResetPosition();
        scrollView.RestrictWithinBounds(true);
        scrollView.Momentum = Vector2.Zero;
        // Remembered after the reset, so that FollowStrip does not take the reset for scrolling.
        m_prevScrollPanelX = scrollPanel?.clipOffset.X ?? 0;
    }

    void FollowStrip()
    {
        HangUp(PhotosAFrame);
        // Going through all thumbnails is skipped while the strip stands still.
        if (scrollPanel is null || (scrollView is not { IsDragging: true } && scrollPanel.clipOffset.X == m_prevScrollPanelX)) return;
        UpdateThumbnailVisibility();
        m_prevScrollPanelX = scrollPanel.clipOffset.X;
    }

    float PlaceOf(GUIElement_HubPhotoThumbnail thumbnail) => photoList!.Object.LocalPosition.X + thumbnail.Object.LocalPosition.X;

    public void UpdateThumbnailVisibility()
    {
        if (scrollPanel is null) return;
        // For a window from 0 to 1000 and the default sizes, thumbnails placed from -320 to 1200
        // are switched on.
        var area = scrollPanel.ClipArea;
        for (var i = 0; i < PhotoCount; i++)
        {
            var thumbnail = Thumbnail(i)!;
            var x = PlaceOf(thumbnail);
            thumbnail.Object.SetActive(x >= area.X - photoThumbnailVisibleHalfWidth - photoThumbnailVisibilityPadding
                && x <= area.Right + photoThumbnailVisibilityPadding);
        }
    }

    void OnScreenshotThumbnailClicked(GUIButton button)
    {
        var index = photoList?.FindElementIndex<GUIElement_HubPhotoThumbnail>(thumbnail => thumbnail.button == button) ?? NoPhoto;
        // The photo enters from the side on which its thumbnail lies, or from the general enter
        // node if none was selected.
        if (index >= 0) SelectPhoto(index, m_selectedIndex == NoPhoto ? photoEnterNode : index > m_selectedIndex ? photoRightNode : photoLeftNode);
    }

    void BringIntoView(GUIElement_HubPhotoThumbnail thumbnail)
    {
        if (scrollView is null || scrollPanel is null) return;
        // A thumbnail that is switched off is too far away to glide to, so the strip jumps. From
        // the start position, a window centre of 500 and a place of 3000 give a move of -2500; the
        // bounds then stop the strip from running past its ends.
        if (!thumbnail.Object.IsActive)
        {
            scrollView.ResetPosition();
            scrollView.MoveBy(new Vector2(scrollPanel.ClipArea.Centre.X - PlaceOf(thumbnail), 0));
            scrollView.RestrictWithinBounds(true);
            UpdateThumbnailVisibility();
            return;
        }
        // A thumbnail that is switched on may still stick out of the window. Both its edges are
        // checked, and the strip gets a push towards it.
        var half = new Vector3(photoThumbnailVisibleHalfWidth, 0, 0);
        var parent = thumbnail.Object.Parent!;
        if (GUIElement_HubPhotoThumbnail.WorldToViewportSpace(parent.TransformPoint(thumbnail.Object.LocalPosition + half)).X > 1)
            scrollView.Momentum = new Vector2(-photoListOffscreenMomentum, 0);
        if (GUIElement_HubPhotoThumbnail.WorldToViewportSpace(parent.TransformPoint(thumbnail.Object.LocalPosition - half)).X < 0)
            scrollView.Momentum = new Vector2(photoListOffscreenMomentum, 0);
    }
}
