namespace Vornhale.Gui;

/// <summary>The table with the small worlds; its painted ground takes the colours of the one in view.</summary>
public sealed class GUIMap : Component
{
    public sealed class LocationConfig
    {
        /// <summary>The mission's <c>mapCameraNode</c>.</summary>
        public string name = "";
        public string labelNodeName = "", cameraNodeName = "", cameraZoomNodeName = "";
        public Texture? mapTexture;
    }

    /// <summary>The first one is the look at the start.</summary>
    public LocationConfig[] locations = [];
    public Material? mapMaterial;
    public EaseKind mapTextureTransitionEaseType = EaseKind.SineInOut;
    public float mapTextureTransitionDuration = 0.5f;

    public LocationConfig? SetLocation(string locationName, bool snap) => Array.Find(locations, location => location.name == locationName);
}
