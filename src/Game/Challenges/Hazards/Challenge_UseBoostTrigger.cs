namespace Vornhale.Game;

/// <summary>Take so many boosts.</summary>
public sealed class Challenge_UseBoostTrigger : Challenge_Count
{
    public sealed class BoostTriggerRequirements
    {
        public string playerCategory = "";
        public string[] attachmentCategories = [];
        public FlamePowerup.Level minIgnitionLevel = FlamePowerup.Level.Yellow;
        public float minTimeBetweenTriggers = 3;
    }

    public BoostTriggerRequirements boostTriggerRequirements = new();
}
