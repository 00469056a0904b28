namespace Vornhale.Game;

/// <summary>Where those who wait for a figure's movement to end hear of it.</summary>
public sealed class StateMachineEventHandleManager
{
    /// <summary>Nobody tells yet of entering a state, or of staying in it.</summary>
#pragma warning disable CS0067 // The first two are never told.
    public event Action<Animator>? actionStateEnter, actionStateUpdate, actionStateExit;
#pragma warning restore CS0067

    static StateMachineEventHandleManager? s_instance;

    public static StateMachineEventHandleManager Instance => s_instance ??= new StateMachineEventHandleManager();

    internal void TellStateExit(Animator animator) => actionStateExit?.Invoke(animator);
}
