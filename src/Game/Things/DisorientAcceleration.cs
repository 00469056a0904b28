namespace Vornhale.Game;

/// <summary>Gusts that push the player about.</summary>
public sealed class DisorientAcceleration : Component
{
    public Vector2Range accelRange = new(-10, -20, 20, 20);
    public FloatRange period = new(0.3f, 1);

    public float Strength { get; set; } = 1;
}
