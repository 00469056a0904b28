/*
 * Counts InteractionTrigger.Passed events. A pass must fit in four ways at the moment it is
 * reported: the trigger's category, the player's category, the trick and the ignition level.
 */
namespace Vornhale.Game;

/// <summary>Pass a number of creatures or snowmen.</summary>
public sealed class Challenge_TriggerPass : Challenge_Count
{
    public sealed class TriggerPassRequirements
    {
        public string interactionCategory = "", playerCategory = "";
        public bool performTrick;
        public FlamePowerup.Level ignitionLevel;
    }

    public TriggerPassRequirements triggerPassRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        InteractionTrigger.Passed += OnPassed;
    }

    protected override void OnDisabled() => InteractionTrigger.Passed -= OnPassed;

    void OnPassed(InteractionTrigger trigger, Player player)
    {
        var wanted = triggerPassRequirements;
        if (!IsWanted(wanted.interactionCategory, trigger.category) || !CheckPlayerCategory(player, wanted.playerCategory)) return;
        // The trick matters if it is asked for, while the ignition level is a lower limit that a
        // hotter player also meets.
        if ((!wanted.performTrick || player.IsPerformingTrick) && player.IgnitionLevel >= wanted.ignitionLevel) IncrementCount(1);
    }
}
