/*
 * Counts the lines that Player.AbortedCollision reports, if the line, the rider, his flames and,
 * where asked, a trick under way fit the requirements. With chain set, each Player.Collided event
 * puts the running count back to 0, so the breaks must follow each other without such a contact in
 * between.
 */
namespace Vornhale.Game;

/// <summary>Snap a number of ropes.</summary>
public sealed class Challenge_BreakLine : Challenge_Count
{
    public sealed class BreakLineRequirements
    {
        public string lineColliderCategory = "";
        public bool chain;
        public string playerCategory = "";
        public FlamePowerup.Level ignitionLevel;
        public bool performTrick;
    }

    public BreakLineRequirements breakLineRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.AbortedCollision += OnBreakLine;
        if (breakLineRequirements.chain) Player.Collided += OnContact;
    }

    protected override void OnDisabled()
    {
        Player.AbortedCollision -= OnBreakLine;
        // Subscribed only for a chain, but removing a handler that was not added does nothing.
        Player.Collided -= OnContact;
    }

    void OnContact(Player player, Actor.ContactInfo contact) => ResetCount();

    void OnBreakLine(Player player, CollisionHandler line)
    {
        var wanted = breakLineRequirements;
        if (line.category != wanted.lineColliderCategory || !CheckPlayerCategory(player, wanted.playerCategory)) return;
        if (player.IgnitionLevel >= wanted.ignitionLevel && (!wanted.performTrick || player.IsPerformingTrick)) IncrementCount(1);
    }
}
