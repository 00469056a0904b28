namespace Vornhale.Gui;

/// <summary>The table with the small worlds; its painted ground takes the colours of the one in view.</summary>
public sealed class GUIMap : Component
{
    public sealed class LocationConfig
    {
        /// <summary>The mission's <c>mapCameraNode</c>.</summary>
        public string name = "";

        /// <summary>Nodes of the table: where its name stands, from where the camera looks at it, and where it goes on a journey there. The map screen makes
        /// the first and the last name itself.</summary>
        public string labelNodeName = "", cameraNodeName = "", cameraZoomNodeName = "";
        public Texture? mapTexture;
    }

    /// <summary>The first one is the look at the start.</summary>
    public LocationConfig[] locations = [];
    public Material? mapMaterial;
    public EaseKind mapTextureTransitionEaseType = EaseKind.SineInOut;
    public float mapTextureTransitionDuration = 0.5f;

    Texture? m_currentMapTexture;
    float m_transitionTimer, m_transitionDuration;

    protected override void OnCreated()
    {
        m_currentMapTexture = locations.FirstOrDefault()?.mapTexture;
        if (mapMaterial is null) return;
        mapMaterial.MainTexture = m_currentMapTexture;
        mapMaterial.SetFloat("_Ratio", 0);
    }

    /// <summary>Null for a place that the table does not show.</summary>
    public LocationConfig? SetLocation(string locationName, bool snap)
    {
        var location = Array.Find(locations, one => one.name == locationName);
        if (location is null || location.mapTexture == m_currentMapTexture) return location;
        if (mapMaterial is { } paint)
        {
            paint.MainTexture = m_currentMapTexture;
            paint.SetTexture("_OtherTex", location.mapTexture);
            paint.SetFloat("_Ratio", snap ? 1 : 0);
        }
        m_currentMapTexture = location.mapTexture;
        (m_transitionTimer, m_transitionDuration) = (0, snap ? 0 : mapTextureTransitionDuration);
        return location;
    }

    protected override void OnFrame()
    {
        if (m_transitionTimer >= m_transitionDuration) return;
        m_transitionTimer = MathF.Min(m_transitionDuration, m_transitionTimer + Time.RealDelta);
        mapMaterial?.SetFloat("_Ratio", MathUtils.Ease(0, 1, mapTextureTransitionEaseType, m_transitionTimer, m_transitionDuration));
    }
}
