namespace Vornhale.Game;

/// <summary>Freeze so many times.</summary>
public sealed class Challenge_Freeze : Challenge_Count
{
    public sealed class FreezeRequirements
    {
        public string playerCategory = "";
        public string[] attachmentCategories = [];

        /// <summary>One of the two is enough.</summary>
        public bool allowMountOrAttachment;
    }

    public FreezeRequirements freezeRequirements = new();
}
