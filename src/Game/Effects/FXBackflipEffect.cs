namespace Vornhale.Game;

/// <summary>The trail of a backflip, which appears suddenly and narrows gradually.</summary>
public sealed class FXBackflipEffect : Component
{
    const float HiddenRatio = 0.01f;

    public FXTrail? backflipTrail;
    public float backflipMaxStartWidth = 1;

    /// <summary>Share of the full width that is lost per second.</summary>
    public float backflipDecayFilter = 2;

    /// <summary>Degrees that the rider has to turn before the trail appears, as leaning back for a moment is no flip.</summary>
    public float minTurn;

    float m_backflipRatio, m_targetBackflipRatio, m_turn, m_lastAngle;

    protected override void OnEnabled() => Hide();

    void Hide()
    {
        m_backflipRatio = m_targetBackflipRatio = 0;
        backflipTrail?.Object.SetActive(false);
    }

    public void SetBackflipRatio(float ratio) => m_targetBackflipRatio = ratio;

    bool HasTurned()
    {
        if (minTurn <= 0) return true;
        var angle = Object.EulerAngles.Z;
        m_turn = m_targetBackflipRatio > 0 ? m_turn + MathF.IEEERemainder(angle - m_lastAngle, 360) : 0;
        m_lastAngle = angle;
        return MathF.Abs(m_turn) >= minTurn;
    }

    protected override void OnAfterFrame()
    {
        if (backflipTrail is null) return;
        var target = HasTurned() ? m_targetBackflipRatio : 0;
        if (m_backflipRatio < target)
        {
            if (m_backflipRatio == 0) backflipTrail.Object.SetActive(true);
            m_backflipRatio = target;
        }
        else if (m_backflipRatio > 0)
        {
            m_backflipRatio = MathF.Max(target, m_backflipRatio - backflipDecayFilter * Time.Delta);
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
