namespace Vornhale.Game;

/// <summary>A distance without setting these off.</summary>
public sealed class Challenge_AvoidTriggerEffect : Challenge_Distance
{
    public string[] effectCategories = [];

    protected override void OnEnabled()
    {
        base.OnEnabled();
        EffectTrigger.OnPlayerTriggerEffect += OnPlayerTriggerEffect;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        EffectTrigger.OnPlayerTriggerEffect -= OnPlayerTriggerEffect;
    }

    void OnPlayerTriggerEffect(Player player, EffectTrigger trigger)
    {
        if (Array.IndexOf(effectCategories, trigger.effectCategory) >= 0) ClearDistance();
    }
}
