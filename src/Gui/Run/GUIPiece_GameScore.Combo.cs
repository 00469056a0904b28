/*
 * Shows the current combo as a number and a stepped gauge, and plays its loss. UpdateCombo is the
 * way in when the score is shown or a stunt is added: it picks the filling, mends the glass and
 * shows the gauge, or ends the combo if it is too low. BreakCombo swaps in the broken glass and
 * leaves EndCombo to hide the gauge after a delay, which a new combo cancels. ScrollComboFill
 * moves the visible picture on each update.
 */
using System.Numerics;

namespace Vornhale.Gui;

// The combo and its gauge, behind glass that breaks when the combo is lost.
public sealed partial class GUIPiece_GameScore
{
    public GUITransition? comboTransition;
    public Label? comboLabel;

    /// <summary>Pulses when the combo can rise no further.</summary>
    public Label? comboMaxLabel;

    /// <summary>The fillings of the gauge, one for each step. Only the current one is visible; if it is a picture, its texture scrolls.</summary>
    public Widget[] comboFillRenderers = [];
    public Vector2Range comboFillScrollSpeed;
    public Texture? easyComboFillTexture, hardComboFillTexture;
    public SceneObject? hardDifficultyObject, comboGlassObject, comboGlassBrokenObject;
    public float comboBreakDuration = 1;
    public float comboBreakRotationAmount = 15;
    public Sound? breakComboSound;

    bool m_isShowingMax;
    Picture? m_fillPicture;
    Vector2 m_fillScrollSpeed;
    Tween? m_breakTween;
    /// <summary>
    /// Holds the one delegate for EndCombo that is both scheduled and cancelled.
    /// </summary>
    Action? m_endCombo;

    void DressCombo(bool isHard)
    {
        // Any difficulty other than Easy gets the hard texture. If the chosen texture is missing,
        // the pictures keep their own.
        var texture = RankManager.Instance?.CurrentDifficulty == Difficulty.Easy ? easyComboFillTexture : hardComboFillTexture;
        foreach (var step in comboFillRenderers)
            if (step is Picture picture && texture is not null) picture.texture = texture;
        hardDifficultyObject?.SetActive(isHard);
    }

    void ShowFill(int index)
    {
        // An index of -1 matches no step and so hides them all.
        for (var i = 0; i < comboFillRenderers.Length; i++) comboFillRenderers[i].Enabled = i == index;
        m_fillPicture = index < 0 ? null : comboFillRenderers[index] as Picture;
    }

    void UpdateCombo(int combo)
    {
        if (StuntManager.Instance is not { } stunts || combo < stunts.MinCombo || Mission.Instance is Mission_Singleplayer { AllowStuntPoints: false })
        {
            EndCombo();
            return;
        }
        comboLabel?.Write($"{combo}");
        var last = comboFillRenderers.Length - 1;
        if (last >= 0)
        {
            // With five fillings, last is 4: a ratio of 0.6 gives 2.4 and so index 2, and only a
            // full ratio reaches the last one.
            var index = Math.Clamp((int)MathF.Floor(stunts.ComboFillRatio * last), 0, last);
            m_fillScrollSpeed = comboFillScrollSpeed.GetValue(MathUtils.Ratio(index, last));
            ShowFill(index);
        }
        SetMaxShown(combo == stunts.MaxCombo);
        comboGlassObject?.SetActive(true);
        comboGlassBrokenObject?.SetActive(false);
        // Without this, the end scheduled by an earlier break would hide the new combo.
        CancelCall(m_endCombo ??= EndCombo);
        StopComboTweens();
        comboTransition?.Show();
    }

    void SetMaxShown(bool isAtMax)
    {
        // Leaving early when nothing changes keeps the pulse from starting again with every stunt.
        if (comboMaxLabel is not { } label || isAtMax == m_isShowingMax) return;
        m_isShowingMax = isAtMax;
        label.Object.SetActive(isAtMax);
        Tween.StopAll(label);
        label.Alpha = 1;
        if (isAtMax) Tween.Alpha(label, 0.35f, 0.5f).Ease(EaseKind.SineInOut).PingPong();
    }

    void EndCombo()
    {
        ShowFill(-1);
        comboTransition?.Hide();
        SetMaxShown(false);
    }

    void ScrollComboFill()
    {
        if (m_fillPicture is not { } picture || comboTransition is not { IsShowing: true } || comboGlassBrokenObject is { IsActive: true }) return;
        var offset = picture.uv.Min + m_fillScrollSpeed * Time.Delta;
        // Wraps the offset into 0 to 1 in either direction: 1.05 becomes 0.05, and -0.1 becomes
        // 0.9.
        offset -= new Vector2(MathF.Floor(offset.X), MathF.Floor(offset.Y));
        picture.uv = new Rect(offset.X, offset.Y, picture.uv.Width, picture.uv.Height);
    }

    public void BreakCombo()
    {
        // The sound depends on the gauge still being visible, so a break without a shown combo is
        // silent.
        if (comboTransition is { IsShowing: true }) SoundManager.Instance?.PlaySound(breakComboSound, SoundGroup.UI);
        m_stunts?.DespawnAll();
        comboGlassObject?.SetActive(false);
        comboGlassBrokenObject?.SetActive(true);
        SetMaxShown(false);
        StopComboTweens();
        if (comboTransition is not null)
            m_breakTween = Tween.LocalRotation(comboTransition.Object, new Vector3(0, 0, comboBreakRotationAmount), comboBreakDuration).Ease(EaseKind.Punch);
        // A second break drops the end scheduled by the first, so the broken glass stays for its
        // full duration.
        CancelCall(m_endCombo ??= EndCombo);
        CallLater(m_endCombo, comboBreakDuration);
    }

    void StopComboTweens()
    {
        m_breakTween?.Stop();
        m_breakTween = null;
        // A tween stopped halfway would leave the gauge tilted.
        if (comboTransition is not null) comboTransition.Object.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Starts a run with the combo at its cap, if the player has that extra.</summary>
    public void SetVideoBufferComboMax(bool hasBuffer)
    {
        if (!hasBuffer || StuntManager.Instance is not { } stunts) return;
        // Set before UpdateCombo, which reads the fill ratio from the same manager.
        stunts.Combo = stunts.MaxCombo;
        UpdateCombo(stunts.MaxCombo);
    }
}
