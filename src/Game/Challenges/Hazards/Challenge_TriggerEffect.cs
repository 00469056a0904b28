namespace Vornhale.Game;

/// <summary>Set off so many of these.</summary>
public sealed class Challenge_TriggerEffect : Challenge_Count
{
    public sealed class TriggerEffectRequirements
    {
        public string effectCategory = "", playerCategory = "", attachmentCategory = "";
        public bool eitherMountOrAttachment = true;
        public bool performTrick;
    }

    public TriggerEffectRequirements triggerEffectRequirements = new();
}
