using System.Numerics;

namespace Vornhale.Content;

/// <summary>A close-up of the cabin's wall, as the backdrop of a page about something that stands there. Figures on the page are lit like the wall.</summary>
sealed class CloseUp : Component
{
    /// <summary>Metres from the camera to the thing, and from the thing's foot up to the height of the camera.</summary>
    const float Distance = 16, EyeHeight = 2.9f;

    const float FadeTime = 0.35f;

    /// <summary>The warmest light in which white clothes still look white.</summary>
    static readonly Lighting s_lamplight = new()
    {
        sunDirection = Vector3.Normalize(new(-0.62f, 0.42f, -0.6f)), sunColour = new(1.22f, 1, 0.82f), shadeBelow = new(0.45f, 0.39f, 0.44f),
        shadeAbove = new(0.64f, 0.58f, 0.63f), ambientStrength = 0.85f,
        fogStart = 5000, fogEnd = 9000,
    };

    public GUIScreen page = null!;

    /// <summary>Marks where the thing's foot is on the page. The wall behind it is scaled along with this object.</summary>
    public SceneObject foot = null!;
    public Camera eye = null!;

    /// <summary>Canvas units per metre.</summary>
    public float size;

    Lighting? m_usualLight;
    bool m_isOpen;

    /// <param name="at">Where the thing stands in the cabin.</param>
    public static void Add(GUIScreen page, SceneObject foot, Vector3 at, float size)
    {
        var stage = page.Object.Node("Cabin", new Vector3(0, -9000, 0));
        stage.Layer = Layers.GUI_Scene;
        stage.Place("Figures/alcove", Vector3.Zero);
        var eye = stage.Node("eye", at + new Vector3(0, EyeHeight, -Distance)).Add<Camera>();
        (eye.order, eye.mask, eye.near, eye.far, eye.clearColour) = (50, LayerMask.Of(Layers.GUI_Scene), 1, 40, Colour.Hex("#1E1230"));
        stage.With<CloseUp>(view => (view.page, view.foot, view.eye, view.size) = (page, foot, eye, size));
    }

    protected override void OnEnabled() => Fit();

    protected override void OnDisabled() => Open(false);

    protected override void OnFrame()
    {
        Open(page.IsOpen);
        Fit();
    }

    void Open(bool isOpen)
    {
        if (isOpen == m_isOpen) return;
        m_isOpen = isOpen;
        var backdrop = GUIPiece.Get<GUIPiece_HubScreenBackground>();
        if (isOpen) backdrop?.HideCurrentScreenOverlay(FadeTime);
        else backdrop?.ShowCurrentScreenOverlay(FadeTime / 2);
        if (Canvas.Camera.OrNull() is not { } canvas) return;
        if (isOpen) m_usualLight = canvas.light;
        canvas.light = isOpen ? s_lamplight : m_usualLight;
    }

    /// <summary>Shifts and zooms the camera's view so that the wall lines up with the thing on the page.</summary>
    void Fit()
    {
        var place = foot.Position - Canvas.Centre;
        var unit = size * foot.WorldScale.X;
        eye.lensCentre = new(0.5f + place.X / Canvas.Width, 0.5f + (place.Y + EyeHeight * unit) / Canvas.Height);
        eye.fieldOfView = 2 * MathF.Atan(Canvas.Height / 2 / unit / Distance) * 180 / MathF.PI;
    }
}
