/*
 * Counts passengers lost, as told by Player.AttachmentRemoved. The carrier and the lost passenger
 * are judged apart, each by its own category, so one event adds at most one.
 */
namespace Vornhale.Game;

/// <summary>Lose a number of passengers.</summary>
public sealed class Challenge_Detach : Challenge_Count
{
    public sealed class DetachRequirements
    {
        public string playerCategory = "", attachmentCategory = "";
    }

    public DetachRequirements detachRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.AttachmentRemoved += OnDetach;
    }

    protected override void OnDisabled() => Player.AttachmentRemoved -= OnDetach;

    void OnDetach(Player player, Attachment attachment)
    {
        if (CheckPlayerCategory(player, detachRequirements.playerCategory) && IsWanted(detachRequirements.attachmentCategory, attachment.attachmentCategory))
            IncrementCount(1);
    }
}
