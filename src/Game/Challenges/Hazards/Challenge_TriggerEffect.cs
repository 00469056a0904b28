/*
 * Counts effects that the player sets off. Single and multiple effects come from two separate
 * static events, whose handlers merely pull out the category and pass it to Tell, where all
 * requirements are judged. A new kind of effect trigger needs its own pair of subscribe and
 * unsubscribe lines and a call to Tell.
 */
namespace Vornhale.Game;

/// <summary>Set off a number of effects: knock hats off snowmen, for example.</summary>
public sealed class Challenge_TriggerEffect : Challenge_Count
{
    public sealed class TriggerEffectRequirements
    {
        public string effectCategory = "", playerCategory = "", attachmentCategory = "";
        public bool eitherMountOrAttachment = true;
        public bool performTrick;
    }

    public TriggerEffectRequirements triggerEffectRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        EffectTrigger.OnPlayerTriggerEffect += OnPlayerTriggerEffect;
        MultiEffectTrigger.PlayerTriggeredMultiEffect += OnPlayerTriggerMultiEffect;
    }

    protected override void OnDisabled()
    {
        EffectTrigger.OnPlayerTriggerEffect -= OnPlayerTriggerEffect;
        MultiEffectTrigger.PlayerTriggeredMultiEffect -= OnPlayerTriggerMultiEffect;
    }

    void OnPlayerTriggerEffect(Player player, EffectTrigger trigger) => Tell(player, trigger.effectCategory);

    void OnPlayerTriggerMultiEffect(Player player, MultiEffectTrigger trigger) => Tell(player, trigger.category);

    void Tell(Player player, string category)
    {
        var wanted = triggerEffectRequirements;
        // A trick is demanded if performTrick is set; if it is not, a rider in the middle of a
        // trick still counts.
        if (!IsWanted(wanted.effectCategory, category) || (wanted.performTrick && !player.IsPerformingTrick)) return;
        if (CheckMountAndAttachment(player, wanted.playerCategory, wanted.attachmentCategory, wanted.eitherMountOrAttachment)) IncrementCount(1);
    }
}
