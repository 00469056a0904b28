namespace Vornhale.Game;

/// <summary>Dive so deep.</summary>
public sealed class Challenge_Depth : Challenge
{
    public sealed class DepthRequirements
    {
        public int depth = 10;
        public string playerCategory = "", attachmentCategory = "";
        public bool frozen;
        public bool resetOnMount;
    }

    public DepthRequirements depthRequirements = new();

    public override float CompletionRatio => 0;

    public override float BestCompletionRatio => 0;

    public override bool IsComplete => false;

    protected override void OnComplete() { }

    protected override void OnLoad() { }

    protected override void OnSave() { }
}
