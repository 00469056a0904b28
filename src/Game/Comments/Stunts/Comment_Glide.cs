namespace Vornhale.Game;

/// <summary>A remark on catching fire by gliding.</summary>
public sealed class Comment_Glide : Comment
{
    /// <summary>Minimum level of the flames before the glide.</summary>
    public FlamePowerup.Level requiredLevel;

    protected override void OnEnabled() => Stunt_Glide.Ignited += OnIgnited;

    protected override void OnDisabled() => Stunt_Glide.Ignited -= OnIgnited;

    void OnIgnited(Player player, FlamePowerup.Level level)
    {
        if (level >= requiredLevel) ShowMessagesAndComplete();
    }
}
