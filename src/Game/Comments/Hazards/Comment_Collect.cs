namespace Vornhale.Game;

/// <summary>On something found.</summary>
public sealed class Comment_Collect : Comment
{
    public string collectableCategory = "";
    public float chance = 0.5f;
}
