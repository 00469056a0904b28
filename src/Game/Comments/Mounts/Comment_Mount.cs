/*
 * Reacts to Player.Mounted while enabled, passing over changes caused by damage and mounts of
 * another category, then checks where the mounting took place.
 */
namespace Vornhale.Game;

/// <summary>A remark on a new mount.</summary>
public sealed class Comment_Mount : Comment
{
    public string category = "penguin";
    public bool groundOnly, airOnly;

    protected override void OnEnabled() => Player.Mounted += OnMounted;

    protected override void OnDisabled() => Player.Mounted -= OnMounted;

    void OnMounted(Player previous, Player mounted, Actor? source, bool wasDamageDone)
    {
        if (wasDamageDone || mounted.Category != category) return;
        // One of the two on the ground is enough, so airOnly requires that neither is. A missing
        // actor counts as not on the ground.
        var isOnGround = previous.Actor is { OnGround: true } || mounted.Actor is { OnGround: true };
        if (isOnGround ? !airOnly : !groundOnly) ShowMessagesAndComplete();
    }
}
