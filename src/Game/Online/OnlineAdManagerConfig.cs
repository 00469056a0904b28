namespace Vornhale.Game;

/// <summary>How many adverts a network may show before the next network's turn, and how many until the game ends.</summary>
public sealed class OnlineAdManagerConfig
{
    public int cycleCap;
    public int sessionCap;
}
