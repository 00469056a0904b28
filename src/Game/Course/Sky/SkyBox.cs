using System.Numerics;

namespace Vornhale.Game;

/// <summary>Follows the camera with the far ground, and measures the plane on which things cross the sky.</summary>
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

    /// <summary>Colour of the shade that falls from above. Black leaves it as the place has it.</summary>
    public Colour ambientColour = Colour.Black;

    readonly ViewPlane m_plane = new("GroundPlaneMesh");

    public float FarLeftWidth => m_plane.FarLeft;
    public float FarRightWidth => m_plane.FarRight;
    public float FarHalfHeight { get; private set; }

    protected override void OnEnabled() => Location.OriginChanged += OnOriginChanged;

    protected override void OnDisabled() => Location.OriginChanged -= OnOriginChanged;

    // It follows the camera only at the end of the frame; until then birds would seem to be far outside, and go.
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

/// <summary>What the kinds of sky share.</summary>
static class SkyLight
{
    /// <summary>Distances count from the course, the engine's from the eye.</summary>
    public static void SetFog(Colour colour, float start, float end, MainCamera camera)
    {
        Lighting.World.fogColour = colour;
        Lighting.World.fogStart = start - camera.Object.Position.Z;
        Lighting.World.fogEnd = end - camera.Object.Position.Z;
    }

    /// <summary>Black leaves the shade as the place has it, in two tones.</summary>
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
