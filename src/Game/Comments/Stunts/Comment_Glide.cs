namespace Vornhale.Game;

/// <summary>On gliding into flames.</summary>
public sealed class Comment_Glide : Comment
{
    /// <summary>The flames before it.</summary>
    public FlamePowerup.Level requiredLevel;

    protected override void OnEnabled() => Stunt_Glide.Ignited += OnIgnited;

    protected override void OnDisabled() => Stunt_Glide.Ignited -= OnIgnited;

    void OnIgnited(Player player, FlamePowerup.Level level)
    {
        if (level >= requiredLevel) ShowMessagesAndComplete();
    }
}
