namespace Vornhale.Game;

/// <summary>Counts the rides on mounts of one kind, be it from the start or from the way.</summary>
public sealed class OnlineStatistic_Mount : OnlineStatistic
{
    public string category = "";

    protected override void DoLoad()
    {
        Mission.PlayerSpawned += Count;
        Player.Mounted += OnMounted;
    }

    protected override void DoUnload()
    {
        Mission.PlayerSpawned -= Count;
        Player.Mounted -= OnMounted;
    }

    void OnMounted(Player from, Player to, Actor? source, bool isDamaged) => Count(to);

    void Count(Player player)
    {
        if (player.category == category) HandleIncremented(1);
    }
}
