/*
 * Counts InteractionTrigger.Tumbled events in which both the creature's trigger and the player
 * have a wanted category. The handler is attached in OnEnabled and must be taken off in
 * OnDisabled, as the event is static and outlives the challenge's active time.
 */
namespace Vornhale.Game;

/// <summary>Bowl over a number of creatures.</summary>
public sealed class Challenge_TriggerTumble : Challenge_Count
{
    public sealed class TriggerTumbleRequirements
    {
        public string interactionCategory = "", playerCategory = "";
    }

    public TriggerTumbleRequirements triggerTumbleRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        InteractionTrigger.Tumbled += OnTumbled;
    }

    protected override void OnDisabled() => InteractionTrigger.Tumbled -= OnTumbled;

    void OnTumbled(InteractionTrigger trigger, Player player)
    {
        if (IsWanted(triggerTumbleRequirements.interactionCategory, trigger.category) && CheckPlayerCategory(player, triggerTumbleRequirements.playerCategory))
            IncrementCount(1);
    }
}
