namespace Vornhale.Gui;

/// <summary>The powerup in hand.</summary>
public sealed class GUIPiece_GamePowerup : GUIPiece
{
    protected override void OnCreated()
    {
        base.OnCreated();
        Collectable_RandomPowerup.Collected += OnCollected;
    }

    protected override void OnDestroyed()
    {
        Collectable_RandomPowerup.Collected -= OnCollected;
        base.OnDestroyed();
    }

    void OnCollected(Collectable_RandomPowerup powerup) => OnPickUpPowerup(powerup.Object);

    public void UsePowerup() { }

    public void OnPickUpPowerup(SceneObject pickup) { }
}
