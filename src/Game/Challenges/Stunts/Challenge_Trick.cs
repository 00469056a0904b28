namespace Vornhale.Game;

/// <summary>Do so many tricks.</summary>
public sealed class Challenge_Trick : Challenge_Count
{
    public sealed class TrickRequirements
    {
        public string playerCategory = "";
        public string[] attachmentCategories = [];
        public Player.TrickDirectionMask directionMask = Player.TrickDirectionMask.Any;

        /// <summary>In one jump.</summary>
        public int consecutiveCount = 1;
    }

    public TrickRequirements trickRequirements = new();
}
