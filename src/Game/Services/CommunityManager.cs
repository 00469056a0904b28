namespace Vornhale.Game;

/// <summary>The publisher's community pages. There are none.</summary>
public static class CommunityManager
{
    public static void ShowCommunity() { }
}
