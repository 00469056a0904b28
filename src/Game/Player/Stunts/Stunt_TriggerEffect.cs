namespace Vornhale.Game;

/// <summary>The player set something off: a hat flew, a sign spins.</summary>
public sealed class Stunt_TriggerEffect : Stunt
{
    public sealed class TriggerDescriptor
    {
        public string category = "snowman_hat";
        public string description = "Hat Trick!";
        public int score = 200;
    }

    public TriggerDescriptor[] triggerDescriptors = [];

    protected override void OnEnabled() => EffectTrigger.OnPlayerTriggerEffect += OnTriggerEffect;

    protected override void OnDisabled() => EffectTrigger.OnPlayerTriggerEffect -= OnTriggerEffect;

    /// <summary>Here every match counts, not only the first.</summary>
    void OnTriggerEffect(Player player, EffectTrigger trigger)
    {
        foreach (var match in triggerDescriptors)
            if (match.category == trigger.effectCategory) Report(match.score, match.description);
    }
}
