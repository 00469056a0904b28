using System.Numerics;

namespace Vornhale.Game;

/// <summary>A loose part that lags behind when its wearer speeds up.</summary>
public sealed class SecondaryPositionMotion : Component
{
    public Vector2 accelerationInfluence = Vector2.One;
    public Vector2 filter = new(5);
    public Vector2Range range = new(-1, -1, 1, 1);

    /// <summary>Holds still until it is switched on again.</summary>
    public void Freeze() { }
}
