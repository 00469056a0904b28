namespace Vornhale.Game;

/// <summary>Jump so many times.</summary>
public sealed class Challenge_Jump : Challenge_Count
{
    public sealed class JumpRequirements
    {
        public string playerCategory = "";
    }

    public JumpRequirements jumpRequirements = new();
}
