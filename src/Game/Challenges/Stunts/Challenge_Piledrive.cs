namespace Vornhale.Game;

/// <summary>Head first into the ground.</summary>
public sealed class Challenge_Piledrive : Challenge_Count
{
    public sealed class PiledriveRequirements
    {
        public SurfaceMaterial[] materials = [];
        public bool insideCave;
    }

    public PiledriveRequirements piledriveRequirements = new();
}
