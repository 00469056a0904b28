namespace Vornhale.Game;

/// <summary>He finds himself on something else.</summary>
public sealed class Powerup_PocketMount : Powerup
{
    /// <summary>Below "Players/".</summary>
    public string playerReferenceName = "";
    public float minSpeed = 10;
    public bool startIgnited;

    /// <summary>Degrees.</summary>
    public float minPitch = -60, maxPitch = 60;
}
