/*
 * Listens for new attachments while enabled and reports the score of the descriptor with the
 * attachment's category. A category without a descriptor earns nothing, and where two entries
 * share one, the first wins, so their order matters.
 */
namespace Vornhale.Game;

/// <summary>Somebody jumped up behind the player.</summary>
public sealed class Stunt_Attach : Stunt
{
    public sealed class AttachmentDescriptor
    {
        public string attachmentCategory = "";
        public string description = "Taxi!";
        public int score = 100;
    }

    public AttachmentDescriptor[] attachmentDescriptors = [];

    protected override void OnEnabled() => Player.AttachmentAdded += OnAttachmentAdded;

    protected override void OnDisabled() => Player.AttachmentAdded -= OnAttachmentAdded;

    void OnAttachmentAdded(Player player, Attachment attachment)
    {
        if (Find(attachmentDescriptors, attachment.attachmentCategory, static d => d.attachmentCategory) is { } match) Report(match.score, match.description);
    }
}
