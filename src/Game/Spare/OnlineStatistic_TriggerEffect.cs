/*
 * Adds one to a statistic for each single or multi effect trigger that a player sets off, if it
 * passes two category filters. DoLoad and DoUnload attach and detach the same handlers, and both
 * overloads of OnTriggered hand their trigger's category to Count, which decides.
 */
namespace Vornhale.Game;

/// <summary>Counts the things of one kind that riders of one kind have set off. An empty name is any.</summary>
public sealed class OnlineStatistic_TriggerEffect : OnlineStatistic
{
    public string effectCategory = "", playerCategory = "";

    protected override void DoLoad()
    {
        EffectTrigger.OnPlayerTriggerEffect += OnTriggered;
        MultiEffectTrigger.PlayerTriggeredMultiEffect += OnTriggered;
    }

    protected override void DoUnload()
    {
        EffectTrigger.OnPlayerTriggerEffect -= OnTriggered;
        MultiEffectTrigger.PlayerTriggeredMultiEffect -= OnTriggered;
    }

    void OnTriggered(Player player, EffectTrigger trigger) => Count(player, trigger.effectCategory);

    void OnTriggered(Player player, MultiEffectTrigger trigger) => Count(player, trigger.category);

    void Count(Player player, string category)
    {
        // Both filters must pass, by exact, case-sensitive match.
        if ((effectCategory.Length == 0 || effectCategory == category) && (playerCategory.Length == 0 || playerCategory == player.category))
            HandleIncremented(1);
    }
}
