using System.Numerics;

namespace Vornhale.Game;

/// <summary>Moves the far ground with the camera, and measures the area in which birds and the like cross the sky.</summary>
public sealed class SkyBox : Singleton<SkyBox>
{
    public Camera? skyCamera;
    public float surfaceDistance = 40, planeDistance = 180;
    public bool allowVerticalOffset = true;
    public float maxOffsetUp = 1000, maxOffsetDown;
    public float groundPlaneOffset;
    public Material? groundPlaneMaterial;
    public bool fogEnabled;
    public Colour fogColour = Colour.White;
    public float fogStartDistance = 300, fogEndDistance = 500;

    /// <summary>Colour of the ambient light from above. If black, the place keeps its own.</summary>
    public Colour ambientColour = Colour.Black;

    readonly ViewPlane m_plane = new("GroundPlaneMesh");

    public float FarLeftWidth => m_plane.FarLeft;
    public float FarRightWidth => m_plane.FarRight;
    public float FarHalfHeight { get; private set; }

    protected override void OnEnabled() => Location.OriginChanged += OnOriginChanged;

    protected override void OnDisabled() => Location.OriginChanged -= OnOriginChanged;

    // Moves the sky along with the world at once. Otherwise it would only follow the camera at the end of the frame, and until then, birds would seem to be far
    // outside it, and would be removed.
    void OnOriginChanged(Vector3 offset) => Object.Position += offset;

    protected override void OnStarted()
    {
        if (MainCamera.Instance is not { } camera)
        {
            Enabled = false;
            return;
        }
        Fit(camera);
        SkyLight.SetShade(ambientColour);
        if (fogEnabled) SkyLight.SetFog(fogColour, fogStartDistance, fogEndDistance, camera);
    }

    void Fit(MainCamera camera)
    {
        if (m_plane.Fit(this, camera, surfaceDistance, planeDistance, groundPlaneOffset, groundPlaneMaterial))
            FarHalfHeight = camera.GetMaximumWorldHeight(planeDistance);
    }

    protected override void OnAfterFrame()
    {
        if (MainCamera.Instance is not { } camera) return;
        Fit(camera);
        var eye = camera.Object.Position;
        var position = Object.Position with { X = eye.X };
        if (allowVerticalOffset)
        {
            var startY = (Mission.Instance?.StartPos.Y ?? 0) + (Location.Instance?.AccumulatedOriginOffset.Y ?? 0);
            position.Y = eye.Y - Math.Clamp(eye.Y - startY, -maxOffsetDown, maxOffsetUp);
        }
        Object.Position = position;
        if (skyCamera is not null) SkyLight.CopyView(camera, skyCamera);
        if (fogEnabled) SkyLight.SetFog(fogColour, fogStartDistance, fogEndDistance, camera);
    }
}

/// <summary>Methods that both kinds of sky use, box and dome.</summary>
static class SkyLight
{
    /// <summary>Sets the fog. The distances given here are measured from the course, but the engine measures them from the camera.</summary>
    public static void SetFog(Colour colour, float start, float end, MainCamera camera)
    {
        Lighting.World.fogColour = colour;
        Lighting.World.fogStart = start - camera.Object.Position.Z;
        Lighting.World.fogEnd = end - camera.Object.Position.Z;
    }

    /// <summary>Sets the colour of the ambient light from above. If black, the place keeps its own.</summary>
    public static void SetShade(Colour colour)
    {
        if (colour != Colour.Black) Lighting.World.shadeAbove = colour;
    }

    public static void CopyView(MainCamera from, Camera to)
    {
        if (from.Camera is not { } camera) return;
        to.customProjection = camera.ProjectionMatrix;
        to.Object.Rotation = from.Object.Rotation;
    }
}
