/*
 * Counts things the player collects, one per Collectable.OnPlayerCollect event, while the goal is
 * enabled. The handler first tests the thing itself and the player's trick, then the mount and
 * attachment, and calls IncrementCount only if everything fits.
 */
namespace Vornhale.Game;

/// <summary>Collect a number of things, such as coins.</summary>
public sealed class Challenge_Collect : Challenge_Count
{
    public sealed class CollectRequirements
    {
        public string collectableCategory = "", playerCategory = "", attachmentCategory = "";
        public bool eitherMountOrAttachment = true;

        /// <summary>Whether only things that were attracted to the player count.</summary>
        public bool attracted;
        public bool performTrick;
    }

    public CollectRequirements collectRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Collectable.OnPlayerCollect += OnPlayerCollect;
    }

    protected override void OnDisabled() => Collectable.OnPlayerCollect -= OnPlayerCollect;

    void OnPlayerCollect(Player player, Collectable collectable)
    {
        var wanted = collectRequirements;
        // attracted and performTrick only narrow the choice: left false, they let through things
        // collected with or without attraction or a trick.
        if (!IsWanted(wanted.collectableCategory, collectable.category) || (wanted.attracted && !collectable.IsAttractedToPlayer)
            || (wanted.performTrick && !player.IsPerformingTrick)) return;
        if (CheckMountAndAttachment(player, wanted.playerCategory, wanted.attachmentCategory, wanted.eitherMountOrAttachment)) IncrementCount(1);
    }
}
