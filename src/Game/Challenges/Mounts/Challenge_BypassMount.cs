namespace Vornhale.Game;

/// <summary>Sail past a mount so many times.</summary>
public sealed class Challenge_BypassMount : Challenge_Count
{
    public sealed class BypassMountRequirements
    {
        public string playerCategory = "", mountCategory = "";
    }

    public BypassMountRequirements bypassMountRequirements = new();
}
