namespace Vornhale.Game;

/// <summary>Sends its object back to the pool when its own particles are done.</summary>
public sealed class PooledParticles : Component
{
}
