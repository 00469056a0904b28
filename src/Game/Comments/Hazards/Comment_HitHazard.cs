namespace Vornhale.Game;

/// <summary>On hitting the same again.</summary>
public sealed class Comment_HitHazard : Comment
{
    public string category = "rock";
    public float chance = 0.25f;

    /// <summary>Only about a rider on his skis: nobody wonders about one who tumbles or sleeps.</summary>
    public bool skierOnly = true;
    public int minCount = 1;

    int m_count;

    protected override void OnEnabled()
    {
        m_count = 0;
        Player.HitHazard += OnHit;
    }

    protected override void OnDisabled() => Player.HitHazard -= OnHit;

    void OnHit(Player player, Hazard hazard, Player.HitHazardInfo info)
    {
        if (hazard.category != category || (skierOnly && player is Player_Tumble or Player_Mounted or Player_Sleeping)) return;
        if (++m_count > minCount) SpeakByChance(chance);
    }
}
