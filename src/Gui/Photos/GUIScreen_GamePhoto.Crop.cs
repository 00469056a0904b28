using System.Numerics;

namespace Vornhale.Gui;

// The frame of the viewfinder: as high as the window, and square unless the window is taller than wide.
public sealed partial class GUIScreen_GamePhoto
{
    /// <summary>
    /// How much wider than high the window must be for the tools to fit beside the frame. Otherwise, they are inside the frame, which is then in the middle of
    /// the window.
    /// </summary>
    const float LeastRoomBeside = 450;

    /// <summary>
    /// Where the rider is while there is no frame. In a wide window, he is beside the pause panel, and at least as far from the window's edge as the first
    /// value says. In a narrow one, he is above the panel: the second value is his height above the middle of the window, as a fraction of the window's height.
    /// </summary>
    const float LeastFromEdge = 225, AbovePanel = 0.33f;

    public Widget? viewWidget;
    public GUITransition?[] viewTransitions = [];
    public Vector3 cropShowPosition = new(-150, 0, 0), cropHidePosition;
    public float cropShowDuration = 1, cropHideDuration = 0.8f;
    public EaseKind cropShowEaseType = EaseKind.CubicInOut, cropHideEaseType = EaseKind.QuintOut;

    /// <summary>How far the frame has come into the window, 0 to 1.</summary>
    float m_crop;
    Tween? m_cropTween;

    /// <summary>Whether the window is too narrow to have anything beside the frame.</summary>
    public static bool IsNarrow => Canvas.Width - Canvas.Height < LeastRoomBeside;

    /// <summary>How far the middle of the frame is to the right of the window's middle.</summary>
    float CropX
    {
        get
        {
            var shown = IsNarrow ? 0 : MathF.Max(cropShowPosition.X, (Canvas.Height - Canvas.Width) / 2);

            // In a mirrored run, the rider is on the other side of the pause panel, so that he always looks towards it.
            var hidden = IsNarrow ? 0 : MathF.Max(cropHidePosition.X, LeastFromEdge - Canvas.Width / 2) * Side;
            return MathUtils.Lerp(hidden, shown, m_crop);
        }
    }

    /// <summary>Where in the window the rider stands, mirrored if the view is.</summary>
    Vector2 ViewCentre => new(0.5f + CropX / Canvas.Width * (MainCamera.Instance is { FlipHorizontal: true } ? -1 : 1), IsNarrow
        ? 0.5f + AbovePanel * (1 - m_crop) : 0.5f);

    /// <summary>
    /// The frame's right edge once the frame is in place, relative to the middle of the window. Only for windows that are not narrow: see
    /// <see cref="IsNarrow"/>.
    /// </summary>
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
