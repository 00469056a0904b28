using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// The sign with a place's name on the map, which is a table with a small world for each place. The sign stands in front of its world and not above it, where
/// it would hide what tells the mountains apart.
/// </summary>
public sealed class GUIElement_HubMainMissionOverlay : GUIElement_Base
{
    public GUITransition? transition;
    public Sprite? iconSprite;
    public Label? nameLabel;
    public GUIButton? button;

    /// <summary>Shown instead of the name as long as the place can be bought.</summary>
    public SceneObject? price;
    public Label? priceLabel;

    /// <summary>
    /// How far the sign is from the middle of its small world: towards the viewer, and away from the worlds beside it, in the map's own units.
    /// </summary>
    public float nearer = 4.4f, aside = 1.6f;

    /// <summary>
    /// The same for the worlds at the back left and back right. If <see cref="asideBehind"/> is below 0, the sign is moved towards the empty middle of the
    /// table.
    /// </summary>
    public float nearerBehind = 4.4f, asideBehind = 1.6f;

    /// <summary>
    /// In a window of the usual height, signs have their full size at this field of view of the map's camera, and get smaller as it widens. If 0, they always
    /// have their full size.
    /// </summary>
    public float fullView;

    SceneObject? m_target;
    Camera? m_camera;

    public Mission? Mission { get; private set; }

    /// <param name="mission">The place.</param>
    /// <param name="target">The place's node on the map.</param>
    /// <param name="camera">The map's own camera.</param>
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
        if (m_target.OrNull() is not { } target || m_camera.OrNull() is not { } camera || Object.Parent is not { } parent) return;
        var right = camera.Object.Right;
        var towardsViewer = Vector3.Cross(Vector3.UnitY, right);

        // The place's node on the map faces the middle of the table, so its direction tells on which side the place is.
        float side = -Vector3.Dot(target.Forward, right), depth = Vector3.Dot(target.Forward, towardsViewer);
        var (near, away) = depth is > 0.1f and < 0.9f ? (nearerBehind, asideBehind) : (nearer, aside);
        Object.LocalPosition = GUIUtils.WorldToLocalPosition(camera, target.Position + towardsViewer * near + right * (side * away), parent);

        // If the table looks small, the worlds are closer together, and need smaller signs.
        if (fullView <= 0) return;
        var size = Canvas.Height / Canvas.LeastHeight * HalfHeight(fullView) / HalfHeight(camera.fieldOfView);
        Object.LocalScale = new Vector3(MathF.Min(1, size));

        static float HalfHeight(float angle) => MathF.Tan(angle * MathF.PI / 360);
    }
}
