/*
 * Reports a score when the player bypasses a mount. The descriptor is chosen by the category of
 * the trigger he passed, not by what he is riding, and a trigger without a descriptor earns
 * nothing.
 */
namespace Vornhale.Game;

/// <summary>A trick carried the player past something that he would have mounted.</summary>
public sealed class Stunt_BypassMount : Stunt
{
    public sealed class MountDescriptor
    {
        public string category = "yeti";
        public string description = "Yeti dodger!";
        public int score = 100;
    }

    public MountDescriptor[] mountDescriptors = [];

    protected override void OnEnabled() => Player.BypassedMount += OnBypassedMount;

    protected override void OnDisabled() => Player.BypassedMount -= OnBypassedMount;

    void OnBypassedMount(Player player, InteractionTrigger trigger)
    {
        if (Find(mountDescriptors, trigger.category, static d => d.category) is { } match) Report(match.score, match.description);
    }
}
