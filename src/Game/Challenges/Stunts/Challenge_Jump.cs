/*
 * Counts jumps of the current rider, unless he is a Player_Tumble, Player_Piledrive or
 * Player_Frozen or his category does not fit.
 */
namespace Vornhale.Game;

/// <summary>Jump a number of times.</summary>
public sealed class Challenge_Jump : Challenge_Count
{
    public sealed class JumpRequirements
    {
        public string playerCategory = "";
    }

    public JumpRequirements jumpRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Actor.ActorJumped += OnActorJumped;
    }

    protected override void OnDisabled() => Actor.ActorJumped -= OnActorJumped;

    void OnActorJumped(Actor actor)
    {
        // The event names only an actor, so it is compared with the rider's own.
        if (Player.Instance is not { } player || player.Actor != actor || player is Player_Tumble or Player_Piledrive or Player_Frozen) return;
        if (CheckPlayerCategory(player, jumpRequirements.playerCategory)) IncrementCount(1);
    }
}
