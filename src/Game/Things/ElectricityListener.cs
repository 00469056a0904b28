namespace Vornhale.Game;

/// <summary>Shows something while the player is under power, and a little longer.</summary>
public sealed class ElectricityListener : Component
{
    public SceneObject? effects;
    public float disableDelay = 2;
}
