namespace Vornhale.Content;

/// <summary>Makes all heads turn after his while he rides, unless they shall look at the viewer. In menus there are more of him.</summary>
sealed class TurnsHeads : Component
{
    ModelLookTarget m_eyes = null!;
    bool m_isRiding;

    protected override void OnCreated() => m_eyes = Object.Get<ModelLookTarget>()!;

    // On another's back he is switched on first and seated then.
    protected override void OnEnabled()
    {
        m_eyes.Enabled = m_isRiding = false;
        CallLater(Ride, 0);
    }

    protected override void OnDisabled() => CancelCalls();

    void Ride() => m_isRiding = Object.GetAbove<Player>() is not null;

    protected override void OnFrame() => m_eyes.Enabled = m_isRiding && MainCamera.Instance is not { EnableModelLookAt: true };
}
