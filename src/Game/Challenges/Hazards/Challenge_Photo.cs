namespace Vornhale.Game;

/// <summary>Take so many photos.</summary>
public sealed class Challenge_Photo : Challenge_Count
{
    public enum PhotoType { Any = 0, Automatic = 1, Manual = 2 }

    public sealed class PhotoRequirements
    {
        public PhotoType photoType;
        public string playerCategory = "";
        public string[] attachmentCategories = [];
        public bool isBurning, isUpsideDown, isPerformingTrick;
        public int nearGhostCount;
    }

    public PhotoRequirements photoRequirements = new();
}
