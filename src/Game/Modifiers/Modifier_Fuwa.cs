namespace Vornhale.Game;

/// <summary>Coins for turning into a snowball.</summary>
public sealed class Modifier_Fuwa : Modifier_PlayerBase
{
    public int addCoins = 10;
    public SceneObject? effect;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player_Snowball.fuwaReward += fuwaReward;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Player_Snowball.fuwaReward -= fuwaReward;
    }

    public void fuwaReward() => PayCoins(addCoins, effect, Player.Instance);
}
