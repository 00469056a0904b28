namespace Vornhale.Gui;

/// <summary>The name of a place, above its small world.</summary>
public sealed class GUIElement_HubMainMissionOverlay : GUIElement_Base
{
    public GUITransition? transition;
    public Sprite? iconSprite;
    public Label? nameLabel;
    public GUIButton? button;

    public Mission? Mission { get; private set; }

    /// <param name="mission">The place.</param>
    /// <param name="target">Where it lies on the map.</param>
    /// <param name="camera">The map's own.</param>
    public void Setup(Mission mission, SceneObject target, Camera camera) => Mission = mission;
}
