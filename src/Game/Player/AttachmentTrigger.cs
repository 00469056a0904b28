namespace Vornhale.Game;

/// <summary>Gives the player who comes close a passenger, if he has room for one; then it is used up.</summary>
public sealed class AttachmentTrigger : PlayerTrigger
{
    public Attachment? prefab;

    protected override void OnPlayerTrigger(Player player)
    {
        if (prefab is not null && player.TryAttach(prefab, false, true)) Pool.Despawn(Object);
    }
}
