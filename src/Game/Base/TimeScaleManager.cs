namespace Vornhale.Game;

/// <summary>Sets the speed of the game to the slowest one requested, so that a pause wins over slow motion.</summary>
public sealed class TimeScaleManager : Singleton<TimeScaleManager>
{
    readonly Dictionary<string, float> m_requests = [];

    /// <summary>Asks for a speed from 0 to 1 under a name; 1 withdraws the request.</summary>
    public static void SetTimeScale(string requestId, float timeScale)
    {
        if (Instance is not { } manager) return;
        // A request of 1 limits nothing, so it is not kept. Some requests come from pooled objects, each with a name of its own, and would pile up.
        if (timeScale >= 1) manager.m_requests.Remove(requestId);
        else manager.m_requests[requestId] = Math.Max(timeScale, 0);
        manager.UpdateTimeScale();
    }

    public static void Reset()
    {
        if (Instance is not { } manager) return;
        manager.m_requests.Clear();
        manager.UpdateTimeScale();
    }

    public void UpdateTimeScale()
    {
        var scale = 1f;
        foreach (var request in m_requests.Values) scale = Math.Min(scale, request);
        Time.Scale = scale;
    }
}
