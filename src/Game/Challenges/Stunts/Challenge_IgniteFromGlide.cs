namespace Vornhale.Game;

/// <summary>Light up by gliding.</summary>
public sealed class Challenge_IgniteFromGlide : Challenge_Count
{
    public sealed class IgniteFromGlideRequirements
    {
        public string playerCategory = "";
        public FlamePowerup.Level ignitionLevel;
    }

    public IgniteFromGlideRequirements igniteFromGlideRequirements = new();
}
