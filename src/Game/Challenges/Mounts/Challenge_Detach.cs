namespace Vornhale.Game;

/// <summary>Lose so many passengers.</summary>
public sealed class Challenge_Detach : Challenge_Count
{
    public sealed class DetachRequirements
    {
        public string playerCategory = "", attachmentCategory = "";
    }

    public DetachRequirements detachRequirements = new();
}
