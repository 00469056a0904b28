/*
 * Adds 1 for each fitting thing the player destroys, as reported by
 * AvalancheDestroyable.DestroyedByPlayer while the goal is enabled.
 */
namespace Vornhale.Game;

/// <summary>Break a number of things, such as houses.</summary>
public sealed class Challenge_Destroy : Challenge_Count
{
    public sealed class DestroyRequirements
    {
        public string category = "", playerCategory = "";
    }

    public DestroyRequirements destroyRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        AvalancheDestroyable.DestroyedByPlayer += OnDestroyedByPlayer;
    }

    protected override void OnDisabled() => AvalancheDestroyable.DestroyedByPlayer -= OnDestroyedByPlayer;

    void OnDestroyedByPlayer(AvalancheDestroyable destroyable, Player player)
    {
        // Both the thing's category and that of the player named in the event must fit, or the
        // count stays as it is.
        if (IsWanted(destroyRequirements.category, destroyable.category) && CheckPlayerCategory(player, destroyRequirements.playerCategory)) IncrementCount(1);
    }
}
