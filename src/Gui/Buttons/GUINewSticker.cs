/*
 * Shows the badge at once, but shrinks it for 0.35 seconds before switching it off. IsShowing is
 * already false while it shrinks; only m_tween tells that this is still going on.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The badge that marks something as new.</summary>
public sealed class GUINewSticker : Component
{
    public SceneObject? pivot;

    bool m_isShowing;
    Tween? m_tween;

    public bool IsShowing
    {
        get => m_isShowing;
        set
        {
            if (m_isShowing)
            {
                if (!value) Hide();
                return;
            }
            // Without this, the end of the shrinking would switch off a badge that has just been
            // shown again.
            if (m_tween is not null && pivot is not null)
            {
                m_tween?.Stop();
                m_tween = null;
                pivot.LocalScale = Vector3.One;
            }
            // Also runs for false, so a badge that starts out active gets hidden.
            pivot?.SetActive(value);
            m_isShowing = value;
        }
    }

    public void Hide()
    {
        if (!m_isShowing) return;
        m_isShowing = false;
        if (pivot.OrNull() is not { } badge) return;
        m_tween = Tween.Scale(badge, Vector3.Zero, 0.35f).Ease(EaseKind.BackIn).Then(() =>
        {
            // Back to full size, for the next time.
            badge.SetActive(false);
            badge.LocalScale = Vector3.One;
            m_tween = null;
        });
    }
}
