using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// The tip that asks the player to tick the box for the terms of use. It rises while it appears, waits, and rises further while it disappears.
/// </summary>
public sealed class AgreementTipsCtrl : Component
{
    const float Wait = 0.7f;

    public Vector3 srcPosition = new(0, 227, 0);
    public Sprite? _group;

    /// <summary>How far the tip rises, and how much it fades, in each physics step.</summary>
    public float positionSpeed = 0.5f, groupSpeed = 0.05f;

    /// <summary>How far the tip rises while it appears, and again while it disappears.</summary>
    public float desLocation = 20;

    Vector3 m_desPosition;
    bool m_isStartShow, m_isStartHide;

    protected override void OnCreated() => Reset();

    public void Show()
    {
        if (Object.ActiveSelf) return;
        Object.SetActive(true);
        m_isStartShow = true;
    }

    public void Hide()
    {
        Object.SetActive(false);
        Reset();
    }

    void Reset()
    {
        m_isStartShow = m_isStartHide = false;
        Object.LocalPosition = m_desPosition = srcPosition;
        SetAlpha(0);
    }

    public void StartHideInvoke() => m_isStartHide = true;

    protected override void OnFixedStep()
    {
        if (m_isStartShow)
        {
            Move(groupSpeed);
            if (m_desPosition.Y < srcPosition.Y + desLocation) return;
            m_isStartShow = false;
            SetAlpha(1);
            CancelCall(StartHideInvoke);
            CallLater(StartHideInvoke, Wait);
        }
        else if (m_isStartHide)
        {
            Move(-groupSpeed);
            if (m_desPosition.Y >= srcPosition.Y + 2 * desLocation) Hide();
        }
    }

    void Move(float fade)
    {
        m_desPosition.Y += positionSpeed;
        Object.LocalPosition = m_desPosition;
        SetAlpha(MathUtils.Clamp01((_group?.Alpha ?? 0) + fade));
    }

    void SetAlpha(float alpha)
    {
        if (_group is not null) _group.Alpha = alpha;
    }
}
