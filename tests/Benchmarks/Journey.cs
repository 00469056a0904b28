using Vornhale.Game;

namespace Vornhale.Benchmarks;

static class Journey
{
    /// <summary>From the title to the place that was asked for, as in <c>Run place=FossilValley</c>.</summary>
    public static void Travel()
    {
        if (Figure.Option("place") is not { } place) return;
        var missions = MissionManager.Instance!;
        var mission = missions.mainMissions.Find(mission => mission.Name.EndsWith(place, StringComparison.Ordinal))
            ?? throw new ArgumentException($"No mission ends in {place}.");

        // Whoever does not own it is taken home after his first run.
        if (!mission.Unlocked) SaveGameManager.CoinBuyItem(0, mission.Name, 1);
        Travel(mission);
    }

    public static void Travel(Mission mission)
    {
        var missions = MissionManager.Instance!;
        missions.SelectMainMission(mission, false);
        while (missions.IsLoadingMission || GUIScreenManager.CurrentScreen is not GUIScreen_Title { IsTransitioning: false }) Engine.Runtime.Frame(1 / 60.0);
    }
}
