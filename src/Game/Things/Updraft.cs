namespace Vornhale.Game;

/// <summary>Warm air that carries flyers up: strongest in its middle, at its foot.</summary>
public sealed class Updraft : Component
{
    public float speed = 10;

    /// <summary>The box of air stands on its object.</summary>
    public float height = 1, halfWidth = 1;
}
