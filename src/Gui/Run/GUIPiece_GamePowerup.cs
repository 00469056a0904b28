namespace Vornhale.Gui;

/// <summary>The powerup in hand.</summary>
public sealed class GUIPiece_GamePowerup : GUIPiece
{
    public void UsePowerup() { }

    public void OnPickUpPowerup(SceneObject pickup) { }
}
