namespace Vornhale.Game;

/// <summary>Slide on so many lines.</summary>
public sealed class Challenge_LineContact : Challenge_Count
{
    public sealed class LineContactRequirements
    {
        public string lineColliderCategory = "", playerCategory = "";
        public bool allowTakeoff = true;
        public bool resetOnLand;
        public bool insideCave;
        public FlamePowerup.Level ignitionLevel;
    }

    public LineContactRequirements lineContactRequirements = new();
}
