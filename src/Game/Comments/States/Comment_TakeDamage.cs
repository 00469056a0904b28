namespace Vornhale.Game;

/// <summary>On a blow.</summary>
public sealed class Comment_TakeDamage : Comment
{
    public string[] previousPlayerCategories = [], playerCategories = [];
    public bool piledrive;
    public float chance = 0.25f;
}
