namespace Vornhale.Game;

/// <summary>Run into so many of these.</summary>
public sealed class Challenge_HitHazard : Challenge_Count
{
    public sealed class HitHazardRequirements
    {
        public string hazardCategory = "", playerCategory = "";
        public FlamePowerup.Level ignitionLevel;
        public bool damageApplied, playerChanged;
        public bool insideCave, chainInsideCave;
        public bool chainWithoutDismount;
        public bool performTrick;
        public int maxAttachmentCount = -1;
        public int minFollowerCount;
    }

    public HitHazardRequirements hitHazardRequirements = new();
}
