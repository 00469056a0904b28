namespace Vornhale.Game;

/// <summary>Where those who wait for a figure's movement hear of it.</summary>
public sealed class StateMachineEventHandleManager
{
    public event Action<Animator>? actionStateEnter, actionStateUpdate, actionStateExit;

    static StateMachineEventHandleManager? s_instance;

    public static StateMachineEventHandleManager Instance => s_instance ??= new StateMachineEventHandleManager();
}
