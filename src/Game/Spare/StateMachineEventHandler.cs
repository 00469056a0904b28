namespace Vornhale.Game;

/// <summary>Beside an animator: passes on when it leaves a state.</summary>
public sealed class StateMachineEventHandler : Component
{
    Animator? m_animator;

    protected override void OnCreated()
    {
        m_animator = Object.Get<Animator>();
        if (m_animator is not null) m_animator.StateLeft += OnStateLeft;
    }

    void OnStateLeft(string state) => StateMachineEventHandleManager.Instance.TellStateExit(m_animator!);
}
