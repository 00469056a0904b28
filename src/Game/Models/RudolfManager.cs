namespace Vornhale.Game;

/// <summary>Gives one reindeer at a time the red nose.</summary>
public sealed class RudolfManager : Singleton<RudolfManager>
{
    public string reindeerCategory = "reindeer";
    public string rudolfVariant = "rudolf";
    public int minFollowerCountForRudolf = 2;
    public FloatRange randomRudolfDelay = new(20, 40);
}
