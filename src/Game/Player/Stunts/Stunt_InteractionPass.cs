/*
 * Listens for passed interaction triggers while enabled and reports the fixed score of the entry
 * whose category equals the trigger's. A trigger without such an entry pays nothing, so a new kind
 * of obstacle needs its own descriptor.
 */
namespace Vornhale.Game;

/// <summary>Riding straight through something, such as a snowman.</summary>
public sealed class Stunt_InteractionPass : Stunt
{
    public sealed class InteractionDescriptor
    {
        public string category = "snowman";
        public string description = "Hit and run!";
        public int score = 100;
    }

    public InteractionDescriptor[] interactionDescriptors = [];

    protected override void OnEnabled() => InteractionTrigger.Passed += OnPassed;

    protected override void OnDisabled() => InteractionTrigger.Passed -= OnPassed;

    void OnPassed(InteractionTrigger trigger, Player player)
    {
        if (Find(interactionDescriptors, trigger.category, static d => d.category) is { } match) Report(match.score, match.description);
    }
}
