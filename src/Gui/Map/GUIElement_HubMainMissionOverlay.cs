namespace Vornhale.Gui;

/// <summary>The name of a place, above its small world.</summary>
public sealed class GUIElement_HubMainMissionOverlay : GUIElement_Base
{
    public GUITransition? transition;
    public Sprite? iconSprite;
    public Label? nameLabel;
    public GUIButton? button;

    /// <summary>Stands there instead of the name as long as the place can be bought.</summary>
    public SceneObject? price;
    public Label? priceLabel;

    SceneObject? m_target;
    Camera? m_camera;

    public Mission? Mission { get; private set; }

    /// <param name="mission">The place.</param>
    /// <param name="target">Where it lies on the map.</param>
    /// <param name="camera">The map's own.</param>
    public void Setup(Mission mission, SceneObject target, Camera camera)
    {
        (Mission, m_target, m_camera) = (mission, target, camera);
        GUIUtils.SetSprite(iconSprite, mission.IconName);
        GUIUtils.SetTerm(nameLabel, mission.DisplayName);
        var isForSale = price is not null && mission is { Unlocked: false, Price: > 0 };
        price?.SetActive(isForSale);
        nameLabel?.Object.SetActive(!isForSale);
        if (isForSale && priceLabel is not null) priceLabel.text = mission.Price.ToString("N0", Localisation.NumberFormat);
        transition?.Show();
    }

    protected override void OnAfterFrame()
    {
        if (m_target.OrNull() is { } target && Object.Parent is { } parent) Object.LocalPosition = GUIUtils.WorldToLocalPosition(m_camera, target.Position, parent);
    }
}
