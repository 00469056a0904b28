namespace Vornhale.Game;

/// <summary>From mount to mount without touching the ground.</summary>
public sealed class Challenge_Transfer : Challenge_Count
{
    public sealed class TransferRequirements
    {
        public string[] playerCategories = [];
        public bool airOnly;
    }

    public TransferRequirements transferRequirements = new();
}
