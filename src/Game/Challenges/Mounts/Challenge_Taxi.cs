/*
 * Counts passengers carried on a mount, in one of two ways. AllTogether adds one when the full
 * load is aboard, and CountEachAttachment adds one per listed passenger. Mounting and spawning go
 * to CheckPlayer, which looks at the whole load, while OnAttach handles a newcomer by itself in
 * the second mode.
 */
namespace Vornhale.Game;

/// <summary>Carry passengers on a mount.</summary>
public sealed class Challenge_Taxi : Challenge_Count
{
    public enum AttachmentMode { AllTogether = 0, CountEachAttachment = 1 }

    public sealed class TaxiRequirements
    {
        public string playerCategory = "", playerSubCategory = "";
        public string[] attachmentCategories = [];
        public AttachmentMode attachmentMode;
        public int allTogetherCount;
    }

    public TaxiRequirements taxiRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.Mounted += OnMount;
        Player.AttachmentAdded += OnAttach;
        Mission.PlayerSpawned += CheckPlayer;
    }

    protected override void OnDisabled()
    {
        Player.Mounted -= OnMount;
        Player.AttachmentAdded -= OnAttach;
        Mission.PlayerSpawned -= CheckPlayer;
    }

    void OnMount(Player previous, Player player, Actor? source, bool wasDamageDone)
    {
        if (player.Category == taxiRequirements.playerCategory) TellIncrement();
        CheckPlayer(player);
    }

    void OnAttach(Player player, Attachment attachment)
    {
        if (!CheckPlayerCategory(player, taxiRequirements.playerCategory)) return;
        if (taxiRequirements.attachmentMode == AttachmentMode.CountEachAttachment)
        {
            // Just the newcomer is counted here; calling CheckPlayer as well would count those
            // already aboard again.
            if (Array.IndexOf(taxiRequirements.attachmentCategories, attachment.attachmentCategory) >= 0) IncrementCount(1);
            return;
        }
        // Signals progress for the first passenger of a category, not for further ones of the same
        // kind.
        if (player.GetAttachmentCount(attachment.attachmentCategory) == 1) TellIncrement();
        CheckPlayer(player);
    }

    void CheckPlayer(Player player)
    {
        var wanted = taxiRequirements;
        if (!CheckPlayerCategory(player, wanted.playerCategory) || !CheckPlayerSubCategory(player, wanted.playerSubCategory)) return;
        if (wanted.attachmentMode == AttachmentMode.AllTogether)
        {
            // The total may ask for more than the list does: one penguin listed and a total of 3
            // needs two more passengers of any kind.
            if (HasAllAttachments(player, wanted.attachmentCategories) && player.GetAttachmentCount() >= wanted.allTogetherCount) IncrementCount(1);
            return;
        }
        // Distinct stops a category listed twice from being summed twice: two penguins aboard give
        // 2, not 4.
        var passengers = wanted.attachmentCategories.Distinct().Sum(player.GetAttachmentCount);
        for (var i = 0; i < passengers; i++) IncrementCount(1);
    }
}
