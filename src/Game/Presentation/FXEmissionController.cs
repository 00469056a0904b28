namespace Vornhale.Game;

/// <summary>Particles from the pool that go back when the last one is gone.</summary>
public sealed class FXEmissionController : Component
{
    /// <summary>Seconds; below 0 never.</summary>
    public float autoDisableDelay = -1;

    public void BeginEmission() { }

    public void DisableEmissionAndDespawn() { }

    public void Despawn() { }
}
