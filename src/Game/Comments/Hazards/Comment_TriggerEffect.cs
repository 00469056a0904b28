namespace Vornhale.Game;

/// <summary>On something set off.</summary>
public sealed class Comment_TriggerEffect : Comment
{
    public string effectCategory = "snowman_hat";
    public float chance = 0.5f;
}
