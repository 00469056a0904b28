/*
 * Counts recoveries from a tumble, reported by Player_Tumble.OnPlayerGetUp.
 */
namespace Vornhale.Game;

/// <summary>Get up again a number of times.</summary>
public sealed class Challenge_GetUp : Challenge_Count
{
    public sealed class GetUpRequirements
    {
        public bool airOnly;
    }

    public GetUpRequirements getUpRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player_Tumble.OnPlayerGetUp += OnGetUp;
    }

    protected override void OnDisabled() => Player_Tumble.OnPlayerGetUp -= OnGetUp;

    void OnGetUp(Player_Tumble previous, Player player)
    {
        // With airOnly set, the new body must be off the ground; one without an actor passes as
        // airborne.
        if (!getUpRequirements.airOnly || player.Actor is not { OnGround: true }) IncrementCount(1);
    }
}
