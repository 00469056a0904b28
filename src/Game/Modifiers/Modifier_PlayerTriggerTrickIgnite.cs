/*
 * Listens to InteractionTrigger.Passed from when a matching body is changed until one is removed;
 * passing the right trigger during a trick ignites the player and adds points.
 */
namespace Vornhale.Game;

/// <summary>Passing something in the middle of a trick lights the flames and scores.</summary>
public sealed class Modifier_PlayerTriggerTrickIgnite : Modifier_PlayerBase
{
    public string interactionTriggerCategory = "candycane";
    public FlamePowerup.Level ignitionLevel = FlamePowerup.Level.Yellow;
    public int stuntPoints = 200;
    public string stuntDescription = "";

    protected override void ApplyToPlayer(Player player) => InteractionTrigger.Passed += OnPassed;

    protected override void RemoveFromPlayer(Player player) => InteractionTrigger.Passed -= OnPassed;

    void OnPassed(InteractionTrigger trigger, Player player)
    {
        if (player.CurrentTrick is null || trigger.category != interactionTriggerCategory) return;
        player.Ignite(ignitionLevel);
        // The points don't depend on what Ignite returns. The last argument is false only if
        // ignitionLevel is None.
        StuntManager.Instance?.AddScore(stuntPoints, stuntDescription, 1, ignitionLevel != FlamePowerup.Level.None);
    }
}
