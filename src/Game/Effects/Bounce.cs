namespace Vornhale.Game;

/// <summary>Lets its object go up and down.</summary>
public sealed class Bounce : Component
{
    public float bounceMagnitude = 1;
    public float bounceFrequency = 1;
}
