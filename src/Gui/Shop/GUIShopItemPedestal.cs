using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The shop's stage: an item drops in, can be turned, and drops out for the next.</summary>
public sealed partial class GUIShopItemPedestal : Component
{
    public enum State { Closed = 0, ReadyToLoadItem = 1, LoadingItem = 2, ShowingItem = 3, ItemVisible = 4, BuyingItem = 5, HidingItem = 6 }

    public SceneObject? modelNode;
    public Widget? modelEffectsWidget;
    public float modelScale = 1;
    public float modelLoadTimeout = 0.5f;
    public float modelShowDuration = 0.5f;
    public SceneObject? modelShowEffect;
    public float modelHideDuration = 0.5f;
    public Vector3 modelEnterPosition = new(0, 2000, 0), modelExitPosition = new(0, -2000, 0);
    public SceneObject? modelOffsetNode;
    public float modelOffsetTransitionDuration = 0.75f;
    public EaseKind modelOffsetTransitionEaseType = EaseKind.CubicInOut;

    public SceneObject? modelRotationNode;
    public float modelRotationFilter = 30, modelRotationSpeedFilter = 5;

    /// <summary>Degrees that are forgotten each second, and how many make dizzy.</summary>
    public float modelRotationCumulativeDecay = 100, modelRotationCumulativeDizzyhreshold = 360;
    public GUIDragProxy? modelDragProxy;

    /// <summary>Degrees for a drag across the whole screen.</summary>
    public float modelDragSensitivity = 360;
    public ModelMesh.ModelEvent? shopEvent, lockedEvent, unlockedEvent;

    public SceneObject? lockedObject;
    public ParticleSystem? lockedParticles;
    public Renderer? iceCubeRenderer;
    public SceneObject? modelExtrasScaleNode, shadowScaleNode;
    public Sprite? shadowSprite;
    public Colour shadowShowColour = Colour.Black, shadowHideColour = new(0, 0, 0, 0);
    public FXEmissionController? modelUnlockedEffectsPrefab, modelSelectedEffectsPrefab;

    public event Action? UserInteracted;

    /// <summary>The keys leave the stage towards the list.</summary>
    public event Action? NavigateLeft;

    /// <summary>The next item takes the controller's selection.</summary>
    public bool AutoSelectMainButtonOnShowItem { get; set; }

    public void OnShopOpened() { }

    public void OnShopClosing() { }

    public void SelectItem(Item? item) { }
}
