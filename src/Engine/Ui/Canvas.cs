using System.Numerics;

namespace Vornhale.Engine;

/// <summary>
/// The canvas of the interface, in the shape of the window: at least 1800 units high and 2400 wide. It is higher than 1800 only in a narrow window.
/// </summary>
public static class Canvas
{
    public const float LeastWidth = 2400, LeastHeight = 1800;

    static float Aspect => Math.Max(1, Runtime.Platform.Window.Width) / (float)Math.Max(1, Runtime.Platform.Window.Height);

    public static float Width => Math.Max(LeastWidth, LeastHeight * Aspect);

    public static float Height => Math.Max(LeastHeight, LeastWidth / Aspect);

    /// <summary>Interface units in one screen pixel.</summary>
    public static float UnitsPerPixel => Height / Math.Max(1, Runtime.Platform.Window.Height);

    /// <summary>The camera that draws the interface: orthographic, with one world unit to each canvas unit, and centred on the canvas.</summary>
    public static Camera? Camera { get; set; }

    /// <summary>The layer on which the interface lives.</summary>
    public static int Layer { get; set; } = 5;

    /// <summary>Where the middle of the canvas lies in the world.</summary>
    public static Vector3 Centre
    {
        get
        {
            if (Camera.OrNull() is not { } camera) return Vector3.Zero;
            var p = camera.Object.Position;
            return new Vector3(p.X, p.Y, 0);
        }
    }

    /// <summary>Begins to draw letters and icons in the background, before any screen needs them.</summary>
    public static void DrawSigns()
    {
        Glyph.Find(' ');
        SpriteAtlas.Has("");
    }

    /// <summary>Hands letters and icons to the platform ahead of time.</summary>
    public static void PrepareSigns() => Runtime.Platform.Graphics.Prepare(FieldAtlas.Shared);

    /// <summary>Makes an object the camera of the interface, drawn over everything that other cameras show.</summary>
    public static Camera MakeCamera(SceneObject o)
    {
        o.Layer = Layer;
        var camera = o.Get<Camera>() ?? o.Add<Camera>();
        camera.orthographic = true;
        camera.near = 0;
        camera.far = 4000;
        camera.mask = LayerMask.Of(Layer);
        camera.clear = ClearMode.Depth;
        camera.order = 100;

        // The camera gets a light of its own. In the world's light, figures in menus would change colour with the place behind them.
        camera.light = new Lighting();
        o.Position = o.Position with { Z = -2000 };
        Camera = camera;
        FitToWindow();
        return camera;
    }

    internal static void FitToWindow()
    {
        if (Camera.OrNull() is { } camera) camera.orthographicSize = Height / 2;
    }
}
