namespace Vornhale.Game;

/// <summary>How often a network may show adverts before the next one's turn, and until the game ends.</summary>
public sealed class OnlineAdManagerConfig
{
    public int cycleCap;
    public int sessionCap;
}
