using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The photo just taken: it shrinks to a card, and is then put away.</summary>
public sealed class GUIPiece_GameTrickShotPhoto : GUIPiece
{
    const int NoPhoto = -1;

    /// <summary>Moves, shrinks and spins the card.</summary>
    public SceneObject? photoPivot;

    /// <summary>Rocks the card gently once it has arrived.</summary>
    public HoverRotate? photoHover;
    public Picture? photo;

    /// <summary>Light that gleams on the fresh photo for a moment.</summary>
    public GUITransition? gleam;

    /// <summary>Where a small card and a large one are shown, and where the card flies when it is put away.</summary>
    public SceneObject? photoShowNodeSmall, photoShowNodeLarge, photoHideNode;
    public float photoShowTransitionDuration = 0.5f, photoShowHoldDurationSmall = 1, photoHideTransitionDuration = 0.5f;
    public float photoShowScaleSmall = 0.35f, photoShowScaleLarge = 0.8f, photoHideScale = 0.1f;

    /// <summary>How fast the card spins as it is put away, in degrees per second.</summary>
    public FloatRange photoSpinSpeed;
    public Sound? photoHideSound;

    /// <summary>
    /// Depths of the panel for a small card and a large one. A small card is shown in the middle of a ride, and passes behind the other panels.
    /// </summary>
    public int depthSmall, depthLarge;

    int m_photoId = NoPhoto;
    bool m_isPuttingAway;
    float m_spinStart, m_spinSpeed;

    public void ShowPhoto(int screenshotId, bool isLargePhoto)
    {
        Release();
        Show();
        m_photoId = screenshotId;
        m_isPuttingAway = false;
        if (Object.Get<Panel>() is { } panel) panel.depth = isLargePhoto ? depthLarge : depthSmall;
        gleam?.SnapShow();
        gleam?.Hide();
        if (photo is not null) ScreenshotManager.Instance?.LoadImage(photo, screenshotId);
        if (photoPivot is not { } pivot || (isLargePhoto ? photoShowNodeLarge : photoShowNodeSmall) is not { } place) return;
        if (photoHover is not null)
        {
            photoHover.Enabled = false;
            (photoHover.Object.LocalPosition, photoHover.Object.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        }
        Tween.StopAll(pivot);
        (pivot.LocalPosition, pivot.LocalRotation, pivot.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        var scale = isLargePhoto ? photoShowScaleLarge : photoShowScaleSmall;
        Tween.Scale(pivot, new Vector3(scale), photoShowTransitionDuration).Ease(EaseKind.QuadOut);
        Tween.Position(pivot, place.Position, photoShowTransitionDuration).Ease(EaseKind.QuadOut).Then(() =>
        {
            if (photoHover is not null) photoHover.Enabled = true;
            if (!isLargePhoto) Tween.Pause(pivot, photoShowHoldDurationSmall).Then(HidePhoto);
        });
    }

    public void HidePhoto()
    {
        if (!IsShowing || m_isPuttingAway) return;
        m_isPuttingAway = true;
        m_spinStart = Time.RealNow;
        m_spinSpeed = MathUtils.Lerp(photoSpinSpeed.min, photoSpinSpeed.max, Random.Shared.NextSingle()) * (Random.Shared.Next(2) * 2 - 1);
        SoundManager.Instance?.PlaySound(photoHideSound, SoundGroup.UI);
        if (photoPivot is not { } pivot || photoHideNode is not { } place)
        {
            Hide();
            return;
        }
        Tween.StopAll(pivot);
        Tween.Scale(pivot, new Vector3(photoHideScale), photoHideTransitionDuration).Ease(EaseKind.QuadIn);
        Tween.Position(pivot, place.Position, photoHideTransitionDuration).Ease(EaseKind.QuadIn).Then(() => Hide());
    }

    protected override void OnUpdate()
    {
        // The photo makes way for hints about keys, such as how to get up.
        if (GUIScreenManager.CurrentScreen is GUIScreen_Game && GUIPiece.Get<GUIPiece_GameHint>() is { IsShowingHint: true }) HidePhoto();
        if (m_isPuttingAway && photoPivot is not null) photoPivot.LocalRotation = Rotations.AboutZ(m_spinSpeed * (Time.RealNow - m_spinStart));
    }

    protected override void OnHidden() => Release();

    void Release()
    {
        if (m_photoId != NoPhoto && photo is not null) ScreenshotManager.Instance?.UnloadImage(photo, m_photoId);
        m_photoId = NoPhoto;
    }
}
