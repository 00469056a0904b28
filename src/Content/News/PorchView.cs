using System.Numerics;

namespace Vornhale.Content;

/// <summary>Fits the porch to the window, and tells its visitors where to look. Pages reach it through <see cref="Instance"/>.</summary>
sealed class PorchView : Component
{
    public static PorchView? Instance { get; private set; }

    public GUITransition shown = null!;
    public Camera eye = null!;
    public SceneObject lampSide = null!, yard = null!, roof = null!;
    public PorchVisitors.Guest snowman = null!, goat = null!, pigeon = null!;

    /// <summary>The point that everybody looks at, on the canvas.</summary>
    public Vector2 Focus { get; set; }

    protected override void OnCreated()
    {
        eye.light = new Lighting
        {
            sunDirection = Vector3.Normalize(new(-0.62f, 0.5f, -0.6f)), sunColour = new(0.72f, 0.56f, 0.46f), shadeBelow = new(0.32f, 0.31f, 0.6f),
            shadeAbove = new(0.64f, 0.66f, 0.92f), ambientStrength = 0.95f,
            fogStart = 500, fogEnd = 1000,
        };
    }

    protected override void OnEnabled()
    {
        Instance = this;
        Focus = Vector2.Zero;
        eye.Object.SetActive(false);
        Fit();
    }

    protected override void OnDisabled()
    {
        if (Instance == this) Instance = null;
    }

    protected override void OnFrame()
    {
        // Draws the porch only once its curtain hides the world behind it.
        eye.Object.SetActive(shown.IsShown);
        Fit();
    }

    void Fit()
    {
        var narrow = Math.Clamp((3200 - Canvas.Width) / 800, 0, 1);
        eye.orthographicSize = Canvas.Height / 200;
        var high = eye.orthographicSize - 9;
        lampSide.LocalPosition = new(1.8f * narrow, high, 0);
        roof.LocalPosition = new(-2.1f * narrow, high, 0);
        yard.LocalPosition = new(-2.1f * narrow, -0.5f * high, 0);
    }
}
