/*
 * Counts the times when Player.DamageTaken hands over a Player_Piledrive as the new rider, if the
 * cave and the material he is stuck in fit the requirements.
 */
namespace Vornhale.Game;

/// <summary>Get stuck head first in the ground a number of times.</summary>
public sealed class Challenge_Piledrive : Challenge_Count
{
    public sealed class PiledriveRequirements
    {
        public SurfaceMaterial[] materials = [];
        public bool insideCave;
    }

    public PiledriveRequirements piledriveRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.DamageTaken += OnDamageTaken;
    }

    protected override void OnDisabled() => Player.DamageTaken -= OnDamageTaken;

    void OnDamageTaken(Player previous, Player player)
    {
        var wanted = piledriveRequirements;
        if (player is not Player_Piledrive stuck || (wanted.insideCave && !IsInCave(player.Object))) return;
        // An empty list takes every material; otherwise IndexOf must find the rider's at 0 or
        // above.
        if (wanted.materials.Length == 0 || Array.IndexOf(wanted.materials, stuck.PiledriveMaterial) >= 0) IncrementCount(1);
    }
}
