namespace Vornhale.Game;

/// <summary>On a team of so many.</summary>
public sealed class Comment_Follow : Comment
{
    public string category = "reindeer";
    public int minFollowers, maxFollowers = 1;
}
