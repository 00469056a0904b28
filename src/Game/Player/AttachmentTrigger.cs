namespace Vornhale.Game;

/// <summary>Gives the player who comes close a passenger.</summary>
public sealed class AttachmentTrigger : PlayerTrigger
{
    public Attachment? prefab;

    protected override void OnPlayerTrigger(Player player) { }
}
