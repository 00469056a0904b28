namespace Vornhale.Gui;

/// <summary>The map: a table with small worlds on it. Its painted ground takes on the colours of the world in view.</summary>
public sealed class GUIMap : Component
{
    public sealed class LocationConfig
    {
        /// <summary>The mission's <c>mapCameraNode</c>.</summary>
        public string name = "";

        /// <summary>
        /// Names of nodes on the map's table: the place's label, the camera's view of the place, and where the camera goes when the player travels there. Only
        /// `cameraNodeName` is read; the map screen works out the other two names itself.
        /// </summary>
        public string labelNodeName = "", cameraNodeName = "", cameraZoomNodeName = "";
        public Texture? mapTexture;
    }

    /// <summary>The places on the table. At first, the table is painted in the colours of the first place.</summary>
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

    /// <summary>Gives the table the colours of a place. Returns null if the table does not show that place.</summary>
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
