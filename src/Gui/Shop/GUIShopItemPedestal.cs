/*
 * Runs the stage as a state machine that shows one item at a time. SelectItem puts the wanted item
 * in a queue with a single place, and ProcessQueue either loads it onto an empty stage or first
 * sends the current item away. OnFrame then drives UpdateState, which goes by the time since the
 * last SetState to move from loading to showing to visible, and from hiding back to an empty
 * stage. OnShopOpened has to be called before anything loads, as a closed stage only remembers the
 * selection. Turning the item by dragging runs beside this in every frame.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The shop's stage: an item drops in, can be turned, and drops out for the next.</summary>
public sealed partial class GUIShopItemPedestal : Component
{
    /// <summary>
    /// An item passes through LoadingItem, ShowingItem, ItemVisible and HidingItem, then the stage
    /// is back at ReadyToLoadItem. ProcessQueue starts a load only in ReadyToLoadItem and a
    /// departure only in ItemVisible; in other states a selection waits.
    /// </summary>
    public enum State { Closed = 0, ReadyToLoadItem = 1, LoadingItem = 2, ShowingItem = 3, ItemVisible = 4, BuyingItem = 5, HidingItem = 6 }

    public SceneObject? modelNode;
    public Widget? modelEffectsWidget;
    public float modelScale = 1;
    /// <summary>
    /// Seconds after which the item is shown even if its bundles have not loaded.
    /// </summary>
    public float modelLoadTimeout = 0.5f;
    public float modelShowDuration = 0.5f;
    public SceneObject? modelShowEffect;
    /// <summary>
    /// Also the time the shadow takes to fade, both in and out.
    /// </summary>
    public float modelHideDuration = 0.5f;
    public Vector3 modelEnterPosition = new(0, 2000, 0), modelExitPosition = new(0, -2000, 0);
    public SceneObject? modelOffsetNode;
    public float modelOffsetTransitionDuration = 0.75f;
    public EaseKind modelOffsetTransitionEaseType = EaseKind.CubicInOut;

    public SceneObject? modelRotationNode;
    public float modelRotationFilter = 30, modelRotationSpeedFilter = 5;

    /// <summary>Degrees of turning that wear off each second, and the total that makes a figure dizzy.</summary>
    public float modelRotationCumulativeDecay = 100, modelRotationCumulativeDizzyhreshold = 360;
    public GUIDragProxy? modelDragProxy;

    /// <summary>How many degrees the item turns for a drag across the whole window.</summary>
    public float modelDragSensitivity = 360;
    public ModelMesh.ModelEvent? shopEvent, lockedEvent, unlockedEvent;

    public SceneObject? lockedObject;
    public ParticleSystem? lockedParticles;
    public Renderer? iceCubeRenderer;
    public SceneObject? modelExtrasScaleNode, shadowScaleNode;
    public Renderer? shadowSprite;
    public Colour shadowShowColour = Colour.Black, shadowHideColour = new(0, 0, 0, 0);
    public FXEmissionController? modelUnlockedEffectsPrefab, modelSelectedEffectsPrefab;

    /// <summary>
    /// Items whose bundles are there at once still wait this long, unless modelLoadTimeout is
    /// shorter.
    /// </summary>
    const float LeastLoadingTime = 0.25f;

    /// <summary>Frames until a figure has put on new clothes. It then has to be told again that it is in the shop, as its new parts do not know yet.</summary>
    const int FramesToDress = 3;

    State m_state;
    double m_stateStartTime;
    /// <summary>
    /// The current item stays set while it is hiding, until UnloadCurrentItem. The queue holds one
    /// item, so a newer selection replaces one that still waits.
    /// </summary>
    Item? m_currentItem, m_queuedItem;
    GUIModel? m_currentItemModelInstance;
    bool m_useIdleAnimations, m_isFrozen, m_isDraggingModel, m_shouldShowRankUp;

    /// <summary>Whether the item on the stage should leave even if no other follows it.</summary>
    bool m_shallBeEmpty;
    Bounds m_currentItemModelBounds;
    FXEmissionController? m_currentModelEffects;
    /// <summary>
    /// Counts down in OnFrame; zero means that nothing is waiting to be told.
    /// </summary>
    int m_framesToTell;
    /// <summary>
    /// All in degrees: the angle shown, the angle it follows, the speed per second, and the turning
    /// gathered for the dizziness.
    /// </summary>
    float m_modelRotation, m_modelRotationTarget, m_modelRotationSpeed, m_modelRotationCumulative;
    DragSpeed m_dragSpeed;
    AudioSource? m_audio;

    public event Action? UserInteracted;

    /// <summary>Raised when the selection moves from the stage to the list.</summary>
    public event Action? NavigateLeft;

    /// <summary>Whether the main button of the next item gets selected when that item is shown.</summary>
    public bool AutoSelectMainButtonOnShowItem { get; set; }

    public State CurrentState => m_state;

    /// <summary>The item on the stage, or on its way there.</summary>
    public Item? CurrentItem => m_currentItem;

    /// <summary>
    /// Subtracts as doubles and only then narrows, so a large clock value does not cost the small
    /// difference its precision.
    /// </summary>
    float StateTime => (float)(Time.RealNowExact - m_stateStartTime);

    // ---- life ----

    protected override void OnCreated()
    {
        GUIUtils.Listen(infoButton, OnInfoButtonClicked, OnInfoButtonNavigate);
        GUIUtils.Listen(buyButton, OnBuyClick, OnMainButtonNavigate);
        GUIUtils.Listen(buyDiscountedButton, OnBuyClick, OnMainButtonNavigate);
        GUIUtils.Listen(selectButton, OnSelectClick, OnMainButtonNavigate);
        GUIUtils.Listen(starUnlockButton, OnStarUnlockClick, OnMainButtonNavigate);
        GUIUtils.Listen(collectionButton, OnCollectionClick, OnMainButtonNavigate);
        GUIUtils.Listen(lockedButton, OnLockedClicked, OnMainButtonNavigate);
        if (modelDragProxy is not null)
        {
            modelDragProxy.Pressed += OnModelPressed;
            modelDragProxy.Dragged += OnModelDragged;
        }
        m_audio = audioSourceSettings?.CreateSource(Object);
        if (iceCubeRenderer?.OwnMaterial is { } ice) ice.DrawOrder++;
        objCollectionValue?.SetActive(false);
    }

    protected override void OnEnabled()
    {
        // Scale zero keeps the stage empty to the eye until ShowLoadedItem scales the node up.
        // LoadQueuedItem resets the position only, so the scale has to be zero beforehand, here or
        // in OnItemHidden.
        if (modelNode is not null) (modelNode.LocalScale, modelNode.LocalPosition) = (Vector3.Zero, modelEnterPosition);
        SetShadow(shadowHideColour);
        m_modelRotation = m_modelRotationTarget = m_modelRotationSpeed = m_modelRotationCumulative = 0;
        m_isDraggingModel = false;
    }

    protected override void OnDisabled()
    {
        // Disabling can interrupt any state, so OnItemHidden may not come any more. The model and
        // the bundle reference are therefore released here at once, and the queue is emptied.
        EndBuying();
        UnloadCurrentItem();
        SetState(State.Closed);
        (m_queuedItem, m_shallBeEmpty) = (null, false);
        m_audio?.Stop();
    }

    protected override void OnFrame()
    {
        // The count goes down once a frame and the figures are told on reaching zero: starting
        // from 3, that is the third frame. Nothing happens if the model has gone by then.
        if (m_framesToTell > 0 && --m_framesToTell == 0 && m_currentItemModelInstance is { } model) TellFigures(model);
        UpdateState();
        UpdateRotation();

        // Checks in every frame whether the player can pay, as a parcel may have filled the purse.
        buyButton?.ShowWhetherAffordable(m_currentItem);
        buyDiscountedButton?.ShowWhetherAffordable(m_currentItem);
    }

    public void OnShopOpened()
    {
        // The state has to be set first, as ProcessQueue loads only in ReadyToLoadItem. This picks
        // up an item selected while the shop was closed.
        SetState(State.ReadyToLoadItem);
        ProcessQueue();
    }

    public void OnShopClosing()
    {
        EndBuying();
        m_currentModelEffects.OrNull()?.Despawn();
        m_currentModelEffects = null;
        // Also ends the repeated request for the rank screen in OnItemHidden.
        m_shouldShowRankUp = false;
        SetState(State.Closed);
    }

    void SetState(State state)
    {
        m_state = state;
        // The timed steps in UpdateState count from here, so a state set without this method would
        // inherit the time of the one before.
        m_stateStartTime = Time.RealNowExact;
    }

    // ---- one after another ----

    /// <summary>Brings an item onto the stage; null empties it.</summary>
    public void SelectItem(Item? item)
    {
        m_shallBeEmpty = item is null;
        // An item on its way out does not count as present. If A leaves for B and A is selected
        // again, A replaces B in the queue and comes back once it has gone.
        if (item is not null && item == m_currentItem && m_state != State.HidingItem)
        {
            // An item that was to follow this one is no longer wanted.
            m_queuedItem = null;
            return;
        }
        m_queuedItem = item;
        ProcessQueue();
        UserInteracted?.Invoke();
    }

    void ProcessQueue()
    {
        if (m_queuedItem is null)
        {
            // If the stage is to be emptied while an item is still arriving, this has no effect
            // yet; UpdateState calls again as soon as the item is visible.
            if (m_shallBeEmpty && m_state == State.ItemVisible) HideCurrentItem();
            return;
        }
        if (m_queuedItem == m_currentItem)
        {
            // While the same item is hiding, the entry must stay, since OnItemHidden needs it to
            // load the item again.
            if (m_state != State.HidingItem) m_queuedItem = null;
        }
        else if (m_state == State.ItemVisible)
        {
            HideCurrentItem();
        }
        else if (m_state == State.ReadyToLoadItem)
        {
            LoadQueuedItem();
        }
    }

    void LoadQueuedItem()
    {
        (m_currentItem, m_queuedItem) = (m_queuedItem, null);
        // Must be matched by the RemoveReference in UnloadCurrentItem, which reads the bundles
        // from m_currentItem.
        BundleManager.AddReference(m_currentItem!.PreviewBundles, this);
        SetUpModel(m_currentItem);
        SetupItemDetails();
        if (modelNode is not null)
        {
            // A tween still running on the node would drag it away from the entry position.
            Tween.StopAll(modelNode);
            modelNode.LocalPosition = modelEnterPosition;
        }
        SetState(State.LoadingItem);
    }

    void SetUpModel(Item item)
    {
        // An item without a model still goes through all the states, just with nothing on the
        // node.
        if (item.model is null || modelNode is null) return;
        var copy = item.model.Object.Copy(modelNode);
        TransformUtils.SetLayerRecursively(copy, modelNode.Layer);
        copy.LocalScale = new Vector3(modelScale);
        // Replaces the scale set from modelScale, so it has to come after it.
        if (item.TransformNeedFix) (copy.LocalEulerAngles, copy.LocalPosition, copy.LocalScale) = (item.fixRotation, item.fixPosition, item.fixScale);
        m_currentItemModelInstance = copy.Get<GUIModel>()!;
        m_currentItemModelBounds = m_currentItemModelInstance.localBounds;
        if (modelOffsetNode is null) return;
        Tween.StopAll(modelOffsetNode);
        Tween.LocalPosition(modelOffsetNode, m_currentItemModelInstance.pivotOffset, modelOffsetTransitionDuration).Ease(modelOffsetTransitionEaseType);
    }

    void ShowLoadedItem()
    {
        BundleManager.ForceLink(m_currentItem!.PreviewBundles, -1);
        descriptionTransition?.Show();
        if (modelNode is not null)
        {
            Tween.StopAll(modelNode);
            Tween.Scale(modelNode, Vector3.One, modelShowDuration).Ease(EaseKind.QuintOut);
            Tween.LocalPosition(modelNode, Vector3.Zero, modelShowDuration).Ease(EaseKind.QuintOut);
        }
        FadeShadow(shadowShowColour);
        GUIUtils.Instantiate(modelShowEffect, modelEffectsWidget, pooled: true);
        // The item turns back to the front as it appears, since UpdateRotation makes the shown
        // angle follow the target.
        m_modelRotationTarget = 0;
        // Holds for one item only and is cleared below. With no active button to select, the
        // selection goes to the list instead.
        if (AutoSelectMainButtonOnShowItem)
        {
            if (GetActiveButton() is { } button) UiInput.Selected = button;
            else NavigateLeft?.Invoke();
            AutoSelectMainButtonOnShowItem = false;
        }
        SetState(State.ShowingItem);
    }

    /// <summary>Puts the item's own clothes back on its figure. Figures share their clothes, and the preview of a gift has just changed them.</summary>
    public void DressAgain() => BundleManager.ForceLink(m_currentItem?.PreviewBundles, -1);

    void HideCurrentItem()
    {
        descriptionTransition?.Hide();
        infoTransition?.Hide();
        if (modelNode is not null)
        {
            Tween.StopAll(modelNode);
            Tween.Scale(modelNode, Vector3.Zero, modelHideDuration).Ease(EaseKind.QuintOut);
            Tween.LocalPosition(modelNode, modelExitPosition, modelHideDuration).Ease(EaseKind.QuintOut);
        }
        FadeShadow(shadowHideColour);
        if (lockedObject is { IsActive: true } && lockedParticles is not null)
        {
            // Stopping alone would let particles already in the air live on after the item has
            // left.
            lockedParticles.Clear();
            lockedParticles.Stop();
        }
        ReleaseModelEffects();
        // The tweens above last modelHideDuration, the same time after which UpdateState calls
        // OnItemHidden.
        SetState(State.HidingItem);
    }

    void ReleaseModelEffects()
    {
        m_currentModelEffects.OrNull()?.DisableEmissionAndDespawn();
        m_currentModelEffects = null;
    }

    /// <summary>
    /// Can be called with no item on the stage, and again after that, as it clears both fields. The
    /// reference is given back before m_currentItem is cleared because its bundles are needed for
    /// that.
    /// </summary>
    void UnloadCurrentItem()
    {
        m_currentItemModelInstance.OrNull()?.Object.Destroy();
        m_currentItemModelInstance = null;
        if (m_currentItem is not null) BundleManager.RemoveReference(m_currentItem.PreviewBundles, this);
        m_currentItem = null;
    }

    /// <summary>Stops the movement of an item in the ice as soon as it has taken its pose.</summary>
    void UpdateFreezing()
    {
        // Does its work once, as m_isFrozen blocks later frames. Waiting for ShowingItem leaves
        // the model animated while it loads.
        if (m_isFrozen || m_state is not (State.ShowingItem or State.ItemVisible) || lockedObject is not { IsActive: true }) return;
        m_isFrozen = true;
        m_currentItemModelInstance?.SetBasicAnimationEnabled(false);
    }

    void UpdateState()
    {
        UpdateFreezing();
        switch (m_state)
        {
            case State.LoadingItem:
                // With the default timeout of 0.5, bundles ready after 0.1 seconds show the item
                // just past 0.25, and bundles that never arrive show it just past 0.5.
                if (StateTime > modelLoadTimeout || (StateTime > LeastLoadingTime && BundleManager.IsLoaded(m_currentItem!.PreviewBundles))) ShowLoadedItem();
                break;
            case State.ShowingItem when StateTime >= modelShowDuration:
                SetState(State.ItemVisible);
                // Catches up on a selection made while the item was loading or appearing; the item
                // may then leave at once.
                ProcessQueue();
                break;
            case State.ItemVisible when m_useIdleAnimations && lockedObject is not { IsActive: true }:
                m_currentItemModelInstance?.SetBool("Orvik", m_currentItem!.IdleAnimation != -1);
                // Dizziness takes precedence over the item's own idle, and ends when the gathered
                // turning has worn off to the threshold.
                m_currentItemModelInstance?.SetInteger("idle", m_modelRotationCumulative > modelRotationCumulativeDizzyhreshold ? 4
                    : m_currentItem!.GetRandomIdle());
                break;
            case State.HidingItem when StateTime >= modelHideDuration:
                OnItemHidden();
                break;
        }
    }

    void OnItemHidden()
    {
        // Sets the end value outright, as the tween may not have made its last step when the time
        // is up.
        if (modelNode is not null) modelNode.LocalScale = Vector3.Zero;
        UnloadCurrentItem();
        if (m_shouldShowRankUp)
        {
            GUIScreen_Rank.BeforeTotalCurrentStars = ChallengeManager.Instance?.TotalCurrentStars ?? 0;
            // The state stays HidingItem after this, so UpdateState comes here in every frame and
            // asks again until the shop closes or the stage is disabled.
            Screens.Insist(this, static () => GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_Rank>(), "shop"));
            return;
        }
        SetState(State.ReadyToLoadItem);
        ProcessQueue();
    }

    // ---- the shadow below the item ----

    void SetShadow(Colour colour)
    {
        if (shadowSprite?.OwnMaterial is { } shadow) shadow.Colour = colour;
    }

    void FadeShadow(Colour to)
    {
        if (shadowSprite?.OwnMaterial is not { } shadow) return;
        Tween.StopAll(shadowSprite);
        // Starts from the colour of the moment, so a fade that is turned round halfway does not
        // jump.
        var from = shadow.Colour;
        Tween.Value(shadowSprite, 0, 1, modelHideDuration, share => shadow.Colour = Colour.Lerp(from, to, share)).Ease(EaseKind.QuintOut);
    }

    // ---- turning the item ----

    void UpdateRotation()
    {
        if (m_isDraggingModel)
        {
            // During a drag OnModelDragged moves the target itself; the speed is measured here so
            // that the item spins on after release.
            m_dragSpeed.Measure(ref m_modelRotationSpeed);
        }
        else
        {
            // At 0.02 seconds a frame and a filter of 5, the speed keeps 0.9 of its value each
            // frame. The clamp makes a very long frame stop the item rather than reverse it.
            m_modelRotationSpeed *= 1 - MathUtils.Clamp01(modelRotationSpeedFilter * Time.Delta);
            m_modelRotationTarget += m_modelRotationSpeed * Time.Delta;
        }
        // Only turning faster than the decay adds up: 500 degrees a second against 100 gains 400
        // each second and passes 360 after 0.9 seconds. Slower turning lets the total sink, but
        // not below zero.
        m_modelRotationCumulative = Math.Max(0, m_modelRotationCumulative + (MathF.Abs(m_modelRotationSpeed) - modelRotationCumulativeDecay) * Time.Delta);
        // Takes the shorter way round: from 0 to a target of 350 it turns by -10. A filter of 30
        // closes 0.6 of the gap in a frame of 0.02 seconds, and the clamp keeps it from
        // overshooting.
        m_modelRotation += GeometryUtils.NormaliseAngle180(m_modelRotationTarget - m_modelRotation) * MathUtils.Clamp01(modelRotationFilter * Time.Delta);
        if (modelRotationNode is not null) modelRotationNode.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, m_modelRotation * MathF.PI / 180);
    }

    /// <summary>
    /// Press and release both restart the measuring, but m_modelRotationSpeed is kept, so the
    /// release does not stop the spin.
    /// </summary>
    void OnModelPressed(bool isPressed) => (m_isDraggingModel, m_dragSpeed) = (isPressed, default);

    void OnModelDragged(Vector2 delta)
    {
        // With a sensitivity of 360, dragging 480 pixels to the right in a window of 1920 gives 90
        // degrees, which are taken off the target. The lower bound of 1 avoids dividing by a width
        // of zero.
        var degrees = modelDragSensitivity * delta.X / Math.Max(1, Runtime.Platform.Window.Width);
        m_modelRotationTarget -= degrees;
        m_dragSpeed.Add(-degrees);
    }
}
