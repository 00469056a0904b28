namespace Vornhale.Game;

/// <summary>On a new mount.</summary>
public sealed class Comment_Mount : Comment
{
    public string category = "penguin";
    public bool groundOnly, airOnly;
}
