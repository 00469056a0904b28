namespace Vornhale.Game;

/// <summary>Get shocks from one pylon after another.</summary>
public sealed class Challenge_ZapCount : Challenge_Count
{
    public sealed class ZapRequirements
    {
        public string playerCategory = "";

        /// <summary>Shocks in a flight.</summary>
        public int airChainCount = 1;
    }

    public ZapRequirements zapRequirements = new();
}
