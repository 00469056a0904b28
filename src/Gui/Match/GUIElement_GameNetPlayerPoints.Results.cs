/*
 * Shows the outcome of a dare and the powerups that concern this player. ShowChallengePlacement
 * works from the starting points, added points and place that UpdateStatus stored last, so
 * UpdateStatus has to run first. While the placement is on show, UpdateStatus counts the added
 * points too, which keeps the flashing pips on course. Powerups run apart from this:
 * IsPowerupTarget animates the indicator, and ReceivePowerup flies an icon to the face and ends in
 * FinishReceiving.
 */
using System.Numerics;

namespace Vornhale.Gui;

// What a dare has brought this player, and the powerups that are sent to them or aimed at them.
public sealed partial class GUIElement_GameNetPlayerPoints
{
    public Widget? powerupTargetIndicator;
    public float showTargetIndicatorDuration = 0.25f;
    public Sprite? powerupReceivedSprite;
    public float receivePowerupAnimDuration = 0.8f, receivePowerupAnimScale = 1.25f, receivePowerupHideDuration = 0.25f;
    public Sound? receivePowerupSound;
    public GUITransition? placementTransition;
    public Label? placementLabel;
    public Sprite? placementSprite;

    /// <summary>Names of the pictures for the places, from the first place on.</summary>
    public List<string> placementSpriteNames = [];

    /// <summary>Played when the local player wins or loses points.</summary>
    public Sound? addedPointsVO, removedPointsVO;
    public Label? addedPointsLabel;
    public GUILabelTheme? addedPointsLabelTheme, removedPointsLabelTheme;

    public bool IsShowingAddedPoints => placementTransition is { IsShowing: true };

    // ---- after a dare ----

    public void ShowChallengePlacement()
    {
        // A second call while the placement is on show would play the sound again.
        if (IsShowingAddedPoints) return;
        var hasGained = m_addedPoints > 0;
        // Places count from 1 and the list from 0, so place 2 takes entry 1. Without a gain, or
        // with a place beyond the list, the name is empty.
        if (placementSprite is not null)
            placementSprite.spriteName = hasGained && m_challengePlacement >= 1 && m_challengePlacement <= placementSpriteNames.Count
                ? placementSpriteNames[m_challengePlacement - 1] : "";
        if (placementLabel is not null) placementLabel.Enabled = hasGained && m_challengePlacement == 1;
        if (addedPointsLabel is { } points)
        {
            points.Enabled = m_addedPoints != 0;
            (hasGained ? addedPointsLabelTheme : removedPointsLabelTheme)?.ApplyToLabel(points);
            // A loss brings its own minus sign; a gain needs the plus written out.
            points.text = hasGained ? $"+{m_addedPoints}" : $"{m_addedPoints}";
        }
        placementTransition?.Show();
        if (IsLocalPlayer && m_addedPoints != 0) SoundManager.Instance?.PlaySound(hasGained ? addedPointsVO : removedPointsVO, SoundGroup.UI);

        var count = pointList?.ElementCount ?? 0;
        // Starting at 3 with 2 added, this lights pips 3 and 4, the fourth and fifth lamps. Points
        // beyond the last lamp are dropped, and after a loss the loop does not run.
        for (var i = m_startingPoints; i < Math.Min(m_startingPoints + m_addedPoints, count); i++) Light(i, true);
        // Starting at 3 with -2 added, this puts out pips 2 and 1, from the top down, and leaves
        // pip 0 lit. The lower limit of 0 covers a loss greater than the points held.
        for (var i = Math.Min(m_startingPoints, count) - 1; i >= Math.Max(m_startingPoints + m_addedPoints, 0); i--) Light(i, false);

        // The list cannot be null here, because a missing list makes count 0 and then neither loop
        // reaches a pip.
        void Light(int pip, bool isLit) => pointList!.GetElementAt<GUIElement_CommonToggleSprite>(pip)?.SetToggled(isLit, true);
    }

    public void HideChallengePlacement()
    {
        tickSprite?.Object.SetActive(false);
        crossSprite?.Object.SetActive(false);
        placementTransition?.Hide();
    }

    // ---- powerups ----

    public bool IsPowerupTarget
    {
        get => m_isPowerupTarget;
        set
        {
            // Setting the same value again must not restart the animation.
            if (value == m_isPowerupTarget) return;
            m_isPowerupTarget = value;
            if (powerupTargetIndicator is not { } sign) return;
            Tween.StopAllOf(sign);
            if (value)
            {
                (sign.Object.LocalScale, sign.Alpha) = (Vector3.Zero, 0);
                // Fades in within half the time of the growth, so that the overshoot at the end is
                // seen at full strength.
                Tween.Alpha(sign, 1, showTargetIndicatorDuration / 2);
                Tween.Scale(sign.Object, Vector3.One, showTargetIndicatorDuration).Ease(EaseKind.BackOut);
            }
            else
            {
                Tween.Alpha(sign, 0, showTargetIndicatorDuration);
                Tween.Scale(sign.Object, Vector3.Zero, showTargetIndicatorDuration).Ease(EaseKind.QuadIn);
            }
        }
    }

    /// <summary>Lets a powerup fly to this player's face, from the widget that has shown it so far.</summary>
    public void ReceivePowerup(Powerup powerup, Widget fromWidget)
    {
        if (powerupReceivedSprite is not { } icon || costumeSprite is not { } face) return;
        var flying = icon.Object;
        Tween.StopAllOf(icon);
        flying.SetActive(true);
        flying.Position = fromWidget.Object.Position;
        flying.LocalScale = Vector3.One;
        (icon.Alpha, icon.width, icon.height, icon.spriteName) = (1, fromWidget.width, fromWidget.height, powerup.iconName);

        var half = receivePowerupAnimDuration / 2;
        // The flight starts at a world position but ends at the face's local position, so it lands
        // on the face only if the icon and the face share the same local space.
        Tween.LocalPosition(flying, face.Object.LocalPosition, receivePowerupAnimDuration).Ease(EaseKind.QuadInOut).Then(FinishReceiving);
        // Grows to receivePowerupAnimScale by mid-flight, then shrinks until the icon is as wide
        // as the face: from a widget 120 wide to a face 60 wide, the final scale is 0.5. The Max
        // keeps a widget without width from causing a division by zero.
        Tween.Scale(flying, new Vector3(receivePowerupAnimScale), half).Ease(EaseKind.SineInOut)
            .Then(Tween.Scale(flying, new Vector3(face.width / Math.Max(1, fromWidget.width)), half).Ease(EaseKind.SineInOut));
        SoundManager.Instance?.PlaySound(receivePowerupSound, SoundGroup.UI);
    }

    /// <summary>
    /// Trades the scale reached in flight for the face's real size at scale 1, then shrinks the
    /// icon away from there.
    /// </summary>
    void FinishReceiving()
    {
        if (powerupReceivedSprite is not { } icon || costumeSprite is not { } face) return;
        Tween.StopAllOf(icon);
        (icon.Object.LocalPosition, icon.Object.LocalScale) = (face.Object.LocalPosition, Vector3.One);
        (icon.Alpha, icon.width, icon.height) = (1, face.width, face.height);
        Tween.Scale(icon.Object, new Vector3(0.01f), receivePowerupHideDuration).Ease(EaseKind.QuartIn);
    }
}
