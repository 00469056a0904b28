namespace Vornhale.Game;

/// <summary>Writes each event into the log, for those who make the game.</summary>
public sealed class AnalyticsManager_Test : AnalyticsManager
{
    public bool printLogs = true;

    protected override void DoSendEvent(string eventName, object?[] keyValueParams)
    {
        if (!printLogs) return;
        var line = "Analytics event: " + eventName;
        for (var i = 0; i + 1 < keyValueParams.Length; i += 2) line += $", {keyValueParams[i]} = {keyValueParams[i + 1]}";
        Log.Info(line);
    }
}
