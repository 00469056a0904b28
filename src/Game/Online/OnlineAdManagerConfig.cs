namespace Vornhale.Game;

/// <summary>How many adverts a network must have shown before the next network gets a turn, and how many it may show until the game ends.</summary>
public sealed class OnlineAdManagerConfig
{
    public int cycleCap;
    public int sessionCap;
}
