namespace Vornhale.Game;

/// <summary>Asks which events are open at the moment. The caller reads the rows.</summary>
public sealed class OnlineTask_LoadEvents : OnlineTask
{
    public override OnlineTaskPriority Priority => OnlineTaskPriority.LoadEvents;

    public override string Url => "/events/current";
}
