namespace Vornhale.Game;

/// <summary>Which share of all players a score beats.</summary>
public sealed class LeadBoardDataManager : Singleton<LeadBoardDataManager>
{
    /// <summary>0 while no figures exist.</summary>
    public float GetPercentage(int score) => 0;
}
