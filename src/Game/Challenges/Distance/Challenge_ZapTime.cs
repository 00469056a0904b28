namespace Vornhale.Game;

/// <summary>Stay under power for so long.</summary>
public sealed class Challenge_ZapTime : Challenge_Time
{
    public sealed class ZapRequirements
    {
        public string playerCategory = "";
        public bool resetOnZapEnd;
    }

    public ZapRequirements zapRequirements = new();
}
