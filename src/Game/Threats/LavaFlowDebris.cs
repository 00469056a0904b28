using System.Numerics;

namespace Vornhale.Game;

/// <summary>A thing that the lava has thrown up, burning and spinning.</summary>
public sealed class LavaFlowDebris
{
    /// <param name="target">What flies.</param>
    /// <param name="velocity">Where to.</param>
    /// <param name="spinSpeed">Degrees a second.</param>
    public LavaFlowDebris(ThreatDestroyable target, Vector3 velocity, float spinSpeed) => Target = target;

    public ThreatDestroyable Target { get; }

    /// <summary>False once it is gone.</summary>
    public bool Update() => false;
}
