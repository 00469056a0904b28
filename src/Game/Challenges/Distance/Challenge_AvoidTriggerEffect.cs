/*
 * Starts a distance goal over when the player sets off a listed effect: the event handler calls
 * ClearDistance, while the base class does the measuring.
 */
namespace Vornhale.Game;

/// <summary>Go a certain distance without setting off certain effects.</summary>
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
        // An empty effectCategories matches nothing, so the distance is then never cleared from
        // here.
        if (Array.IndexOf(effectCategories, trigger.effectCategory) >= 0) ClearDistance();
    }
}
