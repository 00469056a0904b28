/*
 * Selects one main mission after another and runs frames until each is loaded, printing the wait,
 * the longest frame and, after each round, the memory still held.
 */
using System.Diagnostics;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

/// <summary>Travels through all places, twice round: what the player waits for behind the cover, and what the machine keeps of it.</summary>
static class PlaceFigures
{
    public static void Run()
    {
        using var game = WholeGame.AtTitle(1);
        var missions = MissionManager.Instance!;
        for (var round = 1; round <= 2; round++)
        {
            // The first mission comes last: A, B, C are visited as B, C, A, so the second round
            // does not begin where the first one ended.
            foreach (var mission in missions.mainMissions.Skip(1).Append(missions.mainMissions[0]))
            {
                if (missions.CurrentMainMission == mission) continue;
                missions.SelectMainMission(mission, false);
                var (longest, covered) = (0.0, Stopwatch.StartNew());
                while (missions.IsLoadingMission) longest = Math.Max(longest, Figure.Longest(1));
                Figure.Print($"place.{mission.mapCameraNode}.{round}.covered", covered.Elapsed.TotalMilliseconds, "ms");
                Figure.Print($"place.{mission.mapCameraNode}.{round}.frame.longest", Math.Max(longest, Figure.Longest(90)), "ms");
            }
            // Finalizers run between two collections, the second one inside GetTotalMemory, so
            // what they release is not counted.
            GC.Collect();
            GC.WaitForPendingFinalizers();
            Figure.Print($"place.memory.{round}", GC.GetTotalMemory(true) / 1e6, "MB");
        }
    }
}
