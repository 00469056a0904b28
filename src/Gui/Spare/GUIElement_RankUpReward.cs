/*
 * Runs a reward card from its back to its front. Setup fills in the texts and model and lays the
 * card face down, BeginAppear and BeginHover bring it to life, and BeginFlip or a click starts the
 * turn. OnFrame then moves m_state through the two flipping states to Front, where IsFlipComplete
 * becomes true. Disabling the card gives its effects back to the pool and destroys the model, so
 * Setup is needed again before reuse.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A card that turns over and shows a reward.</summary>
public sealed class GUIElement_RankUpReward : GUIElement_Base
{
    public enum State { Back = 0, FlipToFrontStart = 1, FlipToFrontEnd = 2, Front = 3 }

    public SceneObject? frontContainer, backContainer;
    public Widget? background, modelNode;
    public Label? titleLabel, subtitleLabel;
    public Widget? appearEffectNode;
    public SceneObject? appearEffect;
    public GUITransition? appearTransition;
    public SceneObject? flipEffectBackground, flipEffectForeground;
    public Widget? flipEffectBackgroundNode, flipEffectForegroundNode;
    public SceneObject? flipPivot;
    public Hover? hoverNode;
    public GUIButton? flipButton;
    public float flipDuration = 0.35f;

    State m_state;
    GUIModel? m_modelInstance;
    float m_flipStartTime;
    readonly List<SceneObject> m_activeEffects = [];

    public bool IsFlipComplete => m_state == State.Front;

    protected override void OnCreated()
    {
        GUIUtils.Listen(flipButton, OnFlipButtonClicked);
    }

    public void Setup(string title, string subtitle, GUIModel? modelTemplate)
    {
        if (titleLabel is not null) titleLabel.text = title;
        // An empty subtitle switches its label off.
        if (subtitleLabel is not null) (subtitleLabel.text, subtitleLabel.Enabled) = (subtitle, subtitle.Length > 0);
        // The model of an earlier Setup goes first, or two would stand in the same node.
        DropModel();
        if (modelTemplate is not null && modelNode is not null)
        {
            m_modelInstance = modelTemplate.Instantiate(modelNode);
            // The model's effects stay off while the card lies face down; OnFrame turns them on at
            // the half turn.
            m_modelInstance?.SetEffectsEnabled(false);
            m_modelInstance?.SetLookAtEnabled(false);
        }
        SetHovering(false);
        // The pivot at 180 degrees shows the back; the flip carries on from there to 360, which is
        // the front.
        if (flipPivot is not null) flipPivot.LocalEulerAngles = new Vector3(0, 180, 0);
        ShowFace(false);
        m_state = State.Back;
        appearTransition?.SnapHide();
    }

    public void BeginHover() => SetHovering(true);

    void SetHovering(bool isHovering)
    {
        if (hoverNode is null) return;
        hoverNode.Enabled = isHovering;
        Tween.StopAll(hoverNode.Object);
    }

    public void BeginAppear()
    {
        AddEffect(appearEffect, appearEffectNode, isInFront: true);
        appearTransition?.Show();
    }

    public void OnFlipButtonClicked(GUIButton button) => BeginFlip();

    public void BeginFlip()
    {
        // Only a card lying on its back can turn, so more clicks during or after the flip do
        // nothing.
        if (m_state != State.Back) return;
        AddEffect(flipEffectBackground, flipEffectBackgroundNode, isInFront: false);
        AddEffect(flipEffectForeground, flipEffectForegroundNode, isInFront: true);
        // Must come before the tween below, since SetHovering stops whatever tweens run on the
        // same object.
        SetHovering(false);
        if (hoverNode is not null) Tween.LocalPosition(hoverNode.Object, Vector3.Zero, flipDuration);
        m_flipStartTime = Time.RealNow;
        m_state = State.FlipToFrontStart;
    }

    void AddEffect(SceneObject? template, Widget? node, bool isInFront)
    {
        if (template is not null && node is not null && GUIUtils.Instantiate(template, node, isInFront) is { } effect) m_activeEffects.Add(effect);
    }

    protected override void OnFrame()
    {
        if (m_state is not (State.FlipToFrontStart or State.FlipToFrontEnd) || flipPivot is null) return;
        // Capped at 1, so a late frame cannot turn the card past its front.
        var angle = CalculateFlipAngle(MathF.Min(1, (Time.RealNow - m_flipStartTime) / flipDuration));
        // At 90 degrees the card is seen edge on, so the faces can be swapped without a visible
        // jump.
        if (m_state == State.FlipToFrontStart && angle >= 90)
        {
            m_state = State.FlipToFrontEnd;
            ShowFace(true);
            if (m_modelInstance is { } model)
            {
                model.Object.LocalRotation = Quaternion.Identity;
                model.SetEffectsEnabled(true);
            }
        }
        else if (m_state == State.FlipToFrontEnd && angle >= 180)
        {
            m_state = State.Front;
            flipPivot.LocalRotation = Quaternion.Identity;
            return;
        }
        flipPivot.LocalEulerAngles = new Vector3(0, angle + 180, 0);
    }

    /// <summary>Degrees at a share of the way.</summary>
    public static float CalculateFlipAngle(float flipRatio) =>
        180 * (flipRatio < 0.5f ? 2 * flipRatio * flipRatio : 1 - 2 * (1 - flipRatio) * (1 - flipRatio));

    void ShowFace(bool isFront)
    {
        frontContainer?.SetActive(isFront);
        backContainer?.SetActive(!isFront);
    }

    void DropModel()
    {
        m_modelInstance.OrNull()?.Object.Destroy();
        m_modelInstance = null;
    }

    protected override void OnDisabled()
    {
        // Effects collect here from both BeginAppear and BeginFlip and go back to the pool
        // together; clearing the list keeps them from being returned twice.
        foreach (var effect in m_activeEffects) Pool.Despawn(effect);
        m_activeEffects.Clear();
        DropModel();
    }
}
