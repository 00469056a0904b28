namespace Vornhale.Game;

/// <summary>Setting something off: knocking off a hat, for example, or making a sign spin.</summary>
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

    /// <summary>Pays for every entry that matches, not only for the first.</summary>
    void OnTriggerEffect(Player player, EffectTrigger trigger)
    {
        foreach (var match in triggerDescriptors)
            if (match.category == trigger.effectCategory) Report(match.score, match.description);
    }
}
