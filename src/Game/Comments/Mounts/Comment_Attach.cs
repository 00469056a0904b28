namespace Vornhale.Game;

/// <summary>On passengers.</summary>
public sealed class Comment_Attach : Comment
{
    public string[] categories = [];
    public int requiredAttachmentCount = 1;
    public string requiredMountCategory = "";
}
