namespace Vornhale.Game;

/// <summary>Pays coins whenever the rider ends up in a rolling ball during a run. Starting the run in one does not count.</summary>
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

    public void fuwaReward()
    {
        if (Mission.Instance is { CurrentDistance: > 0 }) PayCoins(addCoins, effect, Player.Instance);
    }
}
