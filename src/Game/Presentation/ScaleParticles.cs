namespace Vornhale.Game;

/// <summary>Scales an effect and its particles together.</summary>
public sealed class ScaleParticles : Component
{
    public float ScaleSize = 1;
}
