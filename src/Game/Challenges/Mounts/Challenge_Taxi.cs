namespace Vornhale.Game;

/// <summary>Carry passengers on a mount.</summary>
public sealed class Challenge_Taxi : Challenge_Count
{
    public enum AttachmentMode { AllTogether = 0, CountEachAttachment = 1 }

    public sealed class TaxiRequirements
    {
        public string playerCategory = "", playerSubCategory = "";
        public string[] attachmentCategories = [];
        public AttachmentMode attachmentMode;
        public int allTogetherCount;
    }

    public TaxiRequirements taxiRequirements = new();
}
