namespace Vornhale.Game;

/// <summary>The hottest flames there are.</summary>
public sealed class Powerup_SuperBlueBoost : Powerup
{
    public float duration = 6;
}
