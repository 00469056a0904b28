namespace Vornhale.Game;

/// <summary>On a hard landing.</summary>
public sealed class Comment_HardLanding : Comment
{
    public string[] categories = [];
    public FlamePowerup.Level minIgnitionLevel;
    public float chance = 0.25f;
}
