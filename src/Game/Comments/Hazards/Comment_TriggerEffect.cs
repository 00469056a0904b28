/*
 * Listens to EffectTrigger.OnPlayerTriggerEffect while enabled and calls SpeakByChance if the
 * category of the effect fits, by default "snowman_hat"; the player who set it off is not looked
 * at.
 */
namespace Vornhale.Game;

/// <summary>A remark on something that was set off.</summary>
public sealed class Comment_TriggerEffect : Comment
{
    public string effectCategory = "snowman_hat";
    public float chance = 0.5f;

    protected override void OnEnabled() => EffectTrigger.OnPlayerTriggerEffect += OnTriggered;

    protected override void OnDisabled() => EffectTrigger.OnPlayerTriggerEffect -= OnTriggered;

    void OnTriggered(Player player, EffectTrigger effect)
    {
        if (Fits(effectCategory, effect.effectCategory)) SpeakByChance(chance);
    }
}
