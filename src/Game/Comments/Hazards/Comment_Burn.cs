namespace Vornhale.Game;

/// <summary>On a rider who burned himself.</summary>
public sealed class Comment_Burn : Comment
{
    public string[] categories = [];
    public float chance = 0.5f;
}
