namespace Vornhale.Game;

/// <summary>Catch fire a number of times. If that must happen in the air, jumps of a rider who is already on fire count, too.</summary>
public sealed class Challenge_Ignite : Challenge_Count
{
    public sealed class IgniteRequirements
    {
        public string playerCategory = "";
        public FlamePowerup.Level ignitionLevel;
        public bool airOnly;
    }

    public IgniteRequirements igniteRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.Ignited += OnPlayerIgnite;
        if (igniteRequirements.airOnly) Actor.ActorJumped += OnActorJumped;
    }

    protected override void OnDisabled()
    {
        Player.Ignited -= OnPlayerIgnite;
        Actor.ActorJumped -= OnActorJumped;
    }

    void OnPlayerIgnite(Player player, FlamePowerup.Level level) => Check(player);

    void OnActorJumped(Actor actor)
    {
        if (Player.Instance is { } player && player.Actor == actor) Check(player);
    }

    void Check(Player player)
    {
        var wanted = igniteRequirements;
        if (player.IgnitionLevel >= wanted.ignitionLevel && CheckPlayerCategory(player, wanted.playerCategory)
            && (!wanted.airOnly || player.Actor is { OnGround: false })) IncrementCount(1);
    }
}
