namespace Vornhale.Game;

/// <summary>A remark on the end of low gravity.</summary>
public sealed class Comment_RestoreGravity : Comment
{
    public float chance = 1;

    protected override void OnEnabled() => LowGravity.Deactivated += OnChanged;

    protected override void OnDisabled() => LowGravity.Deactivated -= OnChanged;

    void OnChanged() => SpeakByChance(chance);
}
