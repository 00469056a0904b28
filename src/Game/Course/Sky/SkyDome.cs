namespace Vornhale.Game;

/// <summary>The dome over a location: sets its light, and controls fog and ambient light while the main camera draws.</summary>
public sealed class SkyDome : Singleton<SkyDome>
{
    /// <summary>Sun, ambient light and sky of the location. If null, the light of the last place stays.</summary>
    public Lighting? light;
    public Camera? skyCamera;
    public bool fogEnabled;
    public Colour fogColour = Colour.White;
    public float fogStartDistance = 300, fogEndDistance = 500;

    /// <inheritdoc cref="SkyBox.ambientColour"/>
    public Colour ambientColour = Colour.Black;
    public float ambientAmount = 0.5f;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (light is not null) Lighting.World = light;
    }

    protected override void OnStarted()
    {
        if (MainCamera.Instance is { } camera) Apply(camera);
        else Enabled = false;
    }

    protected override void OnAfterFrame()
    {
        if (MainCamera.Instance is { IsDrawingEnabled: true } camera) Apply(camera);
    }

    /// <summary>Applies only fog and ambient light.</summary>
    public void Apply(MainCamera camera)
    {
        SkyLight.SetShade(ambientColour);
        Lighting.World.ambientStrength = ambientAmount;
        if (fogEnabled) SkyLight.SetFog(fogColour, fogStartDistance, fogEndDistance, camera);
        else Lighting.World.fogStart = Lighting.World.fogEnd = float.MaxValue;
    }
}

/// <summary>
/// A camera for the sky alone, with the direction and the projection of the main camera. No place has one, so the main camera draws the sky itself.
/// </summary>
public sealed class SkyDomeCamera : Singleton<SkyDomeCamera>
{
    Camera? m_camera;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_camera = Object.Get<Camera>();
    }

    protected override void OnAfterFrame()
    {
        if (m_camera is null) return;
        var isDrawing = MainCamera.Instance is { IsDrawingEnabled: true };
        m_camera.Enabled = isDrawing;
        if (isDrawing) SkyLight.CopyView(MainCamera.Instance!, m_camera);
    }

    /// <summary>Draws the sky into a texture, as the background of a picture that the main camera is about to draw there.</summary>
    public void DrawInto(RenderTexture target)
    {
        if (m_camera is null || MainCamera.Instance is not { } main) return;
        SkyLight.CopyView(main, m_camera);
        m_camera.target = target;
        m_camera.Draw();
        m_camera.target = null;
    }
}
