namespace Vornhale.Game;

/// <summary>Gives a passenger to a player who comes close, if he has room for one, and then disappears.</summary>
public sealed class AttachmentTrigger : PlayerTrigger
{
    public Attachment? prefab;

    protected override void OnPlayerTrigger(Player player)
    {
        if (prefab is not null && player.TryAttach(prefab, false, true)) Pool.Despawn(Object);
    }
}
