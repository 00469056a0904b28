/*
 * Completes once the player rides the wanted mount with all wanted passengers aboard. Mount and
 * passengers may come in any order, so Check runs after both Player.Mounted and
 * Player.AttachmentAdded. The challenge ends through Complete, not by counting up; TellIncrement
 * is called for the steps on the way.
 */
namespace Vornhale.Game;

/// <summary>Carry certain passengers on a certain mount, all at once.</summary>
public sealed class Challenge_EveryMount : Challenge_Count
{
    public sealed class EveryMountRequirements
    {
        public string playerCategory = "";
        public string[] attachmentCategories = ["penguin", "yeti", "eagle"];
    }

    public EveryMountRequirements everyMountRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.Mounted += OnMount;
        Player.AttachmentAdded += OnAttach;
    }

    protected override void OnDisabled()
    {
        Player.Mounted -= OnMount;
        Player.AttachmentAdded -= OnAttach;
    }

    void OnMount(Player previous, Player player, Actor? source, bool wasDamageDone)
    {
        if (player.Category == everyMountRequirements.playerCategory) TellIncrement();
        Check(player);
    }

    void OnAttach(Player player, Attachment attachment)
    {
        // The new passenger is already included, so 1 means the first of its category; a second
        // penguin is no further step.
        if (player.GetAttachmentCount(attachment.attachmentCategory) == 1) TellIncrement();
        Check(player);
    }

    void Check(Player player)
    {
        if (player is Player_Mounted && player.Category == everyMountRequirements.playerCategory
            && HasAllAttachments(player, everyMountRequirements.attachmentCategories)) Complete();
    }
}
