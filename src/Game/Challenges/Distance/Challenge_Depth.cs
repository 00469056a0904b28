/*
 * Follows how deep the player is in water and keeps the deepest dive. Water.Submerged supplies the
 * depth while the goal is enabled, OnSubmerged records it if the player meets the requirements,
 * and OnAfterFrame drops the current depth once the reports stop. Progress is saved on a new best.
 */
namespace Vornhale.Game;

/// <summary>Dive to a certain depth.</summary>
public sealed class Challenge_Depth : Challenge
{
    public sealed class DepthRequirements
    {
        public int depth = 10;
        public string playerCategory = "", attachmentCategory = "";
        public bool frozen;
        public bool resetOnMount;
    }

    public DepthRequirements depthRequirements = new();

    float m_currentDepth, m_bestDepth;
    bool m_isSubmerged;

    public override string Description => DescriptionWith(depthRequirements.depth);

    public override float CompletionRatio => m_currentDepth / depthRequirements.depth;

    public override float BestCompletionRatio => m_bestDepth / depthRequirements.depth;

    /// <summary>
    /// Reads the saved whole number, not m_bestDepth. As OnSave cuts off the fraction, a dive of
    /// 9.7 is stored as 9 and falls short of a target of 10.
    /// </summary>
    public override bool IsComplete => SaveGameManager.GetProperty(Name) >= depthRequirements.depth;

    protected override void OnComplete() => m_currentDepth = m_bestDepth = depthRequirements.depth;

    protected override void OnLoad() => m_currentDepth = m_bestDepth = SaveGameManager.GetProperty(Name);

    protected override void OnSave() => SaveGameManager.SetProperty(Name, (int)m_bestDepth);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Water.Submerged += OnSubmerged;
        if (depthRequirements.resetOnMount) Player.Mounted += OnMounted;
    }

    protected override void OnDisabled()
    {
        Water.Submerged -= OnSubmerged;
        // Removing a handler that was not added does nothing, so resetOnMount needs no check here.
        Player.Mounted -= OnMounted;
    }

    void OnMounted(Player previous, Player player, Actor? source, bool wasDamageDone) => m_currentDepth = 0;

    void OnSubmerged(Player player, float depth)
    {
        // A player who doesn't count leaves m_isSubmerged as it was, so without another report
        // OnAfterFrame sets the depth to 0.
        if (!Counts(player)) return;
        (m_currentDepth, m_isSubmerged) = (depth, true);
        // Shallower or equal depths end here, so saving happens only on a new best.
        if (m_currentDepth <= m_bestDepth) return;
        m_bestDepth = m_currentDepth;
        if (m_bestDepth >= depthRequirements.depth) Complete();
        else Save();
    }

    /// <summary>The water only reports riders who are in it. Without a report, the depth is 0.</summary>
    protected override void OnAfterFrame()
    {
        if (!m_isSubmerged) m_currentDepth = 0;
        m_isSubmerged = false;
    }

    bool Counts(Player player) => CheckPlayerCategory(player, depthRequirements.playerCategory)
        && CheckAttachmentCategory(player, depthRequirements.attachmentCategory)
        && (!depthRequirements.frozen || player is Player_Frozen);
}
