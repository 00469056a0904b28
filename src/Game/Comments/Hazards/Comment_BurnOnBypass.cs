namespace Vornhale.Game;

/// <summary>On whoever was singed in passing.</summary>
public sealed class Comment_BurnOnBypass : Comment
{
    public string[] playerCategories = [], interactionCategories = [];
    public string burnCategory = "";
    public float chance = 0.5f;
}
