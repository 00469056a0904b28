namespace Vornhale.Game;

/// <summary>A remark on a mount that has had enough.</summary>
public sealed class Comment_Tired : Comment
{
    public string category = "penguin";

    protected override void OnEnabled() => Player_Mounted.MountWillDetach += OnTired;

    protected override void OnDisabled() => Player_Mounted.MountWillDetach -= OnTired;

    void OnTired(Player_Mounted mount)
    {
        if (mount.Category == category) ShowMessagesAndComplete();
    }
}
