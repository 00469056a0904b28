namespace Vornhale.Game;

/// <summary>Freeze a number of times.</summary>
public sealed class Challenge_Freeze : Challenge_Count
{
    public sealed class FreezeRequirements
    {
        public string playerCategory = "";
        public string[] attachmentCategories = [];

        /// <summary>Whether the right mount or the right passengers alone are enough. If not, both are needed.</summary>
        public bool allowMountOrAttachment;
    }

    public FreezeRequirements freezeRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.Frozen += OnPlayerFreeze;
    }

    protected override void OnDisabled() => Player.Frozen -= OnPlayerFreeze;

    void OnPlayerFreeze(Player previous, Player player)
    {
        var (isBody, isLoad) = (CheckPlayerCategory(previous, freezeRequirements.playerCategory),
            HasAllAttachments(player, freezeRequirements.attachmentCategories));
        if (freezeRequirements.allowMountOrAttachment ? isBody || isLoad : isBody && isLoad) IncrementCount(1);
    }
}
