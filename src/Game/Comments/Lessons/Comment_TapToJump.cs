namespace Vornhale.Game;

/// <summary>Explains how to jump, to players who do not.</summary>
public sealed class Comment_TapToJump : Comment_Lesson
{
    public Comment_TapToJump() => showAfterTime = 30;

    protected override bool CanShow => Player.Instance is not null and not Player_Dead;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Actor.ActorJumped += OnDone;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Actor.ActorJumped -= OnDone;
    }

    /// <summary>Only the player's own jumps count: animals jump all the time, and teach nobody.</summary>
    void OnDone(Actor actor)
    {
        if (Player.Instance is { } player && ReferenceEquals(player.Actor, actor)) Complete();
    }
}
