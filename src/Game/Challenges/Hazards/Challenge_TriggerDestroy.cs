/*
 * Counts DestroyTrigger.Triggered events for which both the trigger's category and the player's
 * category fit the requirements.
 */
namespace Vornhale.Game;

/// <summary>Bring down a number of things, such as towers.</summary>
public sealed class Challenge_TriggerDestroy : Challenge_Count
{
    public sealed class TriggerDestroyRequirements
    {
        public string triggerCategory = "", playerCategory = "";
    }

    public TriggerDestroyRequirements triggerDestroyRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        DestroyTrigger.Triggered += OnTriggered;
    }

    /// <summary>
    /// The event is static and holds on to this handler, so without this step the challenge would
    /// go on counting after it is disabled.
    /// </summary>
    protected override void OnDisabled() => DestroyTrigger.Triggered -= OnTriggered;

    void OnTriggered(Player player, DestroyTrigger trigger)
    {
        if (IsWanted(triggerDestroyRequirements.triggerCategory, trigger.category) && CheckPlayerCategory(player, triggerDestroyRequirements.playerCategory))
            IncrementCount(1);
    }
}
