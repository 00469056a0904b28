namespace Vornhale.Game;

/// <summary>Asks for the server's time.</summary>
public sealed class OnlineTask_NetworkTime : OnlineTask
{
    /// <summary>Seconds since 1970.</summary>
    public double networkTime;

    public override OnlineTaskPriority Priority => OnlineTaskPriority.NetworkTime;

    public override string Url => "/getUnixTime";

    protected override void Read() => networkTime = (double)ResultObj!;
}
