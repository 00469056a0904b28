/*
 * Turns each LowGravity.Activated event that arrives while enabled into a call of SpeakByChance,
 * without further conditions.
 */
namespace Vornhale.Game;

/// <summary>A remark on low gravity.</summary>
public sealed class Comment_LowGravity : Comment
{
    public float chance = 1;

    protected override void OnEnabled() => LowGravity.Activated += OnChanged;

    protected override void OnDisabled() => LowGravity.Activated -= OnChanged;

    void OnChanged() => SpeakByChance(chance);
}
