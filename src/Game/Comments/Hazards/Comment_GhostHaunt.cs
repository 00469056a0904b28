/*
 * Passes each GhostBehaviour.GhostHaunt event that arrives while enabled on to SpeakByChance,
 * whichever ghost it was.
 */
namespace Vornhale.Game;

/// <summary>A remark on a ghost.</summary>
public sealed class Comment_GhostHaunt : Comment
{
    public float chance = 1;

    protected override void OnEnabled() => GhostBehaviour.GhostHaunt += OnHaunted;

    protected override void OnDisabled() => GhostBehaviour.GhostHaunt -= OnHaunted;

    void OnHaunted(GhostBehaviour ghost) => SpeakByChance(chance);
}
