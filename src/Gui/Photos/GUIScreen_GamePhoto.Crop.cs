using System.Numerics;

namespace Vornhale.Gui;

// The frame of the finder: as high as the window, and square, for as long as there is room beside it.
public sealed partial class GUIScreen_GamePhoto
{
    /// <summary>Beside the frame stand the tools; with less room they stand in it, and it fills the window.</summary>
    const float LeastRoomBeside = 450;

    /// <summary>While the frame is away, whoever pauses stands left of the panel, at least this far inside the window, or this part of its height
    /// above.</summary>
    const float LeastFromEdge = 225, AbovePanel = 0.33f;

    public Widget? viewWidget;
    public GUITransition?[] viewTransitions = [];
    public Vector3 cropShowPosition = new(-150, 0, 0), cropHidePosition;
    public float cropShowDuration = 1, cropHideDuration = 0.8f;
    public EaseKind cropShowEaseType = EaseKind.CubicInOut, cropHideEaseType = EaseKind.QuintOut;

    /// <summary>How far the frame has come into the picture, 0 to 1.</summary>
    float m_crop;
    Tween? m_cropTween;

    /// <summary>Nothing fits beside the frame.</summary>
    public static bool IsNarrow => Canvas.Width - Canvas.Height < LeastRoomBeside;

    /// <summary>Where the middle of the frame lies, from the middle of the window.</summary>
    float CropX
    {
        get
        {
            var shown = IsNarrow ? 0 : MathF.Max(cropShowPosition.X, (Canvas.Height - Canvas.Width) / 2);

            // Whichever way the run goes, he looks towards the panel.
            var hidden = IsNarrow ? 0 : MathF.Max(cropHidePosition.X, LeastFromEdge - Canvas.Width / 2) * Side;
            return MathUtils.Lerp(hidden, shown, m_crop);
        }
    }

    /// <summary>Where in the window he stands; a mirrored picture is mirrored with it.</summary>
    Vector2 ViewCentre => new(0.5f + CropX / Canvas.Width * (MainCamera.Instance is { FlipHorizontal: true } ? -1 : 1), IsNarrow
        ? 0.5f + AbovePanel * (1 - m_crop) : 0.5f);

    /// <summary>Where the frame ends on the right once it is in place.</summary>
    public float FinderEdge => MathF.Max(cropShowPosition.X, (Canvas.Height - Canvas.Width) / 2) + Canvas.Height / 2;

    void ShowCrop()
    {
        viewWidget?.Object.SetActive(true);
        MoveCrop(1, cropShowDuration, cropShowEaseType, 0);
        ShowAll(viewTransitions);
    }

    void HideCrop(float delay)
    {
        MoveCrop(0, cropHideDuration, cropHideEaseType, delay);
        HideAll(viewTransitions);
    }

    void SnapCropHide()
    {
        m_cropTween?.Stop();
        m_crop = 0;
        viewWidget?.Object.SetActive(false);
    }

    void MoveCrop(float to, float duration, EaseKind ease, float delay)
    {
        m_cropTween?.Stop();
        m_cropTween = Tween.Value(this, m_crop, to, duration, value => m_crop = value).Ease(ease).Delay(delay);
    }

    void PlaceCrop()
    {
        if (viewWidget is null) return;
        viewWidget.width = MathUtils.Lerp(Canvas.Width, MathF.Min(Canvas.Width, Canvas.Height), m_crop);
        viewWidget.height = Canvas.Height;
        viewWidget.Object.LocalPosition = new Vector3(CropX, 0, 0);
    }

    public override void OnClosingUpdate() => PlaceCrop();
}
