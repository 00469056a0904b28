/*
 * Speaks when a player on a fitting mount has enough attachments of the listed categories. A new
 * attachment and a change of mount both lead to Count, as either can be the last thing that was
 * lacking.
 */
namespace Vornhale.Game;

/// <summary>A remark on passengers.</summary>
public sealed class Comment_Attach : Comment
{
    public string[] categories = [];
    public int requiredAttachmentCount = 1;
    public string requiredMountCategory = "";

    protected override void OnEnabled()
    {
        Player.AttachmentAdded += OnAttached;
        Player.Mounted += OnMounted;
    }

    protected override void OnDisabled()
    {
        Player.AttachmentAdded -= OnAttached;
        Player.Mounted -= OnMounted;
    }

    void OnAttached(Player player, Attachment attachment)
    {
        if (Array.IndexOf(categories, attachment.attachmentCategory) >= 0) Count(player);
    }

    void OnMounted(Player previous, Player player, Actor? source, bool wasDamageDone)
    {
        // A change that comes from damage is no occasion for this remark.
        if (!wasDamageDone) Count(player);
    }

    void Count(Player player)
    {
        if (!Fits(requiredMountCategory, player.Category)) return;
        var count = 0;
        // Adds up over the whole list: two of one category and one of another meet a
        // requiredAttachmentCount of 3.
        foreach (var category in categories) count += player.GetAttachmentCount(category);
        if (count >= requiredAttachmentCount) ShowMessagesAndComplete();
    }
}
