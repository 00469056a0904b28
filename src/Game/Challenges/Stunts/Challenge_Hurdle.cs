namespace Vornhale.Game;

/// <summary>Get over so many hurdles.</summary>
public sealed class Challenge_Hurdle : Challenge_Count
{
    public sealed class HurdleRequirements
    {
        public string hurdleCategory = "", playerCategory = "";
        public bool insideCave;
        public bool performTrick;
    }

    public HurdleRequirements hurdleRequirements = new();
}
