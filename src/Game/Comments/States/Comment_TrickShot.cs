namespace Vornhale.Game;

/// <summary>A remark when the game offers to take a photo.</summary>
public sealed class Comment_TrickShot : Comment
{
    protected override void OnEnabled() => TrickShotManager.StateChanged += OnStateChanged;

    protected override void OnDisabled() => TrickShotManager.StateChanged -= OnStateChanged;

    void OnStateChanged(TrickShotManager.State state)
    {
        if (state == TrickShotManager.State.Offering && TrickShotManager.Instance is { IsTakingPauseTrickShot: false }) ShowMessagesAndComplete();
    }
}
