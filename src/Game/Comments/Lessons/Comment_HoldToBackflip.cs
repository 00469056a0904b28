namespace Vornhale.Game;

/// <summary>Explains how to flip, to players who do not.</summary>
public sealed class Comment_HoldToBackflip : Comment_Lesson
{
    public Comment_HoldToBackflip() => showAfterTime = 50;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.Backflipped += OnDone;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Player.Backflipped -= OnDone;
    }

    void OnDone(Player player) => Complete();
}
