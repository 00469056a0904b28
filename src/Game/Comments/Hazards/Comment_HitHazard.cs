namespace Vornhale.Game;

/// <summary>On hitting the same again.</summary>
public sealed class Comment_HitHazard : Comment
{
    public string category = "rock";
    public float chance = 0.25f;

    /// <summary>Nobody wonders about a rider who tumbles or sleeps.</summary>
    public bool skierOnly = true;
    public int minCount = 1;
}
