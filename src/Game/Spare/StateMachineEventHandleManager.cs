namespace Vornhale.Game;

/// <summary>Where those who wait for a figure's movement to end hear of it.</summary>
public sealed class StateMachineEventHandleManager
{
    /// <summary>Nobody tells yet of entering a state, or of staying in it.</summary>
    public event Action<Animator>? actionStateEnter, actionStateUpdate, actionStateExit;

    static StateMachineEventHandleManager? s_instance;

    public static StateMachineEventHandleManager Instance => s_instance ??= new StateMachineEventHandleManager();

    internal void TellStateExit(Animator animator) => actionStateExit?.Invoke(animator);
}
