namespace Vornhale.Game;

/// <summary>Roll yourself up so far.</summary>
public sealed class Challenge_GrowSnowball : Challenge
{
    public sealed class GrowRequirements
    {
        public string category = "";
        public int targetGrowthPercent = 100;
    }

    public GrowRequirements growRequirements = new();

    public override float CompletionRatio => 0;

    public override float BestCompletionRatio => 0;

    public override bool IsComplete => false;

    protected override void OnComplete() { }

    protected override void OnLoad() { }

    protected override void OnSave() { }
}
