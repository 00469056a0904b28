namespace Vornhale.Game;

/// <summary>On a mount that has had enough.</summary>
public sealed class Comment_Tired : Comment
{
    public string category = "penguin";
}
