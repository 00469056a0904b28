namespace Vornhale.Game;

/// <summary>The player went through a hazard that could not hurt him.</summary>
public sealed class Stunt_SmashHazard : Stunt
{
    public sealed class MountDescriptor
    {
        public string category = "";
        public string description = "Smashing!";
        public int score = 100;

        /// <summary>If set, the stunt counts only if this kind of body is immune to the hazard, not if it is just invulnerable at the moment.</summary>
        public bool immunitiesOnly;
    }

    public sealed class HazardDescriptor
    {
        public string hazardCategory = "";
        public MountDescriptor[] mountDescriptors = [];
        public MountDescriptor defaultDescriptor = new();
    }

    public HazardDescriptor[] hazardDescriptors = [];

    protected override void OnEnabled() => Player.HitHazard += OnHitHazard;

    protected override void OnDisabled() => Player.HitHazard -= OnHitHazard;

    void OnHitHazard(Player player, Hazard hazard, Player.HitHazardInfo info)
    {
        // Rolling over a hazard in a fall is no feat.
        if (player.AlwaysBreakCombo || Find(hazardDescriptors, hazard.category, static d => d.hazardCategory) is not { } match) return;
        var descriptor = Find(match.mountDescriptors, player.Category, static d => d.category) ?? match.defaultDescriptor;
        if (descriptor.immunitiesOnly ? player.IsImmuneToHazard(hazard) : player.IsInvulnerable) Report(descriptor.score, descriptor.description);
    }
}
