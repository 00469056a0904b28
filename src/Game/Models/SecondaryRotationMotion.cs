namespace Vornhale.Game;

/// <summary>A loose part that swings towards where its wearer goes.</summary>
public sealed class SecondaryRotationMotion : Component
{
    public float movementThreshold = 0.25f;
    public float rotationFilter = 5;

    /// <summary>Degrees from rest; below 0 there is no limit.</summary>
    public float rotationLimit = -1;

    /// <summary>Holds still until it is switched on again.</summary>
    public void Freeze() { }
}
