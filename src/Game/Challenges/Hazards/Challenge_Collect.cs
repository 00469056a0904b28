namespace Vornhale.Game;

/// <summary>Collect so many of these.</summary>
public sealed class Challenge_Collect : Challenge_Count
{
    public sealed class CollectRequirements
    {
        public string collectableCategory = "", playerCategory = "", attachmentCategory = "";
        public bool eitherMountOrAttachment = true;

        /// <summary>Only what was drawn to the player.</summary>
        public bool attracted;
        public bool performTrick;
    }

    public CollectRequirements collectRequirements = new();
}
