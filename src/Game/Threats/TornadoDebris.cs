namespace Vornhale.Game;

/// <summary>A thing that the tornado carries round.</summary>
public sealed class TornadoDebris
{
    public TornadoDebris(ThreatDestroyable destroyable, Tornado tornado) => Target = destroyable;

    public ThreatDestroyable Target { get; }

    /// <summary>False once it is gone.</summary>
    public bool Update() => false;
}
