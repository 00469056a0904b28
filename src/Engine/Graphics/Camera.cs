using System.Numerics;

namespace Vornhale.Engine;

public enum ClearMode
{
    ColourAndDepth,
    Depth,
    Nothing,

    /// <summary>Paints the sky that <see cref="Lighting"/> describes.</summary>
    Sky,
}

/// <summary>
/// An eye in the scene. It looks along its object's z axis. The view matrix turns the left-handed world into the right-handed
/// space of the graphics library, so projections are the usual ones that look along -z, written for row vectors.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>Cameras with low numbers draw first.</summary>
    public int order;
    public LayerMask mask = LayerMask.All;
    public ClearMode clear = ClearMode.ColourAndDepth;
    public Colour clearColour = Colour.Hex("#BEA8E2");

    /// <summary>Degrees from the bottom to the top of the view.</summary>
    public float fieldOfView = 25;
    public float near = 1, far = 2500;

    /// <summary>Where in the view the camera's axis lies, 0 to 1 from the lower left corner.</summary>
    public Vector2 lensCentre = new(0.5f, 0.5f);

    /// <summary>Squeezes the view along each axis, 1 to -1; below 0 it is mirrored.</summary>
    public Vector2 lensScale = Vector2.One;

    public bool orthographic;

    /// <summary>Half the height that an orthographic camera sees.</summary>
    public float orthographicSize = 10;

    /// <summary>Where the camera draws; null is the window.</summary>
    public RenderTexture? target;

    /// <summary>Replaces the projection when set. If it mirrors the view, the culling is reversed too, for this camera alone.</summary>
    public Matrix4x4? customProjection;

    /// <summary>Sun, fog and sky for this camera alone, for example if it shows a stage, or a map on a table. Null: those of the world.</summary>
    public Lighting? light;

    /// <summary>Paints everything solid with this one material instead of its own, and leaves out the rest: for pictures of depth.</summary>
    public Material? replacement;

    /// <summary>Raised before and after this camera draws.</summary>
    public event Action<Camera>? BeforeDraw, AfterDraw;

    /// <summary>The camera that shows the world, as opposed to the interface.</summary>
    public static Camera? Main { get; set; }

    /// <summary>Size in pixels of what the camera draws into.</summary>
    public Vector2 PixelSize => target is { } t
        ? new Vector2(Math.Max(1, t.Width), Math.Max(1, t.Height))
        : new Vector2(Math.Max(1, Runtime.Platform.Window.Width), Math.Max(1, Runtime.Platform.Window.Height));

    /// <summary>Width of what the camera draws into, divided by its height.</summary>
    public float Aspect => PixelSize.X / PixelSize.Y;

    public Matrix4x4 ViewMatrix
    {
        get
        {
            var turn = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Object.Rotation));
            var view = Matrix4x4.CreateTranslation(-Object.Position) * turn;
            view.M13 = -view.M13;
            view.M23 = -view.M23;
            view.M33 = -view.M33;
            view.M43 = -view.M43;
            return view;
        }
    }

    public Matrix4x4 ProjectionMatrix
    {
        get
        {
            if (customProjection is { } custom) return custom;
            if (orthographic) return Orthographic(orthographicSize * Aspect, orthographicSize, near, far);
            var height = 2 * near * MathF.Tan(fieldOfView * MathF.PI / 360);
            var width = height * Aspect;
            return OffCentre(-width * lensCentre.X, width * (1 - lensCentre.X), -height * lensCentre.Y, height * (1 - lensCentre.Y), near, far, lensScale);
        }
    }

    /// <summary>A perspective projection through a window on the near plane that need not be centred in front of the eye.</summary>
    public static Matrix4x4 OffCentre(float left, float right, float bottom, float top, float near, float far, Vector2 scale) => new(
        2 * near / (right - left) * scale.X, 0, 0, 0,
        0, 2 * near / (top - bottom) * scale.Y, 0, 0,
        (right + left) / (right - left) * scale.X, (top + bottom) / (top - bottom) * scale.Y, -(far + near) / (far - near), -1,
        0, 0, -2 * far * near / (far - near), 0);

    static Matrix4x4 Orthographic(float halfWidth, float halfHeight, float near, float far) => new(
        1 / halfWidth, 0, 0, 0,
        0, 1 / halfHeight, 0, 0,
        0, 0, -2 / (far - near), 0,
        0, 0, -(far + near) / (far - near), 1);

    /// <summary>Position in the view, 0 to 1 from the lower left corner; z is the distance in front of the camera.</summary>
    public Vector3 WorldToViewport(Vector3 world)
    {
        var eye = Vector3.Transform(world, ViewMatrix);
        var clip = Vector4.Transform(new Vector4(eye, 1), ProjectionMatrix);
        var w = MathF.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W;
        return new Vector3(clip.X / w * 0.5f + 0.5f, clip.Y / w * 0.5f + 0.5f, -eye.Z);
    }

    public Vector3 ViewportToWorld(Vector3 viewport)
    {
        // Our projections never mix x and y, so each is solved alone. If the view is squeezed to a line, one of the two cannot be solved, and is taken as 0.
        var p = ProjectionMatrix;
        var z = -viewport.Z;
        var w = z * p.M34 + p.M44;
        var x = p.M11 == 0 ? 0 : ((viewport.X * 2 - 1) * w - z * p.M31 - p.M41) / p.M11;
        var y = p.M22 == 0 ? 0 : ((viewport.Y * 2 - 1) * w - z * p.M32 - p.M42) / p.M22;
        return Object.Position + Vector3.Transform(new Vector3(x, y, viewport.Z), Object.Rotation);
    }

    /// <summary>Pixels from the lower left corner.</summary>
    public Vector3 WorldToScreen(Vector3 world) => WorldToViewport(world) * new Vector3(PixelSize, 1);

    public Vector3 ScreenToWorld(Vector3 screen) => ViewportToWorld(screen / new Vector3(PixelSize, 1));

    /// <summary>Draws now, whether switched on or not.</summary>
    public void Draw() => Drawing.DrawCamera(this);

    internal void TellBeforeDraw() => BeforeDraw?.Invoke(this);

    internal void TellAfterDraw() => AfterDraw?.Invoke(this);

    protected override void OnEnabled() => Drawing.Add(this);

    protected override void OnDisabled() => Drawing.Remove(this);
}
