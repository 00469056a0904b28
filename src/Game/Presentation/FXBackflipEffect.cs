/*
 * Makes the width of a trail follow a ratio that others set with SetBackflipRatio. OnAfterFrame
 * jumps up to a higher target at once but sinks to a lower one at a steady rate, and Hide switches
 * the trail off at the end.
 */
namespace Vornhale.Game;

/// <summary>The trail of a backflip: there at once, gone slowly.</summary>
public sealed class FXBackflipEffect : Component
{
    const float HiddenRatio = 0.01f;

    public FXTrail? backflipTrail;
    public float backflipMaxStartWidth = 1;

    /// <summary>Share of the full width that a second takes.</summary>
    public float backflipDecayFilter = 2;

    float m_backflipRatio, m_targetBackflipRatio;

    protected override void OnEnabled() => Hide();

    void Hide()
    {
        m_backflipRatio = m_targetBackflipRatio = 0;
        backflipTrail?.Object.SetActive(false);
    }

    public void SetBackflipRatio(float ratio) => m_targetBackflipRatio = ratio;

    protected override void OnAfterFrame()
    {
        if (backflipTrail is null) return;
        if (m_backflipRatio < m_targetBackflipRatio)
        {
            // A ratio of exactly 0 means that the trail's object is off, which Hide ensures.
            if (m_backflipRatio == 0) backflipTrail.Object.SetActive(true);
            m_backflipRatio = m_targetBackflipRatio;
        }
        else if (m_backflipRatio > 0)
        {
            // At a decay of 2, a full trail is gone in about half a second; it never sinks below
            // the target.
            m_backflipRatio = MathF.Max(m_targetBackflipRatio, m_backflipRatio - backflipDecayFilter * Time.Delta);
            if (m_backflipRatio <= HiddenRatio)
            {
                Hide();
                return;
            }
        }
        else
        {
            return;
        }
        backflipTrail.StartWidth = m_backflipRatio * backflipMaxStartWidth;
    }
}
