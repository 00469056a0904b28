/*
 * Counts Player.BypassedMount events. The player's category is checked against playerCategory, and
 * that of the mount sailed past, which arrives as an InteractionTrigger, against mountCategory;
 * both must fit for the count to rise.
 */
namespace Vornhale.Game;

/// <summary>Sail past a mount a number of times.</summary>
public sealed class Challenge_BypassMount : Challenge_Count
{
    public sealed class BypassMountRequirements
    {
        public string playerCategory = "", mountCategory = "";
    }

    public BypassMountRequirements bypassMountRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.BypassedMount += OnPlayerBypassedMount;
    }

    protected override void OnDisabled() => Player.BypassedMount -= OnPlayerBypassedMount;

    void OnPlayerBypassedMount(Player player, InteractionTrigger mount)
    {
        if (CheckPlayerCategory(player, bypassMountRequirements.playerCategory) && IsWanted(bypassMountRequirements.mountCategory, mount.category))
            IncrementCount(1);
    }
}
