using System.Numerics;

namespace Vornhale.Engine;

public enum ClearMode
{
    ColourAndDepth,
    Depth,
    Nothing,
}

/// <summary>An eye in the scene.</summary>
public sealed partial class Camera : Component
{
    /// <summary>Low numbers draw first.</summary>
    public int order;
    public LayerMask mask = LayerMask.All;
    public ClearMode clear = ClearMode.ColourAndDepth;
    public Colour clearColour = Colour.Hex("#BEA8E2");

    /// <summary>Degrees from the bottom to the top of the picture.</summary>
    public float fieldOfView = 25;
    public float near = 1, far = 2500;

    public bool orthographic;

    /// <summary>Half the height that an orthographic camera sees.</summary>
    public float orthographicSize = 10;

    /// <summary>Where it draws; null is the window.</summary>
    public RenderTexture? target;

    /// <summary>Replaces the projection when set. One factor below 0 mirrors the picture, and the culling turns round for this camera alone.</summary>
    public Matrix4x4? customProjection;

    /// <summary>Told before and after this camera draws.</summary>
    public event Action<Camera>? BeforeDraw, AfterDraw;

    /// <summary>The camera that shows the course; the game sets it.</summary>
    public static Camera? Main { get; set; }

    /// <summary>Width by height of what it draws into.</summary>
    public float Aspect => throw new NotImplementedException();

    public Matrix4x4 ViewMatrix => throw new NotImplementedException();

    public Matrix4x4 ProjectionMatrix => throw new NotImplementedException();

    /// <summary>0 to 1 from the lower left corner; z is the distance before the camera.</summary>
    public Vector3 WorldToViewport(Vector3 world) => throw new NotImplementedException();

    public Vector3 ViewportToWorld(Vector3 viewport) => throw new NotImplementedException();

    /// <summary>Pixels from the lower left corner.</summary>
    public Vector3 WorldToScreen(Vector3 world) => throw new NotImplementedException();

    public Vector3 ScreenToWorld(Vector3 screen) => throw new NotImplementedException();

    /// <summary>Draws now, whether switched on or not.</summary>
    public void Draw() => throw new NotImplementedException();
}
