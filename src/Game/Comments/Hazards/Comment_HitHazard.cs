namespace Vornhale.Game;

/// <summary>A remark on hitting a certain kind of thing, such as a rock. By default, the first hit is passed over.</summary>
public sealed class Comment_HitHazard : Comment
{
    public string category = "rock";
    public float chance = 0.25f;

    /// <summary>Whether to ignore hits while the rider tumbles, sleeps or is on a mount: nobody is surprised if he hits things then.</summary>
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
