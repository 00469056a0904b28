namespace Vornhale.Content;

/// <summary>
/// Makes heads turn towards the rider during a run, unless they should look at the viewer. In menus they don't, as there may be several of him.
/// </summary>
sealed class TurnsHeads : Component
{
    ModelLookTarget m_eyes = null!;
    bool m_isRiding;

    protected override void OnCreated() => m_eyes = Object.Get<ModelLookTarget>()!;

    // Checked a moment later, as a rider who sits on somebody's back is enabled before he is put there.
    protected override void OnEnabled()
    {
        m_eyes.Enabled = m_isRiding = false;
        CallLater(Ride, 0);
    }

    protected override void OnDisabled() => CancelCalls();

    void Ride() => m_isRiding = Object.GetAbove<Player>() is not null;

    protected override void OnFrame() => m_eyes.Enabled = m_isRiding && MainCamera.Instance is not { EnableModelLookAt: true };
}
