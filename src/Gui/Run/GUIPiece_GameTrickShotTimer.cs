/*
 * Shows a ring around the rider while a photo is on offer. State changes of TrickShotManager show
 * and hide it; while it is up, each update turns the elapsed share of the offer into fill, scale
 * and opacity through Follow, and StayWithPlayer moves the pivot to the rider's place on screen.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The offer of a photo: it closes round the rider, and stays until the photo has been taken.</summary>
public sealed class GUIPiece_GameTrickShotTimer : GUIPiece
{
    public Sprite? timerFillSprite;
    public SceneObject? followPlayerPivot;
    public Widget? alphaWidget;

    /// <summary>Has no effect: the ring becomes fully visible.</summary>
    public float maxAlpha = 0.25f;
    public EaseKind alphaEaseType = EaseKind.QuadOut;
    public SceneObject? scaleNode;
    public float startScale = 2;
    public EaseKind scaleEaseType = EaseKind.QuadOut;
    public Widget? effectWidget;
    public List<Sound> showSounds = [];
    public float showSoundDelay = 0.5f;
    public SceneObject? uiPickupEffect;

    protected override void OnCreated()
    {
        base.OnCreated();
        // The event is static and would keep a destroyed piece referenced, so OnDestroyed must
        // remove this handler.
        TrickShotManager.StateChanged += OnTrickShotStateChanged;
    }

    protected override void OnDestroyed()
    {
        TrickShotManager.StateChanged -= OnTrickShotStateChanged;
        base.OnDestroyed();
    }

    void OnTrickShotStateChanged(TrickShotManager.State state)
    {
        // Any state other than these two leaves the ring as it is.
        if (state == TrickShotManager.State.Offering) Show();
        else if (state == TrickShotManager.State.None) Hide();
    }

    protected override void OnShowing()
    {
        // Clears the end values that an earlier offer may have left, before the first update.
        Follow(0);
        StayWithPlayer();
        GUIUtils.Instantiate(uiPickupEffect, effectWidget, pooled: true);
        CallLater(PlayShowSound, showSoundDelay);
    }

    /// <summary>
    /// An offer that ends within showSoundDelay stays silent.
    /// </summary>
    protected override void OnHiding() => CancelCall(PlayShowSound);

    void PlayShowSound() => SoundManager.Instance?.PlayRandomSound([.. showSounds], SoundGroup.UI);

    protected override void OnUpdate()
    {
        if (TrickShotManager.Instance is { } photographer) Follow(MathUtils.Ratio(photographer.OfferingTimer, photographer.offeringDuration));
    }

    void Follow(float t)
    {
        if (timerFillSprite is not null) timerFillSprite.fillAmount = 1 - t;
        // Shrinks from startScale to 1: with startScale 2, an eased value of 0.75 gives 2 + (1 -
        // 2) * 0.75 = 1.25.
        if (scaleNode is not null) scaleNode.LocalScale = new Vector3(startScale + (1 - startScale) * MathUtils.Ease(0, 1, scaleEaseType, t, 1));
        if (alphaWidget is not null) alphaWidget.Alpha = MathUtils.Ease(0, 1, alphaEaseType, t, 1);
    }

    protected override void OnAfterFrame() => StayWithPlayer();

    void StayWithPlayer()
    {
        if (IsShowing && followPlayerPivot is not null && Player.Instance is { } player)
            followPlayerPivot.LocalPosition = GUIUtils.WorldToLocalPosition(player.Object.Position, Object);
    }
}
