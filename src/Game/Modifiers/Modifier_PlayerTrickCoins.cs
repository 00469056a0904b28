/*
 * Listens to Player.TrickFinished while enabled and pays through PayCoins, which also spawns the
 * effect if one is set.
 */
namespace Vornhale.Game;

/// <summary>Coins for every trick that succeeds.</summary>
public sealed class Modifier_PlayerTrickCoins : Modifier_PlayerBase
{
    public int coinsPerTrick = 1;
    public SceneObject? effect;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.TrickFinished += OnTrickFinished;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Player.TrickFinished -= OnTrickFinished;
    }

    void OnTrickFinished(Player player, Player.Trick trick, bool success)
    {
        // The event reports failed tricks as well, so success is tested before anything is paid.
        if (success && ShouldModifyPlayer(player)) PayCoins(coinsPerTrick, effect, player);
    }
}
