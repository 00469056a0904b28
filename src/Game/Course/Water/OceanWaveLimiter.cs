namespace Vornhale.Game;

/// <summary>Keeps the waves low from here on, for a stretch.</summary>
public sealed class OceanWaveLimiter : Component
{
    public float distance = 100;

    /// <summary>Length of the gentle start and end.</summary>
    public float buffer = 10;
    public float maxDepth = 1;

    // Called a moment later, so that the object is certainly in its place.
    protected override void OnEnabled() => CallLater(AddDepthLimiter, 0);

    protected override void OnDisabled() => CancelCall(AddDepthLimiter);

    void AddDepthLimiter() => Ocean.Instance?.AddDepthLimiter(Object.Position.X, distance, buffer, maxDepth);
}
